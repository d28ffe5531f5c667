/*
 * Checks which number and supplier a batch gets when its own are missing, and how its name is put
 * together from them.
 */
import { batchName } from './batches/batchName';
import { createBatchModelListWithDataList } from './models';

// A '0' counts as missing just like null. The ids become numbers, so a `createUid` of '1' gives 1,
// while the batch number stays as it came: '7' remains a text.
test.each([
  [{ batchCarNo: 12, carNo: 7, supplierId: 801, createUid: 1 }, 12, 801],
  [{ batchCarNo: null, carNo: 7, supplierId: undefined, createUid: '1' }, 7, 1],
  [{ batchCarNo: '0', carNo: '7', supplierId: '0', createUid: 1 }, '7', 1],
])(
  'a batch without a number or supplier of its own has those of its stock-in (%#)',
  (row, number, supplier) => {
    const [batch] = createBatchModelListWithDataList([{ id: 5, ...row }]);
    expect([batch.batchNumber, batch.supplierId]).toEqual([number, supplier]);
  },
);

test('a batch is called by its number if it has one', () => {
  // Short numbers are filled up to four digits and longer ones stay whole. Without a number the
  // space after the name remains.
  const names = [5, '12345', '0', 0, null].map((carNo) => batchName({ supplierName: '王建军', carNo }));
  expect(names).toEqual(['王建军 0005', '王建军 12345', '王建军 ', '王建军 ', '王建军 ']);
});
