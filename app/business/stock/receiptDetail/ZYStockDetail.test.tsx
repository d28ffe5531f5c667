import { screen } from '@testing-library/react-native';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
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

test('a form gets the goods with their suppliers, also those that came from nobody', async () => {
  const { stockIn, push, press } = await openReceipt();
  expect(screen.getAllByText('无货主').length).toBeGreaterThan(0);
  await press('修改入库单');
  const [route, params] = push.mock.calls[0];
  expect(route).toBe('SaleGoodAdd');
  expect(params).toMatchObject({
    tag: 'edit',
    data: {
      uuid: stockIn.uuid,
      productList: stockIn.lines.map(({ supplierId }) => ({ selectedSupplier: { personId: supplierId } })),
    },
  });
});

test('a form knows expenses of the stall for what they are, though the backend sends their kind as a text', async () => {
  const { push, press } = await openReceipt(({ disturb }) =>
    disturb('storage/personal/view', async (answer) => {
      const reply = await (await answer()).json();
      return Response.json({
        ...reply,
        data: { ...reply.data, financeList: [{ id: '3', financeType: '2' }] },
      });
    }),
  );
  await press('修改入库单');
  const fees = [{ id: 3, financeType: FINANCE_TYPE.stallExpense }];
  expect(push.mock.calls[0][1]).toMatchObject({ data: { financeList: fees } });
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
