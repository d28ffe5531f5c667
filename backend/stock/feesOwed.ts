import { FINANCE_TYPE } from '@/business/stock/models';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import type { StockIn } from './StockIn';
import { shareOut } from './shareOut';

/** What a supplier has paid in advance for a stock-in. Suppliers who share a fee have paid equal parts. */
function advancedBy({ fees, lines }: StockIn, supplierId: number): number {
  const all = [...new Set(lines.map((line) => line.supplierId))];
  return sumOf(fees, ({ amount, financeType, supplierPersonIdList }) => {
    if (financeType !== FINANCE_TYPE.supplierAdvance) return 0;
    const sharing = (supplierPersonIdList.length > 0 ? supplierPersonIdList : all).filter((id) => id !== 0);
    const parts = shareOut(
      Number(amount),
      sharing.map(() => 1),
    );
    return parts[sharing.indexOf(supplierId)] ?? 0;
  });
}

/** What a supplier gets for a stock-in beside his goods; below 0 if he gets less. */
export const feesOwed = ({ supplierFees }: Books, stockIn: StockIn, supplierId: number): number =>
  sumOf(
    [
      advancedBy(stockIn, supplierId),
      ...[...supplierFees.values()]
        .filter((fee) => fee.uuid === stockIn.uuid && fee.supplierId === supplierId)
        .map(({ amount }) => amount),
    ],
    (amount) => amount,
  );
