/*
 * Checks what the entry forms do if something they fill in by themselves is refused, comes late or
 * gets no answer: the way to share the fees, the supplier's last goods, the number of his next
 * batch. A test disturbs the request by its path before the form sends it, then works through the
 * buttons. `push` is mocked, so `answer` presses a button and calls the callback that the next
 * page would have got. The outcome is read from the texts on the screen, from the requests that
 * were sent and from the books.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { supplierConstant } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { createStallExpense } from '@/testing/createStallExpense';
import { type Counter, loseAnswer, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { CAPITATION_WAY, type StockInGoodsItem } from '../models';
import { changeShipperNameWithLastProducts } from '../stockIn/changeShipperName';
import { configDBHandle } from '../stockIn/configDBHandle';

let counter: Counter;
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
/**
 * The presses wait for one another, because a later text may only appear through an earlier press.
 */
const press = async (...texts: string[]) => {
  for (const text of texts) await pressText(counter, text);
};
/**
 * Looks at what was sent, not at what was accepted: a request that is refused would count, too.
 */
const hasBooked = () => counter.requests.some(({ path }) => path === 'storage/v670/add');

beforeEach(async () => {
  jest.clearAllMocks();
  counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
  configDBHandle.updateOrSaveConfig(supplierConstant.enableFillLastProducts, '1');
});

/** What the page would get that a button leads to. */
async function answer(button: string, name: string, value: unknown): Promise<void> {
  await press(button);
  const params = push.mock.lastCall?.[1] as Record<string, (value: unknown) => void>;
  act(() => params[name](value));
}

test('fees aren’t shared by amount because nobody knows how the stall shares them', async () => {
  const { books } = counter;
  const apples = books.goods.find(({ productName }) => productName === '苹果');
  const { productId, productName, packKind, packWeight } = apples ?? {};
  const row = { productId, productName, packKind, packWeight };
  const known = books.stockIns.size;
  // This has to stand before the form opens, as `useCapitationWay` asks for the last way once on
  // opening. Refused, it leaves the way unknown instead of falling back to sharing by amount.
  counter.disturb('storage/last/batch/capitationWay', refuse);
  await openScreen(counter, 'SaleGoodAdd');
  await answer('添加货品', 'onGoodsChosen', [{ ...row, purchaseNumber: 3 }]);
  await answer('添加费用', 'onEntered', createStallExpense(books));
  expect(screen.getByText(/^成本均摊方式/)).toBeTruthy();
  screen.getByText('请选择');
  await press('确定');
  expect(hasBooked()).toBe(false);
  await press('按数量均摊成本', '确定');
  expect([...books.stockIns.values()].slice(known)).toMatchObject([
    { capitationWay: CAPITATION_WAY.byNumber, fees: [{ amount: 30 }] },
  ]);
});

test('who may not see the fees leaves the stall’s way to share them as it was, though it came late', async () => {
  const { books, requests } = counter;
  const mayBring = CodeMappingCodePermission[Permission.PERMISSION_BATCHMANGEMENT_ADD];
  // With this permission alone the user may add a stock-in but doesn't see the fees, so `settle`
  // can't ask him and looks the way up again.
  resetPermissionList([mayBring]);
  // All of them get the same way, so the answer is by weight whichever stock-in counts as the
  // last.
  for (const stockIn of books.stockIns.values()) stockIn.capitationWay = CAPITATION_WAY.byWeight;
  const path = 'storage/last/batch/capitationWay';
  counter.disturb(path, refuse);
  await openScreen(counter, 'SaleGoodAdd');
  const [{ productId, productName, packKind, packWeight }] = books.goods;
  await answer('添加货品', 'onGoodsChosen', [
    { productId, productName, packKind, packWeight, purchaseNumber: 3 },
  ]);
  // The network is gone for a while.
  for (let tries = 0; tries < 3; tries += 1) counter.disturb(path, loseAnswer);
  // Lost answers differ from a refusal here: after a refusal `lookAgain` would go on with sharing
  // by amount and book the goods. Without an answer it gives nothing, so this press only shows the
  // message; the next one gets the real way and books.
  await press('确定');
  expect(hasBooked()).toBe(false);
  screen.getByText('网络异常,请稍后重试');
  await press('确定');
  expect([...books.stockIns.values()].at(-1)).toMatchObject({ capitationWay: CAPITATION_WAY.byWeight });
  expect(requests.filter((request) => request.path === 'storage/v670/add')).toHaveLength(1);
});

