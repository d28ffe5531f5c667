/*
 * Shows in a dialog how the face amount adds up. The rows come from `createSaleCountDetailArray`,
 * and this code splits off the total, draws a line above it and makes the fee rows tappable. A tap
 * only reports through `openFees` who bears the fee; closing the dialog and opening the page is
 * left to that callback.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import type { DutySale } from './ClassesCountDataModel';
import { createSaleCountDetailArray } from './faceAmountRows';
import type { FeeBearer } from './tricycleFarePage';

interface RowProps {
  title: string;
  /**
   * Either finished text such as `+12元` from the detail rows, or the plain number of the fee below
   * the total.
   */
  amount: string | number;
  /** Stands behind the title. */
  badge?: ReactNode;
  onPress?: () => void;
}

/**
 * `onPress` alone decides whether the value can be tapped: without it the area is disabled, has no
 * button role and shows no arrow.
 */
const Row = ({ title, amount, badge, onPress }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.name}>
      <Text style={styles.title}>{title}</Text>
      {badge}
    </View>
    <DimPressArea
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      hitSlop={8}
      style={styles.value}
      onPress={onPress}
    >
      <Text style={styles.amount}>{num.thousands(amount)}</Text>
      {onPress && <Arrow />}
    </DimPressArea>
  </View>
);

const explainFee = () => Modal.showTip({ message: '该费用由商行或货主承担， 不参与票面总额计算' });

const FeeBadge = () => (
  <DimPressArea
    accessibilityRole="button"
    accessibilityLabel="费用说明"
    hitSlop={12}
    style={styles.badge}
    onPress={explainFee}
  >
    <Text style={styles.question}>?</Text>
  </DimPressArea>
);

/** Tells what the face amount is made of. */
export function showSaleAmountDetail(sale: DutySale, openFees: (flag: FeeBearer) => void): void {
  const rows = createSaleCountDetailArray(sale);
  // The list ends with the total and starts with the goods amount even when every other part is
  // zero, so `total` exists and `parts` has at least one row.
  const total = rows[rows.length - 1];
  const parts = rows.slice(0, -1);
  // Titles serve as keys, so two parts must not share one. The fee in `tricycleFee` stands below
  // the total because it isn't counted in it, as its badge explains. It reports '1', while the fee
  // that is part of the sum reports '0'; mixing them up would open the list for the wrong bearer.
  Modal.showTip({
    title: '票面总额详情',
    confirmTitle: '确定',
    message: (
      <View style={styles.rows}>
        {parts.map(({ title, amount, type }) => (
          <Row
            key={title}
            title={title}
            amount={amount}
            onPress={type === 'chargeOrderFree' ? () => openFees('0') : undefined}
          />
        ))}
        <View style={styles.line} />
        <Row title={total.title} amount={total.amount} />
        {sale.tricycleFee > 0 && (
          <>
            <View style={styles.line} />
            <Row
              title={configManager.getChargeOrderFreeName().chargeOrderFeeTitle}
              amount={sale.tricycleFee}
              badge={<FeeBadge />}
              onPress={() => openFees('1')}
            />
          </>
        )}
      </View>
    ),
  });
}

const styles = StyleSheet.create({
  rows: { ...bs.setPaddingHorizontal(40), ...bs.setPaddingVertical(8) },
  row: { ...bs.rowSbC, ...bs.setMinHeight(56) },
  name: { ...bs.rowStartC, flexShrink: 1 },
  title: { ...bs.setFont(30), color: color.text_subtitle },
  value: { ...bs.rowEndC, flexShrink: 0, ...bs.setMinHeight(56), ...bs.setMarginLeft(16) },
  amount: {
    ...bs.setFont(30),
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: color.text_main_color,
  },
  badge: {
    ...bs.rowCenterC,
    ...bs.setSquareImageStyle(32),
    ...bs.setBorderRadius(16),
    ...bs.setMarginLeft(12),
    backgroundColor: color.text_gray,
  },
  question: { ...bs.setFont(22), fontWeight: '700', color: color.text_white },
  line: { ...bs.setHeight(2), ...bs.setMarginVertical(8), backgroundColor: color.border_common },
});
