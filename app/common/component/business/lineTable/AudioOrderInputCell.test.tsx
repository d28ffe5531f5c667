/*
 * Tests the input cell together with the keyboard's channel: focus and keys are sent as the
 * keyboard would send them, and the callbacks and the drawn text are checked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { sendFocus, sendKey } from '@/base/common/components/VRNKeyboard2.0/channel';
import { numKeyList } from '@/base/common/components/VRNKeyboard2.0/keyLists';
import { AUDIO_ORDER_KEYBOARD_TYPE } from '@/core/constants';
import { AudioOrderInputCell, type AudioOrderInputCellProps } from './AudioOrderInputCell';

const onChange = jest.fn();
const showToast = jest.fn();
beforeEach(() => jest.clearAllMocks());

/**
 * Owns the value as a real parent does. Without feeding it back, the cell would be redrawn with
 * the old figure after each accepted key.
 */
function Cell(props: AudioOrderInputCellProps) {
  const [value, setValue] = useState(props.value);
  return (
    <AudioOrderInputCell
      clickFlag
      touchLevel="price"
      showToast={showToast}
      {...props}
      value={value}
      onChange={(text) => {
        onChange(text);
        setValue(text);
      }}
    />
  );
}

/**
 * Sends the focus first, then one key per character; a character without a key in the list is
 * skipped.
 */
const type = (text: string) =>
  act(() => {
    sendFocus(AUDIO_ORDER_KEYBOARD_TYPE, 'price');
    for (const label of text) {
      const key = numKeyList.find(({ keyValue }) => keyValue === label);
      if (key) sendKey(AUDIO_ORDER_KEYBOARD_TYPE, 'price', key);
    }
  });

// Refused texts never reach onChange, so the last call holds the last accepted one: 10000 exceeds
// 9999.99 and leaves 1000, and the third decimal of 1.234 leaves 1.23.
it.each([
  ['9999.99', '9999.99'],
  ['10000', '1000'],
  ['05', '5'],
  ['3.', '3.'],
  ['0.5', '0.5'],
  ['1.234', '1.23'],
])('of %s it takes and shows %s', (typed, taken) => {
  render(<Cell maxValue={9999.99} />);
  type(typed);
  expect(onChange).toHaveBeenLastCalledWith(taken);
  expect(screen.getByText(taken)).toBeTruthy();
});

// Both the figure and the unit must give the message, hence two equal calls.
it('tells why a cell of goods that are not found takes nothing; one without use is silent', () => {
  render(<Cell value={5} afterText="斤" disabled />);
  fireEvent.press(screen.getByText('5'));
  fireEvent.press(screen.getByText('斤'));
  expect(showToast.mock.calls).toEqual([['请先点击标红货品，重新选择'], ['请先点击标红货品，重新选择']]);
  type('7');
  expect(onChange).not.toHaveBeenCalled();

  screen.unmount();
  showToast.mockClear();
  // Not disabled, merely not editable: no unit is drawn and a press stays silent.
  render(<Cell value="--" afterText="斤" clickFlag={false} />);
  fireEvent.press(screen.getByText('--'));
  expect(screen.queryByText('斤')).toBeNull();
  expect(showToast).not.toHaveBeenCalled();
});
