import { fetchItemWithKey, toOperand } from './cells';
import { fetchGoodsArrayFromContentMap } from './contentMap';
import type { ShopContentMap, ShopGoodsModel } from './state';

/** A cart line as the backend takes it: its own fields and one for each cell, named by the cell's key. */
export interface CalculationItem {
  productName?: string;
  batchId?: number;
  batchItemId?: number;
  packKind?: number;
  /** 0 on a line that was never priced; left out when the cart is priced again. */
  id?: number;
  expression?: { saleNumberExpression?: string; saleWeightExpression?: string };
  [field: string]: unknown;
}

/** JSON is what the line becomes on its way: fields without a value go, and nothing stays shared with the cart. */
const asSent = (item: CalculationItem): CalculationItem => JSON.parse(JSON.stringify(item));

const ifSet = (field: string, value: unknown) => (value ? { [field]: value } : {});

function expressionsOf({ productInputInfoList }: ShopGoodsModel): CalculationItem['expression'] {
  const number = fetchItemWithKey(productInputInfoList, 'saleNumber');
  const weight = fetchItemWithKey(productInputInfoList, 'saleWeight');
  return {
    ...(number.key ? { saleNumberExpression: number.expression ?? '' } : undefined),
    ...(weight.key ? { saleWeightExpression: weight.expression ?? '' } : undefined),
  };
}

/** What the returned goods had cost: the cell holds over what the line came with. */
export function returnCostOf(line: ShopGoodsModel) {
  const cell = fetchItemWithKey(line.productInputInfoList, 'returnGood');
  return cell.key
    ? {
        returnPurchaseUnitPrice: toOperand(cell.value),
        returnPurchaseUnitType: String(cell.unitType ?? 0),
        returnUnitKey: cell.returnUnitKey ?? '',
      }
    : {
        returnPurchaseUnitPrice: line.returnPurchaseUnitPrice,
        returnPurchaseUnitType: line.returnPurchaseUnitType,
        returnUnitKey: line.returnUnitKey,
      };
}

export function fetchRequestModelWithShopGoodsModel(
  line: ShopGoodsModel,
  orderNo?: string | number | null,
): CalculationItem {
  const cells = line.productInputInfoList.filter(({ key }) => key !== 'returnGood');
  return asSent({
    batchId: line.batchId,
    productName: line.productName,
    batchItemId: line.batchItemId,
    packKind: line.packKind,
    packWeight: line.packWeight || 0,
    ...returnCostOf(line),
    ...ifSet('numberUnit', line.numberUnit),
    // The backend reads a supplier only together with the truck.
    ...(line.carNo ? ifSet('supplierName', line.supplierName) : undefined),
    ...ifSet('carNo', line.carNo),
    ...ifSet('categoryId', line.categoryId),
    ...ifSet('weightUnit', line.grossWeightUnit),
    ...Object.fromEntries(cells.map(({ key, value }) => [key, value])),
    unitType: fetchItemWithKey(cells, 'saleNumber').unitType,
    expression: expressionsOf(line),
    ...ifSet('extend3', line.extend3),
    ...ifSet('salerUid', line.salerUid),
    id: line.id || 0,
    calculationKey: line.calculationKey,
    orderNo: line.orderNo || orderNo || undefined,
    saleType: line.saleType,
    packStatus: line.packStatus,
  });
}

export const fetchRequestGoodsArrayFromContentMap = (
  map: ShopContentMap | null | undefined,
  orderNo?: string | number | null,
): CalculationItem[] =>
  fetchGoodsArrayFromContentMap(map).map((line) => fetchRequestModelWithShopGoodsModel(line, orderNo));

/** What a cart sells, to be compared. Each pricing gives the lines new ids. */
export const goodsText = (lines: readonly CalculationItem[], orderFee = 0): string =>
  JSON.stringify([lines.map(({ id: _, ...line }) => line), orderFee]);
