/*
 * Frames its children as a sheet with a title and a close icon. `useSlidingSheet` supplies both
 * the animated bottom position, which goes to the popup view, and the function that slides the
 * sheet out. The sheet keeps no input itself, so whatever the children hold is theirs to save.
 */
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSlidingSheet } from '@/common/component/layers/useSlidingSheet';
import { PopupAnimatedView } from '@/common/component/popup/PopupAnimatedView';
import { popupCloser } from '@/common/component/popup/popupLayer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { PressBarrier } from '@/common/component/press/PressBarrier';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';

interface VRNModalContainerProps {
  title?: string;
  /**
   * Applied after the head's own style, so it can override the height or padding.
   */
  headViewStyle?: StyleProp<ViewStyle>;
  /** Called by the close icon before the sheet slides out. */
  closeCallback?: () => void;
  children: ReactNode;
}

/** A sheet that only its close icon and its own content close, so that no stray touch loses what was typed. */
export function VRNModalContainer({ title, headViewStyle, closeCallback, children }: VRNModalContainerProps) {
  const { bottom, slideOut: hiddenAnimation } = useSlidingSheet(popupCloser);
  const sheet = (
    <PressBarrier style={styles.sheet}>
      <View style={[styles.head, headViewStyle]}>
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel="关闭"
          style={styles.close}
          onPress={() => {
            // The callback runs while the sheet is still in place, and the sliding out doesn't
            // wait for a promise it may return. Without a callback the sheet just closes.
            closeCallback?.();
            hiddenAnimation();
          }}
        >
          <Image source={img.iconCloseGray} style={styles.icon} />
        </DimPressArea>
      </View>
      {children}
    </PressBarrier>
  );
  return <PopupAnimatedView bottom={bottom} fullScreen content={sheet} />;
}

/**
 * The bottom padding keeps the content clear of the system's area at the screen's edge, and the
 * hidden overflow cuts the children to the rounded upper corners.
 */
const styles = StyleSheet.create({
  sheet: {
    ...bs.setBorderTopLeftRadius(24),
    ...bs.setBorderTopRightRadius(24),
    paddingBottom: safeArea.bottom,
    backgroundColor: color.background_white_common,
    overflow: 'hidden',
  },
  head: { ...bs.rowSbC, ...bs.setHeight(104), ...bs.setPaddingLeft(32) },
  title: { flex: 1, ...bs.setFont(40), fontWeight: '700', color: color.text_main_color },
  close: { ...bs.setWidth(80), height: '100%', ...bs.rowCenterC },
  icon: bs.setSquareImageStyle(48),
});
