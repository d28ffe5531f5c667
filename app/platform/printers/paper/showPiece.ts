import { findPaperPlace } from './findPaperPlace';
import type { Piece } from './Piece';
import { slideOverApp } from './slideOverApp';

const MOST_PIECES = 20;
/** Pixels between the slot and the place where paper comes to lie. */
const FALL = 28;

/** The paper comes out of a slot above its place, and falls when it is cut. */
function feed(place: HTMLElement, { element, height }: Piece): void {
  place.prepend(element);
  place.scrollTop = 0;
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  element.animate(
    [
      { marginTop: `${-height}px`, translate: `0 ${-FALL}px` },
      { marginTop: '0', translate: `0 ${-FALL}px`, offset: 0.85, easing: 'ease-in' },
      { marginTop: '0', translate: '0 0' },
    ],
    Math.min(1500, 400 + height),
  );
}

/** Lays a piece on top of the earlier ones, beside the phone or over the app. */
export function showPiece(piece: Piece): void {
  const place = findPaperPlace();
  // A narrow window has no room for it.
  if (place?.getClientRects().length) {
    feed(place, piece);
    place.children[MOST_PIECES]?.remove();
  } else slideOverApp(piece.element);
}
