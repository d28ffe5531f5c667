/*
 * Tests stock-ins through the backend's routes: adding, changing and deleting them, and what that
 * does to stock, costs, profits and what suppliers are owed. Most tests start with `openStore`,
 * send a body and then compare the answer, the books or a view of the stock-in. Bodies come in two
 * kinds: a truck with one supplier, built by `truck`, and a receipt of the stall's own goods,
 * where each row may name a supplier. Many end by asking the watched books for faults.
 */
import { CAPITATION_WAY, type StorageSaveParams } from '@/business/stock/models';
import { createStorageSaveParams } from '@/business/stock/stockIn/createStorageSaveParams';
import { takeRows } from '@/business/stock/stockIn/stockInRows';
import { DAY } from '../common/days';
import { allGoods } from '../goods/findGoods';
import { openBooks } from '../openBooks';
import type { Goods } from '../records';
import { readDues } from '../suppliers/supplierAccount';
import { logIn } from '../testing/testClient';
import { by, CASH, MORNING, openWatchedStall } from '../testing/testStall';
import { watchBooks } from '../testing/watchBooks';
import { readCosts } from './goodsCosts';

const SUPPLIER = 801;
const ADD = 'POST saas storage/v670/add';
const UPDATE = 'PUT saas storage/v622/update';

/**
 * Partial, so that a test can leave out what a form wouldn't send, such as prices.
 */
type Entry = Partial<StorageSaveParams['productList'][number]>;

/**
 * `fields` is spread last and so replaces the defaults: another `supplierId` or `carNo`, or a
 * `uuid` to make the body fit for `UPDATE`.
 */
const truck = (productList: Entry[], fields: object = {}) => ({
  managerType: 1,
  supplierId: SUPPLIER,
  carNo: 900,
  plateNumber: '',
  capitationWay: 4,
  remark: '',
  financeList: [],
  productList,
  ...fields,
});

async function openStore() {
  const stall = await openWatchedStall();
  const { ask, books, token } = stall;
  // Gives the id of the first level, which is enough for products that the tests use without
  // naming a level.
  const idOf = (name: string) => {
    const product = books.products.find(({ productName }) => productName === name);
    if (!product) throw new Error(`No product ${name}`);
    return product.levels[0].productId;
  };
  const view = async (uuid: string) => (await ask(`GET saas storage/stuff/view/${uuid}`)).data;
  // Costs are read anew at each call, so two calls around a change can be compared.
  const costOf = (goods: Goods, time = MORNING) => readCosts(books)(goods, time);
  return { ...stall, idOf, view, costOf, someToken: await token() };
}

