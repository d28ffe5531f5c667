import { act } from '@testing-library/react-native';
import type { Counter } from './openCounter';

/** The fields of a form take their values a moment after they were drawn. */
export const settleForm = (counter: Counter): Promise<void> =>
  act(async () => {
    await counter.settled();
    await new Promise((resolve) => setTimeout(resolve, 150));
    // What a dialog was asked to do begins while it closes.
    await counter.settled();
  });
