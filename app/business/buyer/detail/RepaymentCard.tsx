/*
 * Draws one repayment as a card that hands its record back when tapped. The parts of a payment are
 * put into one line: method 1 with '50' and method 99 with 30 become '现金50元  其他30元'. A part
 * without an amount reads 0元, and a repayment without parts '--'. Where `getIsShouJiJiJianBan`
 * says yes, the line is left out and a gap takes its place.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { HighlightPressArea } from '@/common/component/press/HighlightPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { RepaymentRecord } from '@/core/api/creditApi';
import { showTime } from '@/core/readTime';
import { configManager, getPayDescWithPayMethod } from '@/login/config/configManager';

/** How it was paid, part by part. */
const describePayment = ({ payMethodAmountList }: RepaymentRecord): string =>
  (payMethodAmountList ?? [])
    .map(({ payMethod, amount }) => `${getPayDescWithPayMethod(Number(payMethod))}${amount || 0}元`)
    .join('  ') || '--';

interface RepaymentCardProps {
  record: RepaymentRecord;
  /**
   * Gets the card's own record, so the list needn't look it up. `memo` compares `record` and
   * `onPress` by identity: a new object or function for either draws the card again.
   */
  onPress: (record: RepaymentRecord) => void;
}

/** One repayment: how much, how and when. */
export const RepaymentCard = memo(({ record, onPress }: RepaymentCardProps) => (
  <HighlightPressArea
    accessibilityRole="button"
    testID="repayment"
    underlayColor={color.background_page_gray}
    style={styles.card}
    onPress={() => onPress(record)}
  >
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.amount}>还款金额： {record.repayAmount || 0}</Text>
        {configManager.getIsShouJiJiJianBan() ? (
          <View style={styles.gap} />
        ) : (
          <Text numberOfLines={10} style={styles.text}>
            支付方式：{describePayment(record)}
          </Text>
        )}
        <Text style={styles.text}>还款时间：{showTime(record.repayTime) || '-'}</Text>
      </View>
      <Image source={img.iconRightArrowGray} style={styles.arrow} />
    </View>
  </HighlightPressArea>
));

/**
 * `texts` takes the width that the arrow leaves, so long payment lines wrap instead of pushing it
 * out.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setPaddingVertical(24),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  row: bs.rowSbC,
  texts: { flex: 1 },
  amount: { ...bs.setFont(32), fontWeight: '500', color: color.text_normal_black },
  text: { ...bs.setFont(28), ...bs.setMarginTop(12), color: color.text_subtitle },
  gap: bs.setHeight(20),
  arrow: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(16) },
});
