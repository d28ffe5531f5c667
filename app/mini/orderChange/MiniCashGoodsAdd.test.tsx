/*
 * Opens the page for one line of goods, confirms it and reads the cart afterwards. The first group
 * starts from a line that is in the cart already and must come back unchanged but for its id; the
 * second starts from goods and checks which sale rule the new line gets.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createAddGoodsInputItemList } from '@/business/cashier/cart/goodsInputItems';
import { ShopAction } from '@/business/cashier/cart/ShopAction';
import type { GoodsEditItemModel } from '@/business/cashier/cart/state';
import { apiService } from '@/core/api/apiService';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

const bags = { key: 'U2', unitName: '袋', type: 0, price: 8 };

it.each([
  ['the unit of split packs', '香菇', bags, { key: 'saleNumber', value: 3 }],
  [
    'what a weight was added up from',
    '小白菜',
    null,
    { key: 'saleWeight', value: 25.5, expression: '12.5+13' },
  ],
])(
  'keeps %s when a line is opened and confirmed',
  async (_what, name, unit, typed: Partial<GoodsEditItemModel>) => {
    const counter = await openCounter();
    const list = await apiService.fetchSaleAllProductList({
      stockZoreUnShow: false,
      isMine: true,
      showSaleOut: false,
    });
    // A refused list and a missing product both end in the error below, so the test can't go on
    // without goods.
    const found = list.code === 200 && list.data?.pageList?.find(({ productName }) => productName === name);
    if (!found) throw new Error(`No ${name}`);
    // Goods without a batch are told by their category.
    const goods = { ...found, mapId: Number(found.batchId || found.categoryId) };
    // Replaces just the cell with the typed key; the others stay as they were made for the goods.
    const cells = createAddGoodsInputItemList(goods, unit, '', true).map((cell) =>
      cell.key === typed.key ? { ...cell, ...typed } : cell,
    );
    await counter.store.dispatch(ShopAction.addGoods(goods, cells, ''));
    // The id is set apart because confirming gives the line a new one.
    const [{ id, ...line }] = counter.lines();
    await openScreen(counter, 'MiniCashGoodsAdd', { goods: { id, ...line } });
    fireEvent(screen.getByRole('button', { name: '确定' }), 'accessibilityTap');
    await act(counter.settled);
    // Compares all the other fields, so a lost unit or expression would show; the next line makes
    // sure that the line really was made anew.
    expect(counter.lines()).toEqual([{ ...line, id: expect.any(Number) }]);
    expect(counter.lines()[0].id).not.toBe(id);
  },
);

// The stall's rule is 202 throughout. A remembered 201 wins over it, while 299 is no longer among
// the rules and falls back to 202.
it.each([
  ['the rule that the stall has set for them', undefined, '202'],
  ['the one that was chosen for them last', '201', '201'],
  ['the stall’s, if that one is gone', '299', '202'],
])('goods are sold by %s', async (_which, remembered, rule) => {
  const counter = await openCounter();
  const goods = { ...(await counter.findGoods('大白菜')), calculateId: '202', calculationKey: remembered };
  await openScreen(counter, 'MiniCashGoodsAdd', { goods });
  fireEvent(screen.getByRole('button', { name: '确定' }), 'accessibilityTap');
  await act(counter.settled);
  // Looks at the rule alone, but also requires that there is exactly one line.
  expect(counter.lines()).toMatchObject([{ calculationKey: rule }]);
});
