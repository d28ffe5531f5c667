/*
 * Drives `AutoListView` with a loader whose answers the test holds back, so that scrolls,
 * refreshes and network changes can fall between a request and its answer. `createLoader` records
 * the requests in order, `open` renders the list, and `pages()` and `shown()` tell what was asked
 * for and which rows the list holds. Timers are fake and the connection is a spy, so nothing
 * happens by itself unless a test moves the clock or reports a network.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { FlatList, RefreshControl, Text } from 'react-native';
import { noteBooksChange } from '@/core/http/booksRevision';
import { OpenPage, OpenPageContext } from '@/core/navigation/OpenPage';
import { spyOnConnection } from '@/testing/spyOnConnection';
import { AutoListView, type AutoListViewHandle, type AutoListViewProps } from './AutoListView';
import type { Refuse } from './PagedRows';

interface Row {
  id: number | string;
}

const rows = (count: number, from = 1): Row[] => Array.from({ length: count }, (_, i) => ({ id: from + i }));

interface Call {
  page: number | string;
  arrive: (page: Row[]) => Promise<void>;
  refuse: (msg: string) => Promise<void>;
  fail: () => Promise<void>;
}

/** A loader whose pages arrive when the test says so. */
function createLoader() {
  // Requests stand here in the order they were made, so `calls[1]` is the second request, whatever
  // page it asked for.
  const calls: Call[] = [];
  const netWork = jest.fn(
    (page: number, refuse: Refuse, pageSize: number) =>
      new Promise<Row[]>((resolve, reject) => {
        // Ten rows are the usual page and go down as the bare number. Another size is spelled out:
        // page 1 with 20 rows becomes "1 of 20".
        calls.push({
          page: pageSize === 10 ? page : `${page} of ${pageSize}`,
          arrive: (found) => act(async () => resolve(found)),
          refuse: (msg) =>
            act(async () => {
              // A refusal is reported first and the promise then resolves with no rows. The list
              // has to tell this from an empty page, which would be the end of the records.
              refuse({ code: 500, msg });
              resolve([]);
            }),
          fail: () => act(async () => reject(new Error('offline'))),
        });
      }),
  );
  return { netWork, calls, pages: () => calls.map(({ page }) => page) };
}

const list = createRef<AutoListViewHandle<Row>>();
/**
 * FlatList draws ten rows at first unless told otherwise. With 30, tests can look for rows of
 * later pages such as "row 15".
 */
const open = (props: AutoListViewProps<Row>) =>
  render(
    <AutoListView
      ref={list}
      renderItem={({ id }) => <Text>row {id}</Text>}
      initialNumToRender={30}
      {...props}
    />,
  );

const scrollToEnd = () =>
  act(async () => {
    // 900 scrolled plus 600 visible make the full 1500, so the distance to the end is 0.
    fireEvent.scroll(screen.UNSAFE_getByType(FlatList), {
      nativeEvent: {
        contentOffset: { y: 900 },
        layoutMeasurement: { height: 600 },
        contentSize: { height: 1500 },
      },
    });
  });
const pull = () => act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
const isRefreshing = () => screen.UNSAFE_getByType(RefreshControl).props.refreshing;
const shown = () => list.current?.data.map(({ id }) => id);

let connection: ReturnType<typeof spyOnConnection>;
beforeEach(() => {
  jest.useFakeTimers();
  connection = spyOnConnection();
});
afterEach(() => jest.useRealTimers());

test('pages follow each other until a short one, and none is asked for twice', async () => {
  const { netWork, calls, pages } = createLoader();
  open({ netWork });
  expect(screen.getByText('正在加载...')).toBeTruthy();
  await calls[0].arrive(rows(10));
  expect(screen.getByText('正在加载中')).toBeTruthy();
  await scrollToEnd();
  // The second scroll comes while page 2 is still under way and must not ask for it again.
  await scrollToEnd();
  expect(pages()).toEqual([1, 2]);
  // Five rows are fewer than the ten asked for, which marks the end, so the next scroll asks for
  // nothing.
  await calls[1].arrive(rows(5, 11));
  await scrollToEnd();
  expect(pages()).toEqual([1, 2]);
  expect(shown()).toEqual(rows(15).map(({ id }) => id));
  expect(screen.getByText('row 15')).toBeTruthy();
  expect(screen.getByText('没有更多了')).toBeTruthy();
});

test('a failed first page shows the empty view, and pulling tries again', async () => {
  const { netWork, calls } = createLoader();
  open({ netWork });
  // A rejected promise brings no message, so the empty view shows. A refusal brings one, which is
  // shown in its place.
  await calls[0].fail();
  expect(screen.getByText('页面无数据')).toBeTruthy();
  expect(screen.queryByText('正在加载中')).toBeNull();
  await pull();
  expect(isRefreshing()).toBe(true);
  await calls[1].arrive(rows(1));
  expect(isRefreshing()).toBe(false);
  expect(screen.getByText('row 1')).toBeTruthy();
});

