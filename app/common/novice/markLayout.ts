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
  width?: number;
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
  /** The edge of the window that the tip begins at. */
  edge: 'left' | 'right';
  tip: Place;
  arrow: Place;
  /** Joins the view and the tip. */
  strip: Place;
}

const ARROW_WIDTH = 30;
const STRIP_WIDTH = 5;
/** The box that a tip is laid out around is larger than the view, on every side. */
export const MARGIN = 2;

/** A tip that spans the window, in design units. */
const wideTip = { margin: 50, width: 649 };

/** The built-in tip stands on the side of the view where the window has more room. */
export function placeTip(box: Box, window: Size, fullWidth = false): TipLayout {
  const x = box.left + box.width / 2;
  const y = box.top + box.height / 2;
  const isBelow = window.height - y > y;
  // Tip and arrow keep their distance from this edge of the window.
  const edge = x > window.width - x ? 'right' : 'left';
  const unit = window.width / 750;

  const room = edge === 'right' ? window.width - box.left - box.width : box.left;
  const distance = fullWidth ? wideTip.margin * unit : Math.max(room, 0) || GAP;
  const width = fullWidth ? { width: wideTip.width * unit } : { maxWidth: window.width - distance - GAP };
  const across = { [edge]: distance, ...width };
  const arrow = { [edge]: distance + GAP };
  const strip = { [edge]: distance + GAP + (ARROW_WIDTH - STRIP_WIDTH) / 2 };

  if (isBelow) {
    const top = box.top + box.height + GAP;
    return {
      isBelow,
      edge,
      tip: { top, ...across },
      arrow: { top: top - 23, ...arrow },
      strip: { top: top - GAP - MARGIN, ...strip },
    };
  }
  const bottom = window.height - box.top + GAP;
  return {
    isBelow,
    edge,
    tip: { bottom, ...across },
    arrow: { bottom: bottom - 8, ...arrow },
    strip: { bottom: bottom - GAP - MARGIN, ...strip },
  };
}
