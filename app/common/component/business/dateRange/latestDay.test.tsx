/*
 * Checks on three screens that the calendar takes its last day from the clock at the moment the
 * field is tapped, not from when the screen was drawn.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';

// A list may have been opened yesterday.

beforeEach(() =>
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'performance'] }),
);
afterEach(() => jest.useRealTimers());

test.each([
  ['OrderManage', {}, '选择时间'],
  ['BuyerCreditList', { buyerId: 1001, buyerName: '王建军' }, '选择时间'],
  ['StorageRecord', {}, '选择时间范围'],
] as const)('%s offers the day on which somebody chooses', async (route, params, hint) => {
  const counter = await openCounter();
  await openScreen(counter, route as 'BuyerCreditList', params as never);
  // One day in milliseconds. Were the limit fixed at the first render, the new today would lie
  // past it and be disabled below.
  jest.setSystemTime(Date.now() + 86_400_000);
  await act(async () => fireEvent.press(screen.getByText(hint)));
  const today = screen.getByLabelText(dayjs().format('YYYY-MM-DD'));
  expect(today.props.accessibilityState.disabled).toBe(false);
});
