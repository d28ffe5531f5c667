/*
 * Lays out a card of fixed size: a gradient line on top, a title row, the caller's children as the
 * body, and a button near the bottom. The button is only drawn, a plain view without a press
 * handler. `CardFigures` is a ready body of amount and period, and `CardText` is the unscaled text
 * that it and the card use. A tip takes the bottom edge, which moves the button up and the body
 * closer to the title.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, Text, type TextProps, View } from 'react-native';
import { DrawnImage } from '@/common/component/display/drawPicture';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import type { Operand } from '@/core/num';

interface ShareCardProps {
  /** Of the line along the top edge. */
  lineColors: readonly [string, string];
  /**
   * Fills the button.
   */
  color: string;
  icon: ImageSourcePropType;
  buyerName: string;
  /** At the end of the title row. */
  mark?: string;
  buttonTitle: string;
  /** Along the bottom edge. */
  tip?: ReactNode;
  children: ReactNode;
}

/**
 * The picture that a shared bill or request has in the chat. It doesn't follow the system's text size, so that it is
 * the same on every phone.
 */
export function ShareCard(props: ShareCardProps) {
  const { lineColors, color, icon, buyerName, mark, buttonTitle, tip, children } = props;
  return (
    <View style={styles.card}>
      <LinearGradient colors={lineColors} start={left} end={right} style={styles.line} />
      <View style={styles.titleRow}>
        <DrawnImage source={icon} style={styles.icon} />
        <FittingText allowFontScaling={false} style={styles.name}>
          {buyerName}
        </FittingText>
        {mark && <CardText style={styles.mark}>{mark}</CardText>}
      </View>
      <View style={tip ? styles.closeBody : styles.body}>{children}</View>
      <View style={[styles.button, { backgroundColor: color }, tip ? styles.aboveTip : undefined]}>
        <CardText style={styles.buttonText}>{buttonTitle}</CardText>
      </View>
      {tip && <View style={styles.tip}>{tip}</View>}
    </View>
  );
}

/**
 * The props are spread last, so a caller who passes `allowFontScaling` himself overrides it.
 */
export const CardText = (props: TextProps) => <Text allowFontScaling={false} {...props} />;

/** What is owed, and since when. */
export const CardFigures = ({
  amount,
  color,
  period,
}: {
  /**
   * Null and undefined are drawn as 0.
   */
  amount: Operand;
  color: string;
  period: string;
}) => (
  <>
    <FittingText allowFontScaling={false} style={[styles.amount, { color }]}>
      {String(amount ?? 0)}
      <CardText style={styles.unit}>元</CardText>
    </FittingText>
    <CardText style={styles.period}>{period}</CardText>
  </>
);

/**
 * In fractions of the line's own size: from the left edge to the right at half its height, so the
 * colours change only sideways.
 */
const left = { x: 0, y: 0.5 };
const right = { x: 1, y: 0.5 };
const BLACK = '#181818';

/**
 * The height of 400 is shared out by hand. The title row ends at 40 + 48 = 88, so the body starts
 * at 128, or at 108 with a tip. The button covers the lowest 80, or the 80 above a tip of 60. That
 * leaves the body 192, or 152 with a tip. The button's width is the card's less both paddings, 500
 * - 2 * 32 = 436, so these numbers have to change together.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setWidth(500),
    ...bs.setHeight(400),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: '#FFFFFF',
  },
  line: { position: 'absolute', top: 0, left: 0, right: 0, ...bs.setHeight(8) },
  titleRow: { ...bs.setHeight(48), ...bs.setMarginTop(40), flexDirection: 'row', alignItems: 'center' },
  icon: { ...bs.setWidth(37), ...bs.setHeight(48), ...bs.setMarginRight(16) },
  name: { flex: 1, ...bs.setFont(28), fontWeight: 'bold', color: BLACK },
  mark: { ...bs.setFont(24), ...bs.setMarginLeft(16), flexShrink: 0, color: '#8B8B8B' },
  body: bs.setMarginTop(40),
  closeBody: bs.setMarginTop(20),
  amount: { ...bs.setFont(72), lineHeight: bs.setHeight(84).height, fontWeight: 'bold' },
  unit: bs.setFont(32),
  period: { ...bs.setFont(28), ...bs.setMarginTop(4), fontWeight: 'bold', color: BLACK },
  button: {
    position: 'absolute',
    bottom: 0,
    ...bs.setLeft(32),
    ...bs.setWidth(436),
    ...bs.setHeight(80),
    ...bs.setBorderRadius(8),
    ...bs.rowCenterC,
  },
  aboveTip: bs.setBottom(60),
  buttonText: { ...bs.setFont(24), fontWeight: 'bold', color: '#FFFFFF' },
  tip: { position: 'absolute', left: 0, right: 0, bottom: 0, ...bs.setHeight(60), ...bs.rowCenterC },
});
