/*
 * Reads split-pack goods into a record and writes them back, expecting the same levels, units and
 * prices.
 */
import type { ProductSaveCmd } from '../models';
import { readGoods, writeGoods } from './goodsRecord';

test('a unit that stands at two levels has a price at each', () => {
  // Places 0 and 2 share the key `B`, so the record holds their prices under `B` and `B 2`. Under
  // one key the later 0 would replace the 50.
  const unit = { key: 'B', type: 1, unitName: '箱' };
  const goods: ProductSaveCmd = {
    existLevel: false,
    uniteStock: false,
    productLevelCmdList: [
      {
        productName: '小米辣',
        productId: 7,
        packKind: 7,
        unitList: [
          { ...unit, level: 1, factor: 1, price: 50 },
          { key: 'J', type: 2, unitName: '斤', level: 2, factor: 10, price: 6 },
          { ...unit, level: 3, factor: 2, price: 0 },
        ],
      },
    ],
  };
  const known = new Set([7]);
  expect(writeGoods(readGoods(goods, known), known).productLevelCmdList).toMatchObject(
    goods.productLevelCmdList,
  );
});
