import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { cameDownHere } from './cameDownHere';
import { answerPress, isPressOlder, isSecondTapElsewhere, timeOfPress } from './lastPress';
import { usePressGround } from './PressGround';

export interface GuardedPressProps {
  /** False as its result: nothing came of the press, and the next one counts at once. */
  onPress?: (event: GestureResponderEvent) => unknown;
  /** Further presses are dropped for this many milliseconds after one that ran; 0 means no guard. */
  clickInterval?: number;
  /** A press for which this says no is dropped, and the next one isn't. */
  isMeant?: () => boolean;
  /** Name of the usage event sent with each press that ran. */
  analyticTitle?: string | number;
}

/** The press handler of one press area. Only a double tap in one place is kept from another area. */
export function useGuardedPress({ onPress, clickInterval = 0, isMeant, analyticTitle }: GuardedPressProps) {
  const ground = usePressGround();
  const blockedUntil = useRef(0);
  const area = useRef({}).current;
  return (event: GestureResponderEvent) => {
    // The answer to the first tap may keep a browser busy for so long that the second one seems to be meant.
    const time = timeOfPress(event);
    if (!ground.isOpen() || isPressOlder(event, ground.shownAt) || ground.hasJustMoved(time)) return;
    if (time < blockedUntil.current || !cameDownHere(event)) return;
    if (isSecondTapElsewhere(event, area)) return;
    let isDropped = false;
    answerPress(event, area, () => {
      isDropped = isMeant?.() === false;
      if (isDropped) return;
      const isRefused = onPress?.(event) === false;
      if (clickInterval > 0 && !isRefused) blockedUntil.current = time + clickInterval;
    });
    if (isDropped) return;
    if (analyticTitle !== undefined && analyticTitle !== '') umAnalyticOnEvent(String(analyticTitle));
  };
}
