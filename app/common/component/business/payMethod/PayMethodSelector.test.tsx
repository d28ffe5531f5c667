/*
 * Checks which tiles `PayMethodSelector` offers, which one is marked, and what a tap and the mixed
 * mode do. The methods come from the config, so each test fills it before rendering.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { configManager } from '@/login/config/configManager';
import { PayMethodSelector } from './PayMethodSelector';

const method = (payMethod: number | string, description: string, enable = true) => ({
  payMethod,
  description,
  enable,
  sort: Number(payMethod),
});

// The config is shared by all tests and would carry one test's methods into the next.
afterEach(() => configManager.init({}));

test('offers what the stall has enabled, in its order, and marks the chosen one', () => {
  // Listed out of order, with one id as a string and one method disabled, so sorting, matching and
  // filtering all show in the result.
  configManager.init({
    payMethodConfigList: [method('2', '农贸市场一卡通'), method(1, '现金'), method(3, '支票', false)],
  });
  const onPressIndex = jest.fn();
  render(<PayMethodSelector selected={2} onPressIndex={onPressIndex} />);
  const tiles = screen.getAllByRole('radio');
  expect(tiles.map((tile) => [tile.props.accessibilityLabel, tile.props.accessibilityState.checked])).toEqual(
    [
      ['现金', false],
      ['农贸市场一卡通', true],
    ],
  );
  // The long name is broken over two lines on the tile, while its label and the callback keep it
  // whole.
  expect(screen.getByText('农贸市场一\n卡通')).toBeTruthy();
  fireEvent.press(tiles[1]);
  expect(onPressIndex).toHaveBeenCalledWith(2, '农贸市场一卡通');
});

test('a tile shows what is paid that way, but no zeros', () => {
  configManager.init({ payMethodConfigList: [1, 2, 3, 4].map((id) => method(id, `方式${id}`)) });
  // Zero as a number, zero as a string and no entry at all for method 4 must all leave the tile
  // without an amount.
  const amounts = [
    { payMethod: 1, amount: 12.5 },
    { payMethod: 2, amount: 0 },
    { payMethod: 3, amount: '0' },
  ];
  const { rerender } = render(<PayMethodSelector mixMode payMethodAmountList={amounts} />);
  expect(screen.getByText('12.5')).toBeTruthy();
  expect(screen.queryByText('0')).toBeNull();
  rerender(<PayMethodSelector payMethodAmountList={amounts} />);
  expect(screen.queryByText('12.5')).toBeNull();
});
