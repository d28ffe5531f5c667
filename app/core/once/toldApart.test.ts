/*
 * Books credit slips and expenses at a counter that is opened anew for each test, lets the first
 * answer get lost through `disturb`, and then looks at what the counter's books hold. Two tables
 * send a second booking under another form id with one detail changed or with the same picture
 * uploaded again. The last test sends the same form id twice while storage refuses every write.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { bookSlip } from '@/business/buyer/creditSlip/bookSlip';
import { bookMoneyEntry } from '@/business/statistics/moneyEntry/bookMoneyEntry';
import { uploadPicture } from '@/common/component/form/pictures/uploadPicture';
import { storage } from '@/platform/storage';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { FOLDER_TYPE } from '../enums';

// Two things that have the amount in common are two, whatever becomes of the answers.

jest.mock('../http/digestFile', () => ({ digestFile: async (uri: string) => `content of ${uri}` }));
// The uri serves as the file's content, just as in the digest above, so equal uris make equal
// pictures.
jest.mock('../http/createFileForm', () => ({
  createFileForm: async ({ uri }: { uri: string }) => {
    const form = new FormData();
    form.append('file', new Blob([uri]) as never);
    return form;
  },
}));
jest.spyOn(Toast, 'show').mockImplementation();
const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
const told = () => tip.mock.calls.map(([{ message }]) => message);

let counter: Counter;
beforeEach(async () => {
  tip.mockClear();
  counter = await openCounter();
});

it.each([
  ['remark', { remark: '四月的土豆' }],
  ['date', { creditTime: 1_700_000_000_000 }],
  ['photo', { imgs: ['potatoes.jpg'] }],
])('a slip of the same amount with another %s is another slip', async (_field, change) => {
  const { personId: buyerUid, name } = counter.books.buyers[1];
  const slip = { buyerUid, remark: '三月的白菜', imgs: [], creditTime: 0, creditAmount: '100' };
  counter.disturb('order/bt/add', loseAnswer);
  await bookSlip(1, name, slip, () => undefined);
  // The amount stays 100, so a total of 200 shows two slips; 100 would mean that the second was
  // taken for a repeat of the first.
  await bookSlip(2, name, { ...slip, ...change }, () => undefined);
  expect(counter.books.buyers[1].creditAmount).toBe(200);
  // Exactly one tip over both bookings.
  expect(told()).toEqual([expect.stringContaining('此前有一笔赊欠未收到回复')]);
});

// The last column is how many entries the books gain. Form ids differ in both rows, so only the
// picture can tell the expenses apart.
it.each([
  ['the same receipt, uploaded anew', 'receipt.jpg', 1],
  ['another receipt', 'other.jpg', 2],
])('an expense of the same amount with %s', async (_which, second, count) => {
  // Entries that are there from the start must not count.
  const before = counter.books.moneyEntries.size;
  const categoryId =
    counter.books.feeItems.find(({ dictTypeCode }) => dictTypeCode === 'agentPayDict')?.id ?? 0;
  const spend = async (formId: number, uri: string) => {
    const photo = await uploadPicture({ uri, timestamp: 1 }, FOLDER_TYPE.order);
    return bookMoneyEntry(
      formId,
      { amount: '30', method: 1, categoryId, imgs: [photo ?? ''] },
      () => undefined,
    );
  };
  counter.disturb('agentPay/add', loseAnswer);
  await spend(1, 'receipt.jpg');
  await spend(2, second);
  expect(counter.books.moneyEntries.size - before).toBe(count);
});

it('a slip is booked once though the device has no room left to remember it', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const full = jest.spyOn(storage, 'setText').mockImplementation(() => {
    throw new Error('QuotaExceededError');
  });
  const { personId: buyerUid, name } = counter.books.buyers[1];
  const slip = { buyerUid, remark: '', imgs: [], creditTime: 0, creditAmount: '100' };
  counter.disturb('order/bt/add', loseAnswer);
  await bookSlip(1, name, slip, () => undefined);
  // Same form id and same slip: the total has to stay at 100, not reach 200.
  await bookSlip(1, name, slip, () => undefined);
  expect(counter.books.buyers[1].creditAmount).toBe(100);
  full.mockRestore();
});