test('a refresh that brings as many rows as before goes on with page 2 while the end is in sight', async () => {
  const { netWork, calls, pages } = createLoader();
  open({ netWork });
  await calls[0].arrive(rows(10));
  await scrollToEnd();
  await calls[1].arrive([]);
  await pull();
  await calls[2].arrive(rows(10));
  // No scroll follows the refresh. The list has to ask for page 2 by itself, although its length
  // is the same as before.
  act(() => jest.advanceTimersByTime(200));
  expect(pages()).toEqual([1, 2, 1, 2]);
});

test('back on show after a sale, as many rows load again, by one request', async () => {
  const page = new OpenPage();
  const { netWork, calls, pages } = createLoader();
  render(
    <OpenPageContext value={page}>
      <AutoListView ref={list} netWork={netWork} renderItem={({ id }) => <Text>row {id}</Text>} />
    </OpenPageContext>,
  );
  await calls[0].arrive(rows(10));
  await scrollToEnd();
  await calls[1].arrive(rows(10, 11));

  // The change makes the page outdated, and `catchUp` loads it again quietly: the 20 old rows stay
  // and no spinner turns until the answer is there.
  noteBooksChange();
  act(page.catchUp);
  expect([shown(), isRefreshing()]).toEqual([rows(20).map(({ id }) => id), false]);
  await calls[2].refuse('系统繁忙');
  // After a refusal the page must stay outdated, or the old rows would pass for current ones. The
  // network's return then starts the next try.
  expect([shown(), page.isOutdated()]).toEqual([rows(20).map(({ id }) => id), true]);
  act(() => connection.setConnected(true));
  await calls[3].arrive(rows(20, 0));
  expect([shown(), page.isOutdated()]).toEqual([rows(20, 0).map(({ id }) => id), false]);
  await scrollToEnd();
  await calls[4].arrive(rows(10, 20));

  // A backend that sends no more than 20 rows at once: the others follow as they did at first.
  noteBooksChange();
  act(page.catchUp);
  await calls[5].arrive(rows(20, 0));
  // 30 rows were asked for and 20 came. They count as two pages of ten, so the scroll goes on with
  // page 3.
  await scrollToEnd();
  expect(pages()).toEqual([1, 2, '1 of 20', '1 of 20', 3, '1 of 30', 3]);
});

test('a refresh while page 2 is under way drops that page and loads page 1', async () => {
  const { netWork, calls, pages } = createLoader();
  open({ netWork });
  await calls[0].arrive(rows(10));
  await scrollToEnd();
  act(() => list.current?.refresh());
  // The refresh waits for the answer under way, so two requests never overlap here. Page 2 is then
  // dropped, or its rows would mix with the new first page.
  expect(pages()).toEqual([1, 2]);
  await calls[1].arrive(rows(10, 11));
  expect(pages()).toEqual([1, 2, 1]);
  await calls[2].arrive(rows(3, 50));
  expect(shown()).toEqual([50, 51, 52]);
  expect(isRefreshing()).toBe(false);
});

test('a refresh while page 1 is under way loads it again', async () => {
  const { netWork, calls } = createLoader();
  open({ netWork });
  act(() => list.current?.refresh());
  await calls[0].arrive(rows(2));
  await calls[1].arrive(rows(3));
  expect(shown()).toEqual([1, 2, 3]);
});

test('rows that repeat an earlier one are left out, whether their number comes as a text or not', async () => {
  const { netWork, calls } = createLoader();
  open({ netWork, removeRepeatField: 'id' });
  await calls[0].arrive(rows(10));
  await scrollToEnd();
  // The text '10' repeats the number 10 from page 1, which leaves nine new rows, 11 to 19.
  await calls[1].arrive([{ id: '10' }, ...rows(9, 11)]);
  expect(shown()).toEqual(rows(19).map(({ id }) => id));
  // The page still counts as full, because ten rows came before the repeat was taken out. Counting
  // the nine would end the list too early.
  expect(screen.getByText('正在加载中')).toBeTruthy();
});

test('new records at the top never hide older ones', async () => {
  const { netWork, calls, pages } = createLoader();
  open({ netWork, removeRepeatField: 'id' });
  await calls[0].arrive(rows(10));
  await scrollToEnd();
  // With ten new records at the top, page 2 repeats page 1 row for row. That is no end: page 3
  // brings rows 11 to 20.
  await calls[1].arrive(rows(10));
  await scrollToEnd();
  await calls[2].arrive(rows(10, 11));
  expect(shown()).toEqual(rows(20).map(({ id }) => id));

  // A backend that sends one page for ever isn't asked for ever.
  for (const call of [3, 4, 5]) {
    // These are pages 4, 5 and 6, and none brings a new row. After three such pages in a row the
    // list stops asking.
    await scrollToEnd();
    await calls[call].arrive(rows(10));
  }
  await scrollToEnd();
  expect(pages()).toEqual([1, 2, 3, 4, 5, 6]);
  expect(screen.getByText('没有更多了')).toBeTruthy();
});

