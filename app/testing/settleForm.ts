import { act } from '@testing-library/react-native';
import type { Counter } from './openCounter';

/** The fields of a form take their values a moment after they were drawn. */
export async function settleForm(counter: Counter): Promise<void> {
  // What has arrived is only drawn at the end of an act.
  await act(() => counter.settled());
  await act(async () => {
    await new Promise((resolve) => setTimeout(resolve, 150));
    // What a dialog was asked to do begins while it closes.
    await counter.settled();
  });
}
