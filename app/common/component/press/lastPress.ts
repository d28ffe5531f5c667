import type { GestureResponderEvent } from 'react-native';

export interface Place {
  left: number;
  top: number;
}

/** A press and the drawing that follows from it, in ms. */
const ANSWER = 200;

let last: { place: Place; at: number } | undefined;

/** Runs the answer to a press, and remembers for a moment where in the window the finger was. */
export function answerPress(event: GestureResponderEvent | undefined, answer: () => void): void {
  // The Enter key presses too, but nowhere.
  const { pageX, pageY } = event?.nativeEvent ?? {};
  answer();
  last =
    pageX === undefined || pageY === undefined
      ? undefined
      : { place: { left: pageX, top: pageY }, at: performance.now() };
}

/** The place of the press that is being answered. */
export const pressedPlace = (): Place | undefined =>
  last && performance.now() - last.at < ANSWER ? last.place : undefined;