test('goods of a truck are on sale at once, and a change moves the difference', async () => {
  const { ask, books, idOf, view, line, sell, findFaults, someToken } = await openStore();
  const cabbage = { productId: idOf('大白菜'), purchaseNumber: 20, purchaseWeight: 1200 };
  const peppers = { productId: idOf('小米辣'), remark: '' };
  // Split packs come in as one row for each unit: 3 of the first and 5 of the second, which the
  // stock then words as 3箱5斤.
  const units = books.goods.find(({ productName }) => productName === '小米辣')?.unitList ?? [];
  const boxes = units.map(({ key }, place) => ({ ...peppers, unitKey: key, purchaseNumber: [3, 5][place] }));
  expect((await ask(ADD, truck([cabbage, ...boxes]), someToken)).code).toBe(200);

  const [batch] = (await ask('GET saas batch/cashier/list')).data.filter(
    ({ carNo }: { carNo: number }) => carNo === 900,
  );
  const { pageList } = (await ask('POST saas cashier/product/list', { batchId: batch.id })).data;
  expect(pageList).toMatchObject([
    { productName: '大白菜', stockNumber: 20, stockWeight: 1200 },
    { productName: '小米辣', stockDesc: '3箱5斤' },
  ]);

  // Leaves 20 - 4 = 16 pieces and 1200 - 240 = 960 by weight, and marks the cabbage as goods whose
  // stock has been touched.
  const sold = { batchId: batch.id, batchItemId: pageList[0].batchItemId, saleNumber: 4, saleWeight: 240 };
  await sell(line('大白菜', { ...sold, originSaleWeight: 240 }));
  const stored = await view(batch.uuid);
  expect(stored.productList).toMatchObject([
    {
      productId: cabbage.productId,
      purchaseNumber: 20,
      stockNumber: 16,
      saleNumber: 4,
      stockModifyFlag: true,
    },
    { purchaseDesc: '3箱5斤', stockModifyFlag: false, unitList: [{ stock: 3 }, { stock: 5 }] },
  ]);

  // A change sends the whole list: goods that are missing from it are taken out of the stock-in.
  const change = (productList: Entry[]) => ask(UPDATE, truck(productList, { uuid: batch.uuid }));
  // The cabbage is left out here, but some of it has been sold, so the whole change is refused.
  expect(await change(boxes)).toMatchObject({ code: 4001, msg: '大白菜库存已变更，无法删除' });
  const corrected = { ...cabbage, purchaseNumber: 18, purchaseWeight: 1100 };
  expect((await change([corrected])).code).toBe(200);
  // Only the difference to the first entry moves the stock, and the sale still counts: 18 - 4 = 14
  // pieces and 1100 - 240 = 860 by weight.
  expect((await view(batch.uuid)).productList).toMatchObject([{ stockNumber: 14, stockWeight: 860 }]);
  // What was thrown away came in, too.
  await change([corrected, ...boxes]);
  const lost = {
    batchId: batch.id,
    batchItemId: pageList[1].batchItemId,
    unitChangeVOS: [{ level: 1, number: 1 }],
  };
  // The token has already booked the truck. It can serve here too, because counts and stock-ins
  // are kept by token in separate maps.
  await ask('POST saas stock/v782/lostStock', { productList: [lost] }, someToken);
  // A loss touches the stock as a sale does, so now the peppers can't be left out either.
  expect((await change([corrected])).msg).toBe('小米辣库存已变更，无法删除');
  expect(findFaults()).toEqual([]);
});

test('a repeated token writes one stock-in anew, and nothing once that was changed or deleted', async () => {
  const { ask, books, idOf, findFaults, someToken, token } = await openStore();
  const before = books.batches.length;
  const bring = (purchaseWeight: number) => truck([{ productId: idOf('土豆'), purchaseWeight }]);
  // Looks up the newest batch at each call, so a second batch made by mistake would show here as
  // well as in the count of batches.
  const weight = () =>
    allGoods(books).find(({ batchId }) => batchId === books.batches.at(-1)?.id)?.stock.weight;
  // The second request is a plain repeat, the third brings another weight under the same token.
  // One batch is left, with 700 and not 500 + 500 + 700.
  for (const amount of [500, 500, 700]) expect((await ask(ADD, bring(amount), someToken)).code).toBe(200);
  expect([books.batches.length - before, weight()]).toEqual([1, 700]);

  const { uuid } = books.batches.at(-1) ?? {};
  await ask(UPDATE, { ...bring(650), uuid }, await token());
  // The token's stock-in has been changed to 650 since. The late repeat gets a 200, so that the
  // sender can stop, but must not bring the 700 back.
  expect((await ask(ADD, bring(700), someToken)).code).toBe(200);
  expect([books.batches.length - before, weight()]).toEqual([1, 650]);
  expect(findFaults()).toEqual([]);

  // Removes only the stock-in. `stockInTokens` still knows what the token has booked, and so the
  // repeat is refused instead of bringing the deleted truck back.
  books.stockIns.delete(String(uuid));
  expect((await ask(ADD, bring(700), someToken)).code).toBe(4000);
});

