/*
 * Runs the pages for adding and changing goods against a real store, pressing their keys as a
 * cashier would. Sending is cut off at ShopAction: each line is kept in sent, and a test decides
 * through succeed when, or whether, it reaches the cart. Backend calls are spied on with answers
 * chosen by each test, some held back to arrive between two key presses. openPage makes a new
 * store every time, while the last gross weight outlives a page and is reset before each test.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { apiService } from '@/core/api/apiService';
import type { ReturnCost } from '@/core/api/cashierApi';
import { CashType } from '@/core/CashType';
import { OpenPage, OpenPageContext } from '@/core/navigation/OpenPage';
import type { PagePropsWith } from '@/core/navigation/pageProps';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore, RootState } from '@/core/store/types';
import { appActionTypes } from '@/login/appActionTypes';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { ScaleModule } from '@/platform/scale';
import { setUpStall } from '@/testing/setUpStall';
import { withGoodsLines } from '../cart/contentMap';
import { type EnteredGoods, setLastGoodsGrossWeight } from '../cart/goodsInputItems';
import { ShopAction } from '../cart/ShopAction';
import { createShopGoodsModelWithGoodsModel } from '../cart/ShopDataHandle';
import { GoodsEditItemType, initialShopModel, SHOP_ACTION_TYPES, type ShopGoodsModel } from '../cart/state';
import { saveOrderCache } from '../checkout/lastPrice';
import { initialCashModel } from '../checkout/state';
import { CashGoodsAdd, type CashGoodsAddParams } from './CashGoodsAdd';
import { CashGoodsUpdate } from './CashGoodsUpdate';
import { GoodsEntry } from './GoodsEntry';

// Both modules become silent stubs, so that no test plays a clip or speaks.
jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/platform/speech', () => ({ speak: jest.fn() }));

/**
 * The goods below build on these and differ in packKind, which decides their cells, and in
 * batchItemId, by which prices are found. The saleType 2 of the apples makes their cost be asked
 * for on return.
 */
const greens = { productName: '小白菜', packKind: 3, batchId: 7, batchItemId: 70, unitPrice: 0.9 };
const cabbage = { ...greens, productName: '大白菜', packKind: 2, numberUnit: '袋', batchItemId: 71 };
const apples = {
  ...greens,
  productName: '苹果',
  packKind: 1,
  numberUnit: '箱',
  batchItemId: 72,
  saleType: 2,
};
/**
 * Spread from the apples, so they have saleType 2 as well and take part in returns with a cost.
 */
const mushrooms = { ...apples, productName: '香菇', packKind: 7, batchItemId: 73, numberUnit: '箱' };

/**
 * Serves as the dispatch of the navigation, so a call to it means that the page closes.
 */
const pop = jest.fn();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
let store: AppStore;

/** A line on its way to the cart, and the way to answer for the backend. */
let sent: { cells: Record<string, unknown>; succeed: () => void }[];
/**
 * Takes the place of both addGoods and updateGoods. It notes the line and does nothing else, which
 * leaves the page waiting as it would for a slow backend.
 */
const keepSent = (
  goods: EnteredGoods,
  items: ShopGoodsModel['productInputInfoList'],
  ruleId?: string | number | null,
  done = () => {},
) => {
  // Plays the successful answer: first the line enters the contentMap of the current state, then
  // done tells the page. A test that does not call it leaves the line unanswered.
  const succeed = () => {
    const { shop } = store.getState();
    const line = createShopGoodsModelWithGoodsModel(goods, items, ruleId);
    const contentMap = withGoodsLines(shop.contentMap, line, [line]);
    store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_UPDATE, data: { ...shop, contentMap } });
    done();
  };
  // Cells are kept by key, so a test can name just those it cares about.
  sent.push({ cells: Object.fromEntries(items.map(({ key, value }) => [key, value])), succeed });
  return async () => {};
};

