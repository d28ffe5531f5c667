/*
 * Shows one batch of the stock list with its name, the time it was created, a mark for the user's
 * own batches and, where allowed, its total cost. It decides nothing about ownership or
 * permission: the parent passes both as flags along with what a press does.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Item } from '@/common/component/rows/Item';
import { TimeText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { readStamp } from '@/core/readTime';
import type { StockBatchRow } from '../requests';
import { batchName } from './batchName';

interface BatchRowProps {
  batch: StockBatchRow;
  isMine: boolean;
  /**
   * Permission alone isn't enough: the cost also has to be a number other than zero.
   */
  showsCost: boolean;
  onPress: () => void;
}

/**
 * A stamp of 0 is turned into null, so that an unknown time isn't passed on as a moment in 1970.
 * `Number` is used only to test the cost: null, "0.00" and text that isn't a number all leave it
 * out, while "120.50" is printed just as it came.
 */
export const BatchRow = ({ batch, isMine, showsCost, onPress }: BatchRowProps) => (
  <Item
    arrow
    titleFont={32}
    titleStyle={styles.name}
    subTitle={
      <View style={styles.line}>
        <TimeText time={readStamp(batch.createTime) || null} />
        {isMine && <Text style={styles.mine}>我的</Text>}
      </View>
    }
    extra={
      showsCost && Number(batch.procurementCost) ? (
        <View style={styles.cost}>
          <Text style={styles.amount}>{batch.procurementCost}元</Text>
          <Text style={styles.label}>总成本</Text>
        </View>
      ) : null
    }
    onClick={onPress}
  >
    {batchName(batch)}
  </Item>
);

const styles = StyleSheet.create({
  name: { fontWeight: 'bold', color: color.text_main_color },
  line: { flexDirection: 'row', alignItems: 'center', ...bs.setMarginTop(16) },
  mine: {
    ...bs.setFont(20),
    ...bs.setMarginLeft(16),
    ...bs.setPaddingHorizontal(8),
    ...bs.setBorderWidth(1.5),
    ...bs.setBorderRadius(6),
    borderColor: color.text_green,
    color: color.text_green,
  },
  cost: { alignItems: 'flex-end', ...bs.setMarginRight(8) },
  amount: { ...f.hb3, color: color.text_main_color },
  label: { ...f.h1, ...bs.setMarginTop(12), color: color.text_subtitle },
});
