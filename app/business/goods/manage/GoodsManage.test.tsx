/*
 * Creates goods while a search for something else is on, and expects GoodsManage to end the
 * search, show the goods and offer their first character. The test saves them through the counter
 * itself and calls onSaved by hand, since the mocked push opens no page.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { SearchButton } from '@/base/common/components/VRNSearch/SearchButton';
import { noteBooksChange } from '@/core/http/booksRevision';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { RouteParams } from '@/core/navigation/RouteParams';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

test('goods that were just created are on show, and the search offers their first character', async () => {
  const counter = await openCounter();
  // GoodsManage reads the permissions once, when it opens, so this has to come first.
  resetPermissionList([CodeMappingCodePermission[Permission.PERMISSION_GOODS_ADD]]);
  const { comeBack } = await openScreen(counter, 'GoodsManage');
  const offered = () => screen.UNSAFE_getByType(SearchButton).props.data;
  expect(offered()).not.toContain('杨');

  // The name 杨梅 doesn't contain 苹, so the new goods can't be on show as long as this search lasts.
  act(() => screen.UNSAFE_getByType(SearchButton).props.onSearch('苹'));
  await act(counter.settled);
  const level = { productName: '杨梅', categoryId: 17, saleType: 1, packKind: 3, unitPrice: 9 };
  await counter.ask('POST saas product/addProduct', { existLevel: false, productLevelCmdList: [level] });
  noteBooksChange();
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  fireEvent.press(screen.getByText('新增货品'));
  const [, params] = push.mock.lastCall ?? [];
  // No categoryId is given, so the page falls back to all goods; isNew is what ends the search.
  act(() => (params as RouteParams['GoodsAdd']).onSaved?.({ isNew: true }));
  await comeBack();
  expect(offered()).toContain('杨');
  // getByText throws when it finds nothing, which makes this line a check of its own.
  screen.getByText('杨梅');
});
