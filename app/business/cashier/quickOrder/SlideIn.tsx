import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { useNativeDriver } from '../../../common/component/layers/nativeDriver';
import { sz } from '../../../common/style/sz';

export const SLIDE_TIME = 220;

/** Lets a sheet rise from below. */
export function SlideIn({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const offset = useRef(new Animated.Value(sz.screenHeight)).current;
  useEffect(() => {
    const rise = Animated.timing(offset, {
      toValue: 0,
      duration: SLIDE_TIME,
      useNativeDriver,
      isInteraction: false,
    });
    rise.start();
    return () => rise.stop();
  }, [offset]);
  return <Animated.View style={[style, { transform: [{ translateY: offset }] }]}>{children}</Animated.View>;
}
