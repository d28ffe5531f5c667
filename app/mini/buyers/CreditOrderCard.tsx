/*
 * Shows one unpaid order as a card to be ticked. The tick isn't held here but in the choice, which
 * the card subscribes to and asks by order number. A tap goes to choice.toggle, and the new state
 * comes back through the subscription.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { OrderChoice } from '@/business/buyer/orderChoice/useOrderChoice';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { CreditOrder } from '@/core/api/creditApi';
import { ORDER_TYPE } from '@/core/constants';
import { num } from '@/core/num';
import { readTime } from '@/core/readTime';

/**
 * Counts the joined text with its separators, but not the dots that follow a cut.
 */
const LONGEST_GOODS = 14;

/**
 * Items without a product name drop out, because flatMap flattens the empty array to nothing; a
 * missing list gives an empty text. A joined text of 14 characters stays whole, one of 15 becomes
 * its first 14 and '...'.
 */
function describeGoods({ orderItemList }: CreditOrder): string {
  const names = (orderItemList ?? []).flatMap(({ productName }) => productName ?? []).join('、');
  return names.length > LONGEST_GOODS ? `${names.slice(0, LONGEST_GOODS)}...` : names;
}

interface CreditOrderCardProps {
  order: CreditOrder;
  choice: OrderChoice;
}

/** An order or a credit slip that isn't paid off, to be ticked. */
export function CreditOrderCard({ order, choice }: CreditOrderCardProps) {
  // The snapshot is a boolean, so a notice from the choice draws this card again only if its own
  // tick has flipped.
  const isChecked = useSyncExternalStore(choice.subscribe, () => choice.get().has(order.orderNo));
  // Number lets an orderType that comes as text match the constant too.
  const isSlip = Number(order.orderType) === ORDER_TYPE.whiteOrder;
  const toggle = () => choice.toggle(order);
  return (
    <DimPressArea style={styles.card} onPress={toggle}>
      <View style={styles.line}>
        <SquareCheckBox isCheck={isChecked} onPress={toggle} />
        <Text style={styles.title}>
          {isSlip ? '赊欠白条' : `票号：${order.todayNo ? num.fillAtLeast4Number(order.todayNo) : ''}`}
        </Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.text}>{readTime(order.createTime)?.format('YYYY-MM-DD HH:mm')}</Text>
        <Text style={styles.amount}>{String(order.saleAmount ?? 0)}</Text>
      </View>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.text}>
          {describeGoods(order)}
        </Text>
        {!num.isEqual(order.creditAmount, 0) && (
          <Text style={styles.debt}>{`下欠：${order.creditAmount}`}</Text>
        )}
      </View>
    </DimPressArea>
  );
}

/**
 * Amount and debt don't shrink, so a long list of goods gives way and the figures stay readable.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setMarginTop(16),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
  },
  line: { ...bs.rowSbC, ...bs.setMinHeight(56) },
  title: {
    flex: 1,
    ...bs.setMarginLeft(16),
    ...bs.setFont(32),
    fontWeight: 'bold',
    color: color.text_main_color,
  },
  text: { flex: 1, ...bs.setFont(28), color: color.text_subtitle },
  amount: { flexShrink: 0, ...bs.setFont(36), fontWeight: 'bold', color: color.text_main_color },
  debt: { flexShrink: 0, ...bs.setFont(28), color: color.text_importantAmount },
});
