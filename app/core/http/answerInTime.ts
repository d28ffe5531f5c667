import { waitAtMost } from '../waitAtMost';
import type { ApiResult } from './ApiResult';
import { createNoAnswerResult } from './httpClient';
import { quietly } from './tellOfFailure';

/** About as long as one try. The client would go on to ask for three times as long. */
const LONGEST_WAIT = 12_000;

/**
 * Asks for something that a press needs before it can go on, and can go on without. Whoever asks says what is missing.
 */
export const answerInTime = async <Data>(request: () => Promise<ApiResult<Data>>): Promise<ApiResult<Data>> =>
  (await waitAtMost(LONGEST_WAIT, quietly(request))) ?? createNoAnswerResult();
