import { act, fireEvent, screen } from '@testing-library/react-native';
import { createAddGoodsInputItemList } from '../../business/cashier/cart/goodsInputItems';
import { ShopAction } from '../../business/cashier/cart/ShopAction';
import { apiService } from '../../core/api/apiService';
import { openCounter } from '../../testing/openCounter';
import { openScreen } from '../../testing/openScreen';

it('leaves split packs in the unit that they were sold in', async () => {
  const counter = await openCounter();
  const list = await apiService.fetchSaleAllProductList({
    stockZoreUnShow: false,
    isMine: true,
    showSaleOut: false,
  });
  const found = list.code === 200 && list.data?.pageList?.find(({ productName }) => productName === '香菇');
  if (!found) throw new Error('No mushrooms');
  const goods = { ...found, mapId: Number(found.batchId || found.categoryId) };
  const cells = createAddGoodsInputItemList(
    goods,
    { key: 'U2', unitName: '袋', type: 0, price: 8 },
    '',
    true,
  ).map((cell) => (cell.key === 'saleNumber' ? { ...cell, value: 3 } : cell));
  await counter.store.dispatch(ShopAction.addGoods(goods, cells, ''));
  const [line] = counter.lines();
  await openScreen(counter, 'MiniCashGoodsAdd', { goods: line });
  fireEvent(screen.getByRole('button', { name: '确定' }), 'accessibilityTap');
  await act(counter.settled);
  expect(counter.lines()).toMatchObject([{ unitKey: line.unitKey, goodsAmount: line.goodsAmount }]);
});
