import { act, fireEvent, screen } from '@testing-library/react-native';

/** Presses what says this, types into a field, or enters a figure on the number keyboard. */
export type Tap = string | readonly [field: string, text: string] | { figure: string };

/** What says this, or is called so; the topmost comes last. */
const find = (name: string) => [...screen.queryAllByLabelText(name), ...screen.queryAllByText(name)];

const press = (name: string): void => {
  const found = find(name);
  const key = found.find(({ props }) => props.onAccessibilityTap);
  if (key) fireEvent(key, 'accessibilityTap');
  else fireEvent.press(found[found.length - 1], { nativeEvent: { timeStamp: performance.now() } });
};

/** False if something isn't there to be tapped: the taps end before it. `pause` comes before each press. */
export async function take(taps: readonly Tap[], pause: () => Promise<unknown>): Promise<boolean> {
  for (const tap of taps) {
    if (typeof tap === 'string') {
      await pause();
      if (find(tap).length === 0) return false;
      await act(async () => press(tap));
    } else if ('figure' in tap) {
      if (find('回退').length === 0) return false;
      for (const key of [...Array<string>(9).fill('回退'), ...tap.figure]) press(key);
    } else {
      const [name, text] = tap;
      const [field] = [...screen.queryAllByLabelText(name), ...screen.queryAllByPlaceholderText(name)];
      if (!field) return false;
      fireEvent.changeText(field, text);
    }
  }
  return true;
}
