import { act, fireEvent, screen } from '@testing-library/react-native';
import { letTimePass } from './letTimePass';
import type { Counter } from './openCounter';

type Waiting = Pick<Counter, 'settled'>;

async function press({ settled }: Waiting, target: ReturnType<typeof screen.getByText>): Promise<void> {
  letTimePass();
  fireEvent.press(target);
  await act(settled);
}

/** Presses a button, some time after the last press, and waits for what follows. */
export const pressButton = (counter: Waiting, name: string): Promise<void> =>
  press(counter, screen.getByRole('button', { name }));

/** The same with whatever says this; with the topmost, if several do. */
export const pressText = (counter: Waiting, text: string): Promise<void> =>
  press(counter, screen.getAllByText(text).slice(-1)[0]);