test('a truck isn’t booked as empty because its supplier’s last goods are missing', async () => {
  counter.disturb('batch/last/batch/products/801', refuse);
  await openScreen(counter, 'SaleBatchAdd');
  const choice = changeShipperNameWithLastProducts({ value: '王建军', id: 801, stallSaleMethod: 1 });
  await act(async () => void (await counter.store.dispatch(choice)));
  await act(counter.settled);
  screen.getByText('系统繁忙');
  // Whatever is chosen takes their place.
  await press('添加货品');
  screen.getByText('该货主的上次货品还没有带出，仍要继续吗？');
  expect(push).not.toHaveBeenCalled();
  // Cancelling settles nothing for good: the same question has to come again when the truck is to
  // be saved.
  await press('取消', '确定');
  screen.getByText('该货主的上次货品还没有带出，仍要继续吗？');
  expect(hasBooked()).toBe(false);
  // Only the first request for the goods was refused, so refreshing brings them, and the truck can
  // be booked without a further question.
  await press('取消', '重新刷新');
  screen.getByText('1.小白菜');
  await press('确定');
  expect(hasBooked()).toBe(true);
});

test('who adds goods before the supplier’s last ones have come waits for them', async () => {
  // Does nothing until the request has arrived and put its `resolve` here. That way the test
  // decides when the goods come.
  let answer = () => {};
  counter.disturb('batch/last/batch/products/801', async (reply) => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return reply();
  });
  await openScreen(counter, 'SaleBatchAdd');
  const choice = changeShipperNameWithLastProducts({ value: '王建军', id: 801, stallSaleMethod: 1 });
  await act(async () => void (await counter.store.dispatch(choice)));
  fireEvent.press(screen.getByText('添加货品'));
  expect(push).not.toHaveBeenCalled();
  answer();
  await act(counter.settled);
  const params = push.mock.lastCall?.[1] as { goodsList: StockInGoodsItem[] } | undefined;
  expect(params?.goodsList[0].productName).toBe('小白菜');
  // The press that had to wait opens the page by itself once the goods are there, and just once.
  expect(push).toHaveBeenCalledTimes(1);
});

test('nobody is asked about them over a page that he has opened meanwhile', async () => {
  let answer = () => {};
  counter.disturb('batch/last/batch/products/801', async (reply) => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    // Held back first and refused afterwards, so the failure comes while the other page lies
    // above.
    return refuse(reply);
  });
  const { cover } = await openScreen(counter, 'SaleBatchAdd');
  const choice = changeShipperNameWithLastProducts({ value: '王建军', id: 801, stallSaleMethod: 1 });
  await act(async () => void (await counter.store.dispatch(choice)));
  fireEvent.press(screen.getByText('添加货品'));
  // Covered before the answer is let go. The question may not appear over the other page, and the
  // press isn't made up for later: it takes another one after uncovering.
  const uncover = cover('Message');
  answer();
  await act(counter.settled);
  expect(screen.queryByText(/还没有带出/)).toBeNull();
  uncover();
  await press('添加货品');
  screen.getByText('该货主的上次货品还没有带出，仍要继续吗？');
});

test('who wasn’t taken as the supplier of a truck is told of, and can be taken after all', async () => {
  await openScreen(counter, 'SaleBatchAdd');
  // Without a new batch number the supplier isn't taken at all. The request that follows “重试” is
  // answered, so he and his goods come together.
  counter.disturb('batch/newCarNo', refuse);
  // The picker has closed meanwhile.
  const choice = changeShipperNameWithLastProducts({ value: '王建军', id: 801, stallSaleMethod: 1 });
  await act(async () => void (await counter.store.dispatch(choice)));
  screen.getByText('货主“王建军”没有选上：系统繁忙');
  await press('重试');
  screen.getByText('王建军');
  screen.getByText('1.小白菜');
});