beforeEach(() => {
  jest.useFakeTimers();
  sent = [];
  // Leaves the implementations alone and empties the call lists, which the counts in the tests
  // rely on.
  jest.clearAllMocks();
  setUpStall({ enableTruckWeight: 'true', enableOrderAddition: '1', orderItemRemark: 'true' });
  jest.spyOn(ShopAction, 'addGoods').mockImplementation(keepSent);
  jest.spyOn(ShopAction, 'updateGoods').mockImplementation(keepSent);
  jest.spyOn(apiService, 'getProductStockInfo').mockResolvedValue({ code: 200, data: [] });
  jest.spyOn(apiService, 'getBasketConfigList').mockResolvedValue({ code: 200, data: [] });
  // This weight is kept outside the store. Left as it was, it could become the tare of the first
  // goods in the next test.
  setLastGoodsGrossWeight(0);
});
afterEach(() => jest.useRealTimers());

type Shop = Partial<RootState['shop']>;

/**
 * Opens a page with its own store, buyer and permissions. The initial models fill in whatever a
 * test does not set.
 */
async function openPage<Params extends object>(
  Page: ComponentType<PagePropsWith<Params>>,
  params: Params,
  { shop, buyerId = 0, isOwner = true }: { shop?: Shop; buyerId?: number; isOwner?: boolean } = {},
) {
  const { buyer } = initialCashModel;
  // Assigned to the outer variable because succeed reads and changes the store of the page opened
  // last.
  ({ store } = await createAppStore({
    shop: { ...initialShopModel, ...shop },
    cash: { ...initialCashModel, buyer: { ...buyer, buyerId } },
  }));
  // An owner holds every permission, anybody else none at all.
  resetPermissionList(isOwner ? Object.values(CodeMappingCodePermission) : []);
  const navigation = {
    dispatch: pop,
    isFocused: () => true,
  } as unknown as PagePropsWith<Params>['navigation'];
  const view = render(
    <Provider store={store}>
      <Page navigation={navigation} route={{ key: 'a', name: 'a', params }} />
      <LayerHost />
    </Provider>,
  );
  // Lets the requests made at mount settle before the test goes on.
  await act(async () => {});
  return view;
}

/**
 * The params come last, so a test can override the truck switch that is on here.
 */
const add = (params: CashGoodsAddParams, state?: Parameters<typeof openPage>[2]) =>
  openPage(CashGoodsAdd, { enableTruckWeight: true, ...params }, state);

/**
 * Presses buttons by name, one after the other. A number can be spread into it: ...'100000'
 * presses six keys.
 */
const press = (...keys: string[]) => {
  for (const name of keys) fireEvent(screen.getByRole('button', { name }), 'accessibilityTap');
};
const cell = (key: string) => screen.getByTestId(`cell-${key}`);
const hasText = (key: string, text: string) => expect(within(cell(key)).getByText(text)).toBeTruthy();
/**
 * Gives a list, so that two open pages, or a page with no selected cell, show up in the result.
 */
const selected = () =>
  screen
    .getAllByTestId(/^cell-/)
    .filter(({ props }) => props.accessibilityState?.selected)
    .map(({ props }) => props.testID);

it('leads through what can be typed, and round again', async () => {
  await add({ goods: cabbage });
  const way = [];
  // Each step notes the selected cell before moving on. Seven steps cover six cells and the return
  // to the first; the computed saleWeight is not among them.
  for (let step = 0; step < 7; step += 1) {
    way.push(...selected());
    press('下一项');
  }
  expect(way.map((name) => name.replace('cell-', ''))).toEqual([
    'saleNumber',
    'tareWeight',
    'grossWeight',
    'unitPrice',
    'ice_exclude',
    'unitPackPrice',
    'saleNumber',
  ]);
});

it('takes figures, computes the net weight and the average, and closes once when the line is in the cart', async () => {
  const callBack = jest.fn();
  await add({ goods: cabbage, callBack });
  press('3', '下一项', '1', '下一项', '2', '6', '下一项', '1', '.', '5');
  // A tare of 1 and a gross of 26 leave 25, doubled from 公斤 to 斤 as 50. Over 3 packs that is 16.67
  // each.
  hasText('saleWeight', '50');
  expect(screen.getByTestId('average-weight').props.children).toBe('16.67');
  // The keyboard drops a second press at once, the page a later one that comes while it slides away.
  press('确定', '确定');
  expect(sent).toHaveLength(1);
  expect(sent[0].cells).toMatchObject({ saleNumber: '3', saleWeight: 50, unitPrice: '1.5' });
  // Only now is the line in the cart, and from here on the page may close.
  act(() => sent[0].succeed());
  // Waits until the keyboard accepts 确定 again, so that the next press tests the page and not the
  // keyboard.
  jest.advanceTimersByTime(1300);
  press('确定');
  expect(sent).toHaveLength(1);
  expect(pop).toHaveBeenCalledTimes(1);
  expect(callBack).toHaveBeenCalledTimes(1);
});

