import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { MaskPressArea } from '../press/MaskPressArea';

interface PopupAnimatedViewProps {
  /** Points by which the sheet stands below its place. */
  bottom: Animated.Value;
  /** Leaves the space above the content to whatever lies behind. */
  fullScreen?: boolean;
  canTouchHidden?: boolean;
  hidden?: () => void;
  content: ReactNode;
}

/** A full-screen host that slides a sheet in from below. */
export function PopupAnimatedView({
  bottom,
  fullScreen = false,
  canTouchHidden = false,
  hidden,
  content,
}: PopupAnimatedViewProps) {
  return (
    <Animated.View
      pointerEvents="box-none"
      style={[StyleSheet.absoluteFill, { transform: [{ translateY: bottom }] }]}
    >
      <View pointerEvents="box-none" style={styles.column}>
        {!fullScreen && <MaskPressArea style={styles.above} onPress={canTouchHidden ? hidden : undefined} />}
        {content}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, ...bs.columnEndStretch },
  above: { flex: 1 },
});
