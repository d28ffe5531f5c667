/*
 * Holds both press areas to the same rules for dropping repeated taps and for reporting presses.
 * Time comes from fake timers, or from the event's time stamp where a test passes one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { DimPressArea } from './DimPressArea';
import { HighlightPressArea } from './HighlightPressArea';

jest.mock('@/platform/analytics', () => ({ umAnalyticOnEvent: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  // The analytics mock is shared by the whole module, so calls from an earlier test would be
  // counted too.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/**
 * The times are milliseconds from the start of this call, in ascending order, so a later call
 * counts from 0 again.
 */
const pressAt = (times: number[]) => {
  let now = 0;
  for (const time of times) {
    jest.advanceTimersByTime(time - now);
    now = time;
    fireEvent.press(screen.getByText('打印'));
  }
};

describe.each([
  ['DimPressArea', DimPressArea],
  ['HighlightPressArea', HighlightPressArea],
])('%s', (_name, Area) => {
  it('counts its interval from the press that ran, not from the dropped one', () => {
    const onPress = jest.fn();
    render(
      <Area onPress={onPress} clickInterval={1000} analyticTitle={12}>
        <Text>打印</Text>
      </Area>,
    );
    // The press at 300 is dropped. The one at 1100 is 1100 after the last that ran; counted from
    // 300 it would be only 800 and be dropped.
    pressAt([0, 300, 1100]);
    expect(onPress).toHaveBeenCalledTimes(2);
    expect(jest.mocked(umAnalyticOnEvent).mock.calls).toEqual([['12'], ['12']]);
  });

  it('drops the second of two quick taps, however late a busy browser hands it on', () => {
    const onPress = jest.fn();
    render(
      <Area onPress={onPress} clickInterval={600}>
        <Text>打印</Text>
      </Area>,
    );
    const press = (timeStamp: number) =>
      fireEvent.press(screen.getByText('打印'), { nativeEvent: { timeStamp } });
    const first = performance.now();
    press(first);
    jest.advanceTimersByTime(1000);
    // It arrives 1000 ms later but was made 150 ms after the first, inside the interval of 600.
    press(first + 150);
    expect(onPress).toHaveBeenCalledTimes(1);
    press(first + 700);
    expect(onPress).toHaveBeenCalledTimes(2);
  });

  it('drops a second tap that meets what has come under the finger since the first', () => {
    const answers: string[] = [];
    render(
      <View>
        {['first', 'second', 'third'].map((name) => (
          <Area key={name} onPress={() => answers.push(name)}>
            <Text>{name}</Text>
          </Area>
        ))}
      </View>,
    );
    const tap = (name: string, pageY: number) =>
      fireEvent.press(screen.getByText(name), { nativeEvent: { pageX: 350, pageY } });
    // At 200 ms the tap 4 points away is dropped, while the one 50 points away runs. Later, two
    // taps on the same area both run, since no interval is set.
    tap('first', 200);
    jest.advanceTimersByTime(200);
    tap('second', 204);
    tap('third', 250);
    jest.advanceTimersByTime(400);
    tap('second', 204);
    tap('second', 204);
    expect(answers).toEqual(['first', 'third', 'second', 'second']);
  });

  it('takes the next press at once after one that was refused', () => {
    const onPress = jest.fn().mockReturnValueOnce(false);
    render(
      <Area onPress={onPress} clickInterval={1000}>
        <Text>打印</Text>
      </Area>,
    );
    // Returning false starts no interval, so 300 runs; 600 is then only 300 after it and is
    // dropped.
    pressAt([0, 300, 600]);
    expect(onPress).toHaveBeenCalledTimes(2);
  });

  it('reports every press without an interval, and none while disabled', () => {
    const onPress = jest.fn();
    const area = (disabled: boolean) => (
      <Area onPress={onPress} disabled={disabled} analyticTitle="print">
        <Text>打印</Text>
      </Area>
    );
    const { rerender } = render(area(false));
    pressAt([0, 1, 2]);
    rerender(area(true));
    pressAt([3]);
    expect(onPress).toHaveBeenCalledTimes(3);
    expect(umAnalyticOnEvent).toHaveBeenCalledTimes(3);
  });
});
