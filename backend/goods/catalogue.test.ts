/*
 * Sends the catalogue's requests to a demo stall and checks both the answers and the books behind
 * them. Each test opens a stall through `openCatalogue`, builds a body with `save` out of
 * variations of `box`, and uses the ids from the answers to look at the counter, at the view or
 * into the books. The steps within a test build on one another: a sale, for instance, changes what
 * a later save may alter, so they can't be reordered.
 */
import { openWatchedStall } from '../testing/testStall';

const box = { packKind: 1, numberUnitKey: 'U2', packWeight: 10, unitPrice: 80, saleType: 2 };
/**
 * More than one level makes the goods graded. `fields` is spread last, so a test can override what
 * stands before it, as `{ uniteStock: true }` does.
 */
const save = (levels: object[], fields: object = {}) => ({
  existLevel: levels.length > 1,
  uniteStock: false,
  productLevelCmdList: levels,
  ...fields,
});

const openCatalogue = async () => {
  const stall = await openWatchedStall();
  const { ask } = stall;
  // Compares the whole name. Graded goods are one row here, under the name of the goods without a
  // level.
  const onCounter = async (name: string) =>
    (await ask('POST saas cashier/product/list', {})).data.pageList.filter(
      ({ productName }: { productName: string }) => productName === name,
    );
  // The id may be that of a head or of a level, since `findProduct` accepts both.
  const view = async (id: number, existLevel = false) =>
    (await ask(`GET saas product/productView/${id}?existLevel=${existLevel}`)).data;
  return { ...stall, onCounter, view };
};

test('own goods are sold as they were saved, and a lost answer makes nothing twice', async () => {
  const { ask, token, onCounter, view, findFaults } = await openCatalogue();
  const body = save([{ ...box, productName: '杨梅', categoryId: 17 }]);
  // One token goes with both requests, which makes the second a repetition of the first.
  const first = await token();
  const { data } = await ask('POST saas product/addProduct', body, first);
  expect((await ask('POST saas product/addProduct', body, first)).data).toEqual(data);
  const [id] = data.productIdList;
  // The array has exactly one element, so this also proves that the repetition put no second goods
  // on the counter.
  expect(await onCounter('杨梅')).toEqual([
    expect.objectContaining({ batchItemId: id, unitPrice: 80, numberUnit: '箱', stockNumber: 0 }),
  ]);

  // It is graded now: what there was becomes the first level.
  const levels = [
    { ...box, productName: '黑杨梅', level: '大', productId: id, unitPrice: 95 },
    { ...box, productName: '黑杨梅', level: '小' },
  ];
  // What a save has made is kept by its token, so a different save needs a new one.
  const second = await token();
  // Only the first level carries a `productId`. It keeps the id of the ungraded goods, while the
  // second level, which has none, gets a new one.
  const update = { ...save(levels), id };
  expect((await ask('PUT saas product/updateProduct', update, second)).code).toBe(200);
  expect((await ask('PUT saas product/updateProduct', update, second)).code).toBe(200);
  expect(await onCounter('杨梅')).toEqual([]);
  const [head] = await onCounter('黑杨梅');
  // The name on sale is that of the goods with the level behind it: 黑杨梅 and 大 give 黑杨梅大. The first
  // level is still sold by the old id, so what refers to that id stays valid.
  expect(head.productResultVOList).toMatchObject([
    { batchItemId: id, productName: '黑杨梅大', unitPrice: 95 },
    { productName: '黑杨梅小', unitPrice: 80 },
  ]);
  expect((await view(head.productId, true)).productVOList).toHaveLength(2);
  expect(findFaults()).toEqual([]);
});

test('disabled goods can’t be sold any more, but come back; sold ones can’t be deleted', async () => {
  const { ask, orderApples, line, order, goodsNamed, onCounter } = await openCatalogue();
  await orderApples();
  const { productId: id } = goodsNamed('苹果');
  const setStatus = (productStatus: number) =>
    ask('PUT saas product/productStatus/update', { id, productStatus, existLevel: false });
  // The apples were sold by `orderApples`, which gives their level the sell flag 2, and
  // `deleteProduct` declines at that.
  expect((await ask(`DELETE saas product/delete/${id}?existLevel=false`)).code).toBe(4001);
  expect((await setStatus(0)).code).toBe(200);
  expect(await onCounter('苹果')).toEqual([]);
  const sell = async (strategyEnum: string) =>
    (await ask('POST saas order/add', order([line('苹果', { saleNumber: 1 })], { strategyEnum }))).code;
  // Disabling stops sales only: the same line is refused as a new order and accepted as a return.
  // The two calls run one after the other, in the order of the expected codes.
  expect([await sell('ADD_ORDER'), await sell('RETURN_ORDER')]).toEqual([4002, 200]);
  await setStatus(1);
  expect(await sell('ADD_ORDER')).toBe(200);
});

test.each([
  ['an empty name', save([{ ...box, productName: ' ' }])],
  ['a negative price', save([{ ...box, productName: '杨梅', unitPrice: -1 }])],
  [
    'a factor of 0',
    save([{ ...box, productName: '杨梅', packKind: 7, unitList: [{ key: 'U2' }, { key: 'U6', factor: 0 }] }]),
  ],
  ['two levels of one name', save([1, 2].map(() => ({ ...box, productName: '杨梅', level: '大' })))],
  [
    'one stock for different packs',
    save(
      [1, 3].map((packKind) => ({ ...box, productName: '杨梅', level: `${packKind}`, packKind })),
      { uniteStock: true },
    ),
  ],
])('%s is refused with a reason', async (_what, body) => {
  const { ask, books } = await openCatalogue();
  // The demo stall has goods of its own, so the count is compared with the one before the request,
  // not with 0.
  const before = books.products.length;
  expect((await ask('POST saas product/addProduct', body)).code).toBe(4001);
  expect(books.products).toHaveLength(before);
});

