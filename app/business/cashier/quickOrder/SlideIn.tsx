/*
 * Puts its children on a sheet that starts one screen height below its place and, once mounted,
 * glides up to it.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, type ViewStyle } from 'react-native';
import { animate } from '@/common/component/layers/animate';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';

export const SLIDE_TIME = 220;

export const sheetStyle: ViewStyle = {
  maxHeight: '96%',
  backgroundColor: color.text_white,
  ...bs.setBorderTopLeftRadius(24),
  ...bs.setBorderTopRightRadius(24),
  overflow: 'hidden',
};

/** A sheet that rises from below. */
export function SlideIn({ children }: { children: ReactNode }) {
  // Held in a ref so that a render in mid-slide goes on from the current height instead of
  // starting below again.
  const offset = useRef(new Animated.Value(sz.screenHeight)).current;
  useEffect(() => {
    const rise = animate(offset, { toValue: 0, duration: SLIDE_TIME });
    rise.start();
    // An unmount in mid-slide ends the animation.
    return () => rise.stop();
  }, [offset]);
  return (
    <Animated.View style={[sheetStyle, { transform: [{ translateY: offset }] }]}>{children}</Animated.View>
  );
}
