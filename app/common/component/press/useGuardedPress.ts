import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { umAnalyticOnEvent } from '../../../platform/analytics';
import { answerPress, timeOfPress } from './lastPress';

export interface GuardedPressProps {
  onPress?: (event: GestureResponderEvent) => void;
  /** Further presses are dropped for this many milliseconds after one that ran; 0 means no guard. */
  clickInterval?: number;
  /** Name of the usage event sent with each press that ran. */
  analyticTitle?: string | number;
}

/** The press handler of one press area. Two areas never block each other. */
export function useGuardedPress({ onPress, clickInterval = 0, analyticTitle }: GuardedPressProps) {
  const blockedUntil = useRef(0);
  return (event: GestureResponderEvent) => {
    // The answer to the first tap may keep a browser busy for so long that the second one seems to be meant.
    const time = timeOfPress(event);
    if (time < blockedUntil.current) return;
    if (clickInterval > 0) blockedUntil.current = time + clickInterval;
    answerPress(event, () => onPress?.(event));
    if (analyticTitle !== undefined && analyticTitle !== '') umAnalyticOnEvent(String(analyticTitle));
  };
}
