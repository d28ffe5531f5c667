/*
 * Tests how the batch order list in the store is filled, with the API call replaced by promises
 * that the tests settle by hand. Each request adds its resolver to answers, so answers[1] settles
 * the second one and replies can arrive in any order.
 */
import { apiService } from '@/core/api/apiService';
import type { OrderSummary } from '@/core/api/orderLists';
import type { ApiResult } from '@/core/http/ApiResult';
import { createAppStore } from '@/core/store/createAppStore';
import { cleanSaleOrderListData, getBatchOrderMangement } from './shiftOrderActions';

type Answer = ApiResult<OrderSummary | null>;

/**
 * Emptied before each test, so that the indexes start at 0 again.
 */
const answers: ((answer: Answer) => void)[] = [];
const request = jest
  .spyOn(apiService, 'fetchBatchSaleOrderList')
  .mockImplementation(() => new Promise((resolve) => answers.push(resolve)));

const rows = (...orderNos: string[]): Answer => ({
  code: 200,
  data: {
    saleOrderPage: { pageList: orderNos.map((orderNo) => ({ orderNo })) },
    orderCount: '12',
    saleAmount: 300.5,
    totalCreditAmount: '45.5',
  },
});

/**
 * The store is made anew, but the request counters in shiftOrderActions belong to the module and
 * run on from test to test.
 */
async function open() {
  const { dispatch, getState } = (await createAppStore()).store;
  const list = () => getState().batchOrderListReducer;
  return {
    list,
    orderNos: () => list().orderList.map(({ orderNo }) => orderNo),
    leave: () => dispatch(cleanSaleOrderListData()),
    // load() asks for the first page of the stored query, load({}, true) for the page after the
    // last one loaded.
    load: (...[change, loadMore = false]: Partial<Parameters<typeof getBatchOrderMangement>>) =>
      dispatch(getBatchOrderMangement(change ?? {}, loadMore)),
  };
}

beforeEach(() => {
  answers.length = 0;
  request.mockClear();
});

test('pages follow each other without repeats, and a refused one is asked for again', async () => {
  const { list, orderNos, load } = await open();
  const first = load({ searchType: 3, startDate: 5, endDate: 9 });
  answers[0](rows('a', 'b'));
  await first;
  // Type 3 takes its sum from totalCreditAmount, and the texts "12" and "45.5" arrive as numbers.
  expect(list()).toMatchObject({ searchType: 3, startDate: 5, orderCount: 12, saleAmount: 45.5 });

  const refused = load({}, true);
  answers[1]({ code: 500, msg: '' });
  await refused;
  // The page number stays at 1, so the next attempt asks for page 2 again.
  expect([list().pageNo, orderNos()]).toEqual([1, ['a', 'b']]);

  const second = load({}, true);
  answers[2](rows('b', 'c'));
  await second;
  // "b" comes with both pages and is kept once.
  expect([list().pageNo, orderNos()]).toEqual([2, ['a', 'b', 'c']]);
  expect(request.mock.calls.map(([, , , pageNo]) => pageNo)).toEqual([1, 2, 2]);
});

test('only the latest choice counts, and no page of the earlier one is added to it', async () => {
  const { list, orderNos, load, leave } = await open();
  const all = load();
  const settled = load({ searchType: 2 });
  // Asks for nothing, as the settled orders are still on their way; that is why only two requests
  // are counted below.
  await load({}, true);
  // The newer request is answered first, and the older answer after it must be dropped.
  answers[1](rows('settled'));
  answers[0](rows('all'));
  await Promise.all([all, settled]);
  expect([request.mock.calls.length, list().searchType, orderNos()]).toEqual([2, 2, ['settled']]);

  const late = load();
  // Leaving outdates the open request, so its answer cannot fill the cleaned list.
  leave();
  answers[2](rows('late'));
  await late;
  expect([list().searchType, orderNos()]).toEqual([1, []]);
});
