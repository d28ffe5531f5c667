import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { getAppIsBellquin } from '@/platform/brand';
import { deviceEvents } from '@/platform/deviceEvents';
import { network } from '@/platform/network';
import { appContext } from '../context/appContext';
import { startAwakeTimer } from '../startAwakeTimer';
import {
  ACTION_NET_NO_ERROR,
  ACTION_NET_NO_INTERNET_ERROR,
  ACTION_NET_WORK_ERROR,
  type NetWorkErrorAction,
} from '../store/netWorkError';
import { type ApiFailure, type ApiResult, ErrorCode, ErrorType, HttpMethodType } from './ApiResult';
import { noteBooksChange } from './booksRevision';
import { exchange, type Sent } from './exchange';
import { isAnswer } from './isAnswer';
import { createRequestLog, type LogRecord, type SentRequest } from './requestLog';
import { signForParams } from './signForParams';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** The backend doesn't take the login any more: why, if it says so. */
    logOutNotice: string;
  }
}

/** false: a failed answer is shown as a toast; true: nothing is shown; 'showTip': shown in a dialog. */
export type HideError = boolean | 'showTip';

export interface RequestOptions {
  /** The idempotency token. */
  tokenCheck?: string | null;
  /** While a request with this key is under way, another one with the same key is refused. */
  syncKey?: string;
  /** Milliseconds until the request counts as unanswered. */
  connectTimeout?: number;
  /** The answer's `data` arrives encrypted. */
  decrypt?: boolean;
  /** GET and DELETE parameters travel as a signed query string instead of path segments. */
  paramGet?: boolean;
  /** Repeats a request by itself: its failure has been told already, and stands in the event log. */
  isRepeat?: boolean;
  /** Whether it may change the stall's books. Without a word POST, PUT and DELETE do, GET and uploads don't. */
  changesBooks?: boolean;
  /** The answer is taken as raw bytes. */
  responseType?: 'arraybuffer';
}

export type BytesOptions = RequestOptions & { responseType: 'arraybuffer' };

const DEFAULT_TIMEOUT = 12000;
const { FATCH_ERROR, FATCH_REPEAT_ERROR } = ErrorCode.FRAM_ERROR;
const { NO_INTERNET } = ErrorCode.NET_STATUS;
const { LOGIN_INVALID, NO_POWER, CONT_SEND_MSG, NO_LGOIN_PERMISSION_CODE } = ErrorCode.BUSSINESS_CODE;

const CHANGING_METHODS: readonly HttpMethodType[] = [
  HttpMethodType.POST,
  HttpMethodType.PUT,
  HttpMethodType.DELETE,
];

class TimeOutError extends Error {}

function localFailure(msg: string, code?: ApiFailure['code']): ApiFailure {
  const record = { msg, errorMsg: msg, errorShowType: ErrorType.ERROR_MSG };
  return code === undefined ? record : { code, ...record };
}

export const createNoAnswerResult = () => localFailure('网络异常,请稍后重试', FATCH_ERROR);

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The server leaves `msg` out, or sends null or a blank, when it has nothing to say; callers rely on a text. */
function toFailure(body: Record<string, unknown>): ApiFailure {
  return { ...body, msg: typeof body.msg === 'string' && body.msg.trim() ? body.msg : '' };
}

function parseBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

function failureOfHttpError(status: number, text: string): ApiFailure {
  switch (status) {
    case ErrorCode.HTTP_CODE.BAD_REQUEST:
    case ErrorCode.HTTP_CODE.NOT_FIND:
      return localFailure('系统错误，正在紧张排查中');
    case ErrorCode.HTTP_CODE.BAD_GATEWAY:
    case ErrorCode.HTTP_CODE.SERVICES_STOP:
    case ErrorCode.HTTP_CODE.REQUEST_TIME_OUT:
    case ErrorCode.HTTP_CODE.HTTP_NOT_SUPPORTED:
      return localFailure('系统繁忙，请稍后再试', status);
    default: {
      const body = parseBody(text);
      return toFailure(isRecord(body) ? body : {});
    }
  }
}

function createAddress(url: string, method: HttpMethodType, params?: object, paramGet?: boolean): string {
  if (!params || (method !== HttpMethodType.GET && method !== HttpMethodType.DELETE)) return url;
  const members = Object.entries(params);
  if (paramGet) {
    return `${url}?${members.map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&')}`;
  }
  return [url, ...members.map(([, value]) => String(value))].join('/');
}

