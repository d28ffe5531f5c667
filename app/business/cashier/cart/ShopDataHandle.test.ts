/*
 * Pins down how cart lines are sent, compared, rebuilt and searched, by calling the functions
 * grouped in `ShopDataHandle` on hand-made lines and records. The same line model runs through it
 * all: it is turned into a request, held against another line to see whether the two may merge, or
 * filed in the nested content map. Rebuilding is checked from both sides, with order records and
 * with pricing replies, and the result is read back through the lookups rather than from the map
 * itself. No cart is shared between tests, apart from two read-only fixtures, `held` and `map`.
 */
import type { CartRecord } from '@/core/api/cashierApi';
import { CashType } from '@/core/CashType';
import { setUpStall } from '@/testing/setUpStall';
import { ShopDataHandle, shopGoodsModelMergeCompare } from './ShopDataHandle';
import { initialShopModel, type ShopGoodsModel, type ShopModel } from './state';

const { check, data, fetch } = ShopDataHandle;

beforeEach(() => setUpStall());

/**
 * The cells are written last, even when there are none, so a `productInputInfoList` given in
 * `fields` would be lost. Tests whose cells need an expression, a unit type or a type therefore
 * assign the list afterwards.
 */
const line = (fields: Partial<ShopGoodsModel>, cells: Record<string, number | string | boolean> = {}) =>
  ({
    productName: '白菜',
    mapId: 7,
    batchId: 7,
    batchItemId: 70,
    packKind: 1,
    calculationKey: '101',
    ...fields,
    productInputInfoList: Object.entries(cells).map(([key, value]) => ({ key, value })),
  }) as ShopGoodsModel;

describe('the wire form', () => {
  // `toEqual` rejects surplus fields, so this also proves that `mapId` stays behind and that the
  // supplier is dropped for want of a `carNo`. An empty remark still counts as a value, and a
  // half-typed "5." goes out as it was typed.
  it('has the line’s fields, one for each cell, and nothing without a value', () => {
    const sold = line({ grossWeightUnit: '公斤', extend3: '元/斤', supplierName: '老王', id: 5 });
    sold.productInputInfoList = [
      { key: 'saleNumber', value: '12', expression: '5+7', unitType: 2 },
      { key: 'unitPrice', value: '5.' },
      { key: 'remark', value: '' },
    ];
    expect(fetch.fetchRequestModelWithShopGoodsModel(sold, 'D1')).toEqual({
      batchId: 7,
      productName: '白菜',
      batchItemId: 70,
      packKind: 1,
      packWeight: 0,
      weightUnit: '公斤',
      saleNumber: '12',
      unitPrice: '5.',
      remark: '',
      unitType: 2,
      expression: { saleNumberExpression: '5+7' },
      extend3: '元/斤',
      id: 5,
      calculationKey: '101',
      orderNo: 'D1',
    });
  });

  it('takes the return cost from its cell and the supplier only with a truck', () => {
    const returned = line({
      supplierName: '老王',
      carNo: 3,
      returnPurchaseUnitPrice: 5,
      returnUnitKey: 'K1',
    });
    expect(fetch.fetchRequestModelWithShopGoodsModel(returned)).toMatchObject({
      supplierName: '老王',
      carNo: 3,
      returnPurchaseUnitPrice: 5,
      id: 0,
    });
    // A typed cost wins over the one on the line: 6 replaces 5, its unit type goes out as text,
    // and the old unit key is blanked because it belonged to the old cost.
    returned.productInputInfoList = [{ key: 'returnGood', value: '6', unitType: 2 }];
    const sent = fetch.fetchRequestModelWithShopGoodsModel(returned);
    expect(sent).toMatchObject({
      returnPurchaseUnitPrice: '6',
      returnPurchaseUnitType: '2',
      returnUnitKey: '',
    });
    // `toMatchObject` lets extra fields pass, so the absence of the cell's own key needs a check
    // of its own.
    expect(sent).not.toHaveProperty('returnGood');
  });
});

