/*
 * Renders BottomButton and presses it by its label to pin down how disable, disableTip, theme,
 * selected and onPress work together in VRNButton. Toast.show is replaced by a spy, so a tip is
 * seen as a recorded call.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from './VRNButton';

/**
 * Clearing the mocks before each test drops the recorded calls but keeps the empty implementation.
 */
const show = jest.spyOn(Toast, 'show').mockImplementation();
beforeEach(() => jest.clearAllMocks());

const press = () => fireEvent.press(screen.getByText('收银'));

it('explains itself instead of acting while it is disabled, whatever its theme', () => {
  const onPress = jest.fn();
  render(
    <BottomButton title="收银" theme="borderGreen" disable disableTip="请先选择货品" onPress={onPress} />,
  );
  press();
  expect(show.mock.calls).toEqual([['请先选择货品']]);
  expect(onPress).not.toHaveBeenCalled();
  const look = StyleSheet.flatten(screen.getByRole('button').props.style);
  expect(look).toMatchObject({ backgroundColor: '#C5C5C5' });
  // The disabled look has no border, so nothing of borderGreen may remain.
  expect(look.borderColor).toBeUndefined();
});

it('is disabled for screen readers, too, unless it can be pressed for its tip', () => {
  const button = (disableTip?: string) => (
    <BottomButton title="收银" disable disableTip={disableTip} onPress={jest.fn()} />
  );
  const { rerender } = render(button());
  expect(screen.getByRole('button')).toBeDisabled();
  rerender(button('请先选择货品'));
  expect(screen.getByRole('button')).toBeEnabled();
  expect(screen.getByRole('button').props.accessibilityHint).toBe('请先选择货品');
});

it('acts when it only looks disabled, and tells whether it was selected', () => {
  const onPress = jest.fn();
  // The theme only lends the grey colours; disable stays false, so the press reaches onPress with
  // selected.
  render(<BottomButton title="收银" theme="disable" selected onPress={onPress} />);
  press();
  expect(onPress.mock.calls).toEqual([[true]]);
});

it('takes no presses without an action, not even for its tip', () => {
  // A missing onPress disables the press area before the tip is considered.
  render(<BottomButton title="收银" disable disableTip="请先选择货品" />);
  press();
  expect(show).not.toHaveBeenCalled();
});
