/*
 * Draws one buyer of the management list as a pressable row of fixed height. It works out which
 * facts there are to show (a debt, a prepayment, a phone, the age of the last order) and from them
 * whether one line is enough or a second is needed. The phone then goes to whichever line has room
 * for it. The row keeps no state: it gets a finished ManagedRow and hands the buyer's id to
 * onPress.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DisabledTag } from '@/common/component/labels/DisabledTag';
import { HighlightPressArea } from '@/common/component/press/HighlightPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { num, type Operand } from '@/core/num';
import { getOrderAge, type ManagedRow } from './managedRows';

/**
 * FoundBuyers reckons the place of every row from this number, and the row style below takes it as
 * its height. Both must use the same constant, or scrolling would land beside the rows.
 */
export const BUYER_ROW_HEIGHT = bs.setHeight(144).height;

interface AmountProps {
  title: string;
  amount: Operand;
  tint: string;
}

const Amount = ({ title, amount, tint }: AmountProps) => (
  <Text style={styles.amount}>
    {title}
    <Text style={{ color: tint }}>{num.removeZero(amount)}元</Text>
  </Text>
);

interface BuyerRowProps {
  buyer: ManagedRow;
  onPress: (buyerId: number) => void;
}

/** A buyer of the management list: what is owed and paid in advance, and when the buyer came last. */
export const BuyerRow = memo(({ buyer, onPress }: BuyerRowProps) => {
  const { buyerId, buyerName, buyerPhone, creditAmount, prestoreAmount } = buyer;
  // Only an explicit false disables; a buyer whose enable is missing is drawn as an active one.
  const isDisabled = buyer.enable === false;
  const orderAge = getOrderAge(buyer);
  // Compared for being unequal to zero, not greater, so a negative amount is shown as well.
  const owes = !num.isEqual(creditAmount, 0);
  const hasPrepaid = !num.isEqual(prestoreAmount, 0);
  // Age and phone both belong at the right end of the first line. With both, the age stays there
  // and the phone moves down; a buyer without amounts who has only one of them fits on a single
  // line.
  const hasTwoLines = owes || hasPrepaid || Boolean(buyerPhone && orderAge);
  // Made once because two places may take it: the first line if it is the only one, otherwise the
  // second. It never appears in both.
  const phone = buyerPhone ? <Text style={styles.note}>{buyerPhone}</Text> : null;
  return (
    <HighlightPressArea
      accessibilityRole="button"
      testID="buyer-row"
      underlayColor={color.background_page_gray}
      style={styles.row}
      onPress={() => onPress(buyerId)}
    >
      <View style={styles.content}>
        <View style={styles.line}>
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={[styles.name, isDisabled && styles.disabledName]}>
              {buyerName}
            </Text>
            {isDisabled && <DisabledTag />}
            <View style={styles.slot}>
              {buyer.bindProgram && (
                <Image accessibilityLabel="已绑定微信" source={img.iconBuyerBindWeChat} style={styles.icon} />
              )}
            </View>
          </View>
          {orderAge ? <Text style={styles.note}>{orderAge}</Text> : !hasTwoLines && phone}
        </View>
        {hasTwoLines && (
          <View style={[styles.line, styles.secondLine]}>
            <View style={styles.amounts}>
              {owes && <Amount title="下欠：" amount={creditAmount} tint={color.text_importantAmount} />}
              {hasPrepaid && <Amount title="预存：" amount={prestoreAmount} tint={color.text_green} />}
            </View>
            {phone}
          </View>
        )}
      </View>
    </HighlightPressArea>
  );
});

/**
 * A long name is what gives way: it shrinks and is cut, while phone and age keep their width. The
 * slot holds its place even without an icon in it.
 */
const styles = StyleSheet.create({
  row: {
    height: BUYER_ROW_HEIGHT,
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderBottomWidth(1.5),
    justifyContent: 'center',
    backgroundColor: color.background_white_common,
    borderBottomColor: color.border_common,
  },
  content: { justifyContent: 'center' },
  line: bs.rowSbC,
  secondLine: bs.setMarginTop(12),
  nameLine: { flex: 1, ...bs.rowStartC, ...bs.setMarginRight(16) },
  name: { flexShrink: 1, ...bs.setFont(32), fontWeight: '500', color: color.text_normal_black },
  disabledName: { color: color.listThreeLevelTextGrayColor },
  slot: { ...bs.setSquareImageStyle(32), ...bs.setMarginLeft(12) },
  icon: bs.setSquareImageStyle(32),
  amounts: { flex: 1, ...bs.rowStartC, columnGap: bs.setWidth(24).width },
  amount: { ...bs.setFont(26), color: color.text_subtitle },
  note: { flexShrink: 0, ...bs.setFont(26), color: color.listThreeLevelTextGrayColor },
});
