import type { CashGoodsUnit, ReturnCost } from '@/core/api/cashierApi';
import { CashType } from '@/core/CashType';
import { PACK_KIND } from '@/core/enums';
import type { Operand } from '@/core/num';
import { getStallSaleMethod, isStallSaleMethodSelfSupport } from '@/core/saleType';
import { configManager } from '@/login/config/configManager';
import {
  carriedFees,
  carriedKeys,
  createAddGoodsInputItemList,
  type EnteredGoods,
  fetchItemWithKey,
  insertCell,
  saleRuleOf,
} from '../cart/goodsInputItems';
import { type GoodsEditItemModel, GoodsEditItemType, type ShopGoodsModel } from '../cart/state';
import type { BasketKind } from './basketTypes';

type Cells = GoodsEditItemModel[];
type RuleId = number | string | undefined;

export interface EntryChoices {
  enableTruckWeight?: boolean;
  nonFixedProductSupportPackWeight?: boolean;
}

const isMissing = (cost: Operand): boolean => cost === undefined || cost === null;

const costCell = ({ costUnitPrice, purchaseUnitType, unitKey }: ReturnCost): GoodsEditItemModel => ({
  key: 'returnGood',
  value: Number(costUnitPrice ?? 0),
  unit: '',
  desc: '成本单价',
  type: GoodsEditItemType.input,
  unitType: Number(purchaseUnitType ?? 0),
  returnUnitKey: String(unitKey ?? ''),
});

/** What was entered stays when the cells are built anew. */
function takeOver(cells: Cells, old: Cells, isNewRule: boolean): void {
  for (const cell of cells) {
    const before = old.find(({ key }) => key === cell.key);
    if (!before) continue;
    cell.value = before.value;
    if (cell.key === 'saleNumber' || (cell.key === 'saleWeight' && isNewRule)) {
      cell.expression = before.expression;
    }
    if (cell.key === 'returnGood') {
      // A cost is worth nothing without its measure.
      cell.unitType = before.unitType;
      cell.returnUnitKey = before.returnUnitKey;
    }
  }
}

/** The unit that a line of split packs was sold in. */
export function unitOf({ packKind, unitKey, numberUnit, unitType }: ShopGoodsModel): CashGoodsUnit | null {
  if (packKind !== PACK_KIND.chai_bao) return null;
  return { key: String(unitKey ?? ''), unitName: numberUnit ?? '', type: Number(unitType ?? 0) };
}

/** A goods line while it is entered or corrected. The cells change in place; a new list means that others are shown. */
export class GoodsEntry<Goods extends EnteredGoods = EnteredGoods> {
  readonly rules;
  ruleId: RuleId;
  cells: Cells;
  returnCost: ReturnCost = {};
  truckWeightOn: boolean;
  averageWeightOn: boolean;
  readonly isReturn: boolean;
  private cost?: GoodsEditItemModel;
  /** Fees that the line was sold with and that the stall has switched off since. */
  private carried: Cells = [];
  /** Fees that were entered and that this rule has no cell for. */
  private left: Cells = [];

  constructor(
    readonly goods: Goods,
    readonly unit: CashGoodsUnit | null,
    choices: EntryChoices,
    cashType?: CashType,
  ) {
    this.isReturn = cashType === CashType.returnGood;
    // The person's choice holds in all of his stalls. Where trucks aren't weighed, nothing could switch it off.
    this.truckWeightOn =
      !this.isReturn && Boolean(choices.enableTruckWeight) && configManager.getEnableTruckWeight();
    this.averageWeightOn = !this.isReturn && Boolean(choices.nonFixedProductSupportPackWeight);
    this.rules = configManager.getRules(Number(goods.packKind));
    this.ruleId = saleRuleOf(goods)?.id;
    this.cells = this.createCells();
  }

  /** Returned goods of the stall's own go back into its stock at a cost. */
  get hasReturnCost(): boolean {
    return this.isReturn && isStallSaleMethodSelfSupport(getStallSaleMethod(Number(this.goods.saleType)));
  }

  /** The cost hasn't come, and nobody has entered one. */
  get lacksReturnCost(): boolean {
    return this.hasReturnCost && !this.cost;
  }

  /** Goes on from what a line of the cart holds. The line itself stays as it is. */
  restore(old: Cells, ruleId: RuleId, cost: ReturnCost): void {
    if (ruleId) this.ruleId = ruleId;
    // A line that has come back without its cost gets the one that is asked for, not 0.
    if (this.hasReturnCost && !isMissing(cost.costUnitPrice)) this.cost = costCell(cost);
    this.carried = carriedFees(this.createCells(), (key) => fetchItemWithKey(old, key).value);
    this.cells = this.createCells();
    takeOver(
      this.cells,
      old.filter(({ key }) => key !== 'returnGood'),
      false,
    );
  }

  /** The list stays the same object: the cashier may be in the middle of a number. */
  receiveReturnCost(record: ReturnCost): void {
    this.returnCost = record;
    if (this.cost) return;
    this.cost = costCell(record);
    insertCell(this.cells, { ...this.cost });
  }

  changeRule(ruleId: RuleId): void {
    this.ruleId = ruleId;
    this.rebuild(true);
  }

  switchTruckWeight(on: boolean): void {
    this.truckWeightOn = on;
    this.rebuild(false);
  }

  switchAverageWeight(on: boolean): void {
    this.averageWeightOn = on;
    this.rebuild(false);
  }

  changeBasket({ basketName, basketType, basketUnitPrice }: BasketKind): void {
    Object.assign(this.goods, { basketName, basketType, basketUnitPrice });
    fetchItemWithKey(this.cells, 'basketCount').desc = basketName;
    fetchItemWithKey(this.cells, 'basketType').value = String(basketType);
    fetchItemWithKey(this.cells, 'basketUnitPrice').value = String(basketUnitPrice ?? 0);
  }

  private rebuild(isNewRule: boolean): void {
    const old = [...this.cells, ...this.left];
    this.cells = this.createCells();
    takeOver(this.cells, old, isNewRule);
    const isShown = (key: string) => this.cells.some((cell) => cell.key === key);
    this.left = old.filter(({ key }) => carriedKeys.includes(key) && !isShown(key));
  }

  private createCells(): Cells {
    const { goods, unit, ruleId, truckWeightOn, averageWeightOn } = this;
    const all = createAddGoodsInputItemList(goods, unit, ruleId, !truckWeightOn, averageWeightOn);
    const cells = this.isReturn ? all.filter(({ key }) => key !== 'basketCount') : all;
    for (const cell of this.carried) insertCell(cells, { ...cell });
    if (this.cost) insertCell(cells, { ...this.cost });
    return cells;
  }
}