/**
 * Two open pages with separate marks, given to the two copies below as their contexts.
 */
const pages = [new OpenPage(), new OpenPage()];
/**
 * Draws both pages at once with the same goods, as when one lies above the other. In lists of
 * matches index 0 is the lower page and 1 the upper.
 */
const BothPages = (page: PagePropsWith<CashGoodsAddParams>) =>
  pages.map((open) => (
    <OpenPageContext key={open.mark} value={open}>
      <CashGoodsAdd {...page} />
    </OpenPageContext>
  ));

it('leaves the goods alone that are entered on the page below', async () => {
  await openPage(BothPages, { enableTruckWeight: true, goods: apples });
  const pressAbove = (name: string) =>
    fireEvent(screen.getAllByRole('button', { name })[1], 'accessibilityTap');
  const numbers = () =>
    screen.getAllByTestId('cell-saleNumber').map((one) => within(one).queryByText('12') !== null);
  pressAbove('1');
  pressAbove('2');
  // The digits pressed above show up there alone; the same cell below must not have taken them.
  expect(numbers()).toEqual([false, true]);
});

it('so does the scale', async () => {
  jest.spyOn(ScaleModule, 'getConnectStatus').mockResolvedValue(true);
  await openPage(BothPages, { enableTruckWeight: true, goods: greens });
  const type = appActionTypes.USER_SCALE_STATUS_CHANGE;
  // Tells the store that a scale is in use and connected, which the pages need before they offer
  // 读磅.
  act(() => void store.dispatch({ type, enable: true, isDeviceConnected: true }));
  // Moves both pages to the gross weight. Were only the upper one there, the lower could not take
  // the weight by mistake and the test would prove nothing.
  for (const next of screen.getAllByRole('button', { name: '下一项' })) fireEvent(next, 'accessibilityTap');
  expect(selected()).toEqual(['cell-grossWeight', 'cell-grossWeight']);
  await act(async () => {});
  act(() => deviceEvents.emit('onScaleValueNotify', '12 kg'));
  // Both bars get the reading of 12 kg, but just the upper one is told to enter it.
  fireEvent.press(screen.getAllByText('读磅')[1]);
  const weights = screen
    .getAllByTestId('cell-grossWeight')
    .map((one) => within(one).queryByText('12') !== null);
  expect(weights).toEqual([false, true]);
});

it('keeps every figure when a line is refused', async () => {
  await add({ goods: apples });
  // 100000 lies above the limit of 99999.99, so nothing is sent and the figure stays as typed.
  press(...'100000', '确定');
  expect(toast).toHaveBeenCalledWith('数量不能大于99999.99');
  expect(sent).toHaveLength(0);
  hasText('saleNumber', '100000');
  jest.advanceTimersByTime(1300);
  // Taking off one digit makes 10000, which passes. The page still stays open with its figures,
  // since succeed is not called.
  press('回退', '确定');
  expect(sent[0].cells.saleNumber).toBe('10000');
  expect(pop).not.toHaveBeenCalled();
  hasText('saleNumber', '10000');
});

// The two rows differ only in isEmpty. With lines in the cart the gross weight of 1500 becomes the
// next tare; an empty cart starts again from 0.
it.each([
  {
    name: 'the truck’s last weight',
    goods: greens,
    isEmpty: false,
    gross: '1500',
    next: greens,
    tare: '1500',
  },
  { name: 'nothing in an empty cart', goods: greens, isEmpty: true, gross: '1500', next: greens, tare: '0' },
])('the next goods start with $name', async ({ goods, isEmpty, gross, next, tare }) => {
  const first = await add({ goods }, { shop: { isEmpty: false } });
  // A tare of 300 and a gross of 1500 leave 1200, which doubled gives the 2400 checked next.
  press('3', '0', '0', '下一项', ...gross, '确定');
  expect(sent[0].cells.saleWeight).toBe(2400);
  act(() => sent[0].succeed());
  // The first page has to be gone before the next opens, or the cells of both would be found.
  first.unmount();
  await add({ goods: next }, { shop: { isEmpty } });
  hasText('tareWeight', tare);
});

