import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { supplierConstant } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { changeShipperNameWithLastProducts, cleanBatchData } from '../stockIn/changeShipperName';
import { configDBHandle } from '../stockIn/configDBHandle';

let counter: Counter;
const close = jest.spyOn(navigatorTool, 'close').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();

beforeEach(async () => {
  jest.clearAllMocks();
  counter = await openCounter();
  configDBHandle.updateOrSaveConfig(supplierConstant.enableFillLastProducts, '1');
});

const choose = async (value: string, id: number, editBatchMode = false, stallSaleMethod = 1) => {
  const choice = { value, id, stallSaleMethod, editBatchMode };
  await act(async () => void counter.store.dispatch(changeShipperNameWithLastProducts(choice)));
  await act(counter.settled);
};
const typeNumber = (text: string) => fireEvent.changeText(screen.getByLabelText('批次号'), text);
const hint = () => screen.getByLabelText('批次号').props.placeholder;

/** The button takes no second tap for a while. */
const confirm = async () => {
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 3000);
  fireEvent.press(screen.getByText('确定'));
  await act(counter.settled);
};

const newBatches = (known: number) => counter.books.batches.slice(known);

test('a truck comes in once, with the number and the goods of its supplier, though the answer was lost', async () => {
  const known = counter.books.batches.length;
  await openScreen(counter, 'SaleBatchAdd');
  screen.getByText('请先选择货主');
  await choose('王建军', 801);
  typeNumber('7a');
  screen.getByText('1.小白菜');
  await choose('李国强', 803);
  const proposed = Number(hint());
  expect([screen.getByLabelText('批次号').props.value, proposed > 0]).toEqual(['', true]);
  expect(screen.queryByText('1.小白菜')).toBeNull();
  await choose('王建军', 801);
  expect(screen.getByLabelText('批次号').props.value).toBe('');
  await choose('李国强', 803);

  counter.disturb('storage/v670/add', loseAnswer);
  await confirm();
  expect(close).not.toHaveBeenCalled();
  await confirm();
  expect(close).toHaveBeenCalledTimes(1);
  expect(newBatches(known)).toMatchObject([{ supplierName: '李国强', carNo: proposed }]);
});

test('goods on consignment don’t stay with somebody whose goods the stall buys', async () => {
  const { suppliers, stockIns } = counter.books;
  const hasCome = (id: number) =>
    [...stockIns.values()].some(({ lines }) => lines.some(({ supplierId }) => supplierId === id));
  const newcomer = [...suppliers.values()].find((one) => one.saleType === 2 && !hasCome(one.personId));
  if (!newcomer) throw new Error('Everybody has brought something');
  await openScreen(counter, 'SaleBatchAdd');
  await choose('王建军', 801);
  screen.getByText('1.小白菜');
  await choose(newcomer.name, newcomer.personId, false, 2);
  screen.getByText('请选择货品入库');
});

test('a truck that is entered anew after a lost answer comes in once, though it is proposed the next number', async () => {
  const known = counter.books.batches.length;
  const enterTruck = async () => {
    await openScreen(counter, 'SaleBatchAdd');
    await choose('李国强', 803);
    await confirm();
    screen.unmount();
    counter.store.dispatch(cleanBatchData());
  };
  counter.disturb('storage/v670/add', loseAnswer);
  await enterTruck();
  expect(newBatches(known)).toHaveLength(1);
  await enterTruck();
  expect(newBatches(known)).toHaveLength(1);
  await enterTruck();
  expect(newBatches(known)).toHaveLength(2);
});

test('a late answer brings no goods of somebody who isn’t the supplier any more', async () => {
  let answer = () => {};
  await openScreen(counter, 'SaleBatchAdd');
  counter.disturb('batch/last/batch/products/801', async (reply) => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return reply();
  });
  for (const [value, id] of [
    ['王建军', 801],
    ['李国强', 803],
  ] as const) {
    const choice = changeShipperNameWithLastProducts({ value, id, stallSaleMethod: 1 });
    await act(async () => void (await counter.store.dispatch(choice)));
  }
  answer();
  await act(counter.settled);
  expect(screen.queryByText('1.小白菜')).toBeNull();
});

test('a stored batch keeps its number and goods under another supplier, and needs a number', async () => {
  const [batch] = counter.books.batches;
  const { carNo, uuid } = batch;
  const known = counter.books.stockIns.get(uuid)?.lines.length;
  await openScreen(counter, 'SaleBatchAdd', { tag: 'edit', uuid });
  await choose('海南南繁基地', 816, true);
  expect(Number(hint())).toBe(carNo);
  typeNumber('9');
  typeNumber('');
  await confirm();
  expect(toast).toHaveBeenCalledWith('批次号不能为空');
  typeNumber('77');
  await confirm();
  expect(batch).toMatchObject({ supplierName: '海南南繁基地', carNo: 77 });
  expect(counter.books.stockIns.get(uuid)?.lines).toHaveLength(Number(known));
});

test('a change keeps the one before it, what somebody else has entered meanwhile, and the time', async () => {
  const { books } = counter;
  const [batch] = books.batches;
  const { createTime } = batch;
  const openForm = () => openScreen(counter, 'SaleBatchAdd', { tag: 'edit', uuid: batch.uuid });
  const findBoxes = () =>
    books.stockIns.get(batch.uuid)?.lines.find(({ number }) => number > 0) ?? { number: 0 };
  await openForm();
  typeNumber('77');
  await confirm();
  screen.unmount();

  const known = findBoxes().number;
  findBoxes().number += 40;
  await openForm();
  await confirm();
  expect([batch.carNo, findBoxes().number, batch.createTime]).toEqual([77, known + 40, createTime]);
});

test('a truck that is changed above another one, as after a notification, takes and leaves no supplier there', async () => {
  const { uuid, supplierName } = counter.books.batches[1];
  await openScreen(counter, 'SaleBatchAdd');
  await choose('王建军', 801);
  typeNumber('77');
  const lower = within(screen.root);
  close.mockImplementationOnce(({ navigation }) => void navigation.dispatch(StackActions.pop()));
  await openScreen(counter, 'SaleBatchAdd', { tag: 'edit', uuid });
  screen.getByText(supplierName);
  await choose('海南南繁基地', 816, true);
  screen.getByText('海南南繁基地');
  await confirm();
  lower.getByText('王建军');
  lower.getByText('1.小白菜');
  expect(lower.getByLabelText('批次号').props.value).toBe('77');
  expect(counter.store.getState().addBatch.supplier_id).toBe(801);
});

test('a truck whose proposed number somebody else has taken meanwhile gets the next one', async () => {
  const { batches } = counter.books;
  const known = batches.length;
  await openScreen(counter, 'SaleBatchAdd');
  await choose('李国强', 803);
  const proposed = Number(hint());
  batches.push({ ...batches[0], id: 4711, uuid: '4711', supplierId: 803, carNo: proposed });
  await confirm();
  expect(toast).toHaveBeenCalledWith('该货主已有相同批次号的在售批次');
  expect(Number(hint())).toBe(proposed + 1);
  await confirm();
  expect(newBatches(known + 1)).toMatchObject([{ supplierName: '李国强', carNo: proposed + 1 }]);
});
