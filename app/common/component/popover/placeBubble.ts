import { clamp } from '@/core/clamp';

export interface Size {
  width: number;
  height: number;
}

export interface Box extends Size {
  x: number;
  y: number;
}

export type PopoverSide = 'top' | 'bottom' | 'left' | 'right';
export type PopoverPlacement = PopoverSide | 'auto';

export interface BubblePlace {
  side: PopoverSide;
  left: number;
  top: number;
  /** Middle of the arrow, along the bubble's edge. */
  arrow: number;
}

/** Room for the arrow between the anchor and the bubble. */
export const ARROW_ROOM = 10;
/** The bubble stays this far from the edges of the area. */
const MARGIN = 8;
/** Keeps the arrow off the bubble's round corners. */
const CORNER = 16;

const opposite = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' } as const;
const sides: readonly PopoverSide[] = ['bottom', 'top', 'right', 'left'];

/** Places a bubble beside its anchor, on the wanted side if there is room for it. */
export function placeBubble(anchor: Box, bubble: Size, area: Box, placement: PopoverPlacement): BubblePlace {
  const right = area.x + area.width - MARGIN;
  const bottom = area.y + area.height - MARGIN;
  const room: Record<PopoverSide, number> = {
    top: anchor.y - area.y - MARGIN - ARROW_ROOM - bubble.height,
    bottom: bottom - anchor.y - anchor.height - ARROW_ROOM - bubble.height,
    left: anchor.x - area.x - MARGIN - ARROW_ROOM - bubble.width,
    right: right - anchor.x - anchor.width - ARROW_ROOM - bubble.width,
  };
  const wanted = placement === 'auto' ? sides : [placement, opposite[placement], ...sides];
  const roomiest = [...wanted].sort((a, b) => room[b] - room[a])[0];
  const side = wanted.find((candidate) => room[candidate] >= 0) ?? roomiest;

  const middle = { x: anchor.x + anchor.width / 2, y: anchor.y + anchor.height / 2 };
  const free = {
    top: { left: middle.x - bubble.width / 2, top: anchor.y - ARROW_ROOM - bubble.height },
    bottom: { left: middle.x - bubble.width / 2, top: anchor.y + anchor.height + ARROW_ROOM },
    left: { left: anchor.x - ARROW_ROOM - bubble.width, top: middle.y - bubble.height / 2 },
    right: { left: anchor.x + anchor.width + ARROW_ROOM, top: middle.y - bubble.height / 2 },
  }[side];
  const left = clamp(free.left, area.x + MARGIN, Math.max(area.x + MARGIN, right - bubble.width));
  const top = clamp(free.top, area.y + MARGIN, Math.max(area.y + MARGIN, bottom - bubble.height));

  const isAbove = side === 'top' || side === 'bottom';
  const length = isAbove ? bubble.width : bubble.height;
  const arrow = clamp(isAbove ? middle.x - left : middle.y - top, CORNER, length - CORNER);
  return { side, left, top, arrow };
}
