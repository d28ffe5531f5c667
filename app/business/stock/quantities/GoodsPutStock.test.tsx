/*
 * Drives the whole stock-in page by its keyboard labels and checks what it hands back. Each test
 * opens the screen through open, types with press, looks at the drawn cards, and compares the
 * goods that onEntered or onInterrupted received. The mocks and the counter are shared by the
 * module, so beforeEach clears onEntered and opens a fresh counter, and grants the permission
 * without which no cost inputs would appear.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton, pressText } from '@/testing/press';
import type { StockInGoodsItem } from '../models';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

const onEntered = jest.fn<void, [readonly StockInGoodsItem[]]>();
const onInterrupted = jest.fn();
let counter: Counter;

/**
 * Among them the three cover the card layouts: tomatoes are counted and weighed but priced by
 * weight, cabbage has a weight alone, peppers are priced by the piece.
 */
const tomatoes = { productId: 1, productName: '番茄', packKind: 2, numberUnit: '筐', weightUnit: '斤' };
const cabbage = { productId: 2, productName: '大白菜', packKind: 3, weightUnit: '斤' };
const peppers = { productId: 3, productName: '尖椒', packKind: 1, packWeight: 10, numberUnit: '' };

/**
 * Sale method 2 shows the costs, 1 hides them along with the supplier.
 */
const open = (goodsList: StockInGoodsItem[], stallSaleMethod: 1 | 2 = 2) =>
  openScreen(counter, 'GoodsPutStock', {
    goodsList,
    index: 0,
    stallSaleMethod,
    hasOwnSuppliers: true,
    onEntered,
    onInterrupted,
  });
/** On the keyboard that lies on top. */
const press = (...keys: string[]) => {
  // The accumulator lies over the page's own keyboard and both may carry the same label, so the
  // last match is pressed.
  for (const key of keys) fireEvent(screen.getAllByLabelText(key).slice(-1)[0], 'accessibilityTap');
};
const card = (row: number) => within(screen.getByTestId(`goods-${row}`));
/**
 * Undefined as long as nothing was handed over.
 */
const handedBack = () => onEntered.mock.lastCall?.[0];

beforeEach(async () => {
  onEntered.mockClear();
  counter = await openCounter();
  resetPermissionList([CodeMappingCodePermission[Permission.PERMISSION_PROCUREMENT_COSTS]]);
});

// The amount is first 12.05 × 2 = 24.10. Typing 25 over it turns the price into 25 / 12.05 = 2.07.
// The next key then skips row 1, and after the last amount it goes round to the first count, where
// 6 replaces 5 without touching the amount, as the goods are priced by weight.
test('the keys fill one field after another, past goods that are disabled', async () => {
  await open([tomatoes, { ...cabbage, productStatus: 0 }, peppers]);
  // Old goods may lack a unit.
  card(2).getByText('进货数量(件)');
  card(2).getByText('采购单价(元/件)');
  press('5', '下一项', '1', '2', '.', '0');
  card(0).getByText('12.0');
  press('5', '下一项', '2', '下一项');
  // Computed figures lose their zeros, and what follows replaces them.
  card(0).getByText('24.1');
  press('2', '5', '下一项', '3', '下一项', '4', '下一项', '下一项', '6', '完成入库');
  expect(handedBack()).toMatchObject([
    { purchaseNumber: '6', purchaseWeight: '12.05', purchaseUnitPrice: '2.07', purchaseAmount: '25' },
    { productStatus: 0 },
    { purchaseNumber: '3', purchaseUnitPrice: '4', purchaseAmount: '12.00' },
  ]);
});

// The sum starts from the stored 12, and 15.5 × 2 gives the 31 on the card. A sum comes back as a
// number, while typed figures are strings.
test('quantities are added up, with their terms in the remark; prices are not', async () => {
  await open([{ ...cabbage, remark: '早市', purchaseWeight: 12, purchaseUnitPrice: 2 }]);
  press('累加', '+', '3', '.', '5');
  fireEvent.press(screen.getByText('填入备注'));
  press('确定');
  card(0).getByText('15.5');
  card(0).getByText('31');
  press('下一项', '累加');
  screen.getByText('仅支持数量、重量累加');
  press('完成入库');
  expect(handedBack()).toMatchObject([
    { purchaseWeight: 15.5, weightExpression: '12+3.5', remark: '早市；12+3.5=15.5' },
  ]);
});

test('what a truck has cost is taken to the cent', async () => {
  await open([{ ...cabbage, purchaseWeight: 5000 }]);
  // The 8 would be a third decimal and is dropped. 12345.67 / 5000 = 2.469, so the price is 2.47.
  press('下一项', '下一项', ...'12345.67', '8', '完成入库');
  expect(handedBack()).toMatchObject([{ purchaseAmount: '12345.67', purchaseUnitPrice: '2.47' }]);
});

// With no quantity yet, each amount is marked as coming first. The quantities typed on the second
// round then divide it, 1000 / 400 = 2.50, instead of replacing it with quantity × price.
test('an amount that is typed before the quantity stays, and gives the price', async () => {
  const units = [{ level: 1, key: 'box', type: 1, unitName: '箱', price: 0, stock: 0 }];
  const chillies = { productId: 4, productName: '小米辣', packKind: 7, unitList: units };
  await open([cabbage, peppers, chillies]);
  press('下一项', '下一项', ...'1000', '下一项', '下一项', '下一项', ...'1200');
  fireEvent.press(card(2).getByText('采购金额(元)'));
  press(
    ...'900',
    '下一项',
    ...'400',
    '下一项',
    '下一项',
    '下一项',
    ...'40',
    '下一项',
    '下一项',
    '下一项',
    ...'30',
  );
  press('完成入库');
  expect(handedBack()).toMatchObject([
    { purchaseWeight: '400', purchaseUnitPrice: '2.50', purchaseAmount: '1000' },
    { purchaseNumber: '40', purchaseUnitPrice: '30.00', purchaseAmount: '1200' },
    { unitList: [{ stock: '30', price: '30.00', purchaseAmount: '900' }] },
  ]);
});

// Saving from the question takes the same way as 完成入库, so the figures arrive in onEntered.
test('the cross asks before typed figures are lost', async () => {
  const { dispatch } = await open([cabbage]);
  press('4', '0');
  await pressButton(counter, '关闭');
  expect(dispatch).not.toHaveBeenCalled();
  await pressText(counter, '保存');
  expect(handedBack()).toMatchObject([{ purchaseWeight: '40' }]);
});

// Two inputs remain, so the second 下一项 returns to the count. The stored amount of 7 must survive
// although nobody sees it.
test('on consignment there are quantities alone', async () => {
  await open([{ ...tomatoes, purchaseAmount: 7 }], 1);
  expect(screen.queryByText(/采购/)).toBeNull();
  expect(screen.queryByText('无货主')).toBeNull();
  press('下一项', '8', '下一项', '9', '完成入库');
  expect(handedBack()).toMatchObject([{ purchaseNumber: '9', purchaseWeight: '8', purchaseAmount: 7 }]);
});

test('figures aren’t lost when the login ends', async () => {
  await open([cabbage]);
  press('1', '4', '0', '0');
  // The event comes from outside React, so act lets its updates finish before the check.
  act(() => deviceEvents.emit('resetVrnStore'));
  expect(onInterrupted).toHaveBeenCalledWith([expect.objectContaining({ purchaseWeight: '1400' })]);
});
