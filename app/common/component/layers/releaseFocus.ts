import { Keyboard } from 'react-native';

/**
 * What opens above the screens would lie behind the soft keyboard, so the keyboard goes. Callers that only block
 * the screens for a moment leave the user typing.
 */
export function releaseFocus(inputsToo: boolean): void {
  if (inputsToo) Keyboard.dismiss();
}
