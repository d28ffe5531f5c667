export interface Place {
  left: number;
  top: number;
}

/** What the toolkit and browsers tell of a press alike. */
interface PressEvent {
  nativeEvent: {
    pageX?: number;
    pageY?: number;
    /** On the clock of `performance.now()`. A busy browser hands a press on late, but with its time; phones tell none. */
    timeStamp?: number;
  };
}

/** As long as a finger needs for a second tap, in ms. */
export const SECOND_TAP = 350;
/** As far as a second tap strays from the first, in points. */
export const STRAY = 24;

interface Touch {
  place: Place;
  /** On the clock of `performance.now()`. */
  at: number;
}

let last: Touch | undefined;
/** The press that an area has answered last. */
let lastAnswer: (Touch & { area: object }) | undefined;

/** Remembers for a moment where in the window the finger was, and when. */
export function rememberPlace(place: Place, at: number): void {
  last = { place, at };
}

/** Nowhere for the Enter key, which presses too. */
function placeOf(event: PressEvent | undefined): Place | undefined {
  const { pageX, pageY } = event?.nativeEvent ?? {};
  return pageX === undefined || pageY === undefined ? undefined : { left: pageX, top: pageY };
}

export function rememberPress(event: PressEvent | undefined): void {
  const place = placeOf(event);
  if (place) rememberPlace(place, timeOfPress(event));
  else last = undefined;
}

const timeOf = (event: PressEvent | undefined): number | undefined => event?.nativeEvent.timeStamp;

/** When a press came, on the clock of `performance.now()`, which nobody sets. */
export const timeOfPress = (event: PressEvent | undefined): number => timeOf(event) ?? performance.now();

/** Whether the finger was there before `time`. Phones hand a press at once to what lies under it. */
export const isPressOlder = (event: PressEvent | undefined, time: number): boolean =>
  (timeOf(event) ?? time) < time;

/** When the finger that is being answered was there. */
let answered: number | undefined;

/**
 * Whether a press is the second tap of one that another area has answered. Whoever taps twice means the first one: the
 * other has only come under the finger since, as the row below a deleted one does.
 */
export function isSecondTapElsewhere(event: PressEvent | undefined, area: object): boolean {
  const place = placeOf(event);
  if (!place || !lastAnswer || lastAnswer.area === area) return false;
  const { left, top } = lastAnswer.place;
  return (
    timeOfPress(event) - lastAnswer.at < SECOND_TAP && Math.hypot(place.left - left, place.top - top) < STRAY
  );
}

/** Runs an area's answer to a press. */
export function answerPress(event: PressEvent | undefined, area: object, answer: () => void): void {
  const place = placeOf(event);
  lastAnswer = place && { area, place, at: timeOfPress(event) };
  rememberPress(event);
  answered = timeOf(event);
  try {
    answer();
  } finally {
    answered = undefined;
  }
}

/** On the clock of `performance.now()`, for the answer to a press. */
export const pressedAt = (): number => answered ?? performance.now();

/** Where a second tap may still follow, and for how many milliseconds. */
export function awaitedSecondTap(): (Place & { time: number }) | undefined {
  const time = last ? last.at + SECOND_TAP - performance.now() : 0;
  return last && time > 0 ? { ...last.place, time } : undefined;
}
