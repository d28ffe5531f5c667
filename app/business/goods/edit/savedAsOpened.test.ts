/*
 * Sends goods down the whole path of the form, from the detail request through `openForm` and
 * `createSaveBody` to the update, and then looks at the test counter's books or cart lines. One
 * test changes nothing on the way; the other alters the fee of each level first.
 */
import { openCounter } from '@/testing/openCounter';
import { getCustomBatchItemConfigObj } from '../fields/goodsFields';
import { requestGoodsDetail, requestGoodsUnitList, requestUpdateGoods } from '../requests';
import { openForm } from './goodsForm';
import { createSaveBody } from './saveBody';

test('goods that are saved as they were opened stay as they were, in the catalogue and at the counter', async () => {
  const { books } = await openCounter();
  const units = await requestGoodsUnitList();
  if (units.code !== 200) throw new Error(units.msg);
  const config = getCustomBatchItemConfigObj();
  // A copy is walked, so rows that an update adds or removes don't alter which goods come next.
  for (const { id, isGraded } of [...books.products]) {
    // Cloned deeply: held by reference, `before` would change along with the books, and the
    // comparison would pass whatever a save did.
    const before = structuredClone({ products: books.products, goods: books.goods });
    const detail = await requestGoodsDetail({ id, existLevel: isGraded });
    if (detail.code !== 200) throw new Error(detail.msg);
    const body = createSaveBody(openForm(detail.data, units.data), config);
    expect(await requestUpdateGoods({ ...body, id })).toMatchObject({ code: 200 });
    expect({ products: books.products, goods: books.goods }).toEqual(before);
  }
});

// Two are added at a fee of 1.5: on top of the price that makes 2 × 1.5 = 3, within it 0. The
// goods amount is 72 both times.
test.each([
  [false, 3],
  [true, 0],
])('a trade fee that the price includes (%s) costs %d at the counter', async (isIncludeTrade, tradeFee) => {
  const counter = await openCounter();
  const product = counter.books.products.find(({ productName }) => productName === '紫甘蓝');
  const detail = await requestGoodsDetail({ id: product?.id ?? 0, existLevel: false });
  if (!product || detail.code !== 200) throw new Error('No goods');
  const form = openForm(detail.data, []);
  const levels = form.levels.map((level) => ({ ...level, tradeFee: '1.5', isIncludeTrade }));
  const body = createSaveBody({ ...form, levels }, getCustomBatchItemConfigObj());
  await requestUpdateGoods({ ...body, id: product.id });
  await counter.add('紫甘蓝', 2);
  expect(counter.lines()).toMatchObject([{ goodsAmount: 72, tradeFee }]);
});
