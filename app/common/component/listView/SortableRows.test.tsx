/*
 * Checks that `SortableRows` keeps its rows memoised while it mounts them bit by bit.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SortableRows } from './SortableRows';

test('rows that are there already aren’t drawn again while others come', () => {
  jest.useFakeTimers();
  const drawRow = jest.fn(({ id }: { id: number }) => <Text>{id}</Text>);
  const data = Array.from({ length: 30 }, (_, index) => ({ id: index + 1 }));
  render(<SortableRows data={data} rowHeight={50} gap={4} drawRow={drawRow} />);
  while (!screen.queryByText('30')) act(() => jest.advanceTimersByTime(16));
  // One call for each row: a callback made anew per batch would push this above 30.
  expect(drawRow).toHaveBeenCalledTimes(30);
  jest.useRealTimers();
});