test('a truck takes its fees along to another supplier, but stays with one who has been paid for it', async () => {
  const { ask, books, idOf, token } = await openStore();
  const potatoes = { productId: idOf('土豆'), purchaseWeight: 10 };
  await ask(ADD, truck([potatoes]), await token());
  const { id: batchId, uuid } = books.batches.at(-1) ?? { uuid: '' };
  const item = books.feeItems.find(({ dictTypeCode, enable }) => enable && dictTypeCode === 'accountsAct');
  await ask('POST saas batchFinance/add', { batchId, amount: '30', code: item?.code }, await token());
  // What is open for this truck alone, whatever its sign, and 0 if the supplier has no due for it.
  const owed = (supplierId: number) =>
    Math.abs(
      readDues(books)
        .get(supplierId)
        ?.find((due) => due.uuid === uuid)?.open ?? 0,
    );
  const give = (supplierId: number) => ask(UPDATE, truck([potatoes], { uuid, supplierId }));
  // The order in the array matters, as its parts run from left to right: the first `owed` is read
  // before the truck changes hands, the other two after it. The fee of 30 moves from one supplier
  // to the other as a whole.
  expect([owed(SUPPLIER), (await give(803)).code, owed(SUPPLIER), owed(803)]).toEqual([30, 200, 0, 30]);

  // A part of what is owed is enough to bind the truck to its supplier. The payment is put
  // straight into the books, without a request.
  const parts = [{ uuid, amount: 5 }];
  books.supplierPayments.push({
    id: 1,
    supplierId: 803,
    time: MORNING,
    createUid: 1,
    payMethod: 1,
    parts,
    token: '',
  });
  expect((await give(SUPPLIER)).msg).toBe('已打款，无法更换货主');
});

test('what a real backend would refuse leaves no trace', async () => {
  const { ask, books, idOf, backend } = await openStore();
  const potatoes = { productId: idOf('土豆'), purchaseWeight: 10 };
  // The number of a truck of the same supplier that is still open, for the case of a number that
  // is taken.
  const [{ carNo }] = books.batches.filter(({ supplierId, closed }) => supplierId === SUPPLIER && !closed);
  const apples = books.products.find(({ saleType }) => saleType === 2)?.levels[0].productId;
  const disabled = books.products.find(({ levels }) => levels.every(({ enabled }) => !enabled));
  // Taken as text, so that later changes to the same objects can't alter the copy it is compared
  // with.
  const inBooks = () => JSON.stringify([books.batches, [...books.stockIns], books.goods, allGoods(books)]);
  const before = inBooks();
  const refused: [string, object][] = [
    ['no goods', truck([])],
    ['a number that is taken', truck([potatoes], { carNo })],
    ['no number', truck([potatoes], { carNo: 0 })],
    ['nobody’s truck', truck([potatoes], { supplierId: 5 })],
    ['less than nothing', truck([{ ...potatoes, purchaseWeight: -1 }])],
    ['one goods twice', truck([potatoes, potatoes])],
    ['goods of the stall’s own', truck([{ productId: apples, purchaseNumber: 1 }])],
    ['disabled goods', truck([{ productId: disabled?.levels[0].productId, purchaseWeight: 1 }])],
    ['tomorrow’s truck', truck([potatoes], { createTime: MORNING + 1 })],
  ];
  // The name goes into the comparison with the code, so a failure tells which case was let
  // through.
  for (const [what, body] of refused) expect([what, (await ask(ADD, body)).code]).not.toEqual([what, 200]);
  const supplier = await logIn(backend, '13800000006');
  expect((await supplier.ask(ADD, truck([potatoes]))).code).toBe(403);
  // One comparison after all the cases is enough: a single refused request that had booked half of
  // its work would show here.
  expect(inBooks()).toBe(before);
});