describe('equal lines', () => {
  const held = line({ packWeight: 20 }, { unitPrice: 10, isIncludeTrade: false, tareWeight: 0 });

  // Apart from the first row, each changes one thing against `held`. A missing cell counts as
  // zero: `held` has no `unitTradeFee`, so 0.1 differs, while its `tareWeight` of 0 matches lines
  // that have none.
  it.each<[string, Partial<ShopGoodsModel>, object, boolean]>([
    ['the price typed otherwise', { packWeight: 20 }, { unitPrice: '10.00' }, true],
    ['another price', { packWeight: 20 }, { unitPrice: 10.01 }, false],
    ['a trade fee', { packWeight: 20 }, { unitPrice: 10, unitTradeFee: 0.1 }, false],
    ['a weighed line', { packWeight: 20 }, { unitPrice: 10, grossWeight: 0.5 }, false],
    ['a line with baskets', { packWeight: 20 }, { unitPrice: 10, basketCount: '1' }, false],
    ['the fee included', { packWeight: 20 }, { unitPrice: 10, isIncludeTrade: true }, false],
    ['another pack weight', { packWeight: 21 }, { unitPrice: 10 }, false],
    ['another rule', { packWeight: 20, calculationKey: '102' }, { unitPrice: 10 }, false],
    ['another batch', { packWeight: 20, batchId: 8 }, { unitPrice: 10 }, false],
  ])('%s', (_, fields, cells, isEqual) => {
    const added = line(fields, { isIncludeTrade: false, ...cells });
    expect(shopGoodsModelMergeCompare(held, added, false)).toBe(isEqual);
    // Merging compares lines from either side, so the answer must not depend on which one comes
    // first.
    expect(shopGoodsModelMergeCompare(added, held, false)).toBe(isEqual);
  });

  // Missing, null, empty and zero are one and the same here, as are 0 and false. The comparison
  // runs as a return, so that the cost fields are looked at too.
  it('are those of a reply without zeros, and with numbers as texts', () => {
    const own = { batchId: 0, packWeight: 20, returnPurchaseUnitPrice: 5, returnPurchaseUnitType: '0' };
    const entered = line({ ...own, returnUnitKey: '' }, { unitPrice: 10, isIncludeTrade: false });
    const priced = line(
      {
        batchId: undefined,
        packWeight: '20',
        returnPurchaseUnitPrice: '5',
        returnPurchaseUnitType: null,
        returnUnitKey: null,
      },
      { unitPrice: '10', isIncludeTrade: 0 },
    );
    expect(shopGoodsModelMergeCompare(priced, entered, true)).toBe(true);
  });

  it('have the same cost when goods come back', () => {
    const [five, six] = [5, 6].map((returnPurchaseUnitPrice) => line({ returnPurchaseUnitPrice }));
    expect([false, true].map((isReturn) => shopGoodsModelMergeCompare(five, six, isReturn))).toEqual([
      true,
      false,
    ]);
  });
});

describe('a rebuilt cart', () => {
  const rebuild = (record: CartRecord, cart: Partial<ShopModel> = {}) =>
    data.updateShopModelWithData(record, { ...initialShopModel, ...cart });

  // An empty record clears lines and amounts, the 9 included, but keeps what identifies the order,
  // its remark and its fee.
  it('without data has no lines and no amounts, but is still the same order', () => {
    const order = {
      orderNo: 'D1',
      cashType: CashType.orderChange,
      remark: '急',
      memoNo: '0007',
      chargeOrderFree: 15,
    };
    const lines = new Map([['7', new Map([['70', [line({})]]])]]);
    expect(
      rebuild({}, { ...order, contentMap: lines, isEmpty: false, orderSaleAmount: 9, timestamp: 1 }),
    ).toEqual({
      ...order,
      timestamp: 1,
      contentMap: new Map(),
      isEmpty: true,
      goodsKindNumber: 0,
      orderBillFee: 0,
      orderDepositAmount: 0,
      orderDiscountAmount: 0,
      orderGoodsAmount: 0,
      orderOverchargeAmount: 0,
      orderPackFee: 0,
      orderSaleAmount: 0,
      orderTradeFee: 0,
    });
  });

  // The month counts from zero, so 4 is May, and the date is built in local time, which keeps the
  // expected day the same in any time zone. An `orderType` of 0 is a real value and must be taken
  // over. A line without a batch is filed under its category, hence `mapId` 12 for the second.
  it('takes over what an order record knows', () => {
    const record: CartRecord = {
      orderNo: 'D2',
      cashType: CashType.returnGood,
      originOrderNo: 'D1',
      extend5: 7,
      deliveryTime: new Date(2024, 4, 1, 15).getTime(),
      chargeOrderFree: 15,
      orderType: 0,
      imgs: ['new'],
      productVOList: [
        {
          attrName: '白菜',
          batchId: 7,
          categoryId: 12,
          batchItemId: 70,
          packKind: 1,
          extend2: '101',
          batchCarNo: 3,
        },
        { attrName: '土豆', batchId: 0, categoryId: 12, batchItemId: 71, packKind: 3, weightUnit: '公斤' },
      ],
    };
    const cart = rebuild(record, { chargeOrderFeeRemark: 'old', imgs: ['old'] });
    expect(cart).toMatchObject({
      orderNo: 'D2',
      returnOrderNo: 'D1',
      memoNo: '0007',
      deliveryTime: '2024年05月01日',
      chargeOrderFree: 15,
      chargeOrderFeeRemark: '',
      orderType: 0,
      imgs: ['new'],
      goodsKindNumber: 2,
      isEmpty: false,
    });
    expect(fetch.fetchGoodsArrayFromContentMap(cart.contentMap)).toMatchObject([
      { productName: '白菜', mapId: 7, carNo: 3, calculationKey: '101', order: 0, orderNo: 'D2' },
      { productName: '土豆', mapId: 12, grossWeightUnit: '公斤', order: 1 },
    ]);
  });

  // A lacking amount becomes 0, whereas a lacking status, type or image list leaves the cart's own
  // in place. The ids in the lines must become numbers, or the lookups below would miss them.
  it('bears a reply that sends numbers as texts, and null or an empty text for what it lacks', () => {
    const reply: CartRecord = {
      orderSaleAmount: '36.50',
      orderTradeFee: null,
      chargeOrderFee: '0.00',
      payStatus: null,
      orderType: '',
      imgs: [],
      salerUid: '8',
      calculationItemList: [
        { id: '5', productName: '土豆', batchId: '0', categoryId: '12', batchItemId: '71', packKind: '3' },
        { id: '6', productName: null, attrName: null, batchId: null, batchItemId: '72', packKind: null },
      ],
    };
    const cart = rebuild(reply, { payStatus: 4, orderType: 9, imgs: ['held'], chargeOrderFree: 3 });
    expect(cart).toMatchObject({
      orderSaleAmount: 36.5,
      orderTradeFee: 0,
      payStatus: 4,
      orderType: 9,
      imgs: ['held'],
      salerUid: 8,
      chargeOrderFree: 3,
    });
    expect(fetch.fetchGoodsWithBatchIdAndGoodsId(cart.contentMap, 12, 71, 5)?.packKind).toBe(3);
    expect(fetch.fetchGoodsWithBatchIdAndGoodsId(cart.contentMap, 0, 72, 6)?.productName).toBe('');
  });

  // The map groups by batch, so walking it would give 1, 3, 2. Only the `order` set from the
  // position in the reply brings back 1, 2, 3.
  it('keeps the lines in the order of the reply, whatever batch they are of', () => {
    const items = [7, 8, 7].map((batchId, position) => ({ batchId, batchItemId: 70, id: position + 1 }));
    const { contentMap } = rebuild({ calculationItemList: items });
    expect(fetch.fetchGoodsArrayFromContentMap(contentMap).map(({ id }) => id)).toEqual([1, 2, 3]);
    expect(fetch.fetchGoodsWithBatchIdAndGoodsId(contentMap, 7, 70, 3)?.order).toBe(2);
  });
});

