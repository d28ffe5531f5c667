import { fireEvent, render, screen } from '@testing-library/react-native';
import { MaskPressArea } from './MaskPressArea';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('takes no press that came with it, however late a busy browser hands it on', () => {
  const onPress = jest.fn();
  render(<MaskPressArea testID="mask" onPress={onPress} />);
  const shownAt = performance.now();
  const press = (timeStamp?: number) =>
    fireEvent.press(screen.getByTestId('mask'), { nativeEvent: { timeStamp } });
  press();
  jest.advanceTimersByTime(1000);
  press(shownAt + 60);
  expect(onPress).not.toHaveBeenCalled();
  press(shownAt + 900);
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
});
