import type { ApiResult } from './ApiResult';

/** Refusals have higher codes. Below are those of HTTP errors: a gateway gives up on what is carried out later. */
const LOWEST_REFUSAL = 1000;
/** From here on the client itself tells that no answer came. */
const LOWEST_CLIENT_CODE = 100_000;

/** Whether the backend has decided. Otherwise it may or may not have carried the request out, now or in a moment. */
export const isAnswer = ({ code }: ApiResult): boolean =>
  code === 200 || (Number(code) >= LOWEST_REFUSAL && Number(code) < LOWEST_CLIENT_CODE);
