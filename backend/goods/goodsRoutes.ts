/*
 * Answers what the cashier's screen asks about goods and batches: the lists, their pinning,
 * stocks, baskets and the cost of returns. The lists filter the books, are mostly put in order by
 * `inShownOrder`, and are written for the app by `goodsRecord`. Pinning writes the fields that
 * this order reads, so it shows in the next list.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, type Routes } from '../call';
import { basketKinds } from '../demo/buyers';
import { badInput, type JsonRecord, whole } from '../protocol';
import type { Batch, Goods } from '../records';
import { maySellFrom } from '../stock/invoicers';
import { isOffered, isSoldOut, stockFields } from '../stock/stock';
import { allGoods, findGoods } from './findGoods';
import { requireGoods } from './requireGoods';
import { tellReturnCost } from './tellReturnCost';

const TOP = 1;
const BOTTOM = 5;
const basketByType = new Map(basketKinds.map((kind) => [kind.basketType, kind]));

/** Pinned to the top, latest first; then the others, newest first; then those pinned to the bottom. */
function inShownOrder<T extends Pick<Goods, 'orderNumberType' | 'orderNumber' | 'createTime'>>(
  rows: T[],
): T[] {
  // Any other value of `orderNumberType` means not pinned and falls into the middle group.
  const group = ({ orderNumberType }: T) =>
    orderNumberType === TOP ? 0 : orderNumberType === BOTTOM ? 2 : 1;
  // Sorts the given array itself, so callers must pass a fresh one, such as the result of a
  // filter, or the books would be reordered.
  return rows.sort((a, b) => {
    if (group(a) !== group(b)) return group(a) - group(b);
    if (group(a) === 1) return b.createTime - a.createTime;
    // The latest pin lies outermost: pins 3 and 5 are shown as 5, 3 at the top and as 3, 5 at the
    // bottom.
    return group(a) === 0 ? b.orderNumber - a.orderNumber : a.orderNumber - b.orderNumber;
  });
}

/** Goods as the cashier sees them. */
function goodsRecord(
  goods: Goods,
  batches: ReadonlyMap<number, Batch>,
  categoryNames: ReadonlyMap<number, string>,
): JsonRecord {
  // The names before `...fields` are kept out of the answer. `headId`, `uniteStock` and `level`
  // return below only where they apply, `stock` is replaced by `stockFields`, and `grades` by
  // records that this function writes for each grade.
  const { stock, closed, disabled, stopped, grades, headId, level, uniteStock, unitList, ...fields } = goods;
  const batch = batches.get(goods.batchId);
  const basket = basketByType.get(goods.basketType);
  return {
    ...fields,
    ...stockFields(goods),
    categoryName: categoryNames.get(goods.categoryId) ?? '',
    ...(batch ? { supplierName: batch.supplierName, carNo: batch.carNo } : undefined),
    ...(goods.basketType > 0
      ? { basketName: basket?.basketName, basketUnitPrice: basket?.basketUnitPrice }
      : undefined),
    ...(headId > 0 ? { headId, uniteStock } : undefined),
    ...(level ? { level } : undefined),
    ...(grades.length > 0
      ? { productResultVOList: grades.map((grade) => goodsRecord(grade, batches, categoryNames)) }
      : undefined),
  };
}

/** The list shows the grades that it would show by themselves. */
const withGrades = (goods: Goods, isShown: (one: Goods) => boolean): Goods =>
  goods.grades.every(isShown) ? goods : { ...goods, grades: goods.grades.filter(isShown) };

/** Writes goods as the app gets them. */
function describeGoods(call: Call): (goods: Goods) => JsonRecord {
  const books = booksOf(call);
  // Both maps are built once for a request, so a long list doesn't search the batches and
  // categories again for each row.
  const batches = new Map(books.batches.map((batch) => [batch.id, batch]));
  const categoryNames = new Map(
    books.categories.map((category) => [category.categoryId, category.categoryName]),
  );
  return (goods) => goodsRecord(goods, batches, categoryNames);
}

function listGoods(call: Call) {
  const books = booksOf(call);
  const { showSaleOut, stockZoreUnShow, batchId, categoryId } = call.body;
  // `showSaleOut` lifts both limits, so goods not on offer appear too. Without it they must be
  // offered, and `stockZoreUnShow` also drops those that are sold out. Batch and category narrow
  // the list in either case.
  const pageList = books.goods.filter(
    (goods) =>
      (showSaleOut === true || (isOffered(goods) && !(stockZoreUnShow === true && isSoldOut(goods)))) &&
      // Which of the two is asked for tells enough: the sale type that comes along doesn't fit stalls' own batches.
      (batchId === undefined || goods.batchId === Number(batchId)) &&
      (categoryId === undefined || goods.categoryId === Number(categoryId)),
  );
  // Grades are filtered like their heads, unless everything was asked for. `withGrades` copies the
  // goods for that, so the books keep all grades.
  return {
    pageList: inShownOrder(pageList)
      .map((goods) => (showSaleOut === true ? goods : withGrades(goods, isOffered)))
      .map(describeGoods(call)),
  };
}

