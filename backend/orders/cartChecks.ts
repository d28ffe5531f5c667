import { PACK_KIND } from '@/core/enums';
import { RefusalCode } from '@/core/http/RefusalCode';
import { num } from '@/core/num';
import type { Books } from '../books';
import type { StallConfiguration } from '../demo/stallConfiguration';
import { findGoods } from '../goods/findGoods';
import { Refusal } from '../protocol';
import type { CartRecord, Goods } from '../records';
import type { StockChange } from '../stock/StockChange';
import { findShortGoods, isOffered } from '../stock/stock';
import { isSoldByWeight, type PricedLine, type SaleTypeOfRule } from './pricing';

/** A price this many times the goods' own is a slip: a missed decimal point, or the weight in the place of the price. */
const PRICE_SLIP = 50;

export const saleTypeOfRule =
  ({ calcuStallConfigGroupLst }: StallConfiguration): SaleTypeOfRule =>
  (ruleId) =>
    calcuStallConfigGroupLst.find(({ goodsSaleTypeMap }) => ruleId in goodsSaleTypeMap)?.goodsSaleTypeMap[
      ruleId
    ];

/** As the stall has settled it by now. */
export const sellerPaysOrderFee = ({ config }: StallConfiguration): boolean =>
  JSON.parse(config.chargeOrderFree).attribute === '1';

function isPriceSlip(goods: Goods, line: PricedLine, ruleSaleType: SaleTypeOfRule): boolean {
  const isByWeight = goods.packKind !== PACK_KIND.ding_zhuang && goods.packKind !== PACK_KIND.chai_bao;
  // A price for another measure than the goods' own can't be compared.
  if (isSoldByWeight(line, ruleSaleType) !== isByWeight) return false;
  const unit = goods.unitList.find(({ key }) => key === line.unitKey);
  const ownPrice = unit?.price ?? goods.unitPrice;
  return ownPrice > 0 && num.minus(line.unitPrice, num.times(ownPrice, PRICE_SLIP)) > 0;
}

/** The goods were given another pack after the line was made. Who names no pack or unit means that of the goods. */
const isOfOtherPack = ({ packKind, unitList }: Goods, line: PricedLine): boolean =>
  (Boolean(line.packKind) && Number(line.packKind) !== packKind) ||
  (packKind === PACK_KIND.chai_bao &&
    Boolean(line.unitKey) &&
    !unitList.some(({ key }) => key === line.unitKey));

/**
 * Refuses goods that can't be sold like this: unknown here, packed in another way, priced by a slip or, in a new sale,
 * closed or disabled since they were put into the cart. Returns and changes of an order have such goods too. So has the
 * `memo` order that the cart was opened from: its buyer has taken them along.
 */
export function refuseAbnormalGoods(
  books: Books,
  lines: readonly PricedLine[],
  ruleSaleType: SaleTypeOfRule,
  isNewSale: boolean,
  memo?: CartRecord,
): void {
  const taken = memo?.calculationItemList.map((line) => findGoods(books, line));
  const reasons = new Map<unknown, string>();
  for (const line of lines) {
    const goods = findGoods(books, line);
    const name = String(line.productName ?? '货品');
    if (!goods || (isNewSale && !isOffered(goods) && !taken?.includes(goods)))
      reasons.set(line.batchItemId, `${name}已停止销售`);
    else if (isOfOtherPack(goods, line)) {
      reasons.set(line.batchItemId, `${name}的包装已变更，请删除后重新添加`);
    } else if (isPriceSlip(goods, line, ruleSaleType)) reasons.set(line.batchItemId, `${name}单价异常`);
  }
  if (reasons.size === 0) return;
  throw new Refusal(RefusalCode.ABNORMAL, [...reasons.values()].join('，'), 200, [...reasons.keys()]);
}

export function refuseShortGoods(
  undone: readonly StockChange[],
  next: readonly StockChange[],
  weightUnit: string,
): void {
  const short = findShortGoods(undone, next, weightUnit);
  if (short.length > 0) throw new Refusal(RefusalCode.STOCK_SHORT, short.join(';'), 200);
}
