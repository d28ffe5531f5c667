/*
 * Draws what was repaid for one order as two lines, with a third below a divider for the goods and
 * for what differs from the plain amount. A credit slip shows a fixed caption instead of a ticket
 * number and no goods, so its third line appears only when there is a difference to name. The row
 * takes nothing but `order` and is drawn again when it gets another object.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DividerLine } from '@/common/component/display/DividerLine';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { RepaidOrder } from '@/core/api/statisticsApi';
import { ORDER_TYPE } from '@/core/constants';
import { num } from '@/core/num';
import { fixedZeroTo4Bit, strSplit } from '@/core/orderDisplay';
import { showTime } from '@/core/readTime';

/**
 * Counted over the joined names, separators included: a text of 15 stays whole, one of 16 goes to
 * `strSplit` with 14.
 */
const MOST_GOODS_LETTERS = 15;

/** Longer texts end after one letter less than fits. */
const shorten = (names: string): string =>
  names.length > MOST_GOODS_LETTERS ? strSplit(names, MOST_GOODS_LETTERS - 1) : names;

const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

/** What a buyer has paid for one order, or for a credit slip. */
export const RepaidOrderRow = memo(function RepaidOrderRow({ order }: { order: RepaidOrder }) {
  const { todayNo, repayTime, repayAmount, attrNameList, discountAmount, overchargeAmount } = order;
  // Turned into a number first, so that a type given as text compares equal to the constant, too.
  const isSlip = Number(order.orderType) === ORDER_TYPE.whiteOrder;
  // A difference of zero leaves `false` in the list, which the filter drops, so the length tells
  // whether there is anything to show. A discount of 5 with an overcharge of 0 leaves just 优惠：5.
  const differences = [
    !num.isEqual(discountAmount, 0) && `优惠：${discountAmount}`,
    !num.isEqual(overchargeAmount, 0) && `多收：${overchargeAmount}`,
  ].filter(Boolean);
  // An order keeps its third line even without differences, because its goods stand there. For a
  // slip the goods text stays in place but empty, so that the differences remain the second child
  // of the line and don't move to the front.
  return (
    <View style={styles.row}>
      <Line>
        <Text style={styles.ticket}>
          {isSlip ? '历史赊欠' : `票号：${todayNo ? fixedZeroTo4Bit(todayNo, 4) : ''}`}
        </Text>
        <Text style={styles.time}>还款时间：{showTime(repayTime)}</Text>
      </Line>
      <Line>
        <Text numberOfLines={1} style={styles.buyer}>
          {order.buyerName}
        </Text>
        <Text style={styles.amount}>还款：{num.thousands(repayAmount)}</Text>
      </Line>
      {(!isSlip || differences.length > 0) && (
        <>
          <DividerLine />
          <Line>
            <Text style={styles.goods}>{isSlip ? '' : shorten((attrNameList ?? []).join('、'))}</Text>
            <Text style={styles.difference}>{differences.join('  ')}</Text>
          </Line>
        </>
      )}
    </View>
  );
});

/**
 * Name and goods may shrink while the amount and the differences may not: in a narrow row the
 * texts give way to the figures. The minimum height keeps the lines even when one of them is
 * nearly empty.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(8),
    backgroundColor: color.background_white_common,
  },
  line: { ...bs.rowSbC, minHeight: bs.setHeight(64).height, gap: bs.setWidth(24).width },
  ticket: { ...f.h2, color: color.text_subtitle },
  time: { ...f.h1, color: color.listThreeLevelTextGrayColor },
  buyer: { ...f.h3, flexShrink: 1, fontWeight: '700', color: color.text_normal_black },
  amount: { ...f.h3, flexShrink: 0, fontWeight: '700', color: color.text_green },
  goods: { ...f.h2, flexShrink: 1, color: color.text_subtitle },
  difference: { ...f.h2, flexShrink: 0, color: color.tipTextOrangeColor },
});