describe('questions about the cart', () => {
  const map = [
    line({ id: 1, packKind: 3, order: 1 }, { saleWeight: 0.1, saleNumber: 5 }),
    line({ id: 2, packKind: 3, order: 0 }, { saleWeight: '0.2' }),
    line({ id: 3, mapId: 12, batchId: 0, categoryId: 12, saleType: 2 }, { saleNumber: 4 }),
    line({ id: 4, mapId: 12, batchId: 0, categoryId: 12, saleType: 1 }, { saleNumber: 5 }),
  ].reduce(data.addShopGoodsModelWithGoodsModel, new Map());

  it('sums what is in it of one goods', () => {
    const total = fetch.fetchGoodsTotalNumberWithBatchIdAndGoodsId;
    expect([total(map, 7, 70), total(map, 7, 70, 1), total(map, 12, 70), total(map, 9, 70)]).toEqual([
      0.3, 0.2, 9, 0,
    ]);
  });

  it('finds goods that the list files under their category and the cart under their batch', () => {
    const has = check.shoppingCardContentMapHasGoods;
    expect(has(map, { mapId: 12, categoryId: 12, batchId: 7, batchItemId: 70 })).toBe(true);
    // Nothing is filed under 9, so this can only be found through the batch. The case before it
    // would also match the lines under 12.
    expect(has(map, { mapId: 9, categoryId: 9, batchId: 7, batchItemId: 70 })).toBe(true);
    expect(has(map, { mapId: 7, batchId: 7, batchItemId: 71 })).toBe(false);
    expect(has(null, { mapId: 7, batchItemId: 70 })).toBe(false);
    const grades = [71, 70].map((batchItemId) => ({ mapId: 7, batchId: 7, batchItemId }));
    // The goods itself, 69, isn't in the cart; one of its grades being there is enough.
    expect(has(map, { mapId: 7, batchId: 7, batchItemId: 69, productResultVOList: grades })).toBe(true);
  });

  // A zero counts as forgotten for the price, but not for the tare weight nor for the `saleWeight`
  // cell of type 2.
  it('lists what may have been forgotten', async () => {
    const cell = (key: string, value: number | string, type = 1) => ({ key, value, type }) as const;
    const forgotten = line({});
    forgotten.productInputInfoList = [
      cell('saleNumber', ''),
      cell('tareWeight', 0),
      cell('saleWeight', 0, 2),
      cell('unitPrice', '0.0'),
    ] as ShopGoodsModel['productInputInfoList'];
    const cart = data.addShopGoodsModelWithGoodsModel(null, forgotten);
    const list = [cell('saleNumber', ''), cell('unitPrice', '0.0')];
    await expect(fetch.fetchValueEmptyList(cart)).resolves.toEqual([{ attrName: '白菜', list }]);
    await expect(fetch.fetchValueEmptyList(null)).resolves.toEqual([]);
  });

  it.each([
    [2, [4]],
    [4, [3, 4]],
  ])('lists the lines that need a batch in a stall of sale type %i', (saleType, ids) => {
    setUpStall({}, { saleType });
    expect(fetch.getEmptyBatchGoodsList(map).map(({ id }) => id)).toEqual(ids);
  });
});
