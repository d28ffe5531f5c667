/*
 * Sends each stock-in of two stalls through the whole round: viewed from the backend, read into a
 * form's entry, turned into save parameters and stored again. Stock-ins, stock and the number of
 * expenses have to be the same afterwards, so a field that is lost or altered on the way shows up
 * here.
 */
import { createBackend } from '../../../../backend/createBackend';
import { allGoods } from '../../../../backend/goods/findGoods';
import { openBooks } from '../../../../backend/openBooks';
import { logIn } from '../../../../backend/testing/testClient';
import { withSuppliers } from '../receiptDetail/withSuppliers';
import { createStorageSaveParams } from '../stockIn/createStorageSaveParams';
import { readStockIn } from '../stockIn/storedStockIn';

test.each([
  ['with consignment and goods of its own', 102, '13800000001'],
  ['with batches of its own', 107, '13800000017'],
])('a stall %s: what is opened for a change and saved as it was stays as it was', async (_, stall, phone) => {
  const backend = createBackend();
  const { ask } = await logIn(backend, phone);
  const books = openBooks(backend.state, stall);
  // `token` is left out of the comparison; everything else in a stock-in counts.
  const readBooks = () => ({
    stockIns: new Map([...books.stockIns].map(([uuid, { token, ...stockIn }]) => [uuid, stockIn])),
    stock: allGoods(books).map(({ productName, closed, stock }) => ({ productName, closed, ...stock })),
    expenses: books.moneyEntries.size,
  });
  const before = readBooks();

  // Spread into an array first, so that the updates can't disturb the loop over the map. Own goods
  // pass through `withSuppliers`, as they do when the form loads them.
  for (const { uuid, managerType } of [...books.stockIns.values()]) {
    const isBatch = managerType === 1;
    const { data } = await ask(`GET saas storage/${isBatch ? 'stuff' : 'personal'}/view/${uuid}`);
    const stored = isBatch ? data : withSuppliers(data, uuid);
    const entry = readStockIn(stored, isBatch);
    const params = createStorageSaveParams(entry, { uuid, batch: entry.batch });
    expect(await ask('PUT saas storage/v622/update', params, `change of ${uuid}`)).toMatchObject({
      code: 200,
    });
  }
  expect(readBooks()).toEqual(before);
});