test('own goods bring what they cost, with their part of the fees', async () => {
  const { ask, books, findFaults, goodsNamed, costOf } = await openStore();
  const [first, second] = ['苹果', '香蕉'].map(goodsNamed);
  // Own goods have a stock before this receipt, so the test looks at what is added.
  const had = first.stock.number;
  const [item] = books.feeItems;
  const fee = { amount: 30, method: 1, categoryId: item.id, financeType: 2, supplierPersonIdList: [] };
  const suppliers = [...books.suppliers.values()].filter(({ saleType }) => saleType === 2);
  // The amount is the exact product of number and price here, which keeps the expected sums
  // simple.
  const row = (
    { productId }: { productId: number },
    supplierId: number,
    purchaseNumber: number,
    price: number,
  ) => ({
    productId,
    supplierId,
    purchaseNumber,
    purchaseUnitPrice: price,
    purchaseAmount: purchaseNumber * price,
  });
  // The fee is spread by pieces here: of 30, the ten apples carry 30 × 10 / 15 = 20 and the five
  // bananas 10.
  const receipt = {
    managerType: 2,
    capitationWay: 2,
    remark: '',
    financeList: [fee],
    productList: [row(first, suppliers[0].personId, 10, 60), row(second, 0, 5, 40)],
  };
  expect((await ask(ADD, receipt)).code).toBe(200);
  // The fee comes to 2 for each piece, so 60 becomes 62 and 40 becomes 42. What the older stock
  // cost isn't averaged in.
  expect([first.stock.number - had, costOf(first), costOf(second)]).toEqual([10, 62, 42]);
  const { uuid } = [...books.stockIns.values()].at(-1) ?? {};
  // The sums hold the fee: 10 × 60 + 5 × 40 + 30 = 830. The bananas cost 200 + 10 = 210, and their
  // supplier 0 is shown as the system's default.
  expect((await ask(`GET saas storage/personal/view/${uuid}`)).data).toMatchObject({
    batchSaleType: 2,
    sumFinanceAmount: 30,
    sumPurchaseAmount: 830,
    totalCostAmount: 830,
    productList: [
      { supplier: { personName: suppliers[0].name }, purchaseUnitPrice: 60, costUnitPrice: 62 },
      { supplier: { code: '系统默认' }, costAmount: 210 },
    ],
    financeList: [{ value: item.value, supplierList: [], costFlag: true }],
  });
  expect(findFaults()).toEqual([]);
});

test('own goods cost what they did in the latest receipt with a price, and past sales keep theirs', async () => {
  const { ask, books, goodsNamed, costOf, line, order, checkOut, findFaults } = await openStore();
  const apples = goodsNamed('苹果');
  // The sale has to be made before the receipts, or there would be no past profit that they could
  // change by mistake.
  const { orderNo, orderSaleAmount } = (
    await ask('POST saas order/add', order([line('苹果', { saleNumber: 2 })]))
  ).data;
  await checkOut(orderNo, by(CASH, orderSaleAmount));
  const profit = async () => (await ask('GET saas index')).data.retainedProfits;
  const [item] = books.feeItems;
  const carriage = { amount: 5, method: 1, categoryId: item.id, financeType: 2, supplierPersonIdList: [] };
  // Books a receipt dated `days` before `MORNING`. With a `uuid` in `fields` it changes that
  // receipt instead. The key returned is the one added last, so it is of use only after an add.
  const bring = async (days: number, price: number, fields: object = {}) => {
    const goods = { productId: apples.productId, purchaseNumber: 5, purchaseUnitPrice: price };
    const receipt = {
      managerType: 2,
      capitationWay: 2,
      remark: '',
      financeList: [],
      createTime: MORNING - days * DAY,
      productList: [{ ...goods, purchaseAmount: 5 * price }],
      ...fields,
    };
    await ask('uuid' in fields ? UPDATE : ADD, receipt);
    return [...books.stockIns.keys()].at(-1);
  };

  const before = [costOf(apples), await profit()];
  // Sixty days back there is a newer receipt with a price, so neither adding this one nor changing
  // it may alter today's cost or the profit.
  const old = await bring(60, 30);
  await bring(60, 30, { uuid: old, remark: '少了一箱' });
  expect([costOf(apples), await profit()]).toEqual(before);
  const latest = await bring(0, 70);
  // A receipt with a price of 0 doesn't set the cost, though its carriage of 5 would come to 1 for
  // each piece: the 70 stays.
  await bring(0, 0, { financeList: [carriage] });
  // The cost depends on the time asked for: just before the latest receipt it is still the old
  // one, which is why past sales keep their profit.
  expect([costOf(apples), costOf(apples, MORNING - 1)]).toEqual([70, before[0]]);
  await ask('POST saas storage/v790/delete', { uuid: latest });
  // Without the latest receipt the cost falls back to the one before. The receipt without a price
  // is still there and still doesn't count.
  expect([costOf(apples), await profit(), findFaults()]).toEqual([...before, []]);
});

