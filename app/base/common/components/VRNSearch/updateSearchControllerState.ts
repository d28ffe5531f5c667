import { deviceEvents } from '../../../../platform/deviceEvents';

let openPages = 0;

/** Counts a search page in; the returned function counts it out. */
export function registerSearchPage(): () => void {
  openPages += 1;
  return () => {
    openPages -= 1;
  };
}

/** Hands the changed list to the open search page. Without one it does nothing. */
export function updateSearchControllerState(list: readonly unknown[]): void {
  if (openPages > 0) deviceEvents.emit('SearchControllerUpdateState', list);
}
