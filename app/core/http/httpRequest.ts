import { type ApiFailure, type ApiResult, HttpMethodType } from './ApiResult';
import { envBaseUrls } from './envBaseUrls';
import { type BytesOptions, httpClient, type RequestOptions } from './httpClient';
import type { HideError } from './tellOfFailure';

const { POST, PUT, GET, DELETE, UPLOAD } = HttpMethodType;

/** Without a base address there is no address at all: the path alone would mean another server. */
const join = (base: string, path: string) => (base ? base + path : '');
const main = (path: string) => join(envBaseUrls.getServerUrl(), path);
const print = (path: string) => join(envBaseUrls.getPrintUrl(), path);
const saas = (path: string) => join(envBaseUrls.getSassUrl(), path);

/** A GET that only reads may be sent again when it got no answer. */
const retried = <T>(
  url: string,
  params: object | undefined,
  hideError: HideError,
  options?: RequestOptions,
) => httpClient.doFetch<T>(url, GET, params, hideError, { ...options, tries: 3 });

const QUERY: RequestOptions = { paramGet: true };
const NO_CHANGE: RequestOptions = { changesBooks: false };

function sassPost(
  path: string,
  params: object,
  hideError: HideError | undefined,
  options: BytesOptions,
): Promise<ArrayBuffer | ApiFailure>;
function sassPost<T>(
  path: string,
  params: object,
  hideError?: HideError,
  options?: RequestOptions,
): Promise<ApiResult<T>>;
function sassPost(
  path: string,
  params: object,
  hideError: HideError = false,
  options: RequestOptions = {},
): Promise<ApiResult | ArrayBuffer> {
  return httpClient.doFetch(saas(path), POST, params, hideError, options);
}

const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/** A copy of a record of filters without the empty ones, so that they aren't sent as texts. */
export function getRemovedEmptyKey<T>(record: T): Partial<T> {
  if (typeof record !== 'object' || record === null || Array.isArray(record)) return {};
  // The members that stay keep their names and values.
  return Object.fromEntries(Object.entries(record).filter(([, value]) => !isEmpty(value))) as Partial<T>;
}

/**
 * One method per service and kind of request. `get` puts the values of its record into the path, in the
 * record's order; `paramGet` sends them as a query string. Nothing here ever rejects.
 *
 * Take a form with `Once` for a GET that makes something happen, such as a print, an SMS or a logout: the backend may
 * have heard it though its answer was lost, and a repetition would do it again, with the token of whoever is logged in
 * by then.
 *
 * POST, PUT and DELETE count as changes of the stall's books: open pages load again when they are next shown. Take a
 * form with `WithoutChange` for a POST that only asks, or whose change no page shows; one with `Change` for a GET that
 * changes what pages show.
 */
export const httpRequest = {
  post: <T>(path: string, params: object, hideError: HideError = false, options: RequestOptions = {}) =>
    httpClient.doFetch<T>(main(path), POST, params, hideError, options),
  postWithoutChange: <T>(
    path: string,
    params: object,
    hideError: HideError = false,
    options: RequestOptions = {},
  ) => httpClient.doFetch<T>(main(path), POST, params, hideError, { ...options, ...NO_CHANGE }),
  upload: <T>(path: string, form: FormData) => httpClient.doFetch<T>(main(path), UPLOAD, form),
  get: <T>(path: string, params?: object, hideError: HideError = false, options?: RequestOptions) =>
    retried<T>(main(path), params, hideError, options),
  getWithHideError: <T>(path: string, params?: object) => retried<T>(main(path), params, true),
  getOnce: <T>(path: string, hideError: HideError = false, options?: RequestOptions) =>
    httpClient.doFetch<T>(main(path), GET, undefined, hideError, options),
  paramGet: <T>(path: string, params: object) => retried<T>(main(path), params, false, QUERY),
  paramGetHideError: <T>(path: string, params: object) => retried<T>(main(path), params, true, QUERY),
  put: <T>(path: string, params: object = {}, hideError: HideError = false, options?: RequestOptions) =>
    httpClient.doFetch<T>(main(path), PUT, params, hideError, options),
  deleteRequest: <T>(path: string, params: object = {}, hideError?: HideError) =>
    httpClient.doFetch<T>(main(path), DELETE, params, hideError),

  comServiceGet: <T>(path: string, params?: object) => retried<T>(print(path), params, false),
  comServiceParamGet: <T>(path: string, params: object, hideError: HideError = false) =>
    retried<T>(print(path), params, hideError, QUERY),
  comServicePost: <T>(path: string, params: object) => httpClient.doFetch<T>(print(path), POST, params),
  comServiceUpload: <T>(path: string, form: FormData) => httpClient.doFetch<T>(print(path), UPLOAD, form),

  sassGet: <T>(path: string, params: object = {}, retry?: boolean, options?: RequestOptions) =>
    retry === false
      ? httpClient.doFetch<T>(saas(path), GET, params, false, options)
      : retried<T>(saas(path), params, false, options),
  sassGetWithHideError: <T>(path: string) => retried<T>(saas(path), {}, true),
  sassParamGet: <T>(path: string, params: object = {}, hideError: HideError = false, decrypt = false) =>
    retried<T>(saas(path), params, hideError, { ...QUERY, decrypt }),
  sassParamGetChange: <T>(path: string, params: object) =>
    retried<T>(saas(path), params, false, { ...QUERY, changesBooks: true }),
  sassParamGetOnce: <T>(path: string, params: object, hideError: HideError = false) =>
    httpClient.doFetch<T>(saas(path), GET, params, hideError, QUERY),
  sassPost,
  sassPostWithoutChange: <T>(
    path: string,
    params: object,
    hideError: HideError = false,
    options: RequestOptions = {},
  ) => httpClient.doFetch<T>(saas(path), POST, params, hideError, { ...options, ...NO_CHANGE }),
  sassUpload: <T>(path: string, form: FormData, hideError: HideError = false, options: RequestOptions = {}) =>
    httpClient.doFetch<T>(saas(path), UPLOAD, form, hideError, options),
  sassPut: <T>(
    path: string,
    params: object = {},
    hideError: HideError = false,
    options: RequestOptions = {},
  ) => httpClient.doFetch<T>(saas(path), PUT, params, hideError, options),
  sassDelete: <T>(path: string, params: object = {}, hideError?: HideError) =>
    httpClient.doFetch<T>(saas(path), DELETE, params, hideError),
  sassDeleteParam: <T>(path: string, params: object, hideError?: HideError) =>
    httpClient.doFetch<T>(saas(path), DELETE, params, hideError, QUERY),
};
