/*
 * Puts a black layer with a film and a close button on the screen through `useLayer`, and so
 * renders nothing in its own place. It holds no state: the close button and the back key only call
 * `onRequestClose`, and the layer stays until the owner sets `visible` to false.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLayer } from '@/common/component/layers/useLayer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { safeArea } from '@/common/style/safeArea';
import { Film } from '@/platform/film';
import { isiOS } from '@/platform/flags';

interface VideoPlayerModalProps {
  visible: boolean;
  uri: string;
  /** The close button and the back key. */
  onRequestClose: () => void;
}

/** Plays a film over everything else. */
export function VideoPlayerModal({ visible, uri, onRequestClose }: VideoPlayerModalProps) {
  const player = (
    <View accessibilityViewIsModal style={styles.layer}>
      <Film uri={uri} />
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel="关闭"
        style={styles.close}
        onPress={onRequestClose}
      >
        <Image source={img.iconCloseWhite} style={styles.cross} />
      </DimPressArea>
    </View>
  );
  // While `visible` is false the layer gets `false` instead of the element, so no `Film` is
  // mounted and nothing plays on unseen.
  useLayer('dialog', visible && player, onRequestClose);
  return null;
}

/**
 * On iOS both the film and the button start below this strip. Elsewhere the film begins at the
 * very top, and only the button is moved down, by the safe inset plus its own 16 scaled units.
 */
const top = isiOS ? bs.setHeight(100).height : 0;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, paddingTop: top, backgroundColor: 'black' },
  close: {
    ...bs.rowCenterC,
    ...bs.setSquareImageStyle(80),
    ...bs.setBorderRadius(40),
    position: 'absolute',
    top: top + bs.setHeight(16).height + (isiOS ? 0 : safeArea.top),
    ...bs.setRight(16),
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  cross: bs.setSquareImageStyle(40),
});
