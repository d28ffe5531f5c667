/*
 * Draws one line of a list of debtors, split into two press areas that hand the same row back to
 * the parent through open and repay. It keeps no state and decides only the look: a creditAmount
 * other than 0 brings up the debt line and colours the repay label. A press on 还款 is passed on
 * even if nothing is owed, so the parent has to deal with a row of 0.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { DebtRow } from './debtRows';

/**
 * Both callbacks get the whole row, so a list can give the same two functions to all its rows.
 */
interface BuyerDebtRowProps {
  row: DebtRow;
  open: (row: DebtRow) => void;
  repay: (row: DebtRow) => void;
}

/** A buyer with what he owes: his name leads to his page, 还款 to the pay screen. */
export const BuyerDebtRow = ({ row, open, repay }: BuyerDebtRowProps) => (
  <View style={styles.row}>
    <DimPressArea accessibilityRole="button" style={styles.buyer} onPress={() => open(row)}>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {row.buyerName}
        </Text>
        {row.creditAmount !== 0 && <Text style={styles.debt}>{`下欠：${row.creditAmount}元`}</Text>}
      </View>
      <Image source={img.iconRightArrowGray} style={styles.arrow} />
    </DimPressArea>
    <View style={styles.divider} />
    <DimPressArea accessibilityRole="button" style={styles.repay} onPress={() => repay(row)}>
      <Text style={[styles.repayText, row.creditAmount !== 0 && styles.owing]}>还款</Text>
    </DimPressArea>
  </View>
);

/**
 * Both press areas stretch to the height of the row, so a tap above or below the text counts too.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setMinHeight(128),
    backgroundColor: color.background_white_common,
  },
  buyer: {
    flex: 1,
    alignSelf: 'stretch',
    ...bs.rowSbC,
    ...bs.setPaddingLeft(32),
    ...bs.setPaddingRight(16),
    ...bs.setPaddingVertical(16),
  },
  texts: { flex: 1 },
  name: { ...bs.setFont(34), fontWeight: 'bold', color: color.text_main_color },
  debt: { ...bs.setMarginTop(8), ...bs.setFont(28), color: color.text_subtitle },
  arrow: bs.setSquareImageStyle(36),
  divider: { width: 1, ...bs.setHeight(64), backgroundColor: color.border_common },
  repay: { alignSelf: 'stretch', ...bs.rowCenterC, ...bs.setWidth(144) },
  repayText: { ...bs.setFont(32), fontWeight: '500', color: color.text_placeholder },
  owing: { color: color.text_importantAmount },
});
