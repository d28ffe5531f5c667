/*
 * Draws one sale as a row: ticket number and time, buyer and sum, goods and unit price, and the
 * fees if there are any. Two helpers settle what depends on the stall's settings or the kind of
 * packing: the unit behind the price, and whether fees are shown as one sum or one by one.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GoodsSaleLabel } from '@/common/component/labels/GoodsSaleLabel';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { GoodsSaleRecord } from '@/core/api/statisticsApi';
import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { showTime } from '@/core/readTime';
import { configManager } from '@/login/config/configManager';
import { AdditionalFee, RenderType } from './AdditionalFee';

/**
 * The unit the price refers to. Two kinds of packing are special, and whatever else comes,
 * including an id that is no number, is priced by weight.
 */
function unitOf(sale: GoodsSaleRecord): string | undefined {
  const { saleUnit, weightUnit } = configManager.getUnitWithData(sale);
  // Converted because the comparisons below are strict: an id that came as the text '2' would
  // equal no number.
  const packKind = Number(sale.goodsPackId);
  if (packKind === PACK_KIND.ding_zhuang) return saleUnit;
  // Here the sale brings its own unit; an empty one is shown as a dash, so the price doesn't end
  // in a bare slash.
  return packKind === PACK_KIND.chai_bao ? sale.productNumberUnit || '-' : weightUnit;
}

/**
 * Undefined means that the row has no line for fees. Amounts may be text or absent: '2' counts as
 * 2, and undefined becomes NaN, which isn't above 0. With a `tradeFee` of 0 and a `packFee` of
 * '2', the simple mode shows nothing, the other one shows the fees by name.
 */
function feeTypeOf({ tradeFee, billFee, packFee }: GoodsSaleRecord) {
  if (configManager.getIsShouJiJiJianBan()) return Number(tradeFee) > 0 ? RenderType.basic : undefined;
  return [tradeFee, billFee, packFee].some((fee) => Number(fee) > 0) ? RenderType.major : undefined;
}

interface GoodsSaleRowProps {
  sale: GoodsSaleRecord;
  /**
   * Switches the sum from `saleAmount` to `goodsAmount`. The unit price and the fees are drawn
   * either way.
   */
  isSupplierDetail: boolean;
}

/** One sale of a goods: to whom, and for how much. */
export const GoodsSaleRow = memo(function GoodsSaleRow({ sale, isSupplierDetail }: GoodsSaleRowProps) {
  const { todayNo, createTime, buyerName, saleAmount, goodsAmount, unitPrice } = sale;
  const feeType = feeTypeOf(sale);
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text style={styles.small}>票号：{todayNo ? num.fillAtLeast4Number(todayNo) : ''}</Text>
        <Text style={styles.small}>{showTime(createTime) || '-'}</Text>
      </View>
      <View style={styles.line}>
        <Text numberOfLines={1} style={[styles.main, styles.buyer]}>
          {buyerName}
        </Text>
        <Text style={styles.main}>
          {isSupplierDetail ? `货款 ${num.thousands(goodsAmount)}元` : `${num.thousands(saleAmount)}元`}
        </Text>
      </View>
      <View style={styles.line}>
        <GoodsSaleLabel data={sale} />
        <Text style={styles.small}>
          单价：{unitPrice || 0}元/{unitOf(sale)}
        </Text>
      </View>
      {feeType && <AdditionalFee sale={sale} type={feeType} />}
    </View>
  );
});

/**
 * `buyer` comes after `main` in the row's style list and overrides its `flexShrink`, so a long
 * name is cut short and the amount beside it stays whole.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(20),
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  line: { ...bs.rowSbC, ...bs.setMinHeight(48) },
  small: { ...bs.setFont(24), color: color.text_subtitle },
  main: { ...bs.setFont(32), flexShrink: 0, fontWeight: '700', color: color.text_main_color },
  buyer: { flexShrink: 1, ...bs.setMarginRight(16) },
});
