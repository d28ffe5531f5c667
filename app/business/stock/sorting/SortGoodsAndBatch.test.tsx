/*
 * Drives the sorting screen through its two exits, saving and leaving, after its rows have been
 * put in another order. No drag is simulated: the list's own release handler is called with its
 * own row objects.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { SortableRows } from '@/common/component/listView/SortableRows';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

const onSorted = jest.fn();
const goods = [
  { productName: '苹果', packKind: 1, packWeight: 20 },
  { productName: '香蕉', packKind: 1, status: '6' },
  { productName: '西瓜', packKind: 3 },
  { productName: '葡萄', packKind: 7 },
];

/** The last of the rows on show comes first. */
async function open() {
  const pages = await openScreen(await openCounter(), 'SortGoodsAndBatch', {
    tag: 'SaleBatchAdd',
    data: goods,
    onSorted,
  });
  const { data, onReleased } = screen.UNSAFE_getByType(SortableRows).props;
  act(() => onReleased?.([data[2], data[0], data[1]]));
  return pages;
}

// All cases share this mock. Without clearing, the save of one would count in the next.
beforeEach(() => onSorted.mockClear());

test('the new order names former places, among which stopped goods have none', async () => {
  const { dispatch } = await open();
  expect(screen.queryByText('香蕉')).toBeNull();
  fireEvent.press(screen.getByText('保存'));
  // One call with one argument. Places are counted once 香蕉 is out, so 葡萄 is 2 and not 3.
  expect(onSorted.mock.calls).toEqual([[[2, 0, 1]]]);
  expect(dispatch).toHaveBeenCalledTimes(1);
});

test('who leaves is asked first, and may leave all as it was', async () => {
  const { dispatch } = await open();
  fireEvent.press(screen.getByText('返回'));
  expect(dispatch).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('不保存'));
  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(onSorted).not.toHaveBeenCalled();
});
