import { openCounter } from '@/testing/openCounter';
import { ShopAction } from './ShopAction';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

// Each pricing gives the lines new ids, and real backends write the same figures in other ways each time.
test.each([2, 3, 5])(
  'a line is corrected in its place, whatever has come since it was opened (%i)',
  async (rough) => {
    const { store, add, lines } = await openCounter({ rough });
    await add('黄瓜', 3);
    const [opened] = lines();
    await store.dispatch(ShopAction.chargeOrderFreeChange(5));
    await store.dispatch(ShopAction.updateGoods(opened, opened.productInputInfoList, opened.calculationKey));
    expect(lines()).toHaveLength(1);
    await store.dispatch(ShopAction.deleteShopGoods(opened));
    expect(lines()).toHaveLength(0);
  },
);
