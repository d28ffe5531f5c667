import { getAppIsBellquin } from '@/platform/brand';
import { deviceEvents } from '@/platform/deviceEvents';
import { network } from '@/platform/network';
import { appContext } from '../context/appContext';
import { startAwakeTimer } from '../startAwakeTimer';
import { steadyNow } from '../steadyNow';
import {
  ACTION_NET_NO_ERROR,
  ACTION_NET_NO_INTERNET_ERROR,
  ACTION_NET_WORK_ERROR,
  type NetWorkErrorAction,
} from '../store/netWorkError';
import { type ApiFailure, type ApiResult, ErrorCode, ErrorType, HttpMethodType } from './ApiResult';
import { toQuery } from './addressQuery';
import { beginBooksChange } from './booksRevision';
import { readJson } from './readJson';
import { createRequestLog, type LogRecord, type SentRequest } from './requestLog';
import { noteServerTime } from './serverClock';
import { signForParams } from './signForParams';
import { createTeller, type HideError, type Telling } from './tellOfFailure';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** The backend doesn't take the login any more: why, if it says so. */
    logOutNotice: string;
  }
}

export interface RequestOptions extends Telling {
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
  /** How often it may go out until an answer comes. */
  tries?: number;
  /** Repeats a request by itself: its failure stands in the event log already. */
  isRepeat?: boolean;
  /**
   * Whether it may change the stall's books. Without a word POST, PUT and DELETE do, GET and uploads don't. 'sale' spares
   * the counter a load of its batches on the way back.
   */
  changesBooks?: boolean | 'sale';
  /** The answer is taken as raw bytes. */
  responseType?: 'arraybuffer';
}

export type BytesOptions = RequestOptions & { responseType: 'arraybuffer' };

const DEFAULT_TIMEOUT = 12000;
const { FATCH_ERROR, FATCH_REPEAT_ERROR } = ErrorCode.FRAM_ERROR;
const { NO_INTERNET } = ErrorCode.NET_STATUS;
const { LOGIN_INVALID, NO_POWER } = ErrorCode.BUSSINESS_CODE;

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

/** The record that every answer is; nothing for anything else. Its code may come as a text, as all numbers. */
function readRecord(text: string): Record<string, unknown> | undefined {
  const body = readJson(text);
  if (!isRecord(body)) return undefined;
  return typeof body.code === 'string' && Number(body.code) ? { ...body, code: Number(body.code) } : body;
}

function parseFailure(text: string): Record<string, unknown> {
  try {
    return readRecord(text) ?? {};
  } catch {
    return {};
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
    default:
      return toFailure(parseFailure(text));
  }
}

function createAddress(url: string, method: HttpMethodType, params?: object, paramGet?: boolean): string {
  if (!params || (method !== HttpMethodType.GET && method !== HttpMethodType.DELETE)) return url;
  return paramGet ? `${url}?${toQuery(params)}` : [url, ...Object.values(params).map(String)].join('/');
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

/** Shows in the bar of the pages how the connection is. */
function reportNetState(type: NetWorkErrorAction['type']): void {
  const { dispatch } = appContext;
  // There is no store before the app container has mounted.
  if (typeof dispatch === 'function') dispatch({ type });
}

const isFailure = (result: ApiResult | ArrayBuffer): result is ApiFailure =>
  !(result instanceof ArrayBuffer) && result.code !== 200;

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

  /** Sends a request, and tells why it has failed as far as `hideError` has it. Never rejects. */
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
    const { tries = 1, changesBooks = CHANGING_METHODS.includes(method) } = options;
    const tell = createTeller(hideError, tries > 1 && !changesBooks, options);
    let result: ApiResult | ArrayBuffer;
    let sent = 0;
    do {
      result = await this.send(url, method, params, { ...options, changesBooks });
      sent += 1;
    } while (isFailure(result) && result.code === FATCH_ERROR && sent < tries);
    if (isFailure(result)) tell?.(result);
    return result;
  }

  /** Tries it once, and tells nobody. */
  async send(
    url: string,
    method: HttpMethodType,
    params: object | undefined,
    options: RequestOptions,
  ): Promise<ApiResult | ArrayBuffer> {
    this.start();
    if (!this.isLastConnected && this.isConnected) reportNetState(ACTION_NET_NO_ERROR);
    this.isLastConnected = this.isConnected;
    if (!this.isConnected) return localFailure('网络未连接，请检查网络', NO_INTERNET);

    const { syncKey, changesBooks } = options;
    if (syncKey && this.keysInFlight.has(syncKey)) return localFailure('重复请求', FATCH_REPEAT_ERROR);
    if (syncKey) this.keysInFlight.add(syncKey);
    const endChange = changesBooks ? beginBooksChange(changesBooks === 'sale') : undefined;
    const result = await this.ask(url, method, params, options);
    if (syncKey) this.keysInFlight.delete(syncKey);
    endChange?.();
    return result;
  }

  private async ask(
    url: string,
    method: HttpMethodType,
    params: object | undefined,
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
      const init: RequestInit = { method: sent.method.toUpperCase(), headers: sent.headers };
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
      const { response, body } = await withTimeOut(connectTimeout, async (signal) => {
        const sentAt = steadyNow();
        const response = await fetch(sent.url, { ...init, signal });
        noteServerTime(response.headers.get('date'), sentAt);
        const wantsBytes = response.ok && responseType === 'arraybuffer';
        return { response, body: await (wantsBytes ? response.arrayBuffer() : response.text()) };
      });
      if (response.ok) {
        reportNetState(ACTION_NET_NO_ERROR);
        return typeof body === 'string' ? await readBody(body, options.decrypt) : body;
      }
      const failure = failureOfHttpError(response.status, String(body));
      if (failure.code === NO_POWER && !options.isRepeat) reportNetState(ACTION_NET_WORK_ERROR);
      if (failure.code !== LOGIN_INVALID) return failure;
      // A late answer to an earlier token says nothing about who is logged in now.
      if (sent.headers.accessToken === appContext.accessToken) deviceEvents.emit('logOutNotice', failure.msg);
      return { ...failure, errorShowType: ErrorType.ERROR_MSG };
    } catch (error) {
      // Nobody may act on that: it would end the login of whoever closes the app while it starts.
      if (network.isClosing()) return new Promise(() => {});
      if (error instanceof TimeOutError) reportNetState(ACTION_NET_WORK_ERROR);
      // A log record that doesn't arrive would only cause the next one, and without an address none does.
      if (url && !options.isRepeat && !url.includes('app/log/add')) this.sendLog?.(createRequestLog(sent));
      return createNoAnswerResult();
    }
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
  return readJson(decryptString(String(data ?? '')) ?? '');
}

/** The body of a good answer. Rejects when it, or its encrypted data, can't be read. */
async function readBody(text: string, decrypt?: boolean): Promise<ApiResult> {
  const body = readRecord(text);
  if (!body) throw new Error('The answer is not a record');
  if (body.code !== 200) return toFailure(body);
  return { ...body, code: 200, data: decrypt ? await openData(body.data) : body.data };
}

export const httpClient = new HttpClient();
