/*
 * Sums up the ticked orders at the foot of the page and offers the buttons that act on them. It
 * subscribes to the shared choice, so each tick renews count, amount and buttons without the page
 * passing anything down. Box and sum both toggle all listed orders.
 */
import { useSyncExternalStore } from 'react';
import { type ColorValue, StyleSheet, Text } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { BottomBar } from '@/common/component/page/BottomBar';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sumOfCredit } from './creditOrders';
import type { OrderChoice } from './useOrderChoice';

/** More orders don't fit into the address of a shared bill. */
export const MOST_SHARED = 280;

interface OrderAction {
  title: string;
  backgroundColor?: ColorValue;
  /** How many orders may be ticked at most. */
  limit?: number;
  onPress: () => void;
}

interface OrderChoiceBarProps {
  choice: OrderChoice;
  /**
   * Titles serve as keys and must differ. A single button gets the width 388, several get 200
   * each.
   */
  actions: readonly OrderAction[];
}

/** How many orders are ticked, what they owe, and what can be done with them. */
export function OrderChoiceBar({ choice, actions }: OrderChoiceBarProps) {
  const { listed, toggleAll } = choice;
  // React compares snapshots by identity: the choice has to give a new set after a change and the
  // same one in between.
  const checked = useSyncExternalStore(choice.subscribe, choice.get);
  // The count comes from the ticked set but the amount from the listed orders, so the two agree
  // only while every ticked order is listed.
  const amount = sumOfCredit(listed.filter(({ orderNo }) => checked.has(orderNo)));
  const isEmpty = listed.length === 0;
  // The text tells why a button is disabled; undefined leaves it enabled. With a limit of 280, 280
  // ticked orders pass and 281 don't. Without a limit only an empty choice hinders.
  const findHindrance = ({ limit }: OrderAction) => {
    if (checked.size === 0) return '请选择订单';
    return limit && checked.size > limit ? `最多选择${limit}笔订单分享` : undefined;
  };
  return (
    <BottomBar>
      <SquareCheckBox isCheck={checked.size === listed.length} disabled={isEmpty} onPress={toggleAll} />
      <DimPressArea disabled={isEmpty} style={styles.sum} onPress={toggleAll}>
        <Text style={styles.count}>{`已选 (${checked.size}单)`}</Text>
        <FittingText style={styles.amount}>{String(amount)}</FittingText>
      </DimPressArea>
      {actions.map((action) => (
        <BottomButton
          key={action.title}
          {...action}
          viewStyle={styles.action}
          style={bs.setWidth(actions.length > 1 ? 200 : 388)}
          disable={findHindrance(action) !== undefined}
          disableTip={findHindrance(action)}
        />
      ))}
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  sum: { flex: 1, ...bs.setMarginLeft(16) },
  count: { ...bs.setFont(24), color: color.text_main_color },
  amount: { ...bs.setFont(40), fontWeight: 'bold', color: '#FF7E19' },
  action: bs.setMarginLeft(16),
});
