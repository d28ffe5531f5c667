/*
 * Follows one product through a change of its pack while it lies in the cart. The next add is
 * turned down with a message, and once the old line is deleted and the page is shown again, a new
 * line has the new pack.
 */
import { act, screen } from '@testing-library/react-native';
import { apiService } from '@/core/api/apiService';
import { PACK_KIND } from '@/core/enums';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { ShopAction } from '../cart/ShopAction';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

test('goods that got another pack while they lay in the cart are added again by the new one', async () => {
  const counter = await openCounter();
  const { ask, books, store } = counter;
  const level = { productName: '杨梅', saleType: 2, packKind: PACK_KIND.san_zhuang, unitPrice: 8 };
  // Without an id this is the body of a new product; with one it updates that product. Later
  // fields override those of the level.
  const save = (fields: object, id?: number) => ({
    existLevel: false,
    uniteStock: false,
    productLevelCmdList: [{ ...level, ...fields, productId: id }],
    id,
  });
  const { data } = await ask('POST saas product/addProduct', save({}));
  const { comeBack } = await openScreen(counter, 'CashHome');
  await act(() => counter.add('杨梅', 3));
  const box = { packKind: PACK_KIND.ding_zhuang, packWeight: 10, unitPrice: 80 };
  await ask('PUT saas product/updateProduct', save(box, data.productIdList[0]));

  const lists = jest.spyOn(apiService, 'fetchSaleAllProductList');
  await act(() => counter.add('苹果', 1));
  screen.getByText(/杨梅的包装已变更，请删除后重新添加/);
  await pressText(counter, '返回检查');
  // The apples were not added: the outdated line holds up the whole cart until it is deleted.
  expect(counter.lines().map(({ productName }) => productName)).toEqual(['杨梅']);
  await act(async () => void store.dispatch(ShopAction.deleteShopGoods(counter.lines()[0])));
  // Forgets the calls made so far, so the check below counts only what coming back to the page
  // asks for.
  lists.mockClear();
  await comeBack();
  // The tiles hold the goods by which the next line is made.
  expect(lists).toHaveBeenCalled();
  await act(() => counter.add('杨梅', 2));
  expect(counter.lines()).toMatchObject([{ productName: '杨梅', packKind: PACK_KIND.ding_zhuang }]);
  expect(books.orders.size).toBe(0);
});
