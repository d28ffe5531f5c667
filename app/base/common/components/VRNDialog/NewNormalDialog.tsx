/*
 * Draws a notice as a card on CardStage: a title and message above, a row of entries below. Plain
 * strings get the card's own text styles, while nodes are placed as the caller built them. Each
 * footer entry goes through Footer, which tells a described button from a ready-made element and
 * uses the card's defaults for whatever the description leaves out. Nothing here keeps state or
 * closes the dialog, so that is up to the handlers passed in.
 */
import { isValidElement, type ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CardStage } from './CardStage';
import type { ModalModel } from './ModalModel';

/**
 * An empty title gives no view at all, so no blank band of header height stays above the message.
 */
export function Header({ title, style }: { title?: string; style?: StyleProp<ViewStyle> }) {
  if (!title) return null;
  return (
    <View style={[styles.header, style]}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

export interface FooterModel {
  text: string;
  color?: ColorValue;
  /** Size in design units. */
  font?: number;
  /**
   * Bold unless set to false: a missing value gives weight 700, false gives 400.
   */
  isBold?: boolean;
  bgColor?: ColorValue;
  /**
   * Footer hands the press to this handler and does nothing more; a handler that wants the dialog
   * gone has to close it.
   */
  onPress?: () => void;
}

export type FooterEntry = FooterModel | ReactNode;

/**
 * React elements are objects too, so they are ruled out before the look for `text`. The null check
 * comes first because typeof null is 'object', and `in` would throw on it.
 */
const isModel = (entry: FooterEntry): entry is FooterModel =>
  typeof entry === 'object' && entry !== null && !isValidElement(entry) && 'text' in entry;

/** One button of the dialog's bottom row. An entry that isn't a text is shown as it is. */
export function Footer({ entry, isLast }: { entry: FooterEntry; isLast: boolean }) {
  // An element returns before `isLast` is used, so it gets no divider and no equal share of the
  // row from here; it must bring its own.
  if (!isModel(entry)) return entry;
  const label: TextStyle = {
    ...bs.setFont(entry.font ?? 32),
    ...bs.setBold((entry.isBold ?? true) ? 700 : 400),
    color: entry.color ?? color.text_title,
  };
  return (
    <DimPressArea
      accessibilityRole="button"
      style={[
        styles.entry,
        { backgroundColor: entry.bgColor ?? color.background_white_common },
        !isLast && styles.entryBorder,
      ]}
      onPress={entry.onPress}
    >
      <Text style={label}>{entry.text}</Text>
    </DimPressArea>
  );
}

export interface NewNormalDialogProps {
  title?: ReactNode;
  message?: ReactNode;
  footer?: FooterEntry[];
  model?: ModalModel;
  /**
   * Comes after the card's width in the style list, so a width given here wins for the message
   * area.
   */
  contentStyle?: StyleProp<ViewStyle>;
}

/** The card of notices. */
export function NewNormalDialog({
  title,
  message,
  footer = [],
  model = {},
  contentStyle,
}: NewNormalDialogProps) {
  // One width, 600 design units by default, serves both the card and the message area.
  const width = bs.setWidth(model.width ?? 600);
  return (
    <CardStage maskClosable={model.maskClosable ?? true} onPress={model.onPress}>
      <View style={[styles.card, width]}>
        <View style={styles.upper}>
          {typeof title === 'string' ? <Header title={title} style={styles.firstHeader} /> : title}
          <View style={[styles.content, width, contentStyle]}>
            {typeof message === 'string' ? <Text style={styles.message}>{message}</Text> : message}
          </View>
        </View>
        <View style={[styles.footer, footer.length > 1 && styles.footerBorder]}>
          {footer.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the entries of an open dialog keep their places
            <Footer key={index} entry={entry} isLast={index === footer.length - 1} />
          ))}
        </View>
      </View>
    </CardStage>
  );
}

/**
 * The card grows to 880 units at most. Beyond that the upper part shrinks and cuts off what
 * overflows, while the footer keeps its 112 units, so a long message can't push the buttons out.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setMaxHeight(880),
    flexShrink: 1,
    ...bs.setBorderRadius(16),
    backgroundColor: color.background_white_common,
  },
  upper: { flexShrink: 1, overflow: 'hidden' },
  header: { ...bs.setMarginTop(40), ...bs.setHeight(96), ...bs.setPaddingBottom(12), ...bs.rowCenterE },
  firstHeader: { marginTop: 0 },
  title: { ...bs.setFont(36), ...bs.setBold(700), color: color.text_main_title, textAlign: 'center' },
  content: { flexShrink: 1, ...bs.rowCenterC },
  message: { ...bs.setFont(32), color: color.text_main_title },
  footer: {
    ...bs.setHeight(112),
    ...bs.setBorderBottomLeftRadius(16),
    ...bs.setBorderBottomRightRadius(16),
    ...bs.rowSbC,
    overflow: 'hidden',
  },
  footerBorder: { ...bs.setBorderTopWidth(1.5), borderTopColor: '#EEEEEE' },
  entry: { flex: 1, height: '100%', ...bs.rowCenterC },
  entryBorder: { ...bs.setBorderRightWidth(1.5), borderRightColor: '#EEEEEE' },
});
