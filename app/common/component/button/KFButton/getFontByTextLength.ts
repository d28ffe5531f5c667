const SHORT_TEXT = 9;

/** The size of a stall's name in design units: a long one is smaller. */
export const getFontByTextLength = (text?: string | number | null): number =>
  String(text || '').length > SHORT_TEXT ? 28 : 42;
