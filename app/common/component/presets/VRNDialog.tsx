/*
 * Builds a dialog from a full-screen press area and a card with optional header, content, footer
 * and close button. `VRNDialog` passes all its props on to `Header`, `Content` and `Footer`, and
 * each fills in its own defaults there. Presses go straight to the host's functions, and a missing
 * one makes the press do nothing. The dialog holds no state: it appears and disappears with
 * `visible`, which the host has to change.
 */
import { type ColorValue, Image, StyleSheet, Text, View } from 'react-native';
import { styleSetters } from '@/base/common/components/VRNSearch/styleSetters';
import { kitImages } from '@/common/resources/kitImages';
import { baseColor } from '@/common/style/baseColor';
import { color } from '@/common/style/color';
import { DimPressArea } from '../press/DimPressArea';
import { MaskPressArea } from '../press/MaskPressArea';
import { isText } from '../texts/isText';
import type { dialogPropTypes } from './dialogPropTypes';
import { styles } from './styles';

export interface VRNDialogProps extends dialogPropTypes {
  headerBold?: boolean;
  subHeader?: string;
  subHeaderFont?: number;
  subHeaderColor?: ColorValue;
  contentFont?: number;
  contentFontColor?: ColorValue;
  hideFooter?: boolean;
  /** Background of the one button of the type "message". */
  itemBackGroundColor?: ColorValue;
  /**
   * Both a missing radius and 0 give the default of 24.
   */
  borderRadius?: number;
}

/** A dialog card. It dims nothing and never closes itself: its host does both. */
export function VRNDialog(props: VRNDialogProps) {
  // `visible` has no default, so a dialog without it draws nothing. The press area comes before
  // the card as a sibling, so the card lies over it, and the close button comes last to lie over
  // the header. The arrow functions keep the press event from the host's functions.
  if (!props.visible) return null;
  return (
    <View style={styles.dialogWrap}>
      <MaskPressArea
        testID="dialog-mask"
        style={[StyleSheet.absoluteFill, styles.dialogWrap]}
        onPress={() => props.clickMask?.()}
      />
      <View style={[styles.dialogContainer, styleSetters.setBorderRadius(props.borderRadius || 24)]}>
        {!props.hiedeHeader && <Header {...props} />}
        <View style={styles.dialogContent}>
          <Content {...props} />
        </View>
        {!props.hideFooter && <Footer {...props} />}
        {props.showCleanButton && (
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel="关闭"
            style={local.close}
            onPress={() => props.cleanEvent?.()}
          >
            <Image source={kitImages.icon_close_black} resizeMode="contain" style={local.closeIcon} />
          </DimPressArea>
        )}
      </View>
    </View>
  );
}

/**
 * Alignment, colour and weight apply to a text header only; a view is drawn untouched. The
 * subheader is tested with a ternary because an empty string left directly inside a `View` is an
 * error in React Native.
 */
function Header({
  header,
  headerAlign = 'center',
  headerColor = color.text_main_title,
  headerBold,
  subHeader,
  subHeaderFont = 30,
  subHeaderColor = color.text_subtitle,
}: VRNDialogProps) {
  const weight = headerBold ? '700' : '600';
  return (
    <View style={styles.dialogHeader}>
      {isText(header) ? (
        <Text style={[styles.headerText, { textAlign: headerAlign, color: headerColor, fontWeight: weight }]}>
          {header}
        </Text>
      ) : (
        header
      )}
      {subHeader ? (
        <Text style={[local.subHeader, styleSetters.setFont(subHeaderFont), { color: subHeaderColor }]}>
          {subHeader}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The text settings reach only a text. They stand after `styles.contentText`, so `contentAlign`,
 * 'left' by default, overrides the centring there.
 */
function Content({
  content,
  contentAlign = 'left',
  contentFont = 32,
  contentFontColor = 'rgba(0,0,0,0.85)',
}: VRNDialogProps) {
  if (!isText(content)) return content;
  return (
    <Text
      style={[
        styles.contentText,
        styleSetters.setFont(contentFont),
        { textAlign: contentAlign, color: contentFontColor },
      ]}
    >
      {content}
    </Text>
  );
}

/**
 * `confirmTextColor` has no default in the signature because it depends on the type: white on the
 * filled "message" button, green in the pair.
 */
function Footer({
  type,
  hideBorder,
  messageText,
  itemBackGroundColor = baseColor.backgroundColorGreen,
  cancelText,
  cancelTextColor = 'rgba(0,0,0,0.65)',
  pressCancel,
  confirmText,
  confirmTextColor,
  pressConfirm,
}: VRNDialogProps) {
  // `noLine` must stand last to override the top line of `dialogFoother`. When `hideBorder` is
  // unset, the falsy entry is ignored by React Native.
  const footer = [styles.dialogFoother, hideBorder && local.noLine];
  if (type === 'message') {
    return (
      <View style={footer}>
        <DimPressArea
          accessibilityRole="button"
          style={[styles.confirmText, { backgroundColor: itemBackGroundColor }]}
          onPress={() => pressConfirm?.()}
        >
          <Text style={[local.button, { color: confirmTextColor ?? baseColor.textColorWhite }]}>
            {messageText}
          </Text>
        </DimPressArea>
      </View>
    );
  }
  return (
    <View style={footer}>
      <DimPressArea accessibilityRole="button" style={styles.cancelText} onPress={() => pressCancel?.()}>
        <Text style={[local.button, { color: cancelTextColor }]}>{cancelText}</Text>
      </DimPressArea>
      <DimPressArea accessibilityRole="button" style={styles.confirmText} onPress={() => pressConfirm?.()}>
        <Text style={[local.button, { color: confirmTextColor ?? color.text_green }]}>{confirmText}</Text>
      </DimPressArea>
    </View>
  );
}

/**
 * `close` is positioned absolutely against the card, so it takes no room from the header or the
 * content.
 */
const local = StyleSheet.create({
  subHeader: { textAlign: 'center', ...styleSetters.setMarginTop(12) },
  button: { ...styleSetters.setFont(32), fontWeight: '700' },
  noLine: { borderTopWidth: 0 },
  close: { position: 'absolute', top: 0, right: 0, ...styleSetters.setPadding(20) },
  closeIcon: styleSetters.squareImageStyle(40),
});
