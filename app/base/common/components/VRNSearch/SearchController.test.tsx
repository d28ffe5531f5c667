/*
 * Renders the search screen with route params, as a page would open it, and checks its two ways of
 * searching. Given `data`, it filters the sections on each change of text; given `netWork`, it
 * waits for the text to be submitted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { PageNavigation } from '@/core/navigation/pageProps';
import {
  SearchController,
  type SearchControllerOptions,
  updateSearchControllerState,
} from './SearchController';

jest.useFakeTimers();

const navigation = { dispatch: jest.fn() } as unknown as PageNavigation;

function open(params: SearchControllerOptions) {
  render(
    <SearchController navigation={navigation} route={{ key: 'search', name: 'SearchController', params }} />,
  );
  // Lets timers of the first 200 ms run before a test looks at the screen.
  act(() => jest.advanceTimersByTime(200));
}
const input = () => screen.getByPlaceholderText('请输入搜索项');
/**
 * The async `act` also lets promises settle, so results that arrive after the event are drawn
 * before the next check.
 */
const type = (text: string) => act(async () => fireEvent.changeText(input(), text));
const submit = (text: string) =>
  act(async () => fireEvent(input(), 'submitEditing', { nativeEvent: { text } }));

const contacts = [
  { title: 'L', data: [{ name: '李芳', phone: '13900000000' }] },
  { title: 'W', data: [{ name: '王建国', phone: '13811111111' }] },
];

test('a list of sections is searched while the user types, and follows the page that has opened the search', async () => {
  open({
    data: contacts,
    isSectionData: true,
    isSectionShow: true,
    searchKeys: ['name', 'phone'],
    getKey: ({ phone }) => String(phone),
    renderItem: ({ item }) => <Text>{String(item.name)}</Text>,
    renderSectionHeader: ({ section }) => <Text>{section.title}</Text>,
  });
  expect(screen.getByText('李芳')).toBeTruthy();
  // Only 13811111111 contains 138. Section L is left without rows, and its header has to go with
  // them.
  await type('138');
  expect(screen.queryByText('李芳')).toBeNull();
  expect(screen.queryByText('L')).toBeNull();
  expect(screen.getByText('王建国')).toBeTruthy();

  // The page now supplies 李芳 alone while 138 is still in the input. The keyword applies to the new
  // data too, so nothing matches until the input is emptied.
  act(() => updateSearchControllerState([contacts[0]]));
  expect(screen.getByText('未搜索到相关结果')).toBeTruthy();
  await type('');
  expect(screen.getByText('李芳')).toBeTruthy();
  expect(screen.queryByText('未搜索到相关结果')).toBeNull();
});

test('a remote search loads when the text is submitted, not while it is typed', async () => {
  const netWork = jest.fn(async () => [{ name: '王建国' }]);
  const startSearch = jest.fn();
  open({
    customListType: 'customList',
    netWork,
    startSearch,
    renderItem: ({ name }) => <Text>{String(name)}</Text>,
  });
  // The first load starts without a submit, with an empty keyword; this waits for its promise.
  await act(async () => undefined);
  expect(screen.getByText('王建国')).toBeTruthy();
  await type('王');
  expect(netWork.mock.calls).toEqual([[1, '']]);
  await submit('王');
  expect(netWork.mock.calls).toEqual([
    [1, ''],
    [1, '王'],
  ]);
  // The first load doesn't count as a search, so `startSearch` hears only the submitted text.
  expect(startSearch.mock.calls).toEqual([['王']]);
});