/** Runs an exchange, but no longer than the time-out; then cancels it. A device that sleeps hears no answer. */
export async function withTimeOut<T>(
  milliseconds: number,
  run: (signal: AbortSignal) => Promise<T>,
): Promise<T> {
  const canceller = new AbortController();
  let stopTimer = () => {};
  const timeOut = new Promise<never>((_, reject) => {
    stopTimer = startAwakeTimer(() => {
      reject(new TimeOutError(`No answer within ${milliseconds} ms`));
      canceller.abort();
    }, milliseconds);
  });
  try {
    return await Promise.race([run(canceller.signal), timeOut]);
  } finally {
    stopTimer();
  }
}

function reportNetState(type: NetWorkErrorAction['type']): void {
  const { dispatch } = appContext;
  // There is no store before the app container has mounted.
  if (typeof dispatch === 'function') dispatch({ type });
}

class HttpClient {
  /** Sends a record to the server's event log. The module `addLog`, which needs this client, sets it. */
  sendLog: ((record: LogRecord) => void) | undefined;

  private isConnected = true;
  /** What the previous request saw. */
  private isLastConnected = true;
  private readonly keysInFlight = new Set<string>();
  private fixedHeaders: { appType: string; appBrand: string } | undefined;

  createHeader(
    params: object | undefined,
    method: HttpMethodType,
    idempotentToken?: string | null,
    options?: RequestOptions,
  ): Record<string, string> {
    const isUpload = method === HttpMethodType.UPLOAD;
    return {
      'Content-Type': isUpload ? 'multipart/form-data;charset=utf-8' : 'application/json;charset=UTF-8',
      ...this.start(),
      xsign: signForParams(isUpload || !params ? {} : params, method, options),
      versionCode: String(appContext.appBaseConfigInfo.versionCode),
      accessToken: appContext.accessToken,
      time: String(Date.now()),
      ...(idempotentToken ? { idempotentToken } : undefined),
    };
  }

  /** Sends one request. Never rejects. */
  doFetch(
    url: string,
    method: HttpMethodType,
    params: object | undefined,
    hideError: HideError | undefined,
    options: BytesOptions,
  ): Promise<ArrayBuffer | ApiFailure>;
  doFetch<T>(
    url: string,
    method: HttpMethodType,
    params?: object,
    hideError?: HideError,
    options?: RequestOptions,
  ): Promise<ApiResult<T>>;
  async doFetch(
    url: string,
    method: HttpMethodType,
    params?: object,
    hideError: HideError = false,
    options: RequestOptions = {},
  ): Promise<ApiResult | ArrayBuffer> {
    this.start();
    if (!this.isLastConnected && this.isConnected) reportNetState(ACTION_NET_NO_ERROR);
    this.isLastConnected = this.isConnected;
    if (!this.isConnected) return localFailure('网络未连接，请检查网络', NO_INTERNET);

    const { syncKey } = options;
    if (!syncKey) return this.send(url, method, params, hideError, options);
    if (this.keysInFlight.has(syncKey)) return localFailure('重复请求', FATCH_REPEAT_ERROR);
    this.keysInFlight.add(syncKey);
    try {
      return await this.send(url, method, params, hideError, options);
    } finally {
      this.keysInFlight.delete(syncKey);
    }
  }

  private async send(
    url: string,
    method: HttpMethodType,
    params: object | undefined,
    hideError: HideError,
    options: RequestOptions,
  ): Promise<ApiResult | ArrayBuffer> {
    const { changesBooks = CHANGING_METHODS.includes(method) } = options;
    const result = await this.ask(url, method, params, hideError, options);
    const isRefused = 'code' in result && result.code !== 200 && isAnswer(result);
    if (changesBooks && !isRefused) noteBooksChange();
    return result;
  }

