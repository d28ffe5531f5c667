/** More tiles than these scroll instead of sharing the row. */
export const TILES_IN_VIEW = 5;

// In design units.
export const SCROLLING_TILE_WIDTH = 124;
export const TILE_GAP = 16;
