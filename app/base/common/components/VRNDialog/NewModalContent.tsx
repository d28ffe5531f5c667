/*
 * Draws a dialog card inside a CardStage, which centres it and takes the taps beside it. The title
 * row comes first, then the message, then the buttons if there are some, while the close icon lies
 * on top of them. The buttons arrive ready-made in the footer, so whether one closes the modal is
 * up to whoever built it.
 */
import { Children, type ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import { CardStage } from './CardStage';
import type { ModalModel } from './ModalModel';
import { modalLayer } from './modalLayer';

export interface NewModalContentProps {
  title?: string;
  /** For the row that holds the title. */
  titleStyle?: StyleProp<ViewStyle>;
  /**
   * Drawn without a Text around it, which React Native demands for a bare string: wrap text in
   * MessageArea or FixedMessage.
   */
  message?: ReactNode;
  footer?: ReactNode[];
  /** A line above the buttons, where there are two or more. */
  footerBorder?: boolean;
  model?: ModalModel;
  closeIcon?: boolean;
  /**
   * Runs instead of closing, not after it: a handler given here has to close the modal itself.
   */
  pressClose?: () => void;
}

/** The usual dialog card: title, message, buttons. */
export function NewModalContent({
  title,
  titleStyle,
  message,
  footer = [],
  footerBorder = false,
  model = {},
  closeIcon = false,
  pressClose,
}: NewModalContentProps) {
  // footer.length counts the raw entries, while Children.toArray drops null and false ones, so
  // [null] would still draw an empty row 112 units high.
  return (
    <CardStage maskClosable={model.maskClosable ?? false} onPress={model.onPress}>
      <View style={styles.card}>
        <View style={[styles.titleRow, titleStyle]}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        </View>
        {message}
        {footer.length > 0 && (
          <View style={[styles.footer, footerBorder && footer.length > 1 && styles.footerBorder]}>
            {Children.toArray(footer)}
          </View>
        )}
        {closeIcon && (
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel="关闭"
            hitSlop={16}
            style={styles.close}
            onPress={pressClose ?? modalLayer.hidden}
          >
            <Image source={img.closeGrayImg} style={styles.closeImage} />
          </DimPressArea>
        )}
      </View>
    </CardStage>
  );
}

/**
 * The card grows with its message up to 1080 design units. Beyond that its overflow is cut off, so
 * long content has to scroll by itself.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setWidth(600),
    ...bs.setMaxHeight(1080),
    flexShrink: 1,
    ...bs.setBorderRadius(16),
    backgroundColor: color.background_white_common,
    overflow: 'hidden',
  },
  titleRow: { ...bs.setHeight(96), ...bs.rowCenterE, ...bs.setPaddingBottom(12) },
  title: { ...bs.setFont(36), ...bs.setBold(700), color: color.text_normal_black },
  footer: {
    ...bs.setHeight(112),
    ...bs.setBorderBottomLeftRadius(24),
    ...bs.setBorderBottomRightRadius(24),
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    alignItems: 'center',
  },
  footerBorder: { ...bs.setBorderTopWidth(1.5), borderTopColor: '#EEEEEE' },
  close: { position: 'absolute', top: 32 * sz.unitWidth, right: 32 * sz.unitWidth },
  closeImage: bs.setSquareImageStyle(48),
});
