import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { GoodsSaleRecord } from '@/core/api/statisticsApi';
import { getChargedFees } from '@/login/config/chargedFees';

/** One sum for all fees, or each under the stall's name for it. */
export const RenderType = { basic: 'basic', major: 'major' } as const;

interface AdditionalFeeProps {
  sale: GoodsSaleRecord;
  type: (typeof RenderType)[keyof typeof RenderType];
}

/** What a sale has cost the buyer besides the goods. */
export function AdditionalFee({ sale, type }: AdditionalFeeProps) {
  const fees =
    type === RenderType.basic
      ? [{ name: '附加费', amount: sale.tradeFee }]
      : getChargedFees(sale, ['tradeFee', 'billFee', 'packFee']);
  return (
    <View style={styles.fees}>
      {fees.map(({ name, amount }) => (
        <Text key={name} style={styles.fee}>
          {name}：{amount}元
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fees: { flexDirection: 'row', flexWrap: 'wrap', ...bs.setMarginTop(12), columnGap: bs.setWidth(24).width },
  fee: { ...bs.setFont(24), color: color.text_subtitle },
});
