import { browserStyle } from './browserStyle';

/** Browsers frame the focused input in black; the app marks it in its own way. */
export const inputReset = browserStyle({ outlineStyle: 'none' });