  private async ask(
    url: string,
    method: HttpMethodType,
    params: object | undefined,
    hideError: HideError,
    options: RequestOptions,
  ): Promise<ApiResult | ArrayBuffer> {
    const { connectTimeout = DEFAULT_TIMEOUT, responseType } = options;
    const isUpload = method === HttpMethodType.UPLOAD;
    const sent: SentRequest = { method: isUpload ? HttpMethodType.POST : method, url, responseType };
    try {
      // Without a base address the path alone would ask whatever server the page came from.
      if (!url) throw new Error('This environment has no address for the service');
      sent.headers = this.createHeader(params, method, options.tokenCheck, options);
      sent.url = createAddress(url, method, params, options.paramGet);
      const init: Omit<Sent, 'signal'> = { method: sent.method.toUpperCase(), headers: sent.headers };
      if (isUpload) {
        // The HTTP layer writes the type of a form itself, since only it knows the boundary.
        const { 'Content-Type': _, ...headers } = sent.headers;
        init.headers = headers;
        init.body = params as FormData;
        sent.data = params;
      } else if (params && (method === HttpMethodType.POST || method === HttpMethodType.PUT)) {
        init.body = JSON.stringify(params);
        sent.data = params;
      }
      const answer = await withTimeOut(connectTimeout, (signal) =>
        exchange(sent.url, { ...init, signal }, responseType === 'arraybuffer'),
      );
      if (!answer.ok) {
        const failure = failureOfHttpError(answer.status, String(answer.body));
        return this.refused(failure, hideError, sent.headers.accessToken, options.isRepeat);
      }
      reportNetState(ACTION_NET_NO_ERROR);
      return typeof answer.body === 'string' ? await readBody(answer.body, options.decrypt) : answer.body;
    } catch (error) {
      // Nobody may act on that: it would end the login of whoever closes the app while it starts.
      if (network.isClosing()) return new Promise(() => {});
      if (error instanceof TimeOutError) reportNetState(ACTION_NET_WORK_ERROR);
      // A log record that doesn't arrive would only cause the next one, and without an address none does.
      if (url && !options.isRepeat && !url.includes('app/log/add')) this.sendLog?.(createRequestLog(sent));
      return createNoAnswerResult();
    }
  }

  /** Acts on an HTTP error answer and tells the user, as far as the caller wants it. */
  private refused(
    failure: ApiFailure,
    hideError: HideError,
    accessToken: string,
    isRepeat = false,
  ): ApiFailure {
    const { code, msg } = failure;
    if (code === LOGIN_INVALID) {
      // A late answer to an earlier token says nothing about who is logged in now.
      if (accessToken === appContext.accessToken) deviceEvents.emit('logOutNotice', msg);
      return { ...failure, errorShowType: ErrorType.ERROR_MSG };
    }
    if (isRepeat) return failure;
    if (code === NO_POWER) {
      reportNetState(ACTION_NET_WORK_ERROR);
      if (msg) Toast.show(msg);
    } else if (code !== CONT_SEND_MSG && code !== NO_LGOIN_PERMISSION_CODE) {
      const told = msg || '接口无数据返回';
      if (hideError === 'showTip') Modal.showTip({ message: told });
      else if (!hideError) Toast.show(told);
    }
    return failure;
  }

  /** At the first use, not when the module loads: by then the brand and the store are known. */
  private start(): { appType: string; appBrand: string } {
    if (!this.fixedHeaders) {
      this.fixedHeaders = {
        appType: appContext.appBaseConfigInfo.appType,
        appBrand: getAppIsBellquin() ? 'bellquin' : 'varno',
      };
      this.onNetworkChange(network.current());
      network.subscribe((connected) => this.onNetworkChange(connected));
    }
    return this.fixedHeaders;
  }

  private onNetworkChange(connected: boolean): void {
    this.isConnected = connected;
    if (connected) return;
    this.isLastConnected = false;
    reportNetState(ACTION_NET_NO_INTERNET_ERROR);
  }
}

/** The cipher prepares tables when it loads, which the start of the app has no time for. */
async function openData(data: unknown): Promise<unknown> {
  const { decryptString } = await import('./encryption');
  return JSON.parse(decryptString(String(data ?? '')) ?? '');
}

/** The body of a good answer. Rejects when it, or its encrypted data, can't be read. */
async function readBody(text: string, decrypt?: boolean): Promise<ApiResult> {
  const body: unknown = JSON.parse(text);
  if (!isRecord(body)) throw new Error('The answer is not a record');
  if (body.code !== 200) return toFailure(body);
  return { ...body, code: 200, data: decrypt ? await openData(body.data) : body.data };
}

export const httpClient = new HttpClient();
