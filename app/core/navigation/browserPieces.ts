/** A phone has all code, and needs none of this. */
export const browserPieces: readonly (() => Promise<unknown>)[] = [];