it('forgets the truck after goods that are not weighed on it', async () => {
  // Sets the remembered weight directly. Adding the apples has to wipe it, so that the greens
  // start at 0 although the cart is not empty.
  setLastGoodsGrossWeight(1500);
  const first = await add({ goods: apples }, { shop: { isEmpty: false } });
  press('1', '确定');
  act(() => sent[0].succeed());
  first.unmount();
  await add({ goods: greens }, { shop: { isEmpty: false } });
  hasText('tareWeight', '0');
});

it('weighs no truck in a stall that has no scale for them, though the cashier uses one in another stall', async () => {
  // Gives the stall pack weights but no truck scale. The page is still opened with
  // enableTruckWeight on, and the setting of the stall has to win.
  setUpStall({ nonFixedProductSupportPackWeight: '1' });
  await add({ goods: cabbage, nonFixedProductSupportPackWeight: true });
  press('3', '下一项', '2', '5');
  // 3 packs of 25 make 75.
  hasText('saleWeight', '75');
  // The cell is selected afresh, so 4 replaces the 3 instead of making 34, and 4 times 25 is 100.
  fireEvent.press(cell('saleNumber'));
  press('4');
  hasText('saleWeight', '100');
  expect(screen.queryByTestId('cell-grossWeight')).toBeNull();
});

it('starts with the price that this buyer paid last', async () => {
  setUpStall({ autoSetBuyerLastPrice: 'true' });
  // The price is stored for item 72 and buyer 5. Opened for that buyer, the apples start at 81.5;
  // with no buyer they show their own 0.9.
  saveOrderCache([{ batchItemId: 72, extend3: '元/箱', unitPrice: '81.5' }], 5);
  const first = await add({ goods: apples }, { buyerId: 5 });
  hasText('unitPrice', '81.5');
  first.unmount();
  await add({ goods: apples });
  hasText('unitPrice', '0.9');
});

