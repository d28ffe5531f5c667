/*
 * Changes the pack of goods while a form is open and checks that own goods aren't booked by the
 * outdated pack. Each confirmation has the form look up the product; if that is refused, the user
 * decides. The second test shows the opposite case: changing a truck sends no requests about
 * products.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { PACK_KIND } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton, pressText } from '@/testing/press';

test('goods that got another pack while they were entered don’t come in by the old one', async () => {
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  const counter = await openCounter();
  const { ask, books } = counter;
  resetPermissionList(Object.values(CodeMappingCodePermission));
  // Serves for adding and for updating. Without a `productId` the id stays undefined; with it the
  // same goods are saved again, and only the pack differs.
  const save = (packKind: number, productId?: number) => ({
    existLevel: false,
    uniteStock: false,
    productLevelCmdList: [{ productName: '杨梅', saleType: 2, packKind, productId }],
    id: productId,
  });
  const { data } = await ask('POST saas product/addProduct', save(PACK_KIND.san_zhuang));
  const [productId] = data.productIdList;
  const known = books.stockIns.size;
  const unchecked = '未能核对货品包装是否已变更，仍要保存吗？';
  // Refuses one look-up, so it has to be called again before each confirmation that should fail.
  const loseLookUp = () => counter.disturb(`product/productView/${productId}`, refuse);
  await openScreen(counter, 'SaleGoodAdd');
  // Ends with the confirmation, so calling it already tries to book the form.
  const bring = async (row: object) => {
    await pressText(counter, '添加货品');
    const params = push.mock.lastCall?.[1] as Record<string, (rows: object[]) => void>;
    act(() => params.onGoodsChosen([{ productId, productName: '杨梅', ...row }]));
    await pressText(counter, '确定');
  };

  // The form is open by now, and the row that follows still carries the old pack.
  await ask('PUT saas product/updateProduct', save(PACK_KIND.fei_ding_zhuang, productId));
  loseLookUp();
  await bring({ packKind: PACK_KIND.san_zhuang, purchaseWeight: 500 });
  screen.getByText(unchecked);
  // Cancelling books nothing. The next confirmation gets a real answer and finds the other pack,
  // which can't be overridden: the row has to be deleted.
  await pressText(counter, '取消');
  await pressText(counter, '确定');
  screen.getByText('杨梅的包装已变更，请删除该货品后重新添加');
  expect(books.stockIns.size).toBe(known);
  await pressButton(counter, '删除杨梅');
  loseLookUp();
  await bring({ packKind: PACK_KIND.fei_ding_zhuang, purchaseNumber: 50, purchaseWeight: 500 });
  screen.getByText(unchecked);
  expect(books.stockIns.size).toBe(known);
  // Here the pack is right but couldn't be checked, so saving is left to the user, and 50 pieces
  // with a weight of 500 arrive.
  await pressText(counter, '保存');
  expect([...books.stockIns.values()].at(-1)?.lines).toMatchObject([{ number: 50, weight: 500 }]);
  // Stalls have thousands of goods, and a bad network.
  expect(counter.requests.map(({ path }) => path)).not.toContain('storage/v720/productList');
});

test('whoever changes a truck isn’t asked about the packs of goods that have come in: they keep them', async () => {
  jest.spyOn(navigatorTool, 'close').mockImplementation();
  const counter = await openCounter();
  const [batch] = counter.books.batches;
  resetPermissionList(Object.values(CodeMappingCodePermission));
  await openScreen(counter, 'SaleBatchAdd', { tag: 'edit', uuid: batch.uuid });
  fireEvent.changeText(screen.getByLabelText('批次号'), '77');
  // Counted after the form has loaded, so that only the requests of the saving are looked at.
  const known = counter.requests.length;
  await pressText(counter, '确定');
  expect(batch.carNo).toBe(77);
  expect(counter.requests.slice(known).filter(({ path }) => path.startsWith('product/'))).toEqual([]);
});
