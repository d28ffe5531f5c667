import type { RefusalCode } from './RefusalCode';

/** Codes that the client itself and its callers test. */
export const ErrorCode = {
  FRAM_ERROR: { FATCH_ERROR: 100002, FATCH_REPEAT_ERROR: 100003 },
  NET_STATUS: { WEAK_INTERNET: 100000, NO_INTERNET: 100001 },
  HTTP_CODE: {
    BAD_REQUEST: 400,
    NOT_FIND: 404,
    SERVICES_ERROR: 500,
    BAD_GATEWAY: 502,
    SERVICES_STOP: 503,
    REQUEST_TIME_OUT: 504,
    HTTP_NOT_SUPPORTED: 505,
  },
  BUSSINESS_CODE: { LOGIN_INVALID: 401, NO_POWER: 403, CONT_SEND_MSG: 6001, NO_LGOIN_PERMISSION_CODE: 9005 },
} as const;

export const ErrorType = { ERROR_MSG: 'ERROR_MSG', ERROR_COMPONENT: 'ERROR_COMPONENT' } as const;
export type ErrorType = (typeof ErrorType)[keyof typeof ErrorType];

export const HttpMethodType = {
  POST: 'post',
  PUT: 'put',
  GET: 'get',
  DELETE: 'delete',
  UPLOAD: 'upload',
} as const;
export type HttpMethodType = (typeof HttpMethodType)[keyof typeof HttpMethodType];

type ValuesOf<T> = T[keyof T];
type TestedErrorCode = ValuesOf<{ [Group in keyof typeof ErrorCode]: ValuesOf<(typeof ErrorCode)[Group]> }>;

/**
 * The server may answer any number. Only the codes that somebody tests are listed, since with `number` here
 * the test for 200 would not tell success from failure.
 */
export type FailureCode = TestedErrorCode | ValuesOf<typeof RefusalCode>;

export interface ApiSuccess<T> {
  code: 200;
  msg?: string;
  data: T;
}

/** A refusal by the server, or the client's own record of a request that was not sent or not answered. */
export interface ApiFailure {
  /** Absent after HTTP 400 and 404. */
  code?: FailureCode;
  /** What to tell the user; empty when the server says nothing. */
  msg: string;
  errorMsg?: string;
  errorShowType?: ErrorType;
  /** Some refusals carry details, such as the lines that are short of stock. */
  data?: unknown;
}

/** What every request resolves with; `result.code === 200` tells the two apart. */
export type ApiResult<T = unknown> = ApiSuccess<T> | ApiFailure;
