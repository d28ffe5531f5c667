/*
 * Turns one goods line of a memo order into labelled cells for a grid three columns wide. The
 * order is fixed: count, average weight where it applies, weights, unit price, amount, charged
 * fees, then empty cells up to a full row. Names of fees and of the ice weight depend on the
 * stall's configuration, so that must be initialised first.
 */
import { isAmount } from '@/common/component/business/orderRows/orderRowTexts';
import type { MemoGoodsLine } from '@/core/api/memoApi';
import { num } from '@/core/num';
import { getChargedFees } from '@/login/config/chargedFees';
import { configManager } from '@/login/config/configManager';
import type { UnitDescription } from '@/login/config/goodsUnits';

/** A place in the grid of a line's figures. Those that fill the last row have no text. */
export interface MemoLineCell {
  label?: string;
  value?: string;
}

const COLUMNS = 3;

/** The weights that have played a part: goods without deductions have only the one that is sold. */
function weightCells(line: MemoGoodsLine, stallUnit: string): MemoLineCell[] {
  // Gross weight and tare carry the line's own unit, ice and net weight the stall's: 90公斤 gross
  // may stand beside 78斤 net.
  const { grossWeight, tareWeight, iceWeight, saleWeight } = line;
  const weight = (label: string, value: typeof grossWeight, unit: string): MemoLineCell => ({
    label,
    value: isAmount(value) ? `${value}${unit}` : '-',
  });
  const hasTare = isAmount(tareWeight);
  const hasIce = isAmount(iceWeight);
  // An iceWeight of '0' counts as no deduction, so a line with neither tare nor ice ends here with
  // a single 重量 cell.
  if (!hasTare && !hasIce) return [weight('重量', saleWeight, stallUnit)];
  const ownUnit = line.weightUnit ?? '';
  const iceName = configManager.customFreeConfigWithKey('iceWeight').showName || '去皮';
  return [
    weight('毛重', grossWeight, ownUnit),
    ...(hasTare ? [weight('皮重', tareWeight, ownUnit)] : []),
    ...(hasIce ? [weight(iceName, iceWeight, stallUnit)] : []),
    weight('净重', saleWeight, stallUnit),
  ];
}

/**
 * Tells a count that was not given ('--') from one that is given but is no amount, such as 0
 * ('-').
 */
function countText({ saleNumber }: MemoGoodsLine, unit: string): string {
  if (saleNumber === undefined || saleNumber === null || saleNumber === '') return '--';
  return isAmount(saleNumber) ? `${saleNumber}${unit}` : '-';
}

/** The figures of a line, in full rows. */
export function getProduceVoLstData(
  line: MemoGoodsLine,
  packKind: number,
  { numberUnit = '', weightUnit = '' }: Partial<UnitDescription>,
): MemoLineCell[] {
  const { realPackWeight, unitPrice, extend3, goodsAmount } = line;
  const cells: MemoLineCell[] = [{ label: '数量', value: countText(line, numberUnit) }];
  if (configManager.getNonFixedProductSupportPackWeight(packKind) && !num.lessOrEqualZero(realPackWeight)) {
    cells.push({ label: '均重', value: `${realPackWeight}${weightUnit}/${numberUnit}` });
  }
  cells.push(
    ...weightCells(line, weightUnit),
    { label: '单价', value: `${unitPrice || 0}${extend3 ?? ''}` },
    { label: '货款', value: `${goodsAmount || 0}元` },
  );
  for (const { name, amount } of getChargedFees(line, ['tradeFee', 'billFee', 'packFee']))
    cells.push({ label: name, value: `${amount}元` });
  // Seven cells get two fillers, six get none.
  while (cells.length % COLUMNS !== 0) cells.push({});
  return cells;
}
