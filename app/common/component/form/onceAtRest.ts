/**
 * Shows what a field has to say. A phone hands a press to what the finger came down on, wherever that has moved; what is
 * still being composed there, the app doesn't learn.
 */
export const onceAtRest = (show: () => void): void => show();
