/*
 * Draws the fee charged on the memo order as a whole: its title from the settings, a badge if the
 * seller pays, the amount and an optional remark. Without a fee above zero nothing is drawn.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { MemoDetailData } from '@/core/api/memoApi';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';

/**
 * The `chargeOrderFeeType` that brings up the badge. With another value, or none, the fee is shown
 * without it.
 */
const PAID_BY_SELLER = 1;

/** The fee on the whole order, whoever pays it. */
export function MemoOrderFee({ memo }: { memo: MemoDetailData }) {
  const { chargeOrderFree, chargeOrderFeeType, chargeOrderFeeRemark } = memo;
  // This drops the remark too, so a remark on a fee of 0 isn't shown.
  if (num.lessOrEqualZero(chargeOrderFree)) return null;
  // The type is converted before the strict comparison, so that '1' counts as well as 1.
  return (
    <View style={styles.fee}>
      <View style={styles.line}>
        <Text style={styles.title}>{configManager.getChargeOrderFreeName().chargeOrderFeeTitle}</Text>
        {Number(chargeOrderFeeType) === PAID_BY_SELLER && <Text style={styles.badge}>卖家出</Text>}
        <Text style={styles.amount}>{`小计：${chargeOrderFree}元`}</Text>
      </View>
      {chargeOrderFeeRemark ? <Text style={styles.remark}>{`备注：${chargeOrderFeeRemark}`}</Text> : null}
    </View>
  );
}

/**
 * `overflow: 'hidden'` makes the badge's background follow its rounded corners, which text on iOS
 * doesn't do by itself.
 */
const styles = StyleSheet.create({
  fee: bs.setMarginTop(24),
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { ...bs.setFont(30), fontWeight: '700', color: color.text_main_color },
  badge: {
    ...bs.setFont(22),
    ...bs.setMarginLeft(12),
    ...bs.setPaddingHorizontal(8),
    ...bs.setPaddingVertical(2),
    ...bs.setBorderRadius(4),
    color: color.text_auxiliary,
    backgroundColor: color.border_common,
    overflow: 'hidden',
  },
  amount: { ...bs.setFont(28), marginLeft: 'auto', color: color.text_main_color },
  remark: { ...bs.setFont(26), ...bs.setMarginTop(8), color: color.text_auxiliary },
});
