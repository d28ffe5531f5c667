import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { PageProps } from '@/core/navigation/pageProps';
import { deviceEvents } from '@/platform/deviceEvents';
import { openCounter } from '@/testing/openCounter';
import { GoodsList } from './GoodsList';

test('goods that were just created are chosen once the list has them', async () => {
  const { ask, settled } = await openCounter();
  const choose = jest.fn();
  const draw = (refreshKey: number) => (
    <NavigationContext.Provider value={{} as PageProps['navigation']}>
      <GoodsList
        type="goodsSelect"
        classId={17}
        condition=""
        goodsListRefreshKey={refreshKey}
        renderItem={({ productName }) => <Text>{productName}</Text>}
        onGoodsItemClick={choose}
      />
    </NavigationContext.Provider>
  );
  render(draw(0));
  await act(settled);
  screen.getByText('苹果');
  expect(choose).not.toHaveBeenCalled();

  const level = { productName: '杨梅', categoryId: 17, saleType: 2, packKind: 3, unitPrice: 9 };
  const saved = await ask('POST saas product/addProduct', {
    existLevel: true,
    uniteStock: false,
    productLevelCmdList: ['大', '小'].map((name) => ({ ...level, level: name })),
  });
  act(() => deviceEvents.emit('selectExistGoodsNote', saved.data));
  screen.rerender(draw(1));
  await act(settled);
  await act(() => new Promise((resolve) => setTimeout(resolve, 250)));
  expect(choose.mock.calls.map(([{ productName }, isChosen]) => [productName, isChosen])).toEqual([
    ['杨梅大', true],
    ['杨梅小', true],
  ]);
});