test('who may not see costs changes quantities, and the prices stay', async () => {
  const { backend } = await openStore();
  // This test needs another stall than the one `openStore` watches, so it opens and watches the
  // books itself.
  const books = openBooks(backend.state, 107, MORNING);
  const findFaults = watchBooks(books);
  const seller = backend.state.people.find(({ personId }) => personId === 27);
  // Takes away the person's other roles, so that nothing else lets them see costs.
  if (seller) seller.memberships[0].roles = ['stall_sellGoods'];
  const { ask } = await logIn(backend, '13800000027');
  const owner = await logIn(backend, '13800000017');
  const [batch] = books.batches;
  const path = `GET saas storage/stuff/view/${batch.uuid}`;
  const known = (await owner.ask(path)).data.productList;
  const { productList, financeList } = (await ask(path)).data;
  expect(productList[1]).not.toHaveProperty('purchaseUnitPrice');

  // The form of someone who sees no costs has no prices to send, and its zeros must not overwrite
  // those in the books.
  const entries = productList.map(({ productId, purchaseNumber, purchaseWeight }: Entry) => ({
    productId,
    purchaseNumber,
    purchaseWeight,
    purchaseUnitPrice: 0,
    purchaseAmount: 0,
  }));
  // More pieces of one goods, to show that the hidden price is used for what is added.
  Object.assign(entries[2], { purchaseNumber: entries[2].purchaseNumber + 5, purchaseWeight: 0 });
  const { uuid, carNo, supplierId } = batch;
  const change = truck(entries, { uuid, carNo, supplierId, financeList });
  expect((await ask(UPDATE, change)).code).toBe(200);
  const changed = (await owner.ask(path)).data.productList;
  const pricesOf = (rows: Entry[]) => rows.map(({ purchaseUnitPrice }) => purchaseUnitPrice);
  expect(pricesOf(changed)).toEqual(pricesOf(known));
  // The amount grows by the five new pieces at the known price instead of falling to 0.
  expect(changed[2].purchaseAmount).toBe(known[2].purchaseAmount + 5 * known[2].purchaseUnitPrice);
  expect(findFaults()).toEqual([]);
});

