/**
 * Rows further than two screens from the visible ones aren't kept. New ones come few at a time but at once: so a slow
 * phone draws them between two frames.
 */
export const listWindow = {
  windowSize: 5,
  initialNumToRender: 10,
  maxToRenderPerBatch: 3,
  updateCellsBatchingPeriod: 16,
} as const;