test('a new name goes into what was sold or lies in a cart, and a deleted category leaves its goods', async () => {
  const { ask, orderApples, goodsNamed, books, view, line, order } = await openCatalogue();
  const orderNo = await orderApples();
  // Taken before the goods are renamed, so it still carries the old name, like a line that has
  // been lying in a cart.
  const inCart = line('苹果', { saleNumber: 1 });
  const { productId: id, categoryId } = goodsNamed('苹果');
  const { productVOList } = await view(id);
  // The levels go back as the view gave them, with nothing but the name changed. This needs
  // `readProduct` to accept what `describeLevels` writes.
  const renamed = productVOList.map((level: object) => ({ ...level, productName: '红富士' }));
  expect((await ask('PUT saas product/updateProduct', { ...save(renamed), id })).code).toBe(200);
  expect(books.orders.get(orderNo)?.calculationItemList).toMatchObject([{ productName: '红富士' }]);
  // The line still says 苹果, yet the order must be stored as 红富士: the name comes from the books,
  // not from the request.
  const { data } = await ask('POST saas order/add', order([inCart]));
  expect(books.orders.get(data.orderNo)?.calculationItemList).toMatchObject([{ productName: '红富士' }]);

  expect((await ask(`DELETE saas category/delete/${categoryId}`)).code).toBe(200);
  expect((await view(id)).productVOList).toMatchObject([{ categoryId: 0, productName: '红富士' }]);
});

test('goods that come up while an order is taken are there at once, and once only', async () => {
  const { ask, onCounter } = await openCatalogue();
  const body = { freeStallProductCmdList: [{ productName: '杨梅', unitPrice: 0, numberUnitKey: 'U3' }] };
  const { data } = await ask('POST saas product/free/stall/add', body);
  // No token is passed here. The repetition is recognized by the name, in `addFree`, and so gets
  // the same id.
  expect((await ask('POST saas product/free/stall/add', body)).data).toEqual(data);
  const [{ batchItemId }] = data;
  expect(await onCounter('杨梅')).toEqual([expect.objectContaining({ batchItemId, numberUnit: '筐' })]);
});

test('levels that join their stocks are taken from one heap', async () => {
  const { ask, books, view, line, sell } = await openCatalogue();
  const { data } = await ask(
    'POST saas product/addProduct',
    save(['大', '小'].map((level) => ({ ...box, productName: '杨梅', level }))),
  );
  // These are the objects in the books, not copies, so the stock set on them below is what the
  // save and the sale work with.
  const [big, small] = data.productIdList.map((id: number) => books.goodsOnSale.get(id)?.[0]);
  Object.assign(big.stock, { number: 5 });
  Object.assign(small.stock, { number: 7 });
  const { productVOList, id } = await view(big.productId, true);
  expect(
    (await ask('PUT saas product/updateProduct', { ...save(productVOList, { uniteStock: true }), id })).code,
  ).toBe(200);
  await sell(line('杨梅小', { saleNumber: 2 }));
  // The heaps of 5 and 7 become one of 12, and selling 2 of the second level leaves 10, whichever
  // level is asked.
  expect([big.stock.number, small.stock.number]).toEqual([10, 10]);
  // `listStocked` shows only the first level of goods with one heap; a row for each would count
  // the heap twice.
  expect((await ask('GET saas storage/v720/productList?productNameEqual=杨梅')).data).toHaveLength(1);
});

test('goods in the books keep their pack, and get other prices, names of units and average weights', async () => {
  const { ask, books, view, order, line } = await openCatalogue();
  const { data } = await ask('POST saas product/addProduct', save([{ ...box, productName: '杨梅' }]));
  const [id] = data.productIdList;
  // Starts from the current view each time, so a change doesn't undo the ones before it.
  const change = async (fields: object) => {
    const { productVOList } = await view(id);
    return ask('PUT saas product/updateProduct', { ...save([{ ...productVOList[0], ...fields }]), id });
  };
  // Nothing has been sold yet, so the pack weight may still go from 10 to 12. The sale that
  // follows closes this way.
  expect((await change({ packWeight: 12 })).code).toBe(200);
  await ask('POST saas order/add', order([line('杨梅', { saleNumber: 1 })]));
  for (const pack of [{ packWeight: 15 }, { packKind: 3 }]) {
    expect(await change(pack)).toMatchObject({
      code: 4001,
      msg: expect.stringContaining('杨梅已入库或售卖'),
    });
  }
  expect((await change({ unitPrice: 90, numberUnitKey: 'U3' })).code).toBe(200);
  // The newest goods come first in the books. The weight is still 12, so the refused 15 has left
  // no trace.
  expect(books.products[0].levels).toMatchObject([
    { packKind: 1, packWeight: 12, unitPrice: 90, numberUnit: '筐' },
  ]);

  const peppers = books.products.find(({ productName }) => productName === '小米辣');
  const { productVOList } = await view(Number(peppers?.id));
  const [whole, part] = productVOList[0].unitList;
  // Replaces fields of the second unit only; the first goes back unchanged.
  const repack = (second: object) =>
    ask('PUT saas product/updateProduct', {
      ...save([{ ...productVOList[0], unitList: [whole, { ...part, ...second }] }]),
      id: peppers?.id,
    });
  // Once goods are in the books, the factor between their units is fixed like the pack, but the
  // price of a unit is not.
  expect([(await repack({ factor: 33 })).code, (await repack({ price: 3 })).code]).toEqual([4001, 200]);
});
