/** Rows further than two screens from the visible ones aren't kept; new ones come a few at a time. */
export const listWindow = { windowSize: 5, initialNumToRender: 10, maxToRenderPerBatch: 6 } as const;
