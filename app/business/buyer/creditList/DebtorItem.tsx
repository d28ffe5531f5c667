import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import { useRowGuard } from '@/common/component/press/useRowGuard';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { RepaymentBuyer } from '@/core/api/creditApi';
import type { Maybe } from '@/core/api/types';
import { num } from '@/core/num';
import { DebtorFrame, debtorStyles } from './DebtorFrame';
import { type SearchedRow, searchTextOf } from './searchDebtors';

export interface DebtorRow extends RepaymentBuyer, SearchedRow {
  buyerId: number;
  buyerName: string;
  creditAmount: number;
}

export const toDebtorRows = (buyers: Maybe<RepaymentBuyer[]>): DebtorRow[] =>
  (buyers ?? []).map((buyer) => ({
    ...buyer,
    buyerId: Number(buyer.buyerId),
    buyerName: buyer.buyerName ?? '',
    creditAmount: Number(buyer.creditAmount ?? 0),
    searchText: searchTextOf(buyer),
  }));

export interface DebtorItemProps {
  debtor: DebtorRow;
  /** Missing for those who may not see buyers. */
  onPress?: (debtor: DebtorRow) => void;
  onRepay: (debtor: DebtorRow) => void;
}

/** A buyer who can pay back what he owes. */
export const DebtorItem = memo(function DebtorItem({ debtor, onPress, onRepay }: DebtorItemProps) {
  const guard = useRowGuard(debtor.buyerId);
  return (
    <DebtorFrame
      guard={guard}
      onPress={onPress && (() => onPress(debtor))}
      button={
        <NormalButton
          guard={guard}
          title="还款"
          titleColor={color.text_white}
          backgroundColor={color.tipTextOrangeColor}
          font={debtorStyles.buttonText}
          style={debtorStyles.button}
          onPress={() => onRepay(debtor)}
        />
      }
    >
      <Text numberOfLines={2} style={debtorStyles.name}>
        {debtor.buyerName}
      </Text>
      <Text style={styles.owed}>下欠：{num.removeZero(debtor.creditAmount)}元</Text>
    </DebtorFrame>
  );
});

const styles = StyleSheet.create({
  owed: { ...bs.setFont(28), ...bs.setMarginTop(12), color: color.text_subtitle },
});
