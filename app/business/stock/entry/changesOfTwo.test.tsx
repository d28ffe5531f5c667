import { act, fireEvent, screen } from '@testing-library/react-native';
import { PACK_KIND } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { RouteParams } from '@/core/navigation/RouteParams';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { type BatchFeeEntry, FINANCE_TYPE } from '../models';
import { enterFigure } from '../quantities/enterFigure';
import type { GoodsPutStockParams } from '../quantities/GoodsPutStockParams';
import { type InputKey, inputType } from '../quantities/inputType';

let counter: Counter;
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const close = jest.spyOn(navigatorTool, 'close').mockImplementation();

/** What the page has got that was opened last. */
const paramsOf = <Params,>() => push.mock.lastCall?.[1] as Params;

const press = (text: string) => pressText(counter, text);

beforeEach(async () => {
  jest.clearAllMocks();
  counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
});

/** A stock-in of own goods without fees, and its first goods that are weighed. */
function findOwnStockIn() {
  const { stockIns, goods } = counter.books;
  for (const stockIn of stockIns.values()) {
    if (stockIn.managerType !== 2) continue;
    const place = stockIn.lines.findIndex(({ batchItemId, weight }) => {
      const packKind = goods.find((one) => one.batchItemId === batchItemId)?.packKind;
      return packKind === PACK_KIND.san_zhuang && weight > 0;
    });
    if (place >= 0) return { stockIn, place, line: () => stockIns.get(stockIn.uuid)?.lines[place] };
  }
  throw new Error('The demo has no such stock-in');
}

/** As the page of the quantities does it. */
async function enter(place: number, type: InputKey, value: string): Promise<void> {
  const [row] = screen.getAllByText(new RegExp(`^${place + 1}\\.`));
  fireEvent.press(row);
  await act(counter.settled);
  const { goodsList, onEntered } = paramsOf<GoodsPutStockParams>();
  const rows = goodsList.map((goods, index) =>
    index === place ? enterFigure(goods, { line: 0, type }, { value }, true) : goods,
  );
  act(() => onEntered(rows));
}

test('a truck whose weight is corrected meanwhile keeps that when its number is changed', async () => {
  const { books } = counter;
  const [batch] = books.batches;
  const line = () => books.stockIns.get(batch.uuid)?.lines.find(({ number }) => number > 0);
  const known = Number(line()?.number);
  await openScreen(counter, 'SaleBatchAdd', { tag: 'edit', uuid: batch.uuid });
  Object.assign(line() ?? {}, { number: known + 1000 });
  fireEvent.changeText(screen.getByLabelText('批次号'), '77');
  await press('确定');
  expect([batch.carNo, line()?.number, close.mock.calls.length]).toEqual([77, known + 1000, 1]);
});

test('one corrects the weight while another one enters the price, or the amount', async () => {
  const { stockIn, place, line } = findOwnStockIn();
  for (const [type, value, expected] of [
    [inputType.purchaseUnitPrice, '3', { weight: 1400, price: 3, amount: 4200 }],
    [inputType.procurementCost, '700', { weight: 2400, price: 0.29, amount: 700 }],
  ] as const) {
    await openScreen(counter, 'SaleGoodAdd', { tag: 'edit', uuid: stockIn.uuid });
    await enter(place, type, value);
    Object.assign(line() ?? {}, { weight: expected.weight });
    await press('确定');
    expect(line()).toMatchObject(expected);
    screen.unmount();
  }
});

test('who has changed the same weight is asked', async () => {
  const { stockIn, place, line } = findOwnStockIn();
  await openScreen(counter, 'SaleGoodAdd', { tag: 'edit', uuid: stockIn.uuid });
  await enter(place, inputType.weight, '500');
  Object.assign(line() ?? {}, { weight: 1400 });
  await press('确定');
  screen.getByText(/有人已改为：\s.*进货重量：1400斤\s仍按您填写的保存吗/);
  expect([line()?.weight, close.mock.calls.length]).toEqual([1400, 0]);
  await press('保存');
  expect([line()?.weight, close.mock.calls.length]).toEqual([500, 1]);
});

test('a number that was refused and put back leaves that of a colleague', async () => {
  const [batch] = counter.books.batches;
  const { carNo } = batch;
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('批次号'), text);
  await openScreen(counter, 'SaleBatchAdd', { tag: 'edit', uuid: batch.uuid });
  type('77');
  counter.disturb('storage/v622/update', () => Response.json({ code: 4001, msg: '批次号重复' }));
  await press('确定');
  batch.carNo = 78;
  type(String(carNo));
  await press('确定');
  expect(screen.queryByText(/有人已改为/)).toBeNull();
  expect([batch.carNo, close.mock.calls.length]).toEqual([78, 1]);
});

test('a new fee whose answer was lost is there once, beside that of a colleague', async () => {
  const { books } = counter;
  const { stockIn } = findOwnStockIn();
  const item = books.feeItems.find(({ attribute, enable }) => attribute === '2' && enable);
  const fee: BatchFeeEntry = {
    amount: 30,
    method: 1,
    categoryId: item?.id,
    value: item?.value,
    financeType: FINANCE_TYPE.supplierAdvance,
    supplierPersonIdList: [0],
    supplierNameList: ['无货主'],
    imgs: [],
  };
  await openScreen(counter, 'SaleGoodAdd', { tag: 'edit', uuid: stockIn.uuid });
  const before = stockIn.fees.map(({ amount }) => amount);
  stockIn.fees.push({ ...fee, id: ++books.issuedIds, createUid: 4711, amount: 8 });
  await press('添加费用');
  act(() => paramsOf<RouteParams['ZYInputSpend']>().onEntered(fee));
  counter.disturb('storage/v622/update', loseAnswer);
  await press('确定');
  expect(close).not.toHaveBeenCalled();
  await press('确定');
  expect(close).toHaveBeenCalledTimes(1);
  const amounts = books.stockIns.get(stockIn.uuid)?.fees.map(({ amount }) => amount);
  expect(amounts).toHaveLength(before.length + 2);
  expect(amounts).toEqual(expect.arrayContaining([...before, 8, 30]));
});
