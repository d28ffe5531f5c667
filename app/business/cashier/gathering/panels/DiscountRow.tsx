/*
 * Edits the one adjustment of an order, a discount or an extra charge, with two buttons and a
 * single field. Which side applies is held in the model as isDiscount, not here, and decides both
 * the amount shown and the sign before it. Typing and switching meet in change, which hands the
 * parent a function that works on the order.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { changeOrderDiscount } from '@/business/cashier/checkout/amounts/orderAmounts';
import type { Amount, OrderModel } from '@/business/cashier/checkout/amounts/types';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { useOwnName } from '@/core/navigation/useOwnName';
import { AmountField } from './AmountField';
import { AmountRow, RowWarning } from './AmountRow';
import { panelHeights } from './panelStyles';
import { CASH_KEYBOARD, CashField, type ChangeModel } from './types';

/**
 * Only the parts of the model that the row reads, so memo can skip it when other amounts change,
 * provided onChange stays the same function.
 */
interface DiscountRowProps
  extends Pick<OrderModel, 'isDiscount' | 'discountAmount' | 'overchargeAmount' | 'discountWarning'> {
  onChange: ChangeModel<OrderModel>;
}

/** One field for a discount or an extra charge. The other button takes the number over. */
export const DiscountRow = memo(function DiscountRow({
  isDiscount,
  discountAmount,
  overchargeAmount,
  discountWarning,
  onChange,
}: DiscountRowProps) {
  const keyboard = useOwnName(CASH_KEYBOARD);
  // The parameter isDiscount hides the prop of that name: choose passes the side just pressed, the
  // field the side that is shown.
  const change = (typed: Amount, isDiscount: boolean) =>
    onChange((order, latest) => changeOrderDiscount(order, typed, isDiscount, latest));
  // An overcharge above 0 is the number carried over, otherwise the discount is. With an
  // overcharge of 5, pressing 优惠 sends 5 as a discount; with an empty overcharge and a discount of
  // 3, pressing 多收 sends 3 as an extra charge. The focus then goes to the field, so that typing
  // can go on there.
  const choose = (chosen: boolean) => {
    change(Number(overchargeAmount) > 0 ? overchargeAmount : discountAmount, chosen);
    sendFocus(keyboard, CashField.orderDiscount);
  };
  return (
    <>
      <AmountRow
        caption={
          <View style={styles.kinds}>
            <Kind name="优惠" isChosen={isDiscount} onPress={() => choose(true)} />
            <Kind name="多收" isChosen={!isDiscount} onPress={() => choose(false)} />
          </View>
        }
      >
        <AmountField
          level={CashField.orderDiscount}
          textMark={isDiscount ? '- ' : '+ '}
          value={isDiscount ? discountAmount : overchargeAmount}
          warning={discountWarning}
          onChange={(typed) => change(typed, isDiscount)}
        />
      </AmountRow>
      {discountWarning && <RowWarning text="优惠金额大于应收金额，请核对" />}
    </>
  );
});

/**
 * The touch area is larger than the coloured box: its right padding is part of it, so the gap
 * beside a box presses that box too.
 */
const Kind = ({ name, isChosen, onPress }: { name: string; isChosen: boolean; onPress: () => void }) => (
  <DimPressArea
    accessibilityRole="radio"
    accessibilityState={{ checked: isChosen }}
    aria-checked={isChosen}
    style={styles.touch}
    onPress={onPress}
  >
    <View style={[styles.kind, isChosen && styles.chosen]}>
      <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
    </View>
  </DimPressArea>
);

const styles = StyleSheet.create({
  kinds: { flexDirection: 'row' },
  // As high as the row, for wet thumbs.
  touch: { ...bs.setHeight(panelHeights.row), ...bs.setPaddingRight(16), justifyContent: 'center' },
  kind: {
    ...bs.setWidth(104),
    ...bs.setHeight(panelHeights.field - 12),
    ...bs.setBorderRadius(8),
    ...bs.rowCenterC,
    backgroundColor: color.background_page_common,
  },
  chosen: { backgroundColor: color.background_green_common },
  name: { ...bs.setFont(30), color: color.text_subtitle },
  chosenName: { fontWeight: '700', color: color.text_white },
});