describe('returned goods', () => {
  // The cost most of these tests answer with. Type 0 makes it a price per pack.
  const cost: ReturnCost = { costUnitPrice: 33.6, purchaseUnitType: 0, unitKey: '', unitList: [] };
  const shop = { cashType: CashType.returnGood };

  it('get their cost while one types, and no digit is lost', async () => {
    let answer = (_: { code: 200; data: ReturnCost }) => {};
    // Holds the answer back until the test gives it, here between the digits 1 and 2.
    jest.spyOn(apiService, 'getReturnProductCost').mockReturnValue(
      new Promise((resolve) => {
        answer = resolve;
      }),
    );
    // The apples have a basket type, yet a return offers no cell for baskets.
    await add({ goods: { ...apples, basketType: 1 } }, { shop });
    press('1');
    await act(async () => answer({ code: 200, data: cost }));
    press('2');
    // Reading 12 proves that the late cost neither cleared the cell nor made the second digit
    // start a new number.
    hasText('saleNumber', '12');
    hasText('returnGood', '33.6');
    expect(screen.queryByTestId('cell-basketCount')).toBeNull();
    press('确定');
    expect(sent[0].cells).toMatchObject({ saleNumber: '12', returnGood: 33.6 });
  });

  // The cashier here may not see costs, so nothing on the page would show that one is lacking. It
  // has to be fetched in time or asked about.
  it('never go out without their cost unseen', async () => {
    const ask = jest.spyOn(apiService, 'getReturnProductCost');
    const refusal = { code: 503, msg: '系统维护中' } as const;
    // The first request is refused and the second brings the cost, so the line goes out with 33.6
    // and no question.
    ask.mockResolvedValueOnce(refusal).mockResolvedValueOnce({ code: 200, data: cost });
    const first = await add({ goods: apples }, { shop, isOwner: false });
    press('1', '确定');
    await act(async () => {});
    expect(sent.map(({ cells }) => cells.returnGood)).toEqual([33.6]);
    first.unmount();

    ask.mockResolvedValue(refusal);
    await add({ goods: apples }, { shop, isOwner: false });
    press('1', '确定');
    await act(async () => {});
    expect(sent).toHaveLength(1);
    expect(screen.getByText('未能获取货品成本，仍要退货吗？')).toBeTruthy();
    // The keyboard has a 确定 of its own; the last match is the one in the popup.
    fireEvent.press(screen.getAllByText('确定').slice(-1)[0]);
    // Once the cashier agrees, the line goes out without a cost.
    expect(sent.map(({ cells }) => cells.returnGood)).toEqual([33.6, undefined]);
  });

  it('are asked about after one try when nobody tells their cost', async () => {
    jest.spyOn(apiService, 'getReturnProductCost').mockReturnValue(new Promise(() => {}));
    await add({ goods: apples }, { shop });
    // The promise above does not settle, so 确定 must not wait for it for good: after 15 seconds the
    // question is there. Refusing it sends nothing.
    press('1', '确定');
    await act(() => jest.advanceTimersByTimeAsync(15_000));
    expect(screen.getByText('未能获取货品成本，仍要退货吗？')).toBeTruthy();
    fireEvent.press(screen.getByText('取消'));
    expect(sent).toEqual([]);
  });

  it('have no cost when they are a supplier’s, and hide it from those who may not know', async () => {
    const ask = jest.spyOn(apiService, 'getReturnProductCost').mockResolvedValue({ code: 200, data: cost });
    const first = await add({ goods: { ...apples, saleType: 1 } }, { shop });
    // Goods with saleType 1 are not asked about at all.
    expect(ask).not.toHaveBeenCalled();
    first.unmount();
    await add({ goods: apples }, { shop, isOwner: false });
    expect(ask).toHaveBeenCalled();
    expect(screen.queryByTestId('cell-returnGood')).toBeNull();
    press('1', '确定');
    // Hidden is not left out: the cost travels with the line although the cashier has no cell for
    // it.
    expect(sent[0].cells.returnGood).toBe(33.6);
  });
});

it('a price that arrives between two digits does not part them', async () => {
  let answer = (_: { code: 200; data: { unitPrice: number; goodsSaleType: string } }) => {};
  const ask = jest.spyOn(apiService, 'getLastUnitPrice').mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await add({ goods: apples });
  fireEvent.press(screen.getByLabelText('显示上次售价'));
  // The second press comes while the first request is still open, and the count at the end shows
  // that it asked nothing.
  fireEvent.press(screen.getByLabelText('显示上次售价'));
  press('1');
  await act(async () => answer({ code: 200, data: { unitPrice: 82, goodsSaleType: '2' } }));
  press('2');
  expect(screen.getByText('82元/箱')).toBeTruthy();
  // The price caused a redraw between the two digits, which still have to form one number.
  hasText('saleNumber', '12');
  fireEvent.press(screen.getByLabelText('隐藏上次售价'));
  expect(ask).toHaveBeenCalledTimes(1);
});

it('累加 fills count and weight only, up to a limit; the next digit starts anew', async () => {
  await add({ goods: apples });
  press('5', '累加');
  // With the popup open two keyboards share the same key names. The last match belongs to the
  // popup, so these presses go there.
  const type = (...keys: string[]) => {
    for (const name of keys) {
      fireEvent(screen.getAllByRole('button', { name }).at(-1) ?? screen.root, 'accessibilityTap');
    }
  };
  // 5 and 99999 make 100004, above the limit, and the popup refuses it. Two steps back leave 999,
  // and 5 and 999 make 1004.
  type('+', ...'99999', '确定');
  expect(screen.getByText('最大值不能超过99999.99')).toBeTruthy();
  type('回退', '回退');
  fireEvent.press(screen.getByText('填入备注'));
  jest.advanceTimersByTime(1300);
  type('确定');
  hasText('saleNumber', '1004');
  expect(screen.getByText('5+999=1004')).toBeTruthy();
  // After the sum has been filled in, 回退 works on it like on typed figures: 1004 becomes 100.
  press('回退');
  hasText('saleNumber', '100');
  // The next cell is the unit price, where adding up is refused.
  press('下一项', '累加');
  expect(screen.getByText('仅支持数量、重量累加')).toBeTruthy();
  jest.advanceTimersByTime(1300);
  press('确定');
  // The remark keeps the sum as it was worked out, although the count was changed afterwards.
  expect(sent[0].cells.remark).toBe('5+999=1004');
});

