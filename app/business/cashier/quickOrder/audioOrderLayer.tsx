import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';
import { createSingleLayer } from '@/common/component/layers/createSingleLayer';
import { useSlidingSheet } from '@/common/component/layers/useSlidingSheet';
import { PopupAnimatedView } from '@/common/component/popup/PopupAnimatedView';
import { PressBarrier } from '@/common/component/press/PressBarrier';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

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

/** The sheet of the layer; it slides in by itself. */
export function AudioOrderContainer({
  ref,
  children,
}: {
  ref?: Ref<AudioOrderContainerHandle>;
  children?: ReactNode;
}) {
  const { bottom, slideOut } = useSlidingSheet(layer.closer);
  useImperativeHandle(ref, () => ({ goodsSetModalDismiss: slideOut }));

  return (
    <PopupAnimatedView
      bottom={bottom}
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
