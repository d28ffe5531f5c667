/** The text field that somebody types into, if any. */
export const focusedField = (): unknown =>
  document.activeElement?.matches('input, textarea') ? document.activeElement : null;
