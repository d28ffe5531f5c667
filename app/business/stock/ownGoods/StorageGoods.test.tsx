/*
 * Opens the stock page on a fresh counter and drives it by presses: what it shows when a load is
 * refused, how it recovers, and where goods lead. The table of cases at the end checks
 * getReceiptTitle without a screen. A request is disturbed before the step that sends it, and
 * counter.settled is awaited before the result is read.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Loading } from '@/common/component/loading.screen/Loading';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { type Counter, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { getReceiptTitle } from '../receiptList/receiptTitle';

let counter: Counter;
/**
 * Replaced for the whole file: nothing navigates, and the calls can be read.
 */
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();

// The spy outlives each test, so its calls are cleared, or calls[0] could belong to an earlier
// one. Every permission is granted, so no part of the page is left out for want of a right.
beforeEach(async () => {
  push.mockClear();
  counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
});

/**
 * The names of the goods as drawn, found by the number and dot they begin with, such as "1.".
 */
const shown = () => screen.queryAllByText(/^\d+\./).map(({ props }) => String(props.children));

test('a category that can’t be loaded shows its refusal, and no goods of the last one', async () => {
  await openScreen(counter, 'StorageGoods');
  const all = shown();
  expect(all.length).toBeGreaterThan(3);
  // Set only after the first list has come, so that the refusal meets the request for the chosen
  // category.
  counter.disturb('stock/productList', refuse);
  fireEvent.press(screen.getByRole('tab', { name: '水果' }));
  await act(counter.settled);
  expect(shown()).toEqual([]);
  const wait = jest.spyOn(Loading, 'waitingTouch');
  fireEvent.press(screen.getByText('重新刷新'));
  await act(counter.settled);
  // One tap ends all that is to be seen of it.
  expect(wait).toHaveBeenCalledTimes(1);
  expect(shown().length).toBeGreaterThan(0);
  // Rows alone would prove little: the list of all goods coming back would give some too.
  expect(shown()).not.toEqual(all);
});

test('categories that haven’t come aren’t taken for none', async () => {
  counter.disturb('category/list', refuse);
  await openScreen(counter, 'StorageGoods');
  expect(screen.queryByRole('tab', { name: '水果' })).toBeNull();
  fireEvent.press(screen.getByText('分类未加载，点击重试'));
  await act(counter.settled);
  screen.getByRole('tab', { name: '水果' });
  expect(screen.queryByText('分类未加载，点击重试')).toBeNull();
});

test('goods lead to their movements', async () => {
  await openScreen(counter, 'StorageGoods');
  fireEvent.press(screen.getAllByLabelText(/库存详情$/)[0]);
  expect(push.mock.calls[0]).toEqual([
    'PublicWeb',
    {
      title: '货品库存详情',
      url: expect.stringMatching(/^app-batch-stock-detail-v630\?type=byGood&productId=\d+&/),
    },
  ]);
});

// Brackets stand for the part marked as found. A name that matches goes before the first one, and
// without a match the first name is shown. "li" finds Li Ming but marks nothing, as the case
// differs. The count includes a null name, so [null, '王'] gives 2.
test.each([
  [['王', 'Li Ming'], '', '王', 2],
  [['王', 'Li Ming'], 'li', 'Li Ming', 2],
  [['王', 'Li Ming'], 'Ming', 'Li [Ming]', 2],
  [['王'], '张', '王', 1],
  [[null, '王'], '王', '[王]', 2],
  [null, '', '', 0],
])('a receipt of %j, searched for "%s", is named %s', (names, searched, title, count) => {
  const { parts, ...rest } = getReceiptTitle(names, searched);
  expect([parts.map(({ text, isFound }) => (isFound ? `[${text}]` : text)).join(''), rest.count]).toEqual([
    title,
    count,
  ]);
});
