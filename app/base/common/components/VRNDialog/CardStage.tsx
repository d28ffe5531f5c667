import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MaskPressArea } from '@/common/component/press/MaskPressArea';
import { bs } from '@/common/style/bs';
import { screenMetrics } from '@/common/style/screenMetrics';
import { modalLayer } from './modalLayer';

interface CardStageProps {
  maskClosable: boolean;
  /** Called after a tap beside the card has closed the modal. */
  onPress?: () => void;
  children: ReactNode;
}

/** Centres a dialog card in the window. The area behind the card may close the modal. */
export function CardStage({ maskClosable, onPress, children }: CardStageProps) {
  const close = () => {
    modalLayer.hidden();
    onPress?.();
  };
  return (
    <View style={styles.stage}>
      <MaskPressArea testID="modal-mask" style={styles.mask} onPress={maskClosable ? close : undefined} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { width: screenMetrics.width, height: screenMetrics.height, ...bs.columnCenterC },
  mask: { position: 'absolute', top: 0, left: 0, width: screenMetrics.width, height: screenMetrics.height },
});
