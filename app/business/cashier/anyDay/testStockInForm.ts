import { bookStockIn } from '@/business/stock/entry/bookStockIn';
import type { StoredBatch } from '@/business/stock/entry/routeParams';
import { writeSharing } from '@/business/stock/fees/sharing';
import { isLocked } from '@/business/stock/goodsChoice/pickedGoods';
import {
  type BatchFeeEntry,
  CAPITATION_WAY,
  type CapitationWay,
  FINANCE_TYPE,
  type StockInGoodsItem,
  type SupplierRef,
} from '@/business/stock/models';
import { enterFigure } from '@/business/stock/quantities/enterFigure';
import { getInputByGoodsKindType, isQuantity } from '@/business/stock/quantities/inputType';
import { type BatchEntry, createStorageSaveParams } from '@/business/stock/stockIn/createStorageSaveParams';
import { replaceFee, shareAnew, suppliersOf, takeFees } from '@/business/stock/stockIn/stockInFees';
import { goodsIdOf, takeRows } from '@/business/stock/stockIn/stockInRows';
import { dictionaryOf, requestDictionaryList } from '@/common/component/business/feeItems/dictionaries';
import type { Day } from './testDay';
import { describeForm } from './testDocuments';
import { enter } from './testForms';

/** The forms for goods that come in, by the rules that both screens share. Nothing is drawn. */
export class StockInForm {
  private readonly formId = Date.now();
  private readonly uuid?: string;
  private readonly batch?: BatchEntry;
  private rows: readonly StockInGoodsItem[];
  private fees: readonly BatchFeeEntry[];
  private way: CapitationWay;

  constructor(
    private readonly day: Day,
    { batch, stored }: { batch?: BatchEntry; stored?: StoredBatch },
  ) {
    this.batch = batch;
    this.uuid = stored?.uuid;
    this.rows = takeRows(stored?.productList ?? []);
    this.fees = takeFees(stored?.financeList ?? []);
    this.way = day.pick(Object.values(CAPITATION_WAY));
  }

  /** Goods that are there already aren't offered again. */
  add(goods: readonly StockInGoodsItem[], selectedSupplier?: SupplierRef): void {
    const known = new Set(this.rows.map(goodsIdOf));
    const added = goods.filter((row) => !known.has(goodsIdOf(row)));
    const rows = takeRows(added).map((row) => (selectedSupplier ? { ...row, selectedSupplier } : row));
    this.change([...this.rows, ...rows.map((row) => this.fillIn(row))]);
  }

  dropOne(): void {
    const place = this.day.roll(this.rows.length);
    if (!isLocked(this.rows[place])) this.change(this.rows.filter((_, other) => other !== place));
  }

  async addFee(): Promise<void> {
    const { pick, roll } = this.day;
    const financeType = pick(Object.values(FINANCE_TYPE));
    const kind = financeType === FINANCE_TYPE.stallExpense ? 'expense' : 'payableMore';
    const items = await requestDictionaryList({ ...dictionaryOf(kind), enable: true });
    if (items.code !== 200) return;
    const { id: categoryId, value } = pick(items.data);
    const sharing = writeSharing(suppliersOf(this.rows).slice(roll(2)));
    const fee = {
      amount: `${1 + roll(90)}.1`,
      method: 1 + roll(3),
      categoryId,
      value,
      financeType,
      imgs: [],
    };
    this.fees = [...this.fees, { ...fee, ...sharing }];
  }

  /** What is sent again may have been corrected. */
  async save(): Promise<void> {
    const { day, batch, uuid, formId } = this;
    if (this.rows.length === 0) return;
    await enter(day, async (tell) => {
      if (day.roll(3) === 0) this.correct();
      const { rows: goods, fees, way: capitationWay } = this;
      const entry = { goods, fees, capitationWay, remark: '' };
      await bookStockIn(formId, createStorageSaveParams(entry, { batch, uuid }), tell);
      const isConsignment = batch?.isConsignment === true;
      return describeForm(
        goods,
        fees,
        isConsignment ? CAPITATION_WAY.none : capitationWay,
        batch?.supplierId,
      );
    });
  }

  private correct(): void {
    const { roll } = this.day;
    const place = roll(this.rows.length);
    this.rows = this.rows.map((row, other) => (other === place ? this.fillIn(row) : row));
    const index = roll(this.fees.length || 1);
    const fee = this.fees.at(index);
    if (fee && !fee.id) this.fees = replaceFee(this.fees, index, { ...fee, amount: `${1 + roll(90)}` });
  }

  private change(rows: readonly StockInGoodsItem[]): void {
    if (!this.batch) this.fees = shareAnew(this.fees, suppliersOf(this.rows), suppliersOf(rows)) ?? this.fees;
    this.rows = rows;
  }

  private fillIn(row: StockInGoodsItem): StockInGoodsItem {
    const { roll } = this.day;
    const showsCosts = !this.batch?.isConsignment;
    const filled = getInputByGoodsKindType(showsCosts, row)
      .flatMap((fields, line) => fields.map((field) => ({ field, line })))
      .filter(() => roll(4) > 0)
      .reduce((goods, { field, line }) => {
        const value = isQuantity(field) ? `${roll(60)}` : `${roll(90)}.5`;
        return enterFigure(goods, { line, type: field.type }, { value }, showsCosts);
      }, row);
    return takeRows([filled])[0];
  }
}
