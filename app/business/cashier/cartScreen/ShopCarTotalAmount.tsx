/*
 * Shows the bar with the cart's total, its counts and the order fee, and lets the cashier change
 * the fee. The figures come in as props and nothing is added up here. A tap on the fee opens a
 * form in a dialog; the confirmed amount and remark go to completeChargeOrderFree, and the bar
 * shows the new fee once the parent passes it down.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CashType } from '@/core/CashType';
import { configManager } from '@/login/config/configManager';
import { AddButton } from './AddButton';
import { ChargeOrderFeeForm, type OrderFee } from './ChargeOrderFeeForm';

export interface ShopCarTotalAmountProps {
  cashType: CashType;
  orderSaleAmount: number;
  /** The part of the total that is deposits for baskets. */
  orderDepositAmount: number;
  /**
   * Left out, it counts as 0, which stands for no fee.
   */
  defaultChargeOrderFree?: number;
  defauleOrderFreeRemark?: string;
  /**
   * The memo compares it by identity like the other props, so a new function on each render of the
   * parent would make the bar draw every time.
   */
  completeChargeOrderFree: (amount: number, remark: string) => void;
  saleNumberTotal: number;
  saleWeightTotal: number;
}

/** What the order comes to, and the fee that is charged once for the whole of it. */
export const ShopCarTotalAmount = memo(function ShopCarTotalAmount({
  cashType,
  orderSaleAmount,
  orderDepositAmount,
  defaultChargeOrderFree = 0,
  defauleOrderFreeRemark = '',
  completeChargeOrderFree,
  saleNumberTotal,
  saleWeightTotal,
}: ShopCarTotalAmountProps) {
  const { chargeOrderFeeTitle: title, enableChargeOrderFee } = configManager.getChargeOrderFreeName();

  const editFee = () => {
    // Holds what the form reported last, in a plain variable that the confirm handler reads when
    // it is pressed. It starts as valid, so confirming without an edit passes on the present
    // amount and remark.
    let fee: OrderFee = {
      amount: defaultChargeOrderFree,
      remark: defauleOrderFreeRemark,
      isValid: true,
      remarkValidator: true,
    };
    Modal.showSquareConfirmModal({
      title,
      message: (
        <ChargeOrderFeeForm
          chargeOrderFree={fee.amount}
          remark={fee.remark}
          callback={(changed) => {
            fee = changed;
          }}
        />
      ),
      pressConfirm: () => {
        // An invalid amount or remark ends here, before the dialog is hidden and before anything
        // is passed on.
        if (!fee.isValid || !fee.remarkValidator) return;
        Modal.hidden();
        completeChargeOrderFree(fee.amount, fee.remark);
      },
    });
  };

  // A fee of 5 is shown with its amount even when the stall has switched the fee off. At 0 there
  // is an add button if the fee is switched on, and nothing otherwise. A return shows neither.
  return (
    <View style={styles.bar}>
      <View style={styles.totals}>
        <View style={styles.amounts}>
          <Text style={[styles.text, styles.total]}>
            合计：<Text style={styles.amount}>{orderSaleAmount}</Text>元
          </Text>
          {orderDepositAmount !== 0 && <Text style={styles.text}>{`(含筐${orderDepositAmount}元)`}</Text>}
        </View>
        <Text numberOfLines={1} style={styles.counts}>
          {`总数 ${saleNumberTotal} 总重 ${saleWeightTotal}`}
        </Text>
      </View>
      {/* One from before the stall gave it up is still in the total. */}
      {(enableChargeOrderFee || defaultChargeOrderFree !== 0) &&
        cashType !== CashType.returnGood &&
        (defaultChargeOrderFree ? (
          <DimPressArea accessibilityRole="button" hitSlop={12} onPress={editFee}>
            <Text style={styles.fee}>{`${title}：${defaultChargeOrderFree}元`}</Text>
          </DimPressArea>
        ) : (
          <AddButton text={title} add={editFee} />
        ))}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    ...bs.setHeight(128),
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  totals: { flex: 1, ...bs.setMarginRight(16) },
  // Beside a large total there is no room for the deposits.
  amounts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: bs.setWidth(16).width,
  },
  // Three lines just fit into the bar.
  text: { ...bs.setFont(28), lineHeight: bs.setHeight(36).height, color: color.text_main_color },
  total: { lineHeight: bs.setHeight(48).height },
  amount: { ...bs.setFont(44), fontWeight: '700' },
  counts: { ...bs.setFont(26), lineHeight: bs.setHeight(34).height, color: color.text_placeholder },
  fee: { ...bs.setFont(30), color: color.text_green },
});
