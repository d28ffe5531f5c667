import type { Books } from '../books';
import { booksOf, type Call } from '../call';
import { firstLetters } from '../common/firstLetters';
import { allGoods, putOnSale } from '../goods/findGoods';
import { createGoods, updateShelf } from '../goods/shelf';
import { badInput, declined } from '../protocol';
import type { Batch, Goods } from '../records';
import type { Arrived } from './readArrivals';

const HIGHEST_NUMBER = 9999;
const MOST_LETTERS = 10;
/** Apart from the demo's, and from the ids of categories. None is given twice: a form may be open on a deleted batch. */
const FIRST_NEW_BATCH = 1_000_000;

/** The number of the supplier's next truck. */
export function nextCarNo({ batches }: Books, supplierId: number): number {
  const numbers = batches.filter((batch) => batch.supplierId === supplierId).map(({ carNo }) => carNo);
  const highest = Math.max(0, ...numbers);
  return highest >= HIGHEST_NUMBER ? 1 : highest + 1;
}

/** The batch that a submission tells of: a new one, or what becomes of the known one. */
export function readBatch(call: Call, createTime: number, known: Batch | undefined): Batch {
  const { body, session } = call;
  const books = booksOf(call);
  const { suppliers, batches } = books;
  const supplier = suppliers.get(Number(body.supplierId));
  if (!supplier) throw declined('请选择货主');
  // Who sends a new truck once more may have corrected anything.
  const isChange = body.uuid !== undefined;
  if (isChange && known && known.saleType !== supplier.saleType)
    throw declined('货主类型与批次不符，请重新选择货主');
  const carNo = Number(body.carNo);
  if (!Number.isInteger(carNo) || carNo < 1 || carNo > HIGHEST_NUMBER) throw declined('批次号不正确');
  const isTaken = batches.some(
    (batch) =>
      batch !== known && !batch.closed && batch.supplierId === supplier.personId && batch.carNo === carNo,
  );
  if (isTaken) throw declined('该货主已有相同批次号的在售批次');
  const plateNumber = String(body.plateNumber ?? '');
  if ([...plateNumber].length > MOST_LETTERS) throw badInput('批次说明不得超过10个字');
  const id = known?.id ?? FIRST_NEW_BATCH + ++books.issuedIds;
  return {
    orderNumberType: 0,
    orderNumber: 0,
    closed: false,
    uuid: `${session.stallId}-${id}`,
    ...known,
    id,
    carNo,
    plateNumber,
    createTime,
    saleType: supplier.saleType,
    supplierId: supplier.personId,
    supplierName: supplier.name,
    supplierNameFirstSpell: firstLetters(supplier.name),
  };
}

const levelsOf = (goods: Goods): Goods[] => (goods.grades.length > 0 ? goods.grades : [goods]);

/** Puts what a batch brings on sale. Goods that it brought before, and no longer does, leave the counter. */
export function fillBatch(
  books: Books,
  { id, createTime, closed }: Batch,
  arrived: readonly Arrived[],
  before: readonly Goods[],
): void {
  const inBatch = () => allGoods(books).filter(({ batchId }) => batchId === id);
  const known = new Set(inBatch().map(({ productId }) => productId));
  const brought = new Set(arrived.flatMap(({ levels }) => levels.map(({ productId }) => productId)));
  for (const { product, levels } of arrived) {
    for (const level of levels) {
      if (known.has(level.productId)) continue;
      putOnSale(books, createGoods(product, level, { batchId: id, categoryId: 0, createTime }));
    }
  }
  for (const product of new Set(arrived.map((one) => one.product))) updateShelf(books, product);
  const dropped = new Set(before.flatMap(levelsOf));
  const isGone = (level: Goods) =>
    closed || (!brought.has(level.productId) && (level.closed || dropped.has(level)));
  for (const goods of inBatch()) goods.closed = levelsOf(goods).every(isGone);
}