function pin(call: Call) {
  const books = booksOf(call);
  const batchId = whole(call.body, 'batchId');
  const batchItemId = whole(call.body, 'productId');
  // A `productId` of 0 means that the batch itself is pinned, not goods in it.
  const pinned =
    batchItemId === 0
      ? books.batches.find(({ id }) => id === batchId)
      : findGoods(books, { batchItemId, batchId });
  if (!pinned) throw badInput('货品或批次不存在');
  // Anything but `true` pins to the bottom.
  pinned.orderNumberType = call.body.top === true ? TOP : BOTTOM;
  // Goods and batches draw from one counter, raised before use, so each pin gets a higher number
  // than all earlier ones.
  pinned.orderNumber = ++books.pins;
}

/** The batches on sale that goods lie in. They are named by their id on sale or in the catalogue. */
function batchesWith(call: Call) {
  const id = Number(call.segments[0]);
  const books = booksOf(call);
  // Several grades or goods may match in one batch; the set keeps its id once.
  const ids = new Set(
    allGoods(books)
      .filter((goods) => isOffered(goods) && (goods.batchItemId === id || goods.productId === id))
      .map(({ batchId }) => batchId),
  );
  // Walking the books' batches gives the answer their order, whatever order the goods were found
  // in.
  return books.batches
    .filter((batch) => ids.has(batch.id) && !batch.closed)
    .map(({ id, supplierId, supplierName, carNo }) => ({ id, supplierId, personName: supplierName, carNo }));
}

function stockOf(call: Call) {
  const { batchProductIdList } = call.body;
  if (!Array.isArray(batchProductIdList)) throw badInput('缺少参数 batchProductIdList');
  // The stocks come in the order of the request, and callers match them by position.
  return batchProductIdList.map(({ productId, batchId }: JsonRecord) => {
    const goods = requireGoods(call, productId, batchId);
    return { ...stockFields(goods), packKind: goods.packKind, numberUnit: goods.numberUnit };
  });
}

export const goodsRoutes: Routes = {
  'POST saas cashier/product/list': { right: Permission.PERMISSION_HOME_CASH, answer: listGoods },
  'GET saas cashier/free/stall/productList': {
    right: Permission.PERMISSION_HOME_CASH,
    // Offered goods in the order of the books: pins have no effect here, and grades aren't
    // filtered.
    answer: (call) => booksOf(call).goods.filter(isOffered).map(describeGoods(call)),
  },
  'PUT saas cashier/product/order/update': { right: Permission.PERMISSION_HOME_CASH, answer: pin },
  'GET saas batch/cashier/list': {
    right: Permission.PERMISSION_HOME_CASH,
    // The query holds text, so 'true' is compared, unlike the boolean in the body of `listGoods`.
    // Closed batches are added on request, but `maySellFrom` applies to them as well. The pin and
    // the invoicers stay out of the answer, and `closed` is turned into its opposite, `enable`.
    answer: (call) =>
      inShownOrder(
        booksOf(call).batches.filter(
          (batch) => (!batch.closed || call.query.showSaleOut === 'true') && maySellFrom(call, batch),
        ),
      ).map(({ orderNumberType, orderNumber, closed, closedAt, invoicers, ...batch }) => ({
        ...batch,
        enable: !closed,
      })),
  },
  'GET saas cashier/return/product/cost/*': {
    right: Permission.PERMISSION_HOME_CASH,
    // The path names the batch first and the goods second, while `requireGoods` takes them the
    // other way round.
    answer: (call) =>
      tellReturnCost(call, requireGoods(call, call.segments[1], call.segments[0]), call.query.unitKey),
  },
  'POST saas stock/batchProductStock': { right: Permission.PERMISSION_SHOW_STOCK, answer: stockOf },
  'GET saas basket/basketList': {
    right: 'everybody',
    // Without the kind for no basket nobody could take one off a goods again.
    answer: () => basketKinds,
  },
  'GET main batchResource/batchs/*': {
    right: Permission.PERMISSION_HOME_CASH,
    answer: batchesWith,
  },
};
