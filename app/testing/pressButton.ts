import { act, fireEvent, screen } from '@testing-library/react-native';
import { letTimePass } from './letTimePass';
import type { Counter } from './openCounter';

/** Presses a button, some time after the last one, and waits for what follows. */
export async function pressButton({ settled }: Pick<Counter, 'settled'>, name: string): Promise<void> {
  letTimePass();
  fireEvent.press(screen.getByRole('button', { name }));
  await act(settled);
}
