/*
 * Checks that the countdown follows the clock and not the number of timer ticks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SmsCodeButton } from './SmsCodeButton';

test('whoever has looked for the message in another app waits no longer for the next one', async () => {
  jest.useFakeTimers();
  render(<SmsCodeButton phone="13800000001" sendStatus sendCode={async () => true} />);
  await act(async () => fireEvent.press(screen.getByRole('button')));
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  pass(2);
  screen.getByText('(58)重新发送');
  // Its timers stand still meanwhile.
  jest.setSystemTime(Date.now() + 50_000);
  // 2 + 50 + 1 seconds have passed, so one tick takes the title from 58 to 60 - 53 = 7.
  pass(1);
  screen.getByText('(7)重新发送');
  pass(8);
  screen.getByText('重新发送');
});
