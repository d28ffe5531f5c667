import { screen } from '@testing-library/react-native';
import { fakeTime } from '@/testing/fakeTime';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { createFormParams, createPageParams } from '@/testing/pageParams';
import { readScreen } from '@/testing/readScreen';
import { startAnew } from '@/testing/startAnew';
import { type RouteName, routes } from './routes';

// By way of a notification, a page may lie on another one of its kind. Each shows its own, before and after.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/platform/contacts', () => ({ phoneContacts: { readAll: async () => undefined } }));
jest.mock('@/platform/webView', () => ({
  WebView: jest.requireActual('@/testing/HostedPage').HostedPage,
}));

const DAY = 86_400_000;
const SETTLED = 1000;
const time = fakeTime();

let counter: Counter;
let lower: ReturnType<typeof paramsOf>;
let upper: ReturnType<typeof paramsOf>;

const paramsOf = (one: Counter) => ({ ...createPageParams(one), ...createFormParams(one) });

/** Whoever takes the first buyer, order or truck of them gets another one. */
function turnAround({ books, ...rest }: Counter): Counter {
  const turn = <Key, Value>(map: Map<Key, Value>) => new Map([...map].reverse());
  const turned = {
    ...books,
    buyers: books.buyers.toReversed(),
    goods: books.goods.toReversed(),
    products: books.products.toReversed(),
    batches: books.batches.toReversed(),
    orders: turn(books.orders),
    memos: turn(books.memos),
    repayments: turn(books.repayments),
    stockIns: turn(books.stockIns),
  };
  return { ...rest, books: turned } as Counter;
}

beforeAll(async () => {
  counter = await openCounter({ orders: 60 });
  const [now, before] = [1, -5].map((days) => ({
    startDate: Date.now() + (days - 2) * DAY,
    endDate: Date.now() + days * DAY,
  }));
  const saleOf = ({ books }: Counter) => {
    const [line] = [...books.orders.values()].flatMap(({ calculationItemList }) => calculationItemList);
    return { batchItemId: line.batchItemId, startDate: 0, endDate: now.endDate };
  };
  const [other, colleague] = [turnAround(counter), { type: 'classesOnDutyEmploy', employUid: 2 }];
  lower = { ...paramsOf(counter), GoodsSaleDetail: [saleOf(counter)], BatchCountV630: [{ type: 0 }] };
  upper = {
    ...paramsOf(other),
    GoodsSaleDetail: [saleOf(other)],
    BatchCountV630: [{ type: 0, supplierPersonId: counter.books.batches[0].supplierId }],
    EmployeeDetail: [{ id: 3 }],
    ModifyEmployeeFormPage: [{ tag: 'edit', id: 3 }],
    RepayList: [before],
    BatchOrderList: [before],
    RepayRecord: [colleague],
    EmployeeClassesDetail: [colleague],
    ClassesBillStatistic: [colleague],
    ClassesCount: [{ handIdList: [counter.books.shifts[0].id] }],
    RevenueManage: [{ title: '费用', query: { dictTypeCode: 'accountsAct', attribute: 1 } }],
  };
});

const open = async (name: RouteName, params: object) => {
  const page = await openScreen(counter, name as 'Message', { ...params } as Record<string, unknown>);
  await time.pass(counter, SETTLED);
  return page;
};

/** Their pages are the backend's, each in a view of its own. */
const hosted = /Web$|^OrderDetail$/;
const names = (Object.keys(routes) as RouteName[]).filter((name) => !hosted.test(name));

test.each(names)('%s', async (name) => {
  const [params] = lower[name] ?? [];
  const [other] = upper[name] ?? [];
  // Without parameters all pages of a kind are the same.
  if (!params || !other) return;
  time.rewind();
  await startAnew(counter);
  const { cover } = await open(name, params);
  const below = screen;
  const own = readScreen(below).page;
  const uncover = cover(name);
  await open(name, other);
  screen.unmount();
  uncover();
  await time.pass(counter, SETTLED);
  expect(readScreen(below).page).toEqual(own);
});
