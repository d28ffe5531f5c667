/*
 * Checks the rules of the picked map: its order, the figures that survive picking again, the lock,
 * and what is left out of catalogue goods.
 */
import type { StockInGoodsItem } from '../models';
import { drop, type PickedGoods, pick, shownGoods, startWith, takeCatalogueGoods } from './pickedGoods';

const goods = (productId: number, others?: Partial<StockInGoodsItem>): StockInGoodsItem => ({
  productId,
  productName: `货品${productId}`,
  packKind: 3,
  ...others,
});
const [a, b, c] = [1, 2, 3].map((id) => goods(id));
const idsOf = (picked: PickedGoods) => [...picked.keys()];

test('goods come back in the order in which they were picked last', () => {
  const all = [a, b, c].reduce(pick, startWith([]));
  // Dropping 2 leaves 1, 3, and picking it again puts it last.
  expect(idsOf(pick(drop(all, b), b))).toEqual([1, 3, 2]);
  // Goods that are still picked move too. `Map.set` alone would leave 1 in its place, so `pick`
  // deletes the key first.
  expect(idsOf(pick(all, a))).toEqual([2, 3, 1]);
});

test('goods of the batch keep their figures when they are picked once more, and those with sales stay', () => {
  const rows = [goods(1, { purchaseNumber: '7', productStatus: 0 }), goods(2, { stockModifyFlag: true })];
  const start = startWith(rows);
  expect(shownGoods(start)).toEqual([rows[1]]);
  const again = pick(start, goods(1));
  expect(again.get(1)).toEqual({ ...rows[0], productStatus: 1 });
  // `b` itself has no `stockModifyFlag`; the lock is found in the map's entry for 2, so only 1
  // goes.
  expect(idsOf(drop(drop(again, a), b))).toEqual([2]);
});

test('neither the price at which packs are sold nor what the shop says of them comes in', () => {
  const unit = { level: 1, key: 'box', type: 1, unitName: '箱', price: 30, stock: 12 };
  const taken = takeCatalogueGoods({
    id: 9,
    productName: '番茄',
    packKind: 7,
    remark: '沙瓤',
    unitPrice: 30,
    unitList: [unit],
  });
  expect(taken).toMatchObject({ productId: 9, unitList: [{ key: 'box', price: 0, stock: 0 }] });
  // `toMatchObject` ignores surplus fields, so the whole text is searched for the remark, the
  // price and the stock.
  expect(JSON.stringify(taken)).not.toMatch(/沙瓤|30|12/);
});
