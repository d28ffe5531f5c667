/*
 * Ends the login while a stock-in form is being filled in, opens the form again and checks what
 * has survived. `counter` gives each test its books, store and requests; the tests change the
 * books directly to play a colleague. `push` is mocked, so the page behind a button doesn't open:
 * `paramsOf` reads what it would have got, and the test calls its callbacks by hand. A login ends
 * in a fixed order: the event first, then the unmount, then the restart of the counter. What
 * counts in the end is what the form shows, what the toast has told and what the books hold.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { supplierConstant } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { RouteParams } from '@/core/navigation/RouteParams';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { createStallExpense } from '@/testing/createStallExpense';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import type { GoodsPutStockParams } from '../quantities/GoodsPutStockParams';
import { changeShipperNameWithLastProducts } from '../stockIn/changeShipperName';
import { configDBHandle } from '../stockIn/configDBHandle';

let counter: Counter;
const toast = jest.spyOn(Toast, 'show');
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();

/** What the page has got that was opened last. */
const paramsOf = <Params,>() => push.mock.lastCall?.[1] as Params;

const press = (text: string) => pressText(counter, text);

// `clearAllMocks` forgets the calls but leaves `push` with its empty implementation, so the spies
// can be made once for the whole file. The setting for the last products has to be on before a
// form opens, because the tests of trucks count on goods such as “1.小白菜” right after the supplier
// is chosen.
beforeEach(async () => {
  jest.clearAllMocks();
  counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
  configDBHandle.updateOrSaveConfig(supplierConstant.enableFillLastProducts, '1');
});

/** The app is as it was opened, and the same person logs in again. */
async function endLogin(): Promise<void> {
  // The event goes out while the form is still mounted. Unmounting first would check another
  // order, in which the form is already gone when the login ends.
  act(() => deviceEvents.emit('resetVrnStore'));
  screen.unmount();
  await counter.restart();
}

/**
 * Chooses the supplier through the store instead of the picker, once the form is open to take him
 * over. Waiting until the counter has settled matters, as his last goods come with requests of
 * their own.
 */
async function enterTruck(): Promise<void> {
  await openScreen(counter, 'SaleBatchAdd');
  const choice = changeShipperNameWithLastProducts({ value: '王建军', id: 801, stallSaleMethod: 1 });
  await act(async () => void (await counter.store.dispatch(choice)));
  await act(counter.settled);
}

test('a truck that was being entered when the login ended is there again, with what was typed last', async () => {
  const known = counter.books.batches.length;
  await enterTruck();
  fireEvent.changeText(screen.getByLabelText('批次号'), '77');
  await press('1.小白菜');
  // Both come from the latest push, so this has to follow the press on the row. All rows get the
  // weight 400 below, though only the first line is checked for it.
  const { goodsList, onInterrupted } = paramsOf<GoodsPutStockParams>();
  // `endLogin` can't be used here: the page above reports its rows between the event and the
  // unmount.
  act(() => deviceEvents.emit('resetVrnStore'));
  // The page of the quantities lies above, and hears of it later.
  onInterrupted?.(goodsList.map((row) => ({ ...row, purchaseWeight: 400 })));
  screen.unmount();
  await counter.restart();

  await openScreen(counter, 'SaleBatchAdd');
  screen.getByText('王建军');
  expect(screen.getByLabelText('批次号').props.value).toBe('77');
  await press('返回');
  screen.getByText('您有内容未提交，是否保存？');
  await press('保存');
  // Cutting off the `known` first batches leaves what this test has booked. The typed text “77”
  // has to arrive as the number 77.
  const [batch] = counter.books.batches.slice(known);
  expect(batch).toMatchObject({ supplierName: '王建军', carNo: 77 });
  expect(counter.books.stockIns.get(batch.uuid)?.lines).toHaveLength(goodsList.length);
  expect(counter.books.stockIns.get(batch.uuid)?.lines[0].weight).toBe(400);
  screen.unmount();

  // Once the truck is booked, nothing of it may be kept: after another restart the new form has to
  // be empty.
  await counter.restart();
  await openScreen(counter, 'SaleBatchAdd');
  expect(screen.queryByText('王建军')).toBeNull();
});

test('a truck whose answer was lost with the login comes in once, though it is sent the next day', async () => {
  const known = counter.books.batches.length;
  await enterTruck();
  // The first sending loses its answer, so the form can't know whether the truck was booked, and
  // the login ends in that state.
  counter.disturb('storage/v670/add', loseAnswer);
  await press('确定');
  await endLogin();

  letTimePass(24 * 3_600_000);
  await openScreen(counter, 'SaleBatchAdd');
  await press('确定');
  // The two checks belong together: two requests show that the truck was really sent again, and
  // one new batch shows that the repetition wasn't booked a second time.
  expect(counter.requests.filter(({ path }) => path === 'storage/v670/add')).toHaveLength(2);
  expect(counter.books.batches.slice(known)).toHaveLength(1);
});

