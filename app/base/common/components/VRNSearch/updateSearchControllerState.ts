import { deviceEvents } from '@/platform/deviceEvents';
import type { SearchEntry } from './filterEntries';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** The list that is searched from now on. */
    SearchControllerUpdateState: readonly SearchEntry[];
    SearchControllerRefreshState: undefined;
  }
}

let openPages = 0;

/** Counts a search page in; the returned function counts it out. */
export function registerSearchPage(): () => void {
  openPages += 1;
  return () => {
    openPages -= 1;
  };
}

/** Hands the changed list to the open search page. Without one it does nothing. */
export function updateSearchControllerState(list: readonly SearchEntry[]): void {
  if (openPages > 0) deviceEvents.emit('SearchControllerUpdateState', list);
}
