/*
 * Opens the goods page on a test counter and follows goods from the supplier's last batch, the
 * catalogue or a search until `onChosen` gets them. `LAST_GOODS` is the request that the tests
 * disturb to decide what the supplier brought last, and when the answer comes. Each test gets a
 * counter of its own, while `onChosen` is shared.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { SearchButton } from '@/base/common/components/VRNSearch/SearchButton';
import type { SavedProduct } from '@/business/goods/models';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { topPage } from '@/core/navigation/pageEntries';
import type { RouteParams } from '@/core/navigation/RouteParams';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { settleForm } from '@/testing/settleForm';

const onChosen = jest.fn();
/**
 * 806 is the `personId` of `supplier`; both have to change together, or the disturbed answer is
 * never asked for.
 */
const LAST_GOODS = 'batch/last/batch/products/806/2';
const supplier = { personId: 806, name: '周记果品' };
let counter: Counter;

/**
 * Two pages lie below, so that going back to `SaleGoodAdd` has to pass over the one on which the
 * supplier was chosen.
 */
const open = (enableFillLastProducts: boolean) =>
  openScreen({ ...counter, below: ['SaleGoodAdd', 'addBatchShipper'] }, 'GoodsSelect', {
    tag: 'SaleGoodAdd',
    stallSaleMethod: 2,
    supplier,
    enableFillLastProducts,
    onChosen,
  });

beforeEach(async () => {
  // Without this the call from the first test would still be counted where the last one expects
  // none.
  jest.clearAllMocks();
  counter = await openCounter();
});

test('what the supplier brought last is picked at once, and all comes back as his', async () => {
  // Taken from the counter's own books, so that the last goods have an id which the catalogue
  // knows.
  const apples = counter.books.goods.find(({ productName }) => productName === '苹果');
  const last = { productId: apples?.productId, productName: '苹果', packKind: 1, productStatus: 1 };
  counter.disturb(LAST_GOODS, () => Response.json({ code: 200, data: { productList: [last] } }));
  await open(true);
  fireEvent.press(screen.getByText('香菇'));
  screen.getByText('已选2种');
  fireEvent.press(screen.getByText('选好了'));
  // The second press comes while the page is closing. `hasLeft` stops it, so the calls below hold
  // one entry and not two.
  fireEvent.press(screen.getByText('选好了'));
  expect(onChosen.mock.calls).toMatchObject([
    [
      [
        { productName: '苹果', selectedSupplier: supplier },
        { productName: '香菇', selectedSupplier: supplier },
      ],
    ],
  ]);
  expect(topPage()?.name).toBe('SaleGoodAdd');
});

test('a supplier without last goods is told of, and nobody is asked who needn’t be', async () => {
  // The page reads `reply.data.length`, so this also shows that null reaches it as an empty list.
  counter.disturb(LAST_GOODS, () => Response.json({ code: 200, data: null }));
  await open(true);
  screen.getByText('该货主无上次货品');
  screen.unmount();
  // Forgets the request of the first opening, which would otherwise be found below.
  counter.requests.length = 0;
  await open(false);
  // The check for a missing request means something only after the page has sent all that it
  // sends.
  await act(counter.settled);
  expect(counter.requests.map(({ path }) => path)).not.toContain(LAST_GOODS);
});

test('goods that are created during a search are picked', async () => {
  resetPermissionList([CodeMappingCodePermission[Permission.PERMISSION_GOODS_ADD]]);
  await open(false);
  act(() => screen.UNSAFE_getByType(SearchButton).props.onSearch('苹'));
  await act(counter.settled);
  const level = { productName: '杨梅', saleType: 2, packKind: 3, unitPrice: 9 };
  const body = { existLevel: false, productLevelCmdList: [level] };
  const { data } = await counter.ask('POST saas product/addProduct', body);
  // The page for new goods never opens: its params are caught here, and `onSaved` is called by
  // hand with goods that the counter has really stored.
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  fireEvent.press(screen.getByText('新增货品'));
  const [, params] = push.mock.lastCall ?? [];
  act(() => (params as RouteParams['GoodsAdd']).onSaved?.({ ...(data as SavedProduct), isNew: true }));
  await settleForm(counter);
  await settleForm(counter);
  expect(screen.getByTestId('picked-count')).toHaveTextContent('1');
});

test('who goes on before the last goods have come is asked', async () => {
  // Replaced by the real `resolve` once the client reads the body. Until `answer` is called the
  // request stays open, which keeps `awaitsLastGoods` true.
  let answer = (_body: string) => {};
  const late = Response.json(null);
  late.text = () => new Promise((resolve) => (answer = resolve));
  counter.disturb(LAST_GOODS, () => late);
  await open(true);
  await pressText(counter, '选好了');
  screen.getByText('该货主的上次货品还没有带出，仍要继续吗？');
  expect(onChosen).not.toHaveBeenCalled();
  // The answer comes while the question is still open. It brings no goods, so going on hands over
  // an empty list.
  answer(JSON.stringify({ code: 200, data: null }));
  await pressText(counter, '继续');
  expect(onChosen).toHaveBeenCalledWith([]);
});
