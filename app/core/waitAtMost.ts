import { startAwakeTimer } from './startAwakeTimer';

/** Waits so many milliseconds for an answer. After that it gives nothing; what was asked for may still come. */
export async function waitAtMost<Answer>(
  milliseconds: number,
  answer: Promise<Answer>,
): Promise<Answer | undefined> {
  let stopTimer = () => {};
  const timeOut = new Promise<undefined>((end) => {
    stopTimer = startAwakeTimer(() => end(undefined), milliseconds);
  });
  try {
    return await Promise.race([answer, timeOut]);
  } finally {
    stopTimer();
  }
}
