/*
 * Lays out a sheet with a head, which holds a close button, the title and the total, and the
 * caller's content below it. It keeps no state: the caller owns the animated offset and decides in
 * close what closing means.
 */
import type { ReactNode } from 'react';
import { type Animated, Image, StyleSheet, Text, View } from 'react-native';
import { PopupAnimatedView } from '@/common/component/popup/PopupAnimatedView';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { PressBarrier } from '@/common/component/press/PressBarrier';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/**
 * A caller that gives no total still gets one drawn, as 0. A long total shrinks to stay on its
 * single line instead of wrapping.
 */
interface CollectBasketsModalContainerProps {
  title: string;
  /** In 元. */
  total?: number;
  /** Points by which the sheet stands below its place. */
  bottom: Animated.Value;
  /**
   * Runs from the close button and also as the popup's hidden callback, so it has to suit both.
   */
  close: () => void;
  children: ReactNode;
}

/** A sheet with its total at the top. */
export const CollectBasketsModalContainer = ({
  title,
  total = 0,
  bottom,
  close,
  children,
}: CollectBasketsModalContainerProps) => (
  <PopupAnimatedView
    bottom={bottom}
    canTouchHidden
    hidden={close}
    content={
      <PressBarrier style={styles.sheet}>
        <View style={styles.head}>
          <DimPressArea accessibilityRole="button" style={styles.close} onPress={close}>
            <Image source={img.iconCloseGray} style={styles.icon} />
            <Text style={styles.closeText}>关闭</Text>
          </DimPressArea>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.total}>
            合计：{total}元
          </Text>
        </View>
        {children}
      </PressBarrier>
    }
  />
);

/**
 * The close button and the total share the width of 270, padding included, which keeps the title
 * between them in the middle; change both together. The sheet hides its overflow so that the
 * children can't cover its rounded corners.
 */
const styles = StyleSheet.create({
  sheet: {
    ...bs.setBorderTopLeftRadius(30),
    ...bs.setBorderTopRightRadius(30),
    backgroundColor: color.background_white_common,
    overflow: 'hidden',
  },
  head: {
    ...bs.setHeight(100),
    ...bs.rowSbC,
    ...bs.setBorderBottomWidth(1.5),
    borderBottomColor: color.border_common,
  },
  close: { height: '100%', ...bs.setWidth(270), ...bs.setPaddingLeft(24), ...bs.rowStartC },
  icon: { ...bs.setSquareImageStyle(36), ...bs.setMarginRight(8) },
  closeText: { ...bs.setFont(30), color: color.text_subtitle },
  title: { ...bs.setFont(36), fontWeight: '700', color: color.text_main_color },
  total: {
    ...bs.setWidth(270),
    ...bs.setPaddingRight(24),
    ...bs.setFont(30),
    fontWeight: '700',
    color: color.text_importantAmount,
    textAlign: 'right',
  },
});
