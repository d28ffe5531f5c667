export interface Size {
  width: number;
  height: number;
}

export interface Box extends Size {
  left: number;
  top: number;
}

export type Location = 'bottom' | 'autoBottom' | 'right' | 'top';

/** Distances from the edges of the window, in points. */
export interface Place {
  left?: number;
  top?: number;
  right?: number;
  bottom?: number;
  maxWidth?: number;
}

const NUMBER_RADIUS = 12;
const GAP = 8;

/** The number stands at the upper left corner, or at the right one where the left one is off the screen. */
export function placeNumber(box: Box, window: Size): Place {
  const left = box.left - NUMBER_RADIUS;
  const right = Math.min(box.left + box.width - NUMBER_RADIUS, window.width - 2 * NUMBER_RADIUS);
  return { left: left < 0 ? right : left, top: box.top - NUMBER_RADIUS };
}

/** Where a caller's own content stands. `autoBottom` lies over the view itself. */
export function placeContent(
  box: Box,
  window: Size,
  { location = 'bottom', customLeft = 0, customBottom = 0 }: ContentPlaceOptions,
): Place {
  switch (location) {
    case 'autoBottom':
      return { top: box.top - 3, left: box.left - 3 };
    case 'right':
      return { top: box.top + customLeft, left: Math.max(box.left + box.width, 0) - 18 };
    case 'top':
      return { bottom: window.height - box.top - 8 - customBottom, left: customLeft };
    case 'bottom':
      return { top: box.top + box.height - 8, left: customLeft };
  }
}

export interface ContentPlaceOptions {
  location?: Location;
  customLeft?: number;
  customBottom?: number;
}

export interface TipLayout {
  isBelow: boolean;
  tip: Place;
  arrow: Place;
  /** Fills the room between the view and the tip. */
  strip: Place;
}

/** The built-in tip stands on the side of the view where the window has more room. */
export function placeTip(box: Box, window: Size): TipLayout {
  const x = box.left + box.width / 2;
  const y = box.top + box.height / 2;
  const isBelow = window.height - y > y;
  const isLeft = x > window.width - x;

  const across: Place = isLeft
    ? { right: Math.max(window.width - box.left - box.width, 0) || GAP }
    : { left: Math.max(box.left, 0) || GAP };
  const maxWidth = window.width - (across.right ?? across.left ?? 0) - GAP;
  const indented: Place = isLeft ? { right: (across.right ?? 0) + GAP } : { left: (across.left ?? 0) + GAP };

  if (isBelow) {
    const top = box.top + box.height + GAP;
    return {
      isBelow,
      tip: { top, ...across, maxWidth },
      arrow: { top: top - 23, ...indented },
      strip: { top: top - GAP, ...indented },
    };
  }
  const bottom = window.height - box.top + GAP;
  return {
    isBelow,
    tip: { bottom, ...across, maxWidth },
    arrow: { bottom: bottom - 8, ...indented },
    strip: { bottom: bottom - GAP, ...indented },
  };
}
