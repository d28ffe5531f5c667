/** Pixels of all paper, with its margins. */
export const PAPER_WIDTH = 320;

/** Paper that has left the printer. */
export interface Piece {
  element: HTMLElement | SVGElement;
  height: number;
}
