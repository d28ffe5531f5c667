/*
 * Checks how fees are spread over goods and who ends up paying them. The first tests call shareOut
 * and spreadFee directly; the others log in to a stall that sells its own goods in batches and
 * send fees as requests. They compare what a supplier is owed before and after, so amounts that
 * were already in the books don't disturb them.
 */
import { PACK_KIND } from '@/core/enums';
import { openBooks } from '../openBooks';
import { readDues } from '../suppliers/supplierAccount';
import { logIn } from '../testing/testClient';
import { MORNING, openStall } from '../testing/testStall';
import { watchBooks } from '../testing/watchBooks';
import { type Arrival, arrivalsOf } from './arrivalsOf';
import { spreadFee } from './costsOf';
import { shareOut } from './shareOut';

/** Of its own goods, in batches. */
const STALL = 107;

// Parts are rounded to cents and still add up to the amount. 300.5 of 400 makes 75.125, so 75.13,
// and 24.87 is left for the other. Three equal weights leave the odd cent to the last of them. Of
// 0.02 each of four would get 0.005, rounded to 0.01, so two use it up. Without any weight nothing
// is given out.
test.each([
  [100, [300.5, 99.5], [75.13, 24.87]],
  [10, [1, 1, 1, 0], [3.33, 3.33, 3.34, 0]],
  [10, [0, 0], [0, 0]],
  [0.02, [1, 1, 1, 1], [0.01, 0.01, 0, 0]],
])('%d goes to %j as %j', (amount, weights, parts) => {
  expect(shareOut(amount, weights)).toEqual(parts);
});

test('loose goods take nothing of a fee that is shared by number', async () => {
  const { books } = await openStall();
  const isLoose = ({ goods }: Arrival) => goods.packKind === PACK_KIND.san_zhuang;
  // Looks for a stock-in with a fee whose goods are partly loose and partly not: a set of both
  // answers has size 2.
  const mixed = [...books.stockIns.values()]
    .map((stockIn) => ({ stockIn, arrivals: arrivalsOf(books, stockIn) }))
    .find(({ stockIn, arrivals }) => stockIn.fees.length > 0 && new Set(arrivals.map(isLoose)).size > 1);
  if (!mixed) throw new Error('The demo stall lacks such a stock-in');
  const { stockIn, arrivals } = mixed;
  // The way of sharing is overridden on a copy, so the stock-in in the books keeps its own.
  const parts = spreadFee({ ...stockIn, capitationWay: 2 }, stockIn.fees[0], arrivals);
  // Works in both directions: loose goods get 0, and all others must get something.
  expect(parts.map((part) => part === 0)).toEqual(arrivals.map(isLoose));
});

async function openOwnStall() {
  const { backend } = await openStall();
  const { ask } = await logIn(backend, '13800000017');
  // Opened on the state that the backend works with, so the test sees what its requests have
  // written.
  const books = openBooks(backend.state, STALL, MORNING);
  const batch = books.batches[1];
  const itemOf = (dictionary: string, attribute: string) =>
    books.feeItems.find(
      (one) => one.dictTypeCode === dictionary && one.attribute === attribute && one.enable,
    );
  // A supplier without a due for this batch is owed 0, which keeps the differences below
  // computable.
  const owed = () =>
    readDues(books)
      .get(batch.supplierId)
      ?.find(({ uuid }) => uuid === batch.uuid)?.total ?? 0;
  const token = async (): Promise<string> => (await ask('GET saas system/idempotent/get')).data;
  return { backend, ask, books, batch, itemOf, owed, token, findFaults: watchBooks(books) };
}

test('the stall’s own expenses leave the till, suppliers’ advances are owed to them, and both are costs', async () => {
  const { ask, books, batch, itemOf, owed, findFaults } = await openOwnStall();
  const path = `GET saas storage/stuff/view/${batch.uuid}`;
  const detail = (await ask(path)).data;
  const before = { owed: owed(), expenses: books.moneyEntries.size };
  const fee = (financeType: number, amount: string, item = itemOf('agentPayDict', '2')) => ({
    id: 0,
    amount,
    method: 1,
    financeType,
    categoryId: item?.id,
    value: item?.value,
    supplierPersonIdList: [],
    supplierNameList: [],
    imgs: [],
  });
  // An update replaces the whole stock-in, so every goods row is sent again from the detail. A row
  // with several units becomes one row for each unit, as each has its own key and number.
  const save = (financeList: object[]) =>
    ask('PUT saas storage/v622/update', {
      managerType: 1,
      uuid: batch.uuid,
      carNo: batch.carNo,
      supplierId: batch.supplierId,
      remark: '',
      plateNumber: '',
      capitationWay: 1,
      financeList,
      productList: detail.productList.flatMap((row: { unitList?: { key: string; stock: number }[] }) =>
        row.unitList?.length
          ? row.unitList.map((unit) => ({ ...row, unitKey: unit.key, purchaseNumber: unit.stock, ...unit }))
          : [row],
      ),
    });
  // The type decides the way of the money: 33.34 of type 2 is paid by the stall itself, and 50 of
  // type 1 was advanced by the supplier and is owed to him.
  const fees = [fee(2, '33.34'), fee(1, '50', itemOf('accountsAct', '1'))];
  expect(await save([...detail.financeList, ...fees])).toMatchObject({ code: 200 });

  const after = (await ask(path)).data;
  expect(after.totalCostAmount).toBe(after.sumPurchaseAmount);
  expect(owed() - before.owed).toBeCloseTo(50);
  const expense = [...books.moneyEntries.values()].at(-1);
  expect(expense).toMatchObject({ amount: 33.34, isIncome: false, payMethod: 1, batchId: batch.id });
  // Two fees, but one more money entry: the advance hasn't left the till.
  expect(books.moneyEntries.size).toBe(before.expenses + 1);

  // Saving without the two fees takes both back, the debt as well as the expense.
  expect((await save(detail.financeList)).code).toBe(200);
  expect([owed(), books.moneyEntries.size]).toEqual([before.owed, before.expenses]);
  expect(findFaults()).toEqual([]);
});

test('a single fee is booked once for each token, and its item tells who gets the money', async () => {
  const { ask, books, batch, itemOf, owed, token } = await openOwnStall();
  const before = owed();
  // The attribute of the item sets the direction: 1 raises what the supplier is owed, 2 lowers it.
  const [more, less] = ['1', '2'].map((attribute) => itemOf('accountsAct', attribute)?.code);
  const once = await token();
  const add = (amount: string) =>
    ask('POST saas batchFinance/add', { batchId: batch.id, amount, code: less, imgs: [], remark: '' }, once);
  await add('30');
  await add('30');
  // The same token with another amount replaces the fee. Had each request been booked, 85.5 would
  // be missing instead of 25.5.
  await add('25.5');
  expect(owed()).toBeCloseTo(before - 25.5);
  const [{ id }] = books.supplierFees.values();
  // Changing the item turns the same fee round, from 25.5 less to 25.5 more than before, without a
  // second entry.
  await ask('PUT saas batchFinance/update', { id, amount: '25.5', code: more, imgs: [], remark: '' });
  expect(owed()).toBeCloseTo(before + 25.5);
  expect(books.supplierFees.size).toBe(1);
});
