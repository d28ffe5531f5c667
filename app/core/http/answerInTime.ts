import { startAwakeTimer } from '../startAwakeTimer';
import type { ApiResult } from './ApiResult';
import { createNoAnswerResult } from './httpClient';
import { quietly } from './tellOfFailure';

/** About as long as one try. The client would go on to ask for three times as long. */
const LONGEST_WAIT = 12_000;

/**
 * Asks for something that a press needs before it can go on, and can go on without. Whoever asks says what is missing.
 */
export async function answerInTime<Data>(request: () => Promise<ApiResult<Data>>): Promise<ApiResult<Data>> {
  let stopTimer = () => {};
  const timeOut = new Promise<ApiResult<Data>>((resolve) => {
    stopTimer = startAwakeTimer(() => resolve(createNoAnswerResult()), LONGEST_WAIT);
  });
  const reply = await Promise.race([quietly(request), timeOut]);
  stopTimer();
  return reply;
}
