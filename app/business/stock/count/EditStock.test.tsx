import { act, fireEvent, screen } from '@testing-library/react-native';
import { inOnePiece } from '@/common/component/texts/inOnePiece';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { getStockProductList } from '../requests';
import type { CountedGoods } from './EditStockParams';
import { createCells, createCountItem } from './stockInputs';

let counter: Counter;
const close = jest.spyOn(navigatorTool, 'close').mockImplementation();

const press = (...keys: string[]) => {
  for (const key of keys) fireEvent(screen.getByLabelText(key), 'accessibilityTap');
};
const confirm = async (key: string) => {
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 3000);
  press(key);
  await act(counter.settled);
};

/** Own goods as their list has them. */
async function findGoods(packKind: number): Promise<CountedGoods> {
  const reply = await getStockProductList({ saleType: 2, withStock: true });
  const row = reply.code === 200 && reply.data.find((one) => one.packKind === packKind);
  if (!row) throw new Error(`No own goods of the pack kind ${packKind}`);
  return { ...row, batchItemId: row.productId ?? 0, batchId: 0 };
}
const stockOf = ({ batchItemId }: CountedGoods) =>
  counter.books.goodsOnSale.get(Number(batchItemId))?.[0].stock.number;

beforeEach(async () => {
  close.mockClear();
  counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
});

test('a count is typed with its difference in view, and sets the stock', async () => {
  const goods = await findGoods(1);
  const before = Number(stockOf(goods));
  await openScreen(counter, 'EditStock', { goods });
  press('1', '2');
  screen.getByText(new RegExp(`${inOnePiece('盘点差额')}：${12 - before}`));
  await confirm('确定盘点');
  expect([stockOf(goods), close.mock.calls.length]).toEqual([12, 1]);
});

test('a loss whose answer is lost is booked once, also by whoever leaves and enters it again', async () => {
  const goods = await findGoods(1);
  const before = Number(stockOf(goods));
  const { unmount } = await openLoss(goods);
  await confirm('确定报损');
  screen.getByText('请先输入重量或数量！');
  press('3');
  counter.disturb('stock/v782/lostStock', loseAnswer);
  await confirm('确定报损');
  expect([stockOf(goods), close.mock.calls.length]).toEqual([before - 3, 0]);
  unmount();
  await openLoss(goods);
  press('3');
  await confirm('确定报损');
  expect([stockOf(goods), close.mock.calls.length]).toEqual([before - 3, 1]);
});

test('a loss takes the place of an unanswered one only for the same goods, not for another level of them', async () => {
  const reply = await getStockProductList({ saleType: 2, withStock: true });
  const rows = reply.code === 200 ? reply.data : [];
  const levels = rows.filter(({ headId, uniteStock }) => headId && !uniteStock).slice(0, 2);
  expect(levels[0].headId).toBe(levels[1].headId);
  counter.disturb('stock/v782/lostStock', loseAnswer);
  for (const row of levels) {
    const { unmount } = await openLoss({ ...row, batchItemId: row.productId ?? 0, batchId: 0 });
    press('3');
    await confirm('确定报损');
    unmount();
  }
  const written = [...counter.books.stockCounts.values()].map(({ batchItemId }) => batchItemId);
  expect(written).toEqual(levels.map(({ productId }) => productId));
});

async function openLoss(goods: CountedGoods) {
  await openScreen(counter, 'EditStock', { type: 'lostStock', goods });
  return screen;
}

test('what is sent names the goods, or the heap of several levels, and all units', () => {
  const units = [1, 2, 3].map((level) => ({ key: String(level), unitName: '箱', type: 1, level, factor: 5 }));
  const goods = { batchItemId: 7, batchId: 0, packKind: 7, unitList: units } as unknown as CountedGoods;
  const cells = createCells(goods, 'takeStock').map((cell) =>
    cell.key === 2 ? { ...cell, value: '3' } : cell,
  );
  expect(createCountItem(goods, cells, '')).toEqual({
    batchItemId: 7,
    remark: '',
    unitChangeVOS: [
      { level: 1, number: 0 },
      { level: 2, number: '3' },
      { level: 3, number: 0 },
    ],
  });
  const heap = { ...goods, packKind: 3, batchId: 9, headId: 5, uniteStock: true };
  expect(createCountItem(heap, createCells(heap, 'takeStock'), '')).toEqual({
    batchId: 9,
    headId: 5,
    remark: '',
    weight: 0,
  });
});
