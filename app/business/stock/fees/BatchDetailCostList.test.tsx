/*
 * Checks the editable fee list from the outside: which presses are refused with a message, and
 * which reach the owner's callbacks or open a page. `openList` renders the list with two suppliers
 * and returns those callbacks together with a spy on `push`. Login and rights are set anew before
 * each test, since both lie outside the rendered tree and the last test narrows the rights.
 */
import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { releasePopup } from '@/common/component/popup/popupLayer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { openTestPages } from '@/testing/openTestPages';
import { setUpStall } from '@/testing/setUpStall';
import { type BatchFeeEntry, CAPITATION_WAY, FINANCE_TYPE } from '../models';
import { BatchDetailCostList } from './BatchDetailCostList';

/**
 * The person who is logged in; a fee with this `createUid` is the user's own.
 */
const ME = 5;
/**
 * Empty supplier lists mean that the fee is shared among all suppliers. It has no `createUid`, as
 * a fee that was just entered.
 */
const fee: BatchFeeEntry = {
  id: 1,
  amount: 30,
  categoryId: 7,
  value: '运费',
  financeType: FINANCE_TYPE.stallExpense,
  supplierPersonIdList: [],
  supplierNameList: [],
  imgs: ['a.jpg', '', 'b.jpg'],
};
const suppliers = [
  { personId: 11, name: '赵德明' },
  { personId: 12, name: '孙桂兰' },
];

/**
 * `LayerHost` stands beside the list because the pickers and messages appear there and not inside
 * the list. The list finds its navigation by context, hence the provider.
 */
function openList(data: BatchFeeEntry[]) {
  const calls = { deleteFee: jest.fn(), refreshFinanceList: jest.fn(), onCapitationWayChange: jest.fn() };
  const push = jest.spyOn(navigatorTool, 'push').mockReset();
  render(
    <NavigationContext.Provider value={openTestPages('SaleGoodAdd') as unknown as PageNavigation}>
      <BatchDetailCostList edit data={data} supplierList={suppliers} capitationWay="3" {...calls} />
      <LayerHost />
    </NavigationContext.Provider>,
  );
  return { ...calls, push };
}

beforeEach(() => {
  setUpStall({}, { personId: ME });
  resetPermissionList(Object.values(CodeMappingCodePermission));
});

afterEach(releasePopup);

// Each row gives the fields laid over `fee`, then the message that refuses a change and the one
// that refuses a deletion; `undefined` means that it is allowed. The two are independent: the fee
// that is handed over can't be changed but can be deleted.
test.each([
  ['one’s own', { createUid: ME }, undefined, undefined],
  ['a new one', {}, undefined, undefined],
  ['a colleague’s', { createUid: 6 }, '他人添加的费用无法修改', '他人添加的费用无法删除'],
  ['one that is handed over', { createUid: 6, handId: 5 }, '已交帐的费用无法修改', undefined],
])('who may change and delete a fee: %s', (_, fields, refusedEdit, refusedDeletion) => {
  const { deleteFee, push } = openList([{ ...fee, ...fields }]);
  fireEvent.press(screen.getByLabelText('修改运费'));
  if (refusedEdit) expect(screen.getByText(refusedEdit)).toBeTruthy();
  expect(push).toHaveBeenCalledTimes(refusedEdit ? 0 : 1);
  fireEvent.press(screen.getByLabelText('删除运费'));
  if (refusedDeletion) expect(screen.getByText(refusedDeletion)).toBeTruthy();
  expect(deleteFee).toHaveBeenCalledTimes(refusedDeletion ? 0 : 1);
});

// With no supplier named, the choice opens with both ticked. Pressing 孙桂兰 takes her out, so 11
// alone is left. The rest of the fee has to come back unchanged, with its index 0 and `true` for a
// change made in the list.
test('suppliers and the way of sharing change what the owner keeps', () => {
  const { refreshFinanceList, onCapitationWayChange } = openList([fee]);
  fireEvent.press(screen.getByText('分摊到 全部货主'));
  fireEvent.press(screen.getByText('孙桂兰'));
  fireEvent.press(screen.getByText('保存'));
  const changed = { ...fee, supplierPersonIdList: [11], supplierNameList: ['赵德明'] };
  expect(refreshFinanceList).toHaveBeenCalledWith(changed, 'edit', 0, true);

  // The list was given way "3", which it shows as 按重量. The owner hears of the new way only after
  // 确定.
  fireEvent.press(screen.getByText('按重量'));
  fireEvent.press(screen.getByText('按数量均摊成本'));
  fireEvent.press(screen.getByText('确定'));
  expect(onCapitationWayChange).toHaveBeenCalledWith(CAPITATION_WAY.byNumber);
});

// The right to add fees is the only one left. Sharing, way and the fee itself still take a press
// and answer it with a refusal, whereas the button for deleting isn't there at all.
test('without the right nobody changes who pays', () => {
  resetPermissionList([CodeMappingCodePermission[Permission.PERMISSION_ADD_SETTLEMENT_FEE]]);
  openList([fee]);
  for (const text of ['分摊到 全部货主', '按重量', '运费']) {
    fireEvent.press(screen.getByText(text));
    expect(screen.getByText('无权限操作')).toBeTruthy();
  }
  expect(screen.queryByText('选择货主')).toBeNull();
  expect(screen.queryByLabelText('删除运费')).toBeNull();
});
