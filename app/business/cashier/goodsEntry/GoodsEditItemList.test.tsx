/*
 * Draws the list of cells in a test stall and checks what it reports to its callbacks and what it
 * writes into the cells it was given. Typing is played by emitting the two device events that the
 * list listens to, so no keyboard has to be drawn. The basket request is mocked and the shared
 * list of kinds is emptied before each test, so the first drawing has to load them. The clock is
 * fake because the picker limits its taps and its loading by time.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { apiService } from '@/core/api/apiService';
import { deviceEvents } from '@/platform/deviceEvents';
import { setUpStall } from '@/testing/setUpStall';
import { ConfigData } from '../cart/ConfigData';
import { type GoodsEditItemModel, GoodsEditItemType } from '../cart/state';
import { averageWeightOf } from './CellListModel';
import { GoodsEditItemList, type GoodsEditItemListProps } from './GoodsEditItemList';
import {
  type EnteredValue,
  goodsInputEditViewNextClickNoteKey,
  goodsInputEditViewValueChangeNoteKey,
} from './goodsInputEvents';

const sendNext = () => deviceEvents.emit(goodsInputEditViewNextClickNoteKey);
const sendValue = (entered: EnteredValue) => deviceEvents.emit(goodsInputEditViewValueChangeNoteKey, entered);

const { input, label, remark, none } = GoodsEditItemType;
const cell = (key: string, value: GoodsEditItemModel['value'] = 0, type: GoodsEditItemType = input) => ({
  key,
  value,
  type,
  desc: key,
});

const basketKinds = [
  { basketName: '无筐', basketType: 0, basketUnitPrice: 0 },
  { basketName: '蓝筐', basketType: 2, basketUnitPrice: 15 },
  { basketName: '黑筐', basketType: 3, basketUnitPrice: 25 },
];
const load = jest.spyOn(apiService, 'getBasketConfigList');
const select = jest.fn();
const changeBasket = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  setUpStall();
  load.mockResolvedValue({ code: 200, data: basketKinds });
  ConfigData.getIntance().basketConfigList = [];
});
afterEach(() => jest.useRealTimers());

const rules = [
  { id: 'a', desc: '按件', goodsSaleType: '2' },
  { id: 'b', desc: '按重量', goodsSaleType: '1' },
];

/**
 * The picker opens in the LayerHost, so its texts could not be found if the list were drawn alone.
 */
async function show(cells: GoodsEditItemModel[], more: Partial<GoodsEditItemListProps> = {}) {
  render(
    <>
      <GoodsEditItemList
        goodsEditItemModelList={cells}
        rules={rules}
        defaultEnableTruckWeight={false}
        defaultNonFixedProductSupportPackWeight={false}
        clickInputItem={select}
        onBasketChange={changeBasket}
        {...more}
      />
      <LayerHost />
    </>,
  );
  // Lets the mocked basket answer arrive before the test goes on; otherwise the picker would still
  // find no kinds.
  await act(async () => {});
}

// Weight divided by count, to two decimals: 50 / 3 gives 16.67. A count of 0, a missing weight or
// an ice_exclude of 20 gives '--'.
it.each([
  [{ saleWeight: 50, saleNumber: 3 }, '16.67'],
  [{ saleWeight: 50, saleNumber: 4 }, '12.50'],
  [{ saleWeight: 50, saleNumber: 3, ice_exclude: 20 }, '--'],
  [{ saleWeight: 50, saleNumber: 0 }, '--'],
  [{ saleNumber: 3 }, '--'],
])('%j weigh %s each', (values, average) => {
  expect(averageWeightOf(Object.entries(values).map(([key, value]) => cell(key, value)))).toBe(average);
});

it('stays on the only cell that can be typed into', async () => {
  await show([cell('saleNumber'), cell('saleWeight', 0, label), cell('unitKey', 0, none)]);
  act(sendNext);
  // One call in all: with no other input cell to go to, the next key must not report the same cell
  // again.
  expect(select).toHaveBeenCalledTimes(1);
});

it('begins with what the goods are sold by where that is asked for', async () => {
  const cells = [cell('saleNumber'), cell('saleWeight')];
  await show(cells, { clickItemByRule: true, defaultRule: 'b' });
  // Rule 'b' has goodsSaleType '1', by weight, so saleWeight comes first although saleNumber
  // stands before it.
  expect(select.mock.calls).toEqual([[cells[1]]]);
});

it('changes the switch that was turned, and the remark that was written, not the selected cell', async () => {
  const cells = [
    cell('isIncludeTrade', false, GoodsEditItemType.switch),
    cell('unitPrice', 5),
    cell('remark', '', remark),
  ];
  await show(cells);
  act(sendNext);
  fireEvent.press(screen.getByRole('switch'));
  act(() => sendValue({ value: '挑大的', type: remark }));
  // unitPrice is the only input cell and keeps its 5: the switch goes by its index and the remark
  // by its type.
  expect(cells.map(({ value }) => value)).toEqual([true, 5, '挑大的']);
});

describe('the baskets', () => {
  const cells = () => [cell('saleNumber'), cell('basketCount')];
  const openPicker = () => fireEvent.press(screen.getByLabelText('换筐子'));

  it('can be changed, and the line’s own kind gets today’s price at once', async () => {
    await show(cells(), { selectedBasketType: '2' });
    openPicker();
    // The line holds '2' as text and the kinds hold 2 as a number, yet they match.
    expect(changeBasket.mock.calls).toEqual([[basketKinds[1]]]);
    expect(screen.getByText('无筐')).toBeTruthy();
    fireEvent.press(screen.getByText('黑筐  25元/个'));
    expect(changeBasket).toHaveBeenLastCalledWith(basketKinds[2]);
    expect(screen.queryByText('换筐子')).toBeNull();
  });

  it('are loaded again when they are missing', async () => {
    const toast = jest.spyOn(Toast, 'show').mockImplementation();
    // The failed answer serves the first drawing; the load started by the tap gets the good one.
    load.mockResolvedValueOnce({ code: undefined, msg: '' });
    await show(cells());
    // Steps past the 3000 ms guard that the first load has started, or the tap would load nothing.
    jest.advanceTimersByTime(3000);
    openPicker();
    expect(toast).toHaveBeenCalledWith('筐子信息未加载，请稍后重试');
    await act(async () => {});
    // The tap that only showed the toast counts for the picker's own 2000 ms guard too.
    jest.advanceTimersByTime(2000);
    openPicker();
    expect(screen.getByText('蓝筐  15元/个')).toBeTruthy();
    // A line without a basket kind opens the picker at 0, and that alone reports no change.
    expect(changeBasket).not.toHaveBeenCalled();
  });
});
