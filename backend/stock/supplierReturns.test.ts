/*
 * Follows goods that were given back to a supplier through the pages and the accounts: the
 * stock-in's detail, the movements of the goods, what is owed, and the refusal to delete. A second
 * test reads one return as two different users.
 */
import { sumOf } from '../common/sumOf';
import { readDues } from '../suppliers/supplierAccount';
import { logIn } from '../testing/testClient';
import { openStall } from '../testing/testStall';

test('goods that went back are told with their stock-in, lower what is owed for it, and keep it', async () => {
  const { ask, openPage, books } = await openStall();
  // A batchId of 0 means a stock-in without a batch, the only kind that the personal view answers.
  const own = books.supplierReturns.find(({ batchId }) => batchId === 0);
  if (!own) throw new Error('Nothing went back');
  const detail = (await ask(`GET saas storage/personal/view/${own.uuid}`)).data;
  expect(detail).toMatchObject({
    totalReturnAmount: own.amount,
    purchaseReturnRecordVOList: [{ id: own.id, returnNumber: 2 }],
  });
  const movements = await openPage(`app-batch-stock-detail-v630?type=byGood&productId=${own.batchItemId}`);
  expect(await movements.text()).toMatch(/退给货主[\s\S]*-2箱/);
  const lines = books.stockIns.get(own.uuid)?.lines.filter(({ supplierId }) => supplierId === own.supplierId);
  const due = readDues(books)
    .get(own.supplierId)
    ?.find(({ uuid }) => uuid === own.uuid);
  // Owed is what his lines came to, less what went back. Close is enough, as sums of decimals may
  // differ in the last digits.
  expect(due?.total).toBeCloseTo(sumOf(lines ?? [], ({ amount }) => amount) - own.amount);
  expect(await ask('POST saas storage/v790/delete', { uuid: own.uuid })).toMatchObject({
    msg: '已有退货，无法删除',
  });
});

test('only who may see costs reads what a supplier took back was worth', async () => {
  const { backend, books } = await openStall();
  // A return worth nothing would have no telling amount to look for.
  const { id, amount } = books.supplierReturns.find((one) => one.amount > 0) ?? {};
  const read = async (phone: string) => {
    const { openPage } = await logIn(backend, phone);
    return (await openPage(`app-return-stock-product-detail?id=${id}`)).text();
  };
  expect(await read('13800000001')).toContain(`${amount}元`);
  const shown = await read('13800000006');
  // The quantity has to be there, so the missing amount can't be due to an empty page.
  expect(shown).toContain('退货量');
  expect(shown).not.toContain('金额');
});
