import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { GoodsSaleRecord } from '@/core/api/statisticsApi';
import { configManager } from '@/login/config/configManager';

/** One sum for all fees, or each under the stall's name for it. */
export const RenderType = { basic: 'basic', major: 'major' } as const;

interface AdditionalFeeProps {
  sale: GoodsSaleRecord;
  type: (typeof RenderType)[keyof typeof RenderType];
}

const fees = ['tradeFee', 'billFee', 'packFee'] as const;

/** What a sale has cost the buyer besides the goods. */
export function AdditionalFee({ sale, type }: AdditionalFeeProps) {
  const cells =
    type === RenderType.basic
      ? [{ name: '附加费', fee: sale.tradeFee }]
      : fees
          .map((key) => ({ ...configManager.customFreeConfigWithKey(key), fee: sale[key] }))
          .filter(({ enable }) => enable)
          .map(({ showName = '', fee }) => ({ name: showName, fee }));
  return (
    <View style={styles.fees}>
      {cells
        .filter(({ fee }) => Number(fee))
        .map(({ name, fee }) => (
          <Text key={name} style={styles.fee}>
            {name}：{fee}元
          </Text>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fees: { flexDirection: 'row', flexWrap: 'wrap', ...bs.setMarginTop(12), columnGap: bs.setWidth(24).width },
  fee: { ...bs.setFont(24), color: color.text_subtitle },
});
