/*
 * Shows the browser's alert, which blocks until it is closed, so `onPress` runs after that.
 */
import type { SystemAlert } from './types';

export const systemAlert: SystemAlert = (text, announcement) => {
  window.alert(announcement ? `${announcement.title}\n${text}` : text);
  announcement?.onPress();
};
