import { screen } from '@testing-library/react-native';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { loadOwnStockIn } from '../entry/loadStockIn';
import { FINANCE_TYPE } from '../models';

async function openReceipt(
  prepare?: (counter: Awaited<ReturnType<typeof openCounter>>, uuid: string) => unknown,
) {
  const counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
  const [stockIn] = [...counter.books.stockIns.values()].filter(
    ({ managerType, lines }) => managerType === 2 && lines.some(({ supplierId }) => supplierId === 0),
  );
  await prepare?.(counter, stockIn.uuid);
  const push = jest.spyOn(navigatorTool, 'push').mockReset();
  const navigation = await openScreen(counter, 'ZYStockDetail', { uuid: stockIn.uuid });
  const press = (text: string) => pressText(counter, text);
  return { counter, stockIn, push, navigation, press };
}

test('a stock-in has its goods with their suppliers, also those that came from nobody', async () => {
  const { stockIn } = await openReceipt();
  expect(screen.getAllByText('无货主').length).toBeGreaterThan(0);
  const reply = await loadOwnStockIn(stockIn.uuid);
  const goods = stockIn.lines.map(({ supplierId }) => ({ selectedSupplier: { personId: supplierId } }));
  expect(reply).toMatchObject({ data: { uuid: stockIn.uuid, productList: goods } });
});

test('an expense of the stall is known for what it is, though the backend sends its kind as a text', async () => {
  const { counter, stockIn } = await openReceipt();
  counter.disturb('storage/personal/view', async (answer) => {
    const reply = await (await answer()).json();
    return Response.json({ ...reply, data: { ...reply.data, financeList: [{ id: '3', financeType: '2' }] } });
  });
  const fees = [{ id: 3, financeType: FINANCE_TYPE.stallExpense }];
  expect(await loadOwnStockIn(stockIn.uuid)).toMatchObject({ data: { financeList: fees } });
});

test('while a supplier has a fee of his own for it, a stock-in can’t be changed', async () => {
  const { counter, push, press } = await openReceipt(async ({ ask, books, token }, uuid) => {
    const supplierPersonId = books.stockIns
      .get(uuid)
      ?.lines.find(({ supplierId }) => supplierId > 0)?.supplierId;
    const code = books.feeItems.find(({ dictTypeCode }) => dictTypeCode === 'accountsAct')?.code;
    const fee = { uuid, supplierPersonId, code, amount: '12.5', imgs: [], remark: '' };
    expect((await ask('POST saas batchFinance/addStorageFinance', fee, await token())).code).toBe(200);
  });
  await press('修改入库单');
  const [{ value, supplierId }] = counter.books.supplierFees.values();
  const name = counter.books.suppliers.get(supplierId)?.name;
  expect(screen.getByText(new RegExp(`入库单存在货主费用 ${name} ${value} 12.5元 `))).toBeTruthy();
  expect(push).not.toHaveBeenCalled();
});

test('a stock-in that is gone has no page', async () => {
  const { navigation } = await openReceipt(({ books }, uuid) => books.stockIns.delete(uuid));
  expect(navigation.dispatch).toHaveBeenCalledTimes(1);
});
