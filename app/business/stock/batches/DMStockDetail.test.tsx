/*
 * Tests what becomes of a batch page when the backend refuses, loses its answer or has newer data
 * than the page. Most tests open the page on the first batch of a simulated backend, disturb one
 * path and then press through the dialog as a user would. What they compare is the backend's own
 * record, the text on the screen and the calls to navigation. The order of stock rows is checked
 * here too, without a page.
 */
import { act, screen } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { booksRevision } from '@/core/http/booksRevision';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { sortByStock } from '../sortByStock';
import { switchSale } from './batchActions';

/**
 * With a `path`, the disturbance is set before the page opens, so it already hits the first load.
 */
async function openBatch(path?: string) {
  const counter = await openCounter();
  // All permissions are granted, so an action that is missing from the page is missing because of
  // the load and not because of a right.
  resetPermissionList(Object.values(CodeMappingCodePermission));
  const { id: batchId, uuid } = counter.books.batches[0];
  if (path) counter.disturb(path, () => Response.json({ code: 5000, msg: '系统繁忙' }, { status: 500 }));
  const navigation = await openScreen(counter, 'DMStockDetail', { batchId, uuid });
  const press = (text: string) => pressText(counter, text);
  return { counter, navigation, press, batch: counter.books.batches[0] };
}

test('nothing can be done with a batch that didn’t load', async () => {
  const { press } = await openBatch('storage/stuff/view');
  for (const action of ['修改批次', '删除', '售罄', '设置开票人'])
    expect(screen.queryByText(action)).toBeNull();
  // The refusal was spent on the first load, so this one succeeds and brings the actions back.
  await press('重新刷新');
  expect(screen.getByText('修改批次')).toBeTruthy();
});

test('a sell-out whose answer got lost is told, and the next one leaves the page once', async () => {
  const { counter, navigation, press, batch } = await openBatch();
  counter.disturb('batch/status/update', loseAnswer);
  await press('售罄');
  await press('确定');
  // The backend has carried out the sell-out although its answer never arrived, so the page must
  // not leave as if it knew of a success.
  expect(batch.closed).toBe(true);
  expect(navigation.dispatch).not.toHaveBeenCalled();
  await press('售罄');
  await press('确定');
  expect(navigation.dispatch).toHaveBeenCalledTimes(1);
  expect(screen.getByText('批次已被售罄')).toBeTruthy();
});

test('the list learns of a batch that somebody else has deleted', async () => {
  const before = booksRevision();
  await openBatch('storage/stuff/view');
  // The refused load itself has to raise the revision, as nothing else happens between the two
  // readings.
  expect(booksRevision()).toBeGreaterThan(before);
});

test('why a batch can’t be sold out is told once', async () => {
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  const { counter, navigation, press } = await openBatch();
  counter.disturb('batch/status/update', () =>
    Response.json({ code: 5000, msg: '批次有未结码单' }, { status: 500 }),
  );
  await press('售罄');
  await press('确定');
  // Comparing the whole list of calls checks the wording and that there was just one message.
  expect(toast.mock.calls).toEqual([['批次有未结码单']]);
  expect(navigation.dispatch).not.toHaveBeenCalled();
  toast.mockRestore();
});

test('a switch of the sale whose answer got lost shows what has become of it', async () => {
  const { counter, batch } = await openBatch();
  const [line] = counter.books.stockIns.get(batch.uuid)?.lines ?? [];
  const load = jest.fn();
  counter.disturb('batch/product/status/update', loseAnswer);
  // Called directly, without the dialog of the page, so `load` can be a mock whose calls are
  // counted.
  await act(() => switchSale(batch.id, { id: line.batchItemId, productName: '' }, load));
  expect(load).toHaveBeenCalledTimes(1);
});

test('what can’t be sold comes last, whatever there is of it', () => {
  // Weights come as numbers, text or null. Compared as text, "5" would come before 40.
  const rows = [
    { name: 'stopped', stockWeight: 90, status: 6 },
    { name: 'little', stockWeight: '5' },
    { name: 'disabled', stockWeight: 95, productStatus: 0 },
    { name: 'none', stockWeight: null, productStatus: 1 },
    { name: 'much', stockWeight: 40, status: 5 },
  ];
  const names = sortByStock(rows, 'ORDER_BY_WEIGHT_DESC').map(({ name }) => name);
  // The rows that can be sold go 40, 5, null; the other two follow in spite of their 95 and 90,
  // again with the heavier one first.
  expect(names).toEqual(['much', 'little', 'none', 'disabled', 'stopped']);
});

test.each(['售罄', '删除'])(
  'a batch that can’t take %s any more is shown as a colleague has left it',
  async (deed) => {
    const { counter, navigation, press, batch } = await openBatch();
    // The return comes before the name is changed, so whatever it loads can't be the reason why
    // the new name shows.
    await navigation.comeBack();
    const path = deed === '售罄' ? 'batch/status/update' : 'storage/v790/delete';
    // This refusal comes with HTTP status 200 and only the code in the body tells of it, unlike
    // the 500 answers above.
    counter.disturb(path, () => Response.json({ code: 4001, msg: '批次已变更' }));
    // Changed behind the page's back: the new name can only appear if the page loads the batch
    // again after the refusal.
    batch.supplierName = '别的货主';
    await press(deed);
    await press('确定');
    expect(screen.getAllByText(/别的货主/)).not.toHaveLength(0);
  },
);
