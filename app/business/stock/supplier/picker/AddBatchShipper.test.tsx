import { act, fireEvent, screen } from '@testing-library/react-native';
import { configDBHandle } from '@/business/stock/stockIn/configDBHandle';
import { Loading } from '@/common/component/loading.screen/Loading';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { type Counter, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { readPickerRows, shortName } from './pickerRows';

let counter: Counter;
const close = jest.spyOn(navigatorTool, 'close').mockImplementation();
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();

beforeEach(async () => {
  jest.clearAllMocks();
  counter = await openCounter();
});

it('offers a batch the suppliers of one kind, and chooses one once', async () => {
  counter.disturb('batch/newCarNo', () => Response.json({ code: 200, data: 12 }));
  await openScreen(counter, 'addBatchShipper', { managerType: 1, stallSaleMethod: 3 });
  const wanted = screen.getByText('王建军');
  expect(screen.queryByText('周记果品')).toBeNull();
  fireEvent.press(screen.getByText('带上批次货品'));
  fireEvent.press(wanted);
  fireEvent.press(screen.getByText('李国强'));
  await act(counter.settled);
  expect(counter.store.getState().addBatch).toMatchObject({
    shipperName: '王建军',
    supplier_id: 801,
    stallSaleMethod: 1,
    enableFillLastProducts: false,
  });
  expect(close).toHaveBeenCalledTimes(1);
  expect(configDBHandle.getConfigValue('enableFillLastProducts')).toBe('0');
});

it('blocks the form, which has the former supplier still, until the new one is there', async () => {
  await openScreen(counter, 'addBatchShipper', { managerType: 1, stallSaleMethod: 1 });
  let answer: (reply: Response) => void = () => undefined;
  counter.disturb('batch/newCarNo', () => new Promise((resolve) => (answer = resolve)));
  fireEvent.press(screen.getByText('王建军'));
  await act(() => new Promise(setImmediate));
  expect([close.mock.calls.length, Loading.isShown()]).toEqual([1, true]);
  answer(Response.json({ code: 200, data: 12 }));
  await act(counter.settled);
  expect([counter.store.getState().addBatch.shipperName, Loading.isShown()]).toEqual(['王建军', false]);
});

it('shows nobody of the other kind while that is loading, nor when it fails', async () => {
  await openScreen(counter, 'addBatchShipper', { managerType: 1, stallSaleMethod: 3 });
  counter.disturb('supplier/dropDown', refuse);
  fireEvent.press(screen.getByRole('tab', { name: '自营' }));
  expect(screen.queryByText('王建军')).toBeNull();
  await act(counter.settled);
  expect(screen.queryByText('王建军')).toBeNull();
  fireEvent.press(screen.getByText('重新刷新'));
  await act(counter.settled);
  screen.getByText('周记果品');
});

it('finds nobody for own goods, or goods of nobody', async () => {
  const [onChosen, onGoodsChosen] = [jest.fn(), jest.fn()];
  const ownGoods = { managerType: 2, stallSaleMethod: 2 } as const;
  const supplier = expect.objectContaining({ name: '无货主', personId: 0 });
  await openScreen(counter, 'addBatchShipper', { ...ownGoods, onChosen });
  fireEvent.press(screen.getByText('无货主'));
  expect(onChosen.mock.calls).toEqual([[supplier]]);
  screen.unmount();
  await openScreen(counter, 'addBatchShipper', { ...ownGoods, onGoodsChosen });
  fireEvent.press(screen.getByText('无货主'));
  const choice = expect.objectContaining({ supplier, onChosen: onGoodsChosen });
  expect(push).toHaveBeenCalledWith('GoodsSelect', choice);
});

test('names are cut by whole characters, and the most frequent first ones are offered for a search', () => {
  const named = (name: string, id: number) => ({ name, id });
  const { rows, chips } = readPickerRows(
    [named('𠮷野家一二三四五六七', 1), named('王', 2), named('王五', 3)],
    true,
  );
  expect([rows[0].name, shortName(rows[1]), chips]).toEqual(['无货主', '𠮷野家一二三四五六', ['王', '𠮷']]);
});
