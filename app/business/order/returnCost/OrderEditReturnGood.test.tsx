/*
 * Tests the page for return costs from the outside: it stands on a stack of test pages, keys are
 * tapped by their labels, and the outcome is read from the request and from the page on top. The
 * spy on updateReturnCost gets its reply from each test that saves, so failed, successful and late
 * answers can be played through.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { apiService } from '@/core/api/apiService';
import { type ApiResult, ErrorCode } from '@/core/http/ApiResult';
import { topPage } from '@/core/navigation/pageEntries';
import { configManager } from '@/login/config/configManager';
import { openTestPages } from '@/testing/openTestPages';
import { OrderEditReturnGood } from './OrderEditReturnGood';
import type { ReturnCostItem } from './ReturnCostRow';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

const isOpen = () => topPage()?.name === 'OrderEditReturnGood';
const update = jest.spyOn(apiService, 'updateReturnCost');
const answer = (code: number) => ({ code, msg: '', data: null }) as ApiResult<unknown>;

function open(returnCostList?: ReturnCostItem[] | null) {
  // OrderDetail lies beneath the tested page, so that closing can be recognised by what is then on
  // top.
  const pages = openTestPages('OrderDetail', 'OrderEditReturnGood');
  render(<OrderEditReturnGood {...pages.topProps({ orderNo: 'A1', returnCostList })} />);
}
const type = (...keys: string[]) =>
  act(async () => {
    for (const key of keys) fireEvent(screen.getByLabelText(key), 'accessibilityTap');
  });

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  configManager.init({ config: { weight_unit: '斤' } });
});
afterEach(() => jest.useRealTimers());

const units = [
  { key: 'a', unitName: '箱' },
  { key: 'b', unitName: '盒' },
];

test('each pack kind has its unit, and untouched lines go back as they came', async () => {
  update.mockResolvedValue(answer(500));
  open([
    { productName: '苹果', packKind: '1', numberUnit: '箱', purchaseUnitType: '2', returnInventoryId: 1 },
    {
      productName: '香菇',
      packKind: 7,
      numberUnit: '箱',
      unitKey: 'b',
      unitList: units,
      returnInventoryId: 2,
    },
    { productName: '木耳', packKind: 3, purchaseUnitPrice: null, returnInventoryId: 3 },
    { productName: null, packKind: 7, unitKey: 'gone', unitList: null, returnInventoryId: 4 },
  ]);
  // Four lines give three units: the key of the last one has no unitList to be looked up in, so no
  // text beginning with 元 is expected for it.
  expect(screen.getAllByText(/^元/).map(({ props }) => props.children)).toEqual(['元/斤', '元/盒', '元/斤']);
  await type('1', '2', '.', '3', '4', '5', '下一项', '8', '回退', '确定');
  expect(update.mock.lastCall?.[0]).toEqual({
    orderNo: 'A1',
    updateList: [
      { purchaseUnitPrice: '12.34', purchaseUnitType: '2', returnInventoryId: 1 },
      { purchaseUnitPrice: '', unitKey: 'b', returnInventoryId: 2 },
      { purchaseUnitPrice: null, returnInventoryId: 3 },
      { unitKey: 'gone', returnInventoryId: 4 },
    ],
  });
  // The reply was 500, and only 200 may close the page.
  expect(isOpen()).toBe(true);
});

test('without an answer the page stays', async () => {
  update.mockResolvedValue(answer(ErrorCode.FRAM_ERROR.FATCH_ERROR));
  open(null);
  await type('确定');
  expect(isOpen()).toBe(true);
});

test('a late answer closes no other page', async () => {
  let reply = (_result: ApiResult<unknown>) => {};
  // The promise hands out its resolve function, so the test itself decides when the answer comes.
  update.mockReturnValue(new Promise((resolve) => (reply = resolve)));
  open(null);
  await type('确定');
  // Nothing was typed, so the way back asks nothing and the page is gone before the answer
  // arrives. The 200 that follows must not take OrderDetail away as well.
  fireEvent.press(screen.getByText('返回'));
  await act(async () => reply(answer(200)));
  expect(topPage()?.name).toBe('OrderDetail');
});

test('either way back asks before a cost is lost that was typed', async () => {
  // The mocked dialog is never answered, so the page has to stay open after asking once.
  const ask = jest.spyOn(Modal, 'showBlockModal').mockImplementation();
  open([{ productName: '苹果', packKind: 1, numberUnit: '箱', returnInventoryId: 1 }]);
  await type('8');
  fireEvent.press(screen.getByText('返回'));
  expect([ask.mock.calls.length, isOpen()]).toEqual([1, true]);
});
