/*
 * Holds the state behind the input cells of a goods line: which cell is selected, which rule
 * applies and which weighing switches are on. Keys, taps and switches come in through its methods,
 * which change the cells in place, call redraw and tell the owner through the callbacks in the
 * settings. Indexes count the list without the carried cells, so they don't fit the full list in
 * the settings. start has to run for a new list, because it judges the weight that the line came
 * with, and later changes depend on that.
 */
import { GOODS_SALE_TYPE, PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { isSameKey, type Key } from '@/login/config/roleGroup';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { cellValue, toOperand } from '../cart/cells';
import { changeGoodsEditItemModelListItemValue, weightOfPacks } from '../cart/goodsEditItemUtil';
import { type GoodsEditItemModel, GoodsEditItemType } from '../cart/state';
import type { EnteredValue } from './goodsInputEvents';

export interface CellListSettings {
  /** The cells of the line. They change in place; a new list starts over with its first cell. */
  goodsEditItemModelList: GoodsEditItemModel[];
  rules: readonly { id: Key; desc: string; goodsSaleType?: string }[];
  defaultRule?: Key;
  goodsKindType?: number | string | null;
  packWeight?: number | string | null;
  defaultEnableTruckWeight: boolean;
  defaultNonFixedProductSupportPackWeight: boolean;
  /** The smallest edition begins with what the goods are sold by. */
  clickItemByRule?: boolean;
  clickInputItem: (cell: GoodsEditItemModel) => void;
  rulesChange?: (ruleId: Key) => void;
  enableTruckWeightChange?: (on: boolean) => void;
  nonFixedProductSupportPackWeightChange?: (on: boolean) => void;
  getFeidingzhuangAvg?: (average: string) => void;
}

const NO_AVERAGE = '--';

/** What one pack weighs without its ice, as far as count and weight are known. */
export function averageWeightOf(cells: readonly GoodsEditItemModel[]): string {
  // Weight 100, count 8 and ice 0.5 give 100 / 8 - 0.5, shown as 12.00. Weight 10, count 4 and ice
  // 3 would give -0.5, so the placeholder is shown. The check for a count of zero or less comes
  // before the division.
  const [weight, count, ice] = ['saleWeight', 'saleNumber', 'ice_exclude'].map((key) =>
    toOperand(cellValue(cells, key)),
  );
  if (num.lessOrEqualZero(weight) || num.lessOrEqualZero(count)) return NO_AVERAGE;
  const average = num.round(num.minus(num.divide(weight, count), ice), 2);
  return average < 0 ? NO_AVERAGE : average.toFixed(2);
}

/** The cells that have a place on the screen or hold the remark; the others are only carried along. */
export const withoutCarried = (cells: readonly GoodsEditItemModel[]): GoodsEditItemModel[] =>
  cells.filter(({ type }) => type !== GoodsEditItemType.none);

/** The cells of a line, the selected one among them and the line's switches, without their drawing. */
export class CellListModel {
  selected = 0;
  ruleId: Key | undefined;
  truckWeightOn: boolean;
  averageWeightOn: boolean;
  /** The line came with the weight of its packs, as a spoken one does. */
  private hasPackWeight = false;
  /** The line came with another weight, as from the scale. */
  private hasOwnWeight = false;
  private readonly canSeeCosts = checkPermission(Permission.PERMISSION_PROCUREMENT_COSTS);

  /**
   * Without a default rule the first one applies; with no rules at all ruleId stays undefined. The
   * switches are copied once, so later changes of these defaults in the settings have no effect
   * here.
   */
  constructor(
    public settings: CellListSettings,
    private readonly redraw: () => void,
  ) {
    this.ruleId = settings.defaultRule || settings.rules[0]?.id;
    this.truckWeightOn = settings.defaultEnableTruckWeight;
    this.averageWeightOn = settings.defaultNonFixedProductSupportPackWeight;
  }

  /**
   * A hidden cell keeps its index. Code that walks through the cells has to ask this, as next
   * does, instead of expecting the hidden ones to be absent.
   */
  isShown({ key, type }: GoodsEditItemModel): boolean {
    return type !== GoodsEditItemType.remark && (key !== 'returnGood' || this.canSeeCosts);
  }

  /** Shows a new list. */
  start(list: GoodsEditItemModel[]): void {
    const cells = withoutCarried(list);
    // An empty list leaves the selection and the two weight flags as they were.
    if (cells.length === 0) return;
    const [weight, count] = ['saleWeight', 'saleNumber'].map((key) => toOperand(cellValue(cells, key)));
    const { packWeight } = this.settings;
    const hasWeight = !num.lessOrEqualZero(weight);
    // If four packs of 25 come to 100, a line that arrives with 100 has its pack weight and one
    // with 103 has a weight of its own. Without a weight both flags are false. They are set only
    // here, so typing doesn't change how the line is judged.
    this.hasPackWeight = hasWeight && num.isEqual(weight, weightOfPacks(count, packWeight));
    this.hasOwnWeight = hasWeight && !this.hasPackWeight;
    this.select(this.settings.clickItemByRule ? this.indexByRule(cells) : 0);
    this.reportAverage();
  }

  tap(index: number): void {
    if (this.cells[index]?.type === GoodsEditItemType.input) this.select(index);
  }

  readonly next = (): void => {
    const { cells, selected } = this;
    // Goes once around the list and ends at the selected cell. With four cells and index 2
    // selected, the order is 3, 0, 1, 2. If no other input cell is shown, the search comes back to
    // the selected one and nothing is selected anew.
    const following = [...cells.keys()].map((step) => (selected + 1 + step) % cells.length);
    const target = following.find((index) => {
      const cell = cells[index];
      return cell?.type === GoodsEditItemType.input && this.isShown(cell);
    });
    if ((target ?? 0) !== selected) this.select(target ?? 0);
  };

  readonly enter = ({ value, expression, type }: EnteredValue): void => {
    const isRemark = type === GoodsEditItemType.remark;
    // The remark is never shown among the cells, so it is found by its type and not by the
    // selection. If the line has none, the index is -1 and change does nothing.
    this.change(isRemark ? this.cells.findIndex((cell) => cell.type === type) : this.selected, {
      newValue: value,
      expression,
    });
  };

  flip(index: number): void {
    this.change(index, { newValue: !this.cells[index]?.value });
  }

  chooseRule(id: Key): void {
    // Choosing the current rule again must not reach rulesChange, or the owner would handle a
    // change that didn't happen.
    if (isSameKey(id, this.ruleId)) return;
    this.ruleId = id;
    this.reportAverage();
    this.settings.rulesChange?.(id);
    this.redraw();
  }

  switchTruckWeight(on: boolean): void {
    // The choice goes three ways: to the owner, to the configuration and into this model. The
    // field is set before the redraw, so that the drawing shows the new state.
    this.settings.enableTruckWeightChange?.(on);
    configManager.setEnableTruckWeight(on);
    this.truckWeightOn = on;
    this.reportAverage();
    this.redraw();
  }

  switchAverageWeight(on: boolean): void {
    this.settings.nonFixedProductSupportPackWeightChange?.(on);
    void configManager.setLocalNonFixedProductSupportPackWeight(on);
    this.averageWeightOn = on;
    this.reportAverage();
    this.redraw();
  }

  private get cells(): GoodsEditItemModel[] {
    // The filter makes a new array but keeps the same cell objects, so a value changed through it
    // also changes in the owner's list.
    return withoutCarried(this.settings.goodsEditItemModelList);
  }

  private select(index: number): void {
    // The index is stored and drawn before the owner hears of the cell. An index without a cell is
    // still stored, but not reported.
    this.selected = index;
    this.redraw();
    const cell = this.cells[index];
    if (cell) this.settings.clickInputItem(cell);
  }

  private change(
    index: number,
    { newValue, expression }: { newValue: GoodsEditItemModel['value']; expression?: string },
  ): void {
    const { cells } = this;
    const cell = cells[index];
    if (!cell) return;
    // Decided before the change, because the change may alter the very weights that this looks at.
    const isByPacks = cell.key === 'saleNumber' && this.isWeighedByPacks(cells);
    // For a count that is weighed by packs, both switches are passed as off for this one change;
    // the switches themselves stay as they are. A switch cell takes a Boolean, other cells take
    // the value as entered.
    changeGoodsEditItemModelListItemValue(
      cells,
      index,
      { newValue: cell.type === GoodsEditItemType.switch ? Boolean(newValue) : newValue, expression },
      this.settings,
      this.truckWeightOn && !isByPacks,
      this.averageWeightOn && !isByPacks,
    );
    this.redraw();
    this.reportAverage();
  }

  /** Also while others are weighed on the truck or by an average: neither would tell what one more of its packs weighs. */
  private isWeighedByPacks(cells: readonly GoodsEditItemModel[]): boolean {
    // A gross weight or real pack weight above zero rules this out. Otherwise it holds for a line
    // that came with its pack weight, or if the truck switch is on, the line has no grossWeight
    // cell and it didn't come with another weight.
    const isWeighed = ['grossWeight', 'realPackWeight'].some(
      (key) => !num.lessOrEqualZero(toOperand(cellValue(cells, key))),
    );
    const lacksScale = this.truckWeightOn && !cells.some(({ key }) => key === 'grossWeight');
    return !isWeighed && (this.hasPackWeight || (lacksScale && !this.hasOwnWeight));
  }

  private reportAverage(): void {
    // Only this kind of goods has its average reported; for others the callback stays silent, even
    // when a switch is flipped.
    if (!isSameKey(this.settings.goodsKindType, PACK_KIND.fei_ding_zhuang)) return;
    this.settings.getFeidingzhuangAvg?.(averageWeightOf(this.cells));
  }

  private indexByRule(cells: readonly GoodsEditItemModel[]): number {
    const rule = this.settings.rules.find(({ id }) => isSameKey(id, this.ruleId));
    const wanted = rule?.goodsSaleType === GOODS_SALE_TYPE.byNumber ? 'saleNumber' : 'saleWeight';
    // No rule, a rule without a sale type, or a wanted cell that isn't in the list all give -1,
    // which becomes the first cell. A rule by number selects saleNumber, any other sale type
    // saleWeight.
    const index = rule?.goodsSaleType ? cells.findIndex(({ key }) => key === wanted) : -1;
    return Math.max(index, 0);
  }
}
