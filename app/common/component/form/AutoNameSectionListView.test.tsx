/*
 * Checks the list with named headers together with the loading list it is built on: what shows
 * before, after and without a successful load.
 */
import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import { AutoNameSectionListView } from './AutoNameSectionListView';

const renderItem = ({ item }: { item: string }) => <Text>{item}</Text>;

test('sections load by themselves; letters stand larger in their headers than words', async () => {
  // The second title mixes a letter with an ideograph: a single ideograph is enough for the
  // smaller size, so 36 is expected for the first and 28 for the second.
  const sections = [
    { title: 'W', data: ['王五'] },
    { title: 'A组', data: ['赵六'] },
  ];
  render(<AutoNameSectionListView netWork={async () => sections} renderItem={renderItem} />);
  expect(screen.queryByText('王五')).toBeNull();
  // An empty `act` lets the load's promise settle and the new state be drawn.
  await act(async () => {});
  expect(screen.getByText('王五')).toBeTruthy();
  const size = (title: string) => StyleSheet.flatten(screen.getByText(title).props.style).fontSize;
  expect([size('W'), size('A组')]).toEqual([bs.setFont(36).fontSize, bs.setFont(28).fontSize]);
});

test('a load that fails leaves the view waiting', async () => {
  const warning = jest.spyOn(console, 'warn').mockImplementation();
  render(
    <AutoNameSectionListView netWork={() => Promise.reject(new Error('offline'))} renderItem={renderItem} />,
  );
  // Taken before the rejection is handled, to compare the whole tree with it afterwards.
  const waiting = JSON.stringify(screen.toJSON());
  await act(async () => {});
  expect(JSON.stringify(screen.toJSON())).toBe(waiting);
  expect(warning).toHaveBeenCalledTimes(1);
  warning.mockRestore();
});