test('who may not see costs gives goods another supplier, who then gets what they were bought for', async () => {
  const { ask, books, backend, goodsNamed, findFaults } = await openStore();
  const { ask: askAsSeller } = await logIn(backend, '13800000004');
  const [zhou, other] = [...books.suppliers.values()].filter(({ saleType }) => saleType === 2);
  const box = { productId: goodsNamed('苹果').productId, supplierId: zhou.personId };
  const receipt = { managerType: 2, capitationWay: 4, remark: '', financeList: [] };
  // Same goods and supplier at two prices, so only the amounts tell the rows apart. 3 × 33.33 is
  // 99.99, while 100 was paid: working the amount out again would lose a cent.
  const bought = [
    { ...box, purchaseNumber: 3, purchaseUnitPrice: 33.33, purchaseAmount: 100 },
    { ...box, purchaseNumber: 3, purchaseUnitPrice: 50, purchaseAmount: 150 },
  ];
  await ask(ADD, { ...receipt, productList: bought });
  const uuid = [...books.stockIns.keys()].at(-1);
  /** Sends what the form holds that shows no costs. */
  const save = async (...changes: Entry[]) => {
    // Prices and amounts are left out, and a row stays with the first supplier unless its change
    // says otherwise.
    const productList = changes.map((change) => ({ ...box, purchaseNumber: 3, ...change }));
    const { code } = await askAsSeller(UPDATE, { ...receipt, uuid, productList });
    const amounts = books.stockIns.get(String(uuid))?.lines.map(({ amount }) => amount);
    const owed = [zhou, other].map(
      ({ personId }) =>
        readDues(books)
          .get(personId)
          ?.find((due) => due.uuid === uuid)?.open ?? 0,
    );
    return [code, amounts, owed];
  };
  expect(await save({}, {})).toEqual([200, [100, 150], [250, 0]]);
  // No row matches the new supplier yet, so the first row keeps its 100 and the debt for it moves
  // along.
  expect(await save({ supplierId: other.personId }, {})).toEqual([200, [100, 150], [150, 100]]);
  // Now the rows come the other way round. The amounts follow the suppliers and not the places:
  // the 150 stays with the first supplier, the 100 with the other.
  expect(await save({}, { supplierId: other.personId })).toEqual([200, [150, 100], [150, 100]]);
  // A fourth box is added at the known price of that row: 150 + 50 = 200.
  expect(await save({ purchaseNumber: 4 }, { supplierId: other.personId })).toEqual([
    200,
    [200, 100],
    [200, 100],
  ]);
  // Three rows for the two that were bought are refused.
  expect((await save({}, {}, { supplierId: other.personId }))[0]).toBe(4001);
  expect(findFaults()).toEqual([]);
});

test('a truck can still be changed once the levels of its goods share a stock, or no longer do', async () => {
  const { ask, books, view, findFaults } = await openStore();
  const box = {
    productName: '杨梅',
    packKind: 1,
    numberUnitKey: 'U2',
    packWeight: 10,
    unitPrice: 80,
    saleType: 1,
  };
  // An `id` in `fields` makes this a change of the product, otherwise it is a new one. `fields`
  // also replaces the default `uniteStock`.
  const save = async (productLevelCmdList: object[], fields: object) =>
    (
      await ask(`${'id' in fields ? 'PUT saas product/updateProduct' : 'POST saas product/addProduct'}`, {
        existLevel: true,
        uniteStock: false,
        productLevelCmdList,
        ...fields,
      })
    ).data;
  const [big, small] = (
    await save(
      [
        { ...box, level: '大' },
        { ...box, level: '小' },
      ],
      {},
    )
  ).productIdList;
  const arrived = [
    { productId: big, purchaseNumber: 5 },
    { productId: small, purchaseNumber: 7 },
  ];
  await ask(ADD, truck(arrived));
  const { uuid, id: batchId } = books.batches.at(-1) ?? { uuid: '' };

  // One entry for each level's goods in this batch, so levels that share a stock both show the
  // same number.
  const stocks = () =>
    allGoods(books)
      .filter((goods) => goods.batchId === batchId && goods.grades.length === 0)
      .map(({ stock, closed }) => (closed ? 'gone' : stock.number));
  /** Saves what the form shows, with another remark. */
  const changeRemark = async (remark: string) => {
    // The rows pass through the app's own functions for reading and sending the form. This shows
    // that what the view gives can be sent back, whatever name the stock has by then.
    const { productList } = await view(uuid);
    const entry = {
      goods: takeRows(productList),
      fees: [],
      capitationWay: CAPITATION_WAY.none,
    };
    const batch = { supplierId: SUPPLIER, carNo: 900, plateNumber: '', isConsignment: true };
    const { code, msg } = await ask(UPDATE, createStorageSaveParams({ ...entry, remark }, { batch, uuid }));
    return [code, msg, books.stockIns.get(uuid)?.remark, stocks(), productList.length];
  };
  // Saves the product as its own form would, with nothing but the switch changed.
  const switchStock = async (uniteStock: boolean) => {
    const { id, productVOList } = (await ask(`GET saas product/productView/${big}?existLevel=true`)).data;
    await save(productVOList, { id, uniteStock });
  };
  await switchStock(true);
  // The two lines have become one under the shared name: 5 + 7 = 12, and each level shows this
  // stock.
  expect(await changeRemark('一起卖')).toEqual([200, 'success', '一起卖', [12, 12], 1]);
  await switchStock(false);
  // What was shared can't be divided again. One level keeps all 12, the other starts at 0, and the
  // truck still has one line.
  expect(await changeRemark('分开卖')).toEqual([200, 'success', '分开卖', [12, 0], 1]);
  expect(findFaults()).toEqual([]);
});

