import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ownFiles } from '@/platform/ownFiles';
import { FailureNotice } from './FailureNotice';

const error = Object.assign(new Error('Loading module failed'), { name: 'AsyncRequireError' });
const reload = jest.spyOn(ownFiles, 'reload').mockReturnValue();

test('code that a new build has replaced opens the app anew, but over what somebody has typed only if he wants it', async () => {
  const areReplaced = jest.spyOn(ownFiles, 'areReplaced').mockResolvedValue(false);
  const open = async (isAlone: boolean) => {
    render(<FailureNotice {...{ error, isAlone }} retry={jest.fn()} />);
    await act(async () => undefined);
  };
  await open(true);
  screen.getByText('网络异常,请稍后重试');
  expect(reload).not.toHaveBeenCalled();

  areReplaced.mockResolvedValue(true);
  await open(true);
  expect(reload).toHaveBeenCalledTimes(1);
  await open(false);
  expect(reload).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('重新打开'));
  expect(reload).toHaveBeenCalledTimes(2);
});

test('whoever has left by then keeps what he has typed elsewhere', async () => {
  reload.mockClear();
  jest.spyOn(ownFiles, 'areReplaced').mockResolvedValue(true);
  render(<FailureNotice error={error} isAlone retry={jest.fn()} />).unmount();
  await act(async () => undefined);
  expect(reload).not.toHaveBeenCalled();
});
