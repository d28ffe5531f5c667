/*
 * Tests suppliers through the backend's routes and pages, from adding and deleting to paying. The
 * first four tests each open a stall of their own, send requests and check the answers or the
 * books behind them. The last one calls `partsOfPayment` directly with dues made up for it.
 * Refusals are compared by their exact message, so a new wording in the routes or pages has to be
 * changed here as well.
 */
import { openStall } from '../testing/testStall';
import { partsOfPayment } from './supplierAccount';

const CONSIGNMENT = 1;
const OWN = 2;

const supplier = (supplierName: string, fields: object = {}) => ({
  supplierName,
  phone: '',
  address: '',
  remark: '',
  saleType: OWN,
  showSupplier: false,
  ...fields,
});

test('a supplier is added once for each way to sell, changed and deleted', async () => {
  const { ask, books } = await openStall();
  const { data: id } = await ask('POST saas supplier/add', supplier('老秦', { transferGoods: true }));
  expect((await ask('POST saas supplier/add', supplier('老秦'))).msg).toBe('货主【老秦】已存在');
  // The same name is accepted for the other `saleType`, because names clash only within one.
  expect((await ask('POST saas supplier/add', supplier('老秦', { saleType: CONSIGNMENT }))).code).toBe(200);

  // Leaves out `transferGoods` on purpose: the check below expects the change to keep it as it
  // was.
  const change = {
    ...supplier('秦大爷', { phone: '13900001111', showSupplier: true }),
    supplierPersonId: id,
  };
  expect((await ask('PUT saas supplier/update', change)).code).toBe(200);
  expect(books.suppliers.get(id)).toMatchObject({ name: '秦大爷', saleType: OWN, transferGoods: true });
  // Another name with the same phone. It is refused only because both are marked `showSupplier`.
  const namesake = supplier('小秦', { phone: '13900001111', showSupplier: true });
  expect((await ask('POST saas supplier/add', namesake)).msg).toBe('该手机号已是其他货主的登录手机号');

  expect((await ask(`DELETE saas supplier/delete/${id}`)).code).toBe(200);
  const next = await ask('POST saas supplier/add', supplier('小秦'));
  const names = (await ask(`GET saas supplier/dropDown/list?saleType=${OWN}`)).data;
  expect(JSON.stringify(names)).not.toContain('秦大爷');
  // Nobody inherits his account.
  expect(next.data).not.toBe(id);
});

test('who is owed something stays, and everybody is told the same amount', async () => {
  const { ask, books } = await openStall();
  const list = async () => (await ask(`GET saas supplier/indexList?saleType=${OWN}`)).data;
  const { supplierList, noPaidAmount } = await list();
  const owed = supplierList.filter((row: { noPaidAmount: number }) => row.noPaidAmount > 0);
  // With a single creditor the total would equal his row, and the sum below would prove little.
  expect(owed.length).toBeGreaterThan(1);
  // The rows are added as plain floating-point numbers, so the comparison allows for rounding.
  expect(noPaidAmount).toBeCloseTo(
    owed.reduce((sum: number, row: { noPaidAmount: number }) => sum + row.noPaidAmount, 0),
  );
  const { personId } = owed[0];
  // This message comes after the check for unclosed batches, so it is the debt alone that keeps
  // him.
  expect((await ask(`DELETE saas supplier/delete/${personId}`)).msg).toBe('该货主有未结清的款项，无法删除');
  expect(books.suppliers.has(personId)).toBe(true);
});

test('pickers offer nobody who is disabled, and the list only while the stall wants to see them', async () => {
  const { ask, openPage, books } = await openStall();
  const names = async (path: string) =>
    JSON.stringify((await ask(`GET saas supplier/${path}?saleType=${OWN}`)).data);
  const [{ personId }] = [...books.suppliers.values()].filter(({ name }) => name === '周记果品');
  // The first answer was lost.
  for (const _try of [1, 2])
    await openPage(`app-supplier-detail-v630?personId=${personId}`, { enable: false });
  // Both posts asked for `enable: false`; had they switched the state, the second would have
  // enabled him again.
  expect(await names('dropDown/list')).not.toContain('周记果品');
  // The test has not touched this supplier. He is missing from the picker but present in the list,
  // so he is disabled from the start.
  expect(await names('dropDown/list')).not.toContain('老秦果园');
  expect(await names('indexList')).toContain('老秦果园');
  await ask('PUT saas config/stall/update', { config: 'SHOW_DISABLED_SUPPLIER_FALSE', checked: true });
  expect(await names('indexList')).not.toContain('老秦果园');
});

test('a payment that is sent twice is booked once; of some suppliers it is an expense of the shift', async () => {
  const { ask, openPage, books } = await openStall();
  const owedTo = async (id: number) =>
    (await ask(`GET saas supplier/indexList?saleType=${OWN}`)).data.supplierList.find(
      ({ personId }: { personId: number }) => personId === id,
    ).noPaidAmount;
  const [{ personId }] = [...books.suppliers.values()].filter(({ name }) => name === '周记果品');
  const owed = await owedTo(personId);
  // Posts strings, as a form does. The token is chosen by the test so that a repeat can be told
  // from a new payment.
  const pay = async (amount: string, token: string) => {
    const payment = { amount, token, payMethod: '1' };
    return (await (await openPage(`app-supplier-payment?personId=${personId}`, payment)).json()).msg;
  };
  const supplier = books.suppliers.get(personId);
  // Set directly in the books. With it, the payment is expected among the money entries as well.
  if (supplier) supplier.transferGoods = true;
  // Counts by the odd amount of 100.5, which works as long as no other entry of the demo stall has
  // it.
  const expenses = () => [...books.moneyEntries.values()].filter(({ amount }) => amount === 100.5).length;
  await pay('100.5', 'a');
  await pay('100.5', 'a');
  expect(expenses()).toBe(1);
  // The token is known but the amount differs, so this is no repeat, and the answer names what was
  // booked.
  expect(await pay('90', 'a')).toBe('这笔付款已记100.5元，请返回核对付款记录');
  expect(await owedTo(personId)).toBeCloseTo(owed - 100.5);
  // A new token gets past the check for repeats. The amount owed at first is now 100.5 too much.
  expect(await pay(String(owed), 'b')).toBe('付款金额不能大于未付金额');
});

test('a payment is as much as was paid, also where a supplier has got too much before', () => {
  const due = (uuid: string, open: number) => ({ uuid, open, time: 0, total: 100 });
  // Setting off the 50 raises the 10 to 60. The oldest due takes 30 of it and the newest the other
  // 30, though 100 is open there. The parts -50, 30 and 30 add up to the 10 that were paid.
  const latestFirst = [due('new', 100), due('overpaid', -50), due('old', 30)];
  expect(partsOfPayment(latestFirst, 10)).toEqual([
    { uuid: 'overpaid', amount: -50 },
    { uuid: 'old', amount: 30 },
    { uuid: 'new', amount: 30 },
  ]);
});