test('the next truck gets the next number, and may bring the last goods again', async () => {
  const { ask, books, idOf } = await openStore();
  const highest = Math.max(
    ...books.batches.filter((one) => one.supplierId === SUPPLIER).map((one) => one.carNo),
  );
  const numberOf = async () => (await ask(`GET saas batch/newCarNo/${SUPPLIER}`)).data;
  expect(await numberOf()).toBe(highest + 1);
  await ask(
    ADD,
    truck([{ productId: idOf('土豆'), purchaseWeight: 30 }], { carNo: 9999, createTime: MORNING }),
  );
  // After 9999 the numbers start again at 1, though 9999 is the highest.
  expect(await numberOf()).toBe(1);
  const last = async (bringStock: boolean) =>
    (await ask(`GET saas batch/last/batch/products/${SUPPLIER}/1?bringStock=${bringStock}`)).data.productList;
  // With `bringStock` the goods come with what is left of them, 30 here. The purchased weight is 0
  // either way, to be filled in for the new truck.
  expect(await last(true)).toMatchObject([{ productName: '土豆', purchaseWeight: 0, stockWeight: 30 }]);
  expect(await last(false)).toMatchObject([{ stockWeight: 0 }]);
  // Its fees aren't spread, which says nothing of own goods.
  expect((await ask('GET saas storage/last/batch/capitationWay/1')).data).toBeNull();
});

// Each case has the pack that the product has now and an entry made for another one. In the
// second, 5 boxes of 10 would weigh 50, but the entry says 60.
test.each<[string, pack: object, entry: Entry]>([
  ['weight for boxes', { packKind: 1, packWeight: 10 }, { purchaseNumber: 0, purchaseWeight: 500 }],
  ['boxes of another weight', { packKind: 1, packWeight: 10 }, { purchaseNumber: 5, purchaseWeight: 60 }],
  ['boxes for loose goods', { packKind: 3 }, { purchaseNumber: 5, purchaseWeight: 60 }],
  ['a unit of split packs', { packKind: 3 }, { purchaseNumber: 5, unitKey: 'U2' }],
  ['no unit for split packs', { packKind: 7, unitList: [{ key: 'U2' }] }, { purchaseWeight: 500 }],
])(
  'goods that were given another pack meanwhile don’t come in as something else: %s',
  async (_, pack, entry) => {
    const { ask, books, token } = await openStore();
    // The product gets its present pack at once: the entry alone plays the part of a form that was
    // opened earlier.
    const level = { productName: '杨梅', saleType: 1, ...pack };
    const goods = { existLevel: false, uniteStock: false, productLevelCmdList: [level] };
    const [productId] = (await ask('POST saas product/addProduct', goods, await token())).data.productIdList;
    const before = books.stockIns.size;
    expect(await ask(ADD, truck([{ productId, ...entry }]), await token())).toMatchObject({
      code: 4001,
      msg: '杨梅的包装已变更，请删除该货品后重新添加',
    });
    // The refusal must come before anything is booked, so the number of stock-ins stays the same.
    expect(books.stockIns.size).toBe(before);
  },
);
