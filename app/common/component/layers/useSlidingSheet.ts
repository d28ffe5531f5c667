import { useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { sz } from '@/common/style/sz';
import { animate } from './animate';

const belowScreen = sz.screenHeight + 100;

/**
 * A sheet slides in when it is shown. `slideOut` closes its layer after the movement. `closer` gives the way to close
 * the layer that is open at that moment, and no later one.
 */
export function useSlidingSheet(closer: () => () => void) {
  const bottom = useRef(new Animated.Value(belowScreen)).current;
  const close = useRef<() => void>(undefined);

  useEffect(() => {
    close.current = closer();
    animate(bottom, { toValue: 0, duration: 280, easing: Easing.linear }).start();
    return () => bottom.stopAnimation();
  }, [bottom, closer]);

  const slideOut = () =>
    animate(bottom, { toValue: belowScreen, duration: 250, easing: Easing.in(Easing.quad) }).start(
      ({ finished }) => {
        if (finished) close.current?.();
      },
    );

  return { bottom, slideOut };
}
