/*
 * Follows new goods through GoodsList in "goodsSelect": from the button that adds them, over the
 * reload, to the calls of onGoodsItemClick. The page for adding goods never opens, as push is
 * mocked; the test takes onSaved from the route params and calls it as that page would.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import type { RouteParams } from '@/core/navigation/RouteParams';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { openCounter } from '@/testing/openCounter';
import type { SavedProduct } from '../models';
import { GoodsList } from './GoodsList';

test('goods that were just created are chosen once the list has them', async () => {
  const { ask, settled } = await openCounter();
  const choose = jest.fn();
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  // Has to come before the render, because AddGoodsBar checks the permission only when it is
  // mounted.
  resetPermissionList([CodeMappingCodePermission[Permission.PERMISSION_GOODS_ADD]]);
  render(
    <NavigationContext.Provider value={{} as PageProps['navigation']}>
      <GoodsList
        type="goodsSelect"
        classId={17}
        condition=""
        renderItem={({ productName }) => <Text>{productName}</Text>}
        onGoodsItemClick={choose}
      />
    </NavigationContext.Provider>,
  );
  await act(settled);
  screen.getByText('苹果');
  // The first load finds no ids waiting, so it must choose nothing.
  expect(choose).not.toHaveBeenCalled();

  const level = { productName: '杨梅', categoryId: 17, saleType: 2, packKind: 3, unitPrice: 9 };
  // One save creates two levels, 大 and 小. Each is a row of its own in this list, so two calls are
  // expected, in the order of the save.
  const saved = await ask('POST saas product/addProduct', {
    existLevel: true,
    uniteStock: false,
    productLevelCmdList: ['大', '小'].map((name) => ({ ...level, level: name })),
  });
  fireEvent.press(screen.getByText('新增货品'));
  const [, params] = push.mock.lastCall ?? [];
  act(() => (params as RouteParams['GoodsAdd']).onSaved?.({ ...(saved.data as SavedProduct), isNew: true }));
  await act(settled);
  // GoodsList waits 200 ms after the answer before it chooses; 250 ms outlasts that.
  await act(() => new Promise((resolve) => setTimeout(resolve, 250)));
  expect(choose.mock.calls.map(([{ productName }, isChosen]) => [productName, isChosen])).toEqual([
    ['杨梅大', true],
    ['杨梅小', true],
  ]);
});
