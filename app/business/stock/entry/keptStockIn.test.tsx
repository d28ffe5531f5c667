import { act, fireEvent, screen } from '@testing-library/react-native';
import { supplierConstant } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import type { GoodsPutStockParams } from '../quantities/GoodsPutStockParams';
import { changeShipperNameWithLastProducts } from '../stockIn/changeShipperName';
import { configDBHandle } from '../stockIn/configDBHandle';

let counter: Counter;
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();

/** What the page has got that was opened last. */
const paramsOf = <Params,>() => push.mock.lastCall?.[1] as Params;

const press = (text: string) => pressText(counter, text);

beforeEach(async () => {
  jest.clearAllMocks();
  counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
  configDBHandle.updateOrSaveConfig(supplierConstant.enableFillLastProducts, '1');
});

/** The app is as it was opened, and the same person logs in again. */
async function endLogin(): Promise<void> {
  act(() => deviceEvents.emit('resetVrnStore'));
  screen.unmount();
  await counter.restart();
}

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
  const { goodsList, onInterrupted } = paramsOf<GoodsPutStockParams>();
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
  const [batch] = counter.books.batches.slice(known);
  expect(batch).toMatchObject({ supplierName: '王建军', carNo: 77 });
  expect(counter.books.stockIns.get(batch.uuid)?.lines).toHaveLength(goodsList.length);
  expect(counter.books.stockIns.get(batch.uuid)?.lines[0].weight).toBe(400);
  screen.unmount();

  await counter.restart();
  await openScreen(counter, 'SaleBatchAdd');
  expect(screen.queryByText('王建军')).toBeNull();
});

test('a truck whose answer was lost with the login comes in once, though it is sent the next day', async () => {
  const known = counter.books.batches.length;
  await enterTruck();
  counter.disturb('storage/v670/add', loseAnswer);
  await press('确定');
  await endLogin();

  letTimePass(24 * 3_600_000);
  await openScreen(counter, 'SaleBatchAdd');
  await press('确定');
  expect(counter.requests.filter(({ path }) => path === 'storage/v670/add')).toHaveLength(2);
  expect(counter.books.batches.slice(known)).toHaveLength(1);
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
  await press('不保存');
  screen.unmount();
  await counter.restart();
  await openScreen(counter, 'SaleGoodAdd');
  expect(screen.queryByText('1.苹果')).toBeNull();
});
