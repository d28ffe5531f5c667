import type { GestureResponderEvent } from 'react-native';

export interface Place {
  left: number;
  top: number;
}

/** As long as a finger needs for a second tap, in ms. */
export const SECOND_TAP = 350;
/** As far as a second tap strays from the first, in points. */
export const STRAY = 24;

let last: { place: Place; at: number } | undefined;
/** The press that an area has answered last. */
let lastAnswer: { area: object; place: Place; at: number } | undefined;

/** Remembers for a moment where in the window the finger was. */
export function rememberPlace(place: Place): void {
  last = { place, at: performance.now() };
}

/** Nowhere for the Enter key, which presses too. */
function placeOf(event: GestureResponderEvent | undefined): Place | undefined {
  const { pageX, pageY } = event?.nativeEvent ?? {};
  return pageX === undefined || pageY === undefined ? undefined : { left: pageX, top: pageY };
}

export function rememberPress(event: GestureResponderEvent | undefined): void {
  const place = placeOf(event);
  if (place) rememberPlace(place);
  else last = undefined;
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

/**
 * Whether a press is the second tap of one that another area has answered. Whoever taps twice means the first one: the
 * other has only come under the finger since, as the row below a deleted one does.
 */
export function isSecondTapElsewhere(event: GestureResponderEvent | undefined, area: object): boolean {
  const place = placeOf(event);
  if (!place || !lastAnswer || lastAnswer.area === area) return false;
  const { left, top } = lastAnswer.place;
  return (
    timeOfPress(event) - lastAnswer.at < SECOND_TAP && Math.hypot(place.left - left, place.top - top) < STRAY
  );
}

/** Runs an area's answer to a press. The press is remembered from its end on, as the answer may take a while. */
export function answerPress(
  event: GestureResponderEvent | undefined,
  area: object,
  answer: () => void,
): void {
  const place = placeOf(event);
  lastAnswer = place && { area, place, at: timeOfPress(event) };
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
