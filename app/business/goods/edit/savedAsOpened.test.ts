import { openCounter } from '../../../testing/openCounter';
import { getCustomBatchItemConfigObj } from '../fields/goodsFields';
import { requestGoodsDetail, requestGoodsUnitList, requestUpdateGoods } from '../requests';
import { openForm } from './goodsForm';
import { createSaveBody } from './saveBody';

test('goods that are saved as they were opened stay as they were, in the catalogue and at the counter', async () => {
  const { books } = await openCounter();
  const units = await requestGoodsUnitList();
  if (units.code !== 200) throw new Error(units.msg);
  const config = getCustomBatchItemConfigObj();
  for (const { id, isGraded } of [...books.products]) {
    const before = structuredClone({ products: books.products, goods: books.goods });
    const detail = await requestGoodsDetail({ id, existLevel: isGraded });
    if (detail.code !== 200) throw new Error(detail.msg);
    const body = createSaveBody(openForm(detail.data, units.data), config);
    expect(await requestUpdateGoods({ ...body, id })).toMatchObject({ code: 200 });
    expect({ products: books.products, goods: books.goods }).toEqual(before);
  }
});
