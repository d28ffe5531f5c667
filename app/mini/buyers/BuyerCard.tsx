/*
 * Shows a buyer's name, phone and current debt, with a row that leads to the repayments. The card
 * only displays the record it is given: opening the repayments is left to its owner, while a tap
 * on the phone number goes straight to the platform's dialler through a `tel:` link.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { BuyerRecord } from '@/core/api/buyerApi';
import { openLink } from '@/platform/openLink';

/**
 * Takes the number at render and returns the press handler, so nothing is dialled before the tap.
 * A device that can't open the link rejects; that is caught and logged, and the card stays as it
 * is.
 */
const call = (phone: string) => () =>
  void openLink(`tel:${phone}`).catch((error: unknown) => console.warn('Nobody takes the call', error));

interface BuyerCardProps {
  /**
   * Without a phone the call button is left out. A missing, null or zero `creditAmount` shows as
   * 0, and 12.5 shows as "12.5", without rounding or padding.
   */
  buyer: BuyerRecord;
  openRepayments: () => void;
}

/** Who the buyer is, and what he owes. */
export const BuyerCard = ({ buyer, openRepayments }: BuyerCardProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text numberOfLines={2} style={styles.name}>
        {buyer.buyerName}
      </Text>
      {buyer.phone ? (
        <DimPressArea accessibilityRole="button" style={styles.phone} onPress={call(buyer.phone)}>
          <Image source={img.telGreenImg} style={styles.icon} />
          <Text style={styles.number}>{buyer.phone}</Text>
        </DimPressArea>
      ) : null}
    </View>
    <View style={styles.debt}>
      <Text style={styles.label}>当前赊欠(元)：</Text>
      <FittingText style={styles.amount}>{String(buyer.creditAmount || 0)}</FittingText>
    </View>
    <DimPressArea accessibilityRole="button" style={styles.repayments} onPress={openRepayments}>
      <Text style={styles.link}>还款记录</Text>
      <Image source={img.iconRightArrowGray} style={styles.icon} />
    </DimPressArea>
  </View>
);

/**
 * The name takes the width that the phone button leaves, since the button doesn't shrink; a long
 * name wraps to two lines and is then cut. The amount likewise fills the rest of its row beside
 * the fixed label.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setMarginBottom(16),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  head: { ...bs.rowSbC, ...bs.setPaddingTop(24) },
  name: { flex: 1, ...bs.setFont(36), fontWeight: 'bold', color: color.text_main_color },
  phone: {
    ...bs.rowCenterC,
    flexShrink: 0,
    ...bs.setHeight(56),
    ...bs.setMarginLeft(16),
    ...bs.setPaddingHorizontal(20),
    ...bs.setBorderRadius(28),
    backgroundColor: '#DFF7E6',
  },
  number: { ...bs.setMarginLeft(8), ...bs.setFont(28), color: color.text_green },
  icon: bs.setSquareImageStyle(32),
  debt: { ...bs.rowStartC, ...bs.setPaddingVertical(16) },
  label: { flexShrink: 0, ...bs.setFont(28), color: color.text_main_color },
  amount: { flex: 1, ...bs.setFont(52), fontWeight: 'bold', color: color.text_importantAmount },
  repayments: {
    ...bs.rowSbC,
    ...bs.setHeight(88),
    borderTopWidth: 1,
    borderTopColor: color.border_common,
  },
  link: { ...bs.setFont(30), color: color.text_main_color },
});
