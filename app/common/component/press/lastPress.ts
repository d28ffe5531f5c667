import type { GestureResponderEvent } from 'react-native';

export interface Place {
  left: number;
  top: number;
}

/** As long as a finger needs for a second tap, in ms. */
export const SECOND_TAP = 350;

let last: { place: Place; at: number } | undefined;

/** Remembers for a moment where in the window the finger was. */
export function rememberPress(event: GestureResponderEvent | undefined): void {
  // The Enter key presses too, but nowhere.
  const { pageX, pageY } = event?.nativeEvent ?? {};
  last =
    pageX === undefined || pageY === undefined
      ? undefined
      : { place: { left: pageX, top: pageY }, at: performance.now() };
}

/** Runs the answer to a press. The press is remembered from its end on, as the answer may take a while. */
export function answerPress(event: GestureResponderEvent | undefined, answer: () => void): void {
  answer();
  rememberPress(event);
}

/** The place of a press that a second tap may still follow. */
export const pressedPlace = (): Place | undefined =>
  last && performance.now() - last.at < SECOND_TAP ? last.place : undefined;
