import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { noteBooksChange, showLateChange } from './core/http/booksRevision';
import { pageStack } from './core/navigation/pageEntries';
import { homeEventKeys } from './login/homeEventKeys';
import { UserInfoManager } from './login/UserInfoManager';
import { deviceEvents } from './platform/deviceEvents';

const MINUTE = 60_000;

const today = () => UserInfoManager.getInstance().getBusinessDay();

/** What is on show loads again, as after a change. What lies below it does so when somebody comes back to it. */
function catchUp(): void {
  noteBooksChange();
  if (pageStack().length === 0) deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY);
  showLateChange();
}

/**
 * The app stays open for days. Others go on selling while it is away, and each day of the stall begins with nothing
 * sold: what is on show loads again when the app comes back to the front, and when a day begins. `beginDay` is for what
 * changes more seldom. It resolves with whether that could be had; otherwise it runs again a minute later.
 */
export function useFreshPages(beginDay: () => Promise<boolean> = async () => true): void {
  const startDay = useEffectEvent(beginDay);
  useEffect(() => {
    let isAway = false;
    let day = today();
    let isDayDue = false;
    const tryDay = async () => {
      isDayDue = false;
      isDayDue = !(await startDay());
    };
    const look = () => {
      const isNewDay = day !== today();
      if (isNewDay || isDayDue) void tryDay();
      if (!isAway && !isNewDay) return;
      isAway = false;
      day = today();
      catchUp();
    };
    const appState = AppState.addEventListener('change', (state) => {
      // What the system only lays over the app for a moment doesn't send it away.
      if (state === 'background') isAway = true;
      if (state === 'active') look();
    });
    const watch = setInterval(() => {
      if (!isAway) look();
    }, MINUTE);
    return () => {
      appState.remove();
      clearInterval(watch);
    };
  }, []);
}
