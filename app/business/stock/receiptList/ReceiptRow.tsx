import { StyleSheet, Text, View } from 'react-native';
import { Item } from '@/common/component/rows/Item';
import { TimeText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { num } from '@/core/num';
import { readStamp } from '@/core/readTime';
import type { StorageRecordRow } from '../requests';
import { getReceiptTitle } from './receiptTitle';

interface ReceiptRowProps {
  receipt: StorageRecordRow;
  searched: string;
  showsCost: boolean;
  onPress: () => void;
}

export function ReceiptRow({ receipt, searched, showsCost, onPress }: ReceiptRowProps) {
  const { supplierNameList, createTime, procurementCost } = receipt;
  const { parts, count } = getReceiptTitle(supplierNameList, searched);
  return (
    <Item
      arrow
      subTitle={
        <View style={styles.time}>
          <TimeText time={readStamp(createTime) || null} />
        </View>
      }
      extra={
        showsCost ? (
          <View style={styles.cost}>
            <Text style={styles.label}>总成本(元)</Text>
            <Text style={styles.amount}>{num.removeZero(procurementCost || 0)}</Text>
          </View>
        ) : null
      }
      onClick={onPress}
    >
      <Text numberOfLines={1} style={styles.name}>
        {parts.map(({ text, isFound }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts have places, not names
          <Text key={index} style={isFound && styles.found}>
            {text}
          </Text>
        ))}
        {count > 1 && `(共${count}人)`}
      </Text>
    </Item>
  );
}

const styles = StyleSheet.create({
  name: { ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
  found: { color: color.text_green },
  time: bs.setMarginTop(16),
  cost: { alignItems: 'flex-end', ...bs.setMarginRight(8) },
  label: { ...bs.setFont(24), color: color.text_subtitle },
  amount: { ...bs.setFont(32), ...bs.setMarginTop(8), fontWeight: 'bold', color: color.text_importantAmount },
});
