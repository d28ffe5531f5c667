/*
 * Draws one order within a repayment: its ticket number, time and the amount paid towards it, with
 * the names of its goods below. The whole row is the press target and reports the order's number
 * to the parent, which decides what to open.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DividerLine } from '@/common/component/display/DividerLine';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { fixedZeroTo4Bit } from '@/core/orderDisplay';
import { showTime } from '@/core/readTime';
import type { SettledOrder } from './repayDetailRequest';

/**
 * The row is memoized and these props are compared by identity, so a parent should pass the same
 * onOpen each time; a new function on every render would redraw every row.
 */
interface Props {
  order: SettledOrder;
  /** Missing where orders have no page. */
  onOpen?: (orderNo: string) => void;
}

/** An order that a repayment has paid something for. */
export const SettledOrderRow = memo(function SettledOrderRow({ order, onOpen }: Props) {
  // orderNo isn't shown, only handed to onOpen. Without a todayNo the label stands alone, and a
  // missing repayAmount reads 0.
  const { orderNo, todayNo, createTime, repayAmount } = order;
  // With null, missing or empty names, the divider goes too, so no line is left hanging under the
  // row.
  const goods = order.attrNameList ?? [];
  return (
    <DimPressArea
      accessibilityRole={onOpen && 'button'}
      disabled={!onOpen}
      style={styles.row}
      onPress={() => onOpen?.(orderNo)}
    >
      <View style={styles.line}>
        <Text style={styles.ticket}>
          票号：{todayNo ? fixedZeroTo4Bit(todayNo, 4) : ''}
          <Text style={styles.time}> {showTime(createTime)}</Text>
        </Text>
        <Text style={styles.repaid}>
          还款：<Text style={styles.amount}>{repayAmount || 0}</Text>元
        </Text>
      </View>
      {goods.length > 0 && (
        <>
          <DividerLine />
          <Text numberOfLines={1} style={styles.goods}>
            {goods.join('、')}
          </Text>
        </>
      )}
    </DimPressArea>
  );
});

const styles = StyleSheet.create({
  row: { ...bs.setPaddingHorizontal(32), backgroundColor: color.background_white_common },
  line: { ...bs.rowSbC, minHeight: bs.setHeight(88).height, gap: bs.setWidth(16).width },
  ticket: { ...f.h2, flexShrink: 1, color: color.text_green },
  time: { ...f.h1, color: color.listThreeLevelTextGrayColor },
  repaid: { ...f.h2, flexShrink: 0, color: color.text_normal_black },
  amount: { ...f.h2, fontWeight: '700', color: color.text_green },
  goods: { ...f.h2, ...bs.setPaddingVertical(20), color: color.text_subtitle },
});
