import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { animate } from '../../../common/component/layers/animate';
import { createSingleLayer } from '../../../common/component/layers/createSingleLayer';
import { PopupAnimatedView } from '../../../common/component/popup/PopupAnimatedView';
import { PressBarrier } from '../../../common/component/press/PressBarrier';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { sz } from '../../../common/style/sz';

// A layer apart from the popups: one may open over the other.
const layer = createSingleLayer('dialog');

/** Closes the voice order's layer and tells whether it was open. */
export const checkAndHiddenAudioOrderModal = layer.hide;

export function hideAudioOrderModal(): void {
  layer.hide();
}

/** Shows `content` above all screens, in place of what the layer shows now. A press beside it does nothing. */
export function showAudioOrderModalWithContent(content: ReactNode): void {
  layer.show(<PressBarrier style={styles.mask}>{content}</PressBarrier>);
}

export interface AudioOrderContainerHandle {
  /** Slides the sheet out and closes its layer. */
  goodsSetModalDismiss(): void;
}

const belowScreen = sz.screenHeight + bs.setHeight(100).height;

/** The sheet of the layer; it slides in by itself. */
export function AudioOrderContainer({
  ref,
  children,
}: {
  ref?: Ref<AudioOrderContainerHandle>;
  children?: ReactNode;
}) {
  const offset = useRef(new Animated.Value(belowScreen)).current;
  const close = useRef<() => void>(undefined);

  const slide = (toValue: number, duration: number, onEnd?: () => void) =>
    animate(offset, { toValue, duration, easing: Easing.linear }).start(
      ({ finished }) => finished && onEnd?.(),
    );
  const slideIn = useRef(() => slide(0, 280)).current;
  useEffect(() => {
    close.current = layer.closer();
    slideIn();
    return () => offset.stopAnimation();
  }, [offset, slideIn]);

  useImperativeHandle(ref, () => ({
    goodsSetModalDismiss: () => slide(belowScreen, 250, () => close.current?.()),
  }));

  return (
    <PopupAnimatedView
      bottom={offset}
      fullScreen
      content={<PressBarrier style={styles.sheet}>{children}</PressBarrier>}
    />
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: color.background_modal },
  sheet: {
    width: '100%',
    ...bs.setBorderTopLeftRadius(30),
    ...bs.setBorderTopRightRadius(30),
    backgroundColor: 'transparent',
    overflow: 'hidden',
  },
});
