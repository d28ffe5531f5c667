import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { SwipeItem } from '@/common/component/listView/SwipeItem';
import { noteBooksChange } from '@/core/http/booksRevision';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { type Counter, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { findSuppliers, sumUnpaid } from './foundSuppliers';

const MIXED_STALL = 3;
let counter: Counter;
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const ask = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();

beforeEach(async () => {
  jest.clearAllMocks();
  counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(MIXED_STALL);
});

const change = async (tab: string) => {
  fireEvent.press(screen.getByRole('tab', { name: tab }));
  await act(counter.settled);
};

test('each tab has its own suppliers, and hears of new ones', async () => {
  const { comeBack } = await openScreen(counter, 'SupplierManage');
  screen.getByText('王建军');
  await change('自营');
  expect(screen.queryByText('王建军')).toBeNull();
  const own = [...counter.books.suppliers.values()].find(({ name }) => name === '周记果品');
  if (own) own.name = '老周果品';
  noteBooksChange();
  await comeBack();
  fireEvent.press(screen.getByText('老周果品'));
  expect(push).toHaveBeenCalledWith(
    'SupplierDetails',
    expect.objectContaining({
      itemOption: expect.objectContaining({ personId: own?.personId, saleType: 2 }),
    }),
  );
});

test('only a stall that is known to have no suppliers is offered the contacts', async () => {
  counter.disturb('supplier/indexList', refuse);
  await openScreen(counter, 'SupplierManage');
  fireEvent.press(screen.getByText('新增货主'));
  expect([ask.mock.calls.length, push.mock.calls.length]).toEqual([0, 1]);
  counter.books.suppliers.clear();
  await change('自营');
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 3000);
  fireEvent.press(screen.getByText('新增货主'));
  expect(ask).toHaveBeenCalledTimes(1);
});

test('a supplier who was deleted without an answer leaves the list', async () => {
  await openScreen(counter, 'SupplierManage');
  const [row] = screen.UNSAFE_getAllByType(SwipeItem);
  const [supplier] = counter.books.suppliers.values();
  screen.getByText(supplier.name);
  counter.disturb('supplier/delete', () => {
    supplier.isDeleted = true;
    throw new TypeError('Network request failed');
  });
  await act(async () => {
    row.props.deleteItem?.();
    await counter.settled();
  });
  expect(screen.queryByText(supplier.name)).toBeNull();
});

test('a search finds names and phones in any case, and what is unpaid follows it', () => {
  const rows = [
    { personId: 1, saleType: 1, name: 'Li Ming', phone: null, noPaidAmount: 0.1 },
    { personId: 2, saleType: 1, name: '王', phone: '13900001111', noPaidAmount: '0.2' },
    { personId: 3, saleType: 1, name: null },
  ];
  expect(findSuppliers(rows, 'LI').map(({ personId }) => personId)).toEqual([1]);
  expect(findSuppliers(rows, '0000').map(({ personId }) => personId)).toEqual([2]);
  expect(findSuppliers(rows, 'null')).toEqual([]);
  expect(sumUnpaid(rows)).toBe(0.3);
});