describe('a line of the cart', () => {
  // Builds a line as the cart holds it, from plain keys and values. Fields in more override those
  // of the greens.
  const line = (cells: Record<string, string | number>, more: object = {}): ShopGoodsModel => ({
    ...greens,
    mapId: 7,
    id: 4,
    calculationKey: '301',
    ...more,
    productInputInfoList: Object.entries(cells).map(([key, value]) => ({
      key,
      value,
      type: GoodsEditItemType.input,
    })),
  });

  // The same stored line is opened with the switch off and on. Off, it shows the net weight and
  // has no gross cell; on, it shows gross and tare and has no cell for the pack weight.
  it.each([
    { truck: false, shown: { saleWeight: '2400', unitPrice: '1.2' }, gone: 'grossWeight' },
    {
      truck: true,
      shown: { grossWeight: '1500', tareWeight: '300', saleWeight: '2400' },
      gone: 'realPackWeight',
    },
  ])('comes back with the truck scale $truck', async ({ truck, shown, gone }) => {
    const held = line({
      tareWeight: 300,
      grossWeight: 1500,
      realPackWeight: 0,
      saleWeight: 2400,
      unitPrice: 1.2,
    });
    // A copy as text, to compare with after a key was pressed and the page closed. The page must
    // not write into the line of the cart, or closing would not undo the change.
    const before = JSON.stringify(held);
    await openPage(CashGoodsUpdate, { goods: held, enableTruckWeight: truck });
    for (const [key, text] of Object.entries(shown)) hasText(key, text);
    expect(screen.queryByTestId(`cell-${gone}`)).toBeNull();
    press('7');
    fireEvent.press(screen.getByLabelText('关闭'));
    expect(JSON.stringify(held)).toBe(before);
    expect(pop).toHaveBeenCalledTimes(1);
  });

  it('of split packs keeps its unit and a return its cost', async () => {
    // Differs from the line on purpose: the backend names a cost of 7 and unit U1, the line has
    // 6.4 and U2. What the line holds has to win, and the list only lends U2 its name 盒.
    const record = { costUnitPrice: 7, unitKey: 'U1', unitList: [{ key: 'U2', unitName: '盒' }] };
    const ask = jest.spyOn(apiService, 'getReturnProductCost').mockResolvedValue({ code: 200, data: record });
    const goods = line(
      { saleNumber: 2, unitPrice: 8, unitKey: 'U2' },
      {
        ...mushrooms,
        calculationKey: '701',
        unitKey: 'U2',
        numberUnit: '盒',
        returnPurchaseUnitPrice: 6.4,
        returnUnitKey: 'U2',
      },
    );
    await openPage(CashGoodsUpdate, { goods }, { shop: { cashType: CashType.returnGood } });
    expect(ask).toHaveBeenCalledWith({ batchId: 7, productId: 73, unitKey: 'U2' });
    hasText('saleNumber', '盒');
    hasText('returnGood', '6.4');
    hasText('returnGood', '元/盒');
    press('确定');
    expect(sent[0].cells).toMatchObject({ saleNumber: 2, unitKey: 'U2', returnGood: 6.4 });
  });
});

test('baskets that have no price are lent without a deposit', () => {
  // No page is needed here: the entry is changed directly and its cells are read back.
  const entry = new GoodsEntry({ ...apples, basketType: 1, basketUnitPrice: 15 }, null, {});
  // The null price has to become 0. Keeping the 15 of the former basket would charge a deposit for
  // one that has none.
  entry.changeBasket({ basketName: '周转箱', basketType: 3, basketUnitPrice: null });
  const basket = entry.cells
    .filter(({ key }) => key.startsWith('basket'))
    .map(({ key, value }) => [key, value]);
  expect(Object.fromEntries(basket)).toMatchObject({ basketType: '3', basketUnitPrice: '0' });
});
