import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isPad } from '@/platform/flags';
import { OperatorType, type OrderModel, type RepaymentModel } from '../checkout/amounts/types';

const dueOf = (model: OrderModel | RepaymentModel): number =>
  model.operatorType === OperatorType.order ? model.orderOriginalAmount : model.totalRepayAmount;

interface TotalsBarProps {
  model: OrderModel | RepaymentModel;
}

interface PartProps {
  caption: string;
  amount: number;
  style: TextStyle;
}

const Part = ({ caption, amount, style }: PartProps) => (
  <View style={styles.part}>
    <Text style={styles.caption}>{caption}</Text>
    <FittingText style={[styles.amount, style]}>{String(amount)}</FittingText>
  </View>
);

/** What comes in now, and what stays owed. A pad is too low to show the panel's first rows, so it has the due here. */
export const TotalsBar = ({ model }: TotalsBarProps) => (
  <View style={styles.bar}>
    {isPad && <Part caption="应收(元)" amount={dueOf(model)} style={styles.due} />}
    <Part caption="实收(元)" amount={model.amount} style={styles.received} />
    {model.amountCanChange && <Part caption="下欠(元)" amount={model.oweAmount} style={styles.owed} />}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    ...bs.setHeight(80),
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(32),
    columnGap: bs.setWidth(16).width,
    backgroundColor: color.background_white_common,
  },
  // A pad has three, each below its name and equally wide: a long amount must not take the room of another.
  part: isPad ? { flex: 1 } : { flexShrink: 1, ...bs.rowStartC },
  caption: {
    flexShrink: 0,
    ...bs.setFont(isPad ? 22 : 28),
    ...bs.setMarginRight(12),
    color: color.text_subtitle,
  },
  amount: { fontWeight: '700', fontVariant: ['tabular-nums'] },
  due: { ...bs.setFont(36), color: color.text_main_color },
  received: { ...bs.setFont(isPad ? 36 : 48), color: color.text_main_color },
  owed: { ...bs.setFont(36), color: color.text_importantAmount },
});
