import { act, screen } from '@testing-library/react-native';
import { deleteGoods } from '@/business/goods/edit/goodsEditModel';
import { deleteBatch } from '@/business/stock/receiptDetail/deleteBatch';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { type Counter, loseAnswer, openCounter, refuse } from '@/testing/openCounter';
import { pressText } from '@/testing/press';
import { settleForm } from '@/testing/settleForm';
import { take } from '@/testing/take';
import { openForm, type TestForm, testForms } from '@/testing/testForms';

type Books = Counter['books'];

/** Of the truck that is deleted. It lay above the form. */
const detailPage = { dispatch: () => undefined, isFocused: () => true } as never;

async function fillIn(form: TestForm) {
  const counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
  await openForm(counter, form, { below: ['CashHome'] });
  await settleForm(counter);
  await take(form.fill('77'), async () => {});
  return { ...counter, send: () => pressText(counter, form.send) };
}

test.each<[string, TestForm, (books: Books) => unknown[], (books: Books) => Promise<unknown>]>([
  [
    'a truck',
    testForms['a truck'],
    ({ batches }) => batches,
    ({ batches }) => deleteBatch(detailPage, batches.at(-2)?.uuid ?? ''),
  ],
  [
    'new goods',
    testForms['new goods'],
    ({ products }) => products,
    ({ products }) => deleteGoods(products.at(-1)?.id ?? 0, false),
  ],
])(
  '%s without an answer comes in once, though another one was deleted meanwhile',
  async (_, form, read, remove) => {
    const { books, disturb, send } = await fillIn(form);
    disturb(form.path, loseAnswer);
    await send();
    const before = read(books).length;
    await act(() => remove(books));
    expect(read(books)).toHaveLength(before - 1);
    // Whoever reads that the truck's number is taken by now would press once more.
    for (const _press of [1, 2]) await send();
    expect(read(books)).toHaveLength(before - 1);
  },
);

test.each<[string, TestForm]>([
  ['goods', testForms['changed goods']],
  [
    'a fee',
    {
      ...testForms['a fee'],
      params: (counter) => ({ ...testForms['a fee'].params(counter), id: 1 }),
      path: 'batchFinance/update',
    },
  ],
])('changes of %s are saved though there is no token', async (_, form) => {
  const { breakDown, requests, send } = await fillIn(form);
  breakDown('system/idempotent/get', refuse);
  await send();
  expect(requests.filter(({ path }) => path === form.path)).toHaveLength(1);
  screen.unmount();
});
