import { act, render, screen } from '@testing-library/react-native';
import { rememberPlace } from './lastPress';
import { SecondTapShield } from './SecondTapShield';

const hasMoved = (before: number, now: number) => before !== now;
const shield = () => screen.root?.props.style;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the place of the press that has opened or left a page takes no other until 350 ms after the finger', () => {
  render(<SecondTapShield shown={2} hasChanged={hasMoved} />);
  for (const pages of [3, 2]) {
    rememberPlace({ left: 300, top: 780 }, performance.now());
    act(() => jest.advanceTimersByTime(200));
    screen.rerender(<SecondTapShield shown={pages} hasChanged={hasMoved} />);
    expect(shield()).toContainEqual({ left: 276, top: 756 });
    act(() => jest.advanceTimersByTime(150));
    expect(screen.toJSON()).toBeNull();
  }
  // Nobody has touched anything just now.
  screen.rerender(<SecondTapShield shown={5} hasChanged={hasMoved} />);
  expect(screen.toJSON()).toBeNull();
});