test('a refused first page says why, and comes with another try or with the network', async () => {
  const { netWork, calls } = createLoader();
  open({ netWork, emptyView: <Text>nobody</Text> });
  await calls[0].refuse('系统繁忙');
  expect(screen.getByText('系统繁忙')).toBeTruthy();
  expect(screen.queryByText('nobody')).toBeNull();
  fireEvent.press(screen.getByText('重新刷新'));
  expect(screen.getByText('正在加载...')).toBeTruthy();
  await calls[1].refuse('系统繁忙');

  act(() => connection.setConnected(true));
  await calls[2].arrive([]);
  expect(screen.getByText('nobody')).toBeTruthy();
  // The last answer was a proper one, though empty, so a returning network has nothing to repeat
  // and the count stays at three.
  act(() => connection.setConnected(true));
  expect(netWork).toHaveBeenCalledTimes(3);
});

test('a page that went out over the lost network is asked for again over the new one', async () => {
  const { netWork, calls, pages } = createLoader();
  open({ netWork });
  act(() => connection.setConnected(true));
  await calls[0].refuse('网络异常');
  // Two reports of a network, one before the refusal and one after it, lead to one repeat of page
  // 1 in all.
  act(() => connection.setConnected(true));
  await calls[1].arrive(rows(10));
  expect(pages()).toEqual([1, 1]);
  expect(shown()).toHaveLength(10);
});

test('a refused later page is no end of the list: a new scroll or a press asks for it again', async () => {
  const { netWork, calls, pages } = createLoader();
  open({ netWork });
  await calls[0].arrive(rows(10));
  await scrollToEnd();
  await calls[1].refuse('系统繁忙');
  expect(screen.queryByText('没有更多了')).toBeNull();
  // Time alone must not repeat a refused page, or a list resting at its end would keep asking.
  act(() => jest.advanceTimersByTime(1000));
  expect(pages()).toEqual([1, 2]);
  await scrollToEnd();
  await calls[2].refuse('系统繁忙');
  fireEvent.press(screen.getByText('重新刷新'));
  await calls[3].arrive(rows(3, 11));
  expect(pages()).toEqual([1, 2, 2, 2]);
  expect(shown()).toEqual(rows(13).map(({ id }) => id));
  expect(screen.getByText('没有更多了')).toBeTruthy();
});

test('a refused refresh takes no rows away, says why, and paging goes on', async () => {
  const { netWork, calls, pages } = createLoader();
  open({ netWork });
  await calls[0].arrive(rows(10));
  await scrollToEnd();
  await calls[1].arrive(rows(10, 11));
  act(() => list.current?.refresh());
  await calls[2].refuse('系统繁忙');
  expect(isRefreshing()).toBe(false);
  expect(shown()).toHaveLength(20);
  expect(screen.getByText('row 20')).toBeTruthy();

  fireEvent.press(screen.getByText('重新刷新'));
  expect(isRefreshing()).toBe(true);
  await calls[3].refuse('系统繁忙');
  await scrollToEnd();
  await calls[4].arrive(rows(3, 21));
  // The press asks for page 1 with all 20 rows. Both refreshes were refused, so the old rows still
  // count as two pages and the scroll asks for page 3.
  expect(pages()).toEqual([1, 2, 1, '1 of 20', 3]);
  expect(shown()).toHaveLength(23);
  expect(screen.queryByText('系统繁忙')).toBeNull();
  expect(screen.getByText('没有更多了')).toBeTruthy();
});

test('a list that does not page ends without asking for page 2', async () => {
  const { netWork, calls, pages } = createLoader();
  open({ netWork, canPage: false });
  // Twelve rows are more than a page of ten, so it is `canPage` that ends this list and not a
  // short page.
  await calls[0].arrive(rows(12));
  await scrollToEnd();
  expect(pages()).toEqual([1]);
  expect(screen.getByText('没有更多了')).toBeTruthy();
});

test('preloaded rows stand at once, and the next page is the one after them', async () => {
  const { netWork, pages } = createLoader();
  // `defaultPage` is the last page that the given rows contain: 30 rows are pages 1 to 3, so 4
  // comes next.
  open({ netWork, defaultPage: 3, defaultData: rows(30) });
  expect(screen.getByText('row 1')).toBeTruthy();
  expect(pages()).toEqual([]);
  await scrollToEnd();
  expect(pages()).toEqual([4]);
});

test('a record that its owner has changed in place is drawn again when the rows are handed back', async () => {
  const { netWork, calls } = createLoader();
  const renderItem = jest.fn(({ id }: Row) => <Text>row {id}</Text>);
  open({ netWork, renderItem });
  await calls[0].arrive(rows(10));
  await scrollToEnd();
  renderItem.mockClear();
  await calls[1].arrive(rows(2, 11));
  // Rows 1 to 10 aren't drawn again when a page arrives, which keeps long lists quick.
  expect(renderItem.mock.calls.map(([{ id }]) => id)).toEqual([11, 12]);

  const data = list.current?.data ?? [];
  // The record stays the same object, so comparing references can't reveal the change. Handing the
  // rows back has to draw it all the same.
  data[0].id = 'new';
  act(() => list.current?.updateDataSource(data));
  expect(screen.getByText('row new')).toBeTruthy();
});
