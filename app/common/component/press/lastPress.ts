import type { GestureResponderEvent } from 'react-native';

export interface Place {
  left: number;
  top: number;
}

/** As long as a finger needs for a second tap, in ms. */
export const SECOND_TAP = 350;

let last: { place: Place; at: number } | undefined;

/** Remembers for a moment where in the window the finger was. */
export function rememberPlace(place: Place): void {
  last = { place, at: performance.now() };
}

export function rememberPress(event: GestureResponderEvent | undefined): void {
  // The Enter key presses too, but nowhere.
  const { pageX, pageY } = event?.nativeEvent ?? {};
  if (pageX === undefined || pageY === undefined) last = undefined;
  else rememberPlace({ left: pageX, top: pageY });
}

/** When the finger was there: a busy browser hands a press on late, but with its time. Phones tell none on this clock. */
const timeOf = (event: GestureResponderEvent | undefined): number | undefined =>
  (event?.nativeEvent as { timeStamp?: number } | undefined)?.timeStamp;

/** When a press came, on the clock of `performance.now()`, which nobody sets. */
export const timeOfPress = (event: GestureResponderEvent | undefined): number =>
  timeOf(event) ?? performance.now();

/** Whether the finger was there before `time`. Phones hand a press at once to what lies under it. */
export const isPressOlder = (event: GestureResponderEvent | undefined, time: number): boolean =>
  (timeOf(event) ?? time) < time;

/** When the finger that is being answered was there. */
let answered: number | undefined;

/** Runs the answer to a press. The press is remembered from its end on, as the answer may take a while. */
export function answerPress(event: GestureResponderEvent | undefined, answer: () => void): void {
  answered = timeOf(event);
  try {
    answer();
  } finally {
    answered = undefined;
  }
  rememberPress(event);
}

/** On the clock of `performance.now()`, for the answer to a press. */
export const pressedAt = (): number => answered ?? performance.now();

/** The place of a press that a second tap may still follow. */
export const pressedPlace = (): Place | undefined =>
  last && performance.now() - last.at < SECOND_TAP ? last.place : undefined;
