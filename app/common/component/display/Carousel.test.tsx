/*
 * Drives Carousel with fake timers, a hand-made navigation object and direct layout events, to
 * check when it moves on and which width it keeps.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { Text } from 'react-native';
import { Carousel } from './Carousel';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('stands still under another page, also when its slides have come later than that page', () => {
  // Keeps the listeners by event name, so the test can fire focus itself.
  const hear: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => false,
    getState: () => ({ routes: [] }),
    addListener(event: string, listener: () => void) {
      hear[event] = listener;
      return () => {};
    },
  } as unknown as ContextType<typeof NavigationContext>;
  render(
    <NavigationContext.Provider value={navigation}>
      <Carousel items={['苹果', '香蕉']} interval={5000} renderItem={(name) => <Text>{name}</Text>} />
    </NavigationContext.Provider>,
  );
  // 6000 ms covers one interval of 5000 and the slide of 300, but not a second interval.
  const wait = () => act(() => jest.advanceTimersByTime(6000));
  // With two items both neighbours show the same one; leaving out hidden elements finds just the
  // middle slide.
  const shown = () => screen.getByText(/苹果|香蕉/, { includeHiddenElements: false }).children;
  wait();
  expect(shown()).toEqual(['苹果']);
  act(() => hear.focus());
  wait();
  expect(shown()).toEqual(['香蕉']);
});

it('keeps its slides while its tab is hidden: they must be there when it comes back', () => {
  render(<Carousel items={['苹果']} renderItem={(name) => name} />);
  const lay = (width: number) =>
    act(() => screen.root.props.onLayout({ nativeEvent: { layout: { width } } }));
  lay(300);
  // A width of 0 is ignored, so the slide keeps 300 + 1 = 301.
  lay(0);
  expect(screen.toJSON()).toHaveProperty('children.0.children.0.props.style.1.width', 301);
});
