import { type ApiResult, ErrorCode } from './ApiResult';

const { LOGIN_INVALID, NO_POWER } = ErrorCode.BUSSINESS_CODE;
/** Whoever isn't let in has moved nothing. */
const NOT_LET_IN: readonly unknown[] = [LOGIN_INVALID, NO_POWER];
/** Other refusals have higher codes. Below are those of HTTP errors: a gateway gives up on what is carried out later. */
const LOWEST_REFUSAL = 1000;
/** From here on the client itself tells that no answer came. */
const LOWEST_CLIENT_CODE = 100_000;

/** Nobody was reached, or nothing has come back. What is asked for next won't come either. */
export const isWithoutAnswer = ({ code }: ApiResult): boolean => Number(code) >= LOWEST_CLIENT_CODE;

/** Whether the backend has decided. Otherwise it may or may not have carried the request out, now or in a moment. */
export const isAnswer = ({ code }: ApiResult): boolean =>
  code === 200 ||
  NOT_LET_IN.includes(code) ||
  (Number(code) >= LOWEST_REFUSAL && Number(code) < LOWEST_CLIENT_CODE);
