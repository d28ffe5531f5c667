import { StyleSheet, Text, View } from 'react-native';
import { FittingText } from '../../../common/component/texts/FittingText';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { isPad } from '../../../platform/flags';
import { OperatorType, type OrderModel, type RepaymentModel } from '../checkout/amounts/types';

const dueOf = (model: OrderModel | RepaymentModel): number =>
  model.operatorType === OperatorType.order ? model.orderOriginalAmount : model.totalRepayAmount;

interface TotalsBarProps {
  model: OrderModel | RepaymentModel;
}

/** What comes in now, and what stays owed. A pad is too low to show the panel's first rows, so it has the due here. */
export const TotalsBar = ({ model }: TotalsBarProps) => (
  <View style={styles.bar}>
    {isPad && (
      <>
        <Text style={styles.caption}>应收(元)</Text>
        <FittingText style={styles.due}>{String(dueOf(model))}</FittingText>
      </>
    )}
    <Text style={styles.caption}>实收(元)</Text>
    <FittingText style={styles.received}>{String(model.amount)}</FittingText>
    <View style={styles.gap} />
    {model.amountCanChange && (
      <>
        <Text style={styles.caption}>下欠(元)</Text>
        <FittingText style={styles.owed}>{String(model.oweAmount)}</FittingText>
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    ...bs.setHeight(80),
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  caption: { flexShrink: 0, ...bs.setFont(28), ...bs.setMarginRight(12), color: color.text_subtitle },
  due: {
    ...bs.setFont(36),
    ...bs.setMarginRight(32),
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: color.text_main_color,
  },
  received: {
    ...bs.setFont(48),
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: color.text_main_color,
  },
  gap: { flex: 1, ...bs.setMinWidth(16) },
  owed: {
    ...bs.setFont(36),
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: color.text_importantAmount,
  },
});