test('a truck that was being changed is as it was left, with what others have made of it since', async () => {
  const { batches, stockIns } = counter.books;
  const [batch, other] = batches;
  // A function rather than a value, so that each use looks the line up in the books again, even if
  // saving has put another object in its place.
  const line = () => stockIns.get(batch.uuid)?.lines.find(({ number }) => number > 0);
  const known = Number(line()?.number);
  const change = (uuid: string) => openScreen(counter, 'SaleBatchAdd', { tag: 'edit', uuid });
  await change(batch.uuid);
  fireEvent.changeText(screen.getByLabelText('批次号'), '77');
  await endLogin();
  // A colleague's changes, made straight in the books. They touch other fields than the form did,
  // so all of them can stand side by side: 77 from the form, the plate and `known + 1000` from the
  // books.
  Object.assign(line() ?? {}, { number: known + 1000 });
  batch.plateNumber = '粤B12345';

  // Nobody else's truck gets it, nor a new one.
  await change(other.uuid);
  expect(screen.getByLabelText('批次号').props.value).not.toBe('77');
  screen.unmount();
  await openScreen(counter, 'SaleBatchAdd');
  expect(screen.queryByText(batch.supplierName)).toBeNull();
  screen.unmount();

  await change(batch.uuid);
  expect(screen.getByLabelText('批次号').props.value).toBe('77');
  screen.getByText('粤B12345');
  await press('确定');
  expect(batch).toMatchObject({ carNo: 77, plateNumber: '粤B12345' });
  expect(line()?.number).toBe(known + 1000);
  screen.unmount();
  // Restoring the number may have shown a toast further up. Without this the last check would
  // count that one, too.
  toast.mockClear();
  await change(batch.uuid);
  // Who has only looked at it finds nothing restored.
  await endLogin();
  await change(batch.uuid);
  expect(toast).not.toHaveBeenCalled();
});

test('who had changed the same thing of a truck as a colleague is still asked', async () => {
  const [batch] = counter.books.batches;
  const change = () => openScreen(counter, 'SaleBatchAdd', { tag: 'edit', uuid: batch.uuid });
  await change();
  fireEvent.changeText(screen.getByLabelText('批次号'), '77');
  await endLogin();
  // Now both sides have changed the same field: 77 on the form, 78 in the books. Neither may win
  // silently, so the form asks, and “保存” puts 77 over the 78.
  batch.carNo = 78;
  await change();
  await press('确定');
  screen.getByText(/有人已改为：\s.*78/);
  await press('保存');
  expect(batch.carNo).toBe(77);
});

test('a weight that was typed over own goods is kept; whoever has only looked at them finds nothing restored', async () => {
  const { stockIns } = counter.books;
  const [stockIn] = [...stockIns.values()].filter(({ managerType }) => managerType === 2);
  const change = async () => {
    await openScreen(counter, 'SaleGoodAdd', { tag: 'edit', uuid: stockIn.uuid });
    // The label of a row is rendered as several children, so they are joined to the whole text
    // that `press` looks for. Pressing it pushes the page of the quantities, whose parameters
    // `endLoginAbove` reads next.
    await press(screen.getAllByText(/^1\./)[0].props.children.join(''));
  };
  const endLoginAbove = async (remark?: string) => {
    const { goodsList, onInterrupted } = paramsOf<GoodsPutStockParams>();
    act(() => deviceEvents.emit('resetVrnStore'));
    // Without a remark the rows go back just as they were handed out, which has to count as no
    // change. With one, each row differs.
    onInterrupted?.(remark ? goodsList.map((row) => ({ ...row, remark })) : goodsList);
    screen.unmount();
    await counter.restart();
  };
  await change();
  await endLoginAbove();
  toast.mockClear();
  await change();
  expect(toast).not.toHaveBeenCalled();
  await endLoginAbove('有点湿');
  await change();
  expect(toast).toHaveBeenCalledWith('已恢复上次未提交的内容');
  await press('确定');
  expect(stockIns.get(stockIn.uuid)?.lines[0].remark).toBe('有点湿');
});

test('a new fee of a change whose answer was lost with the login is there once', async () => {
  const { stockIns } = counter.books;
  const [stockIn] = [...stockIns.values()].filter(({ managerType }) => managerType === 2);
  const before = stockIn.fees.length;
  const change = () => openScreen(counter, 'SaleGoodAdd', { tag: 'edit', uuid: stockIn.uuid });
  await change();
  await press('添加费用');
  // The page of the fee isn't opened, so its callback is called here with a fee as if somebody had
  // entered it.
  act(() => paramsOf<RouteParams['ZYInputSpend']>().onEntered(createStallExpense(counter.books)));
  counter.disturb('storage/v622/update', loseAnswer);
  await press('确定');
  await endLogin();
  await change();
  await press('确定');
  // The fee is sent with both updates, the lost one and the one after the new login. If the
  // repetition were taken for another fee, there would be `before + 2`.
  expect(stockIns.get(stockIn.uuid)?.fees).toHaveLength(before + 1);
});

test('own goods are kept, too, until somebody drops them', async () => {
  await openScreen(counter, 'SaleGoodAdd');
  await press('添加货品');
  const { onGoodsChosen } = paramsOf<{ onGoodsChosen: (rows: object[]) => void }>();
  act(() => onGoodsChosen([{ productId: 1, productName: '苹果', packKind: 3, purchaseWeight: 1400 }]));
  await endLogin();
  await openScreen(counter, 'SaleGoodAdd');
  screen.getByText('1.苹果');
  await press('返回');
  // Dropping has to reach what is kept, not just the open form; the restart that follows would
  // otherwise bring the apples back.
  await press('不保存');
  screen.unmount();
  await counter.restart();
  await openScreen(counter, 'SaleGoodAdd');
  expect(screen.queryByText('1.苹果')).toBeNull();
});
