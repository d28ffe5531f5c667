/*
 * Drives the accumulator through a small page that holds the value of one field, then checks the
 * joining of remarks on its own. Digits reach the field through the channel, by tag and level, and
 * the sum comes back through `onChange` into the same state the field draws from.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { releasePopup } from '@/common/component/popup/popupLayer';
import { sendKey } from './channel';
import { KeyboardInputText } from './KeyboardInputText';
import { addToRemark, openAccumulator } from './openAccumulator';
import { type KeyItem, KeyType } from './types';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const field = { tag: 'stock', level: 'count' };
const onPutRemark = jest.fn();
const digit = (keyValue: string) => ({ keyType: KeyType.VAL, keyValue }) as KeyItem;

function Page() {
  const [input, setInput] = useState<{ value: string | number; expression?: string }>({ value: '10000000' });
  const addUp = () =>
    openAccumulator({
      input,
      field,
      highest: 9_999_999,
      onPutRemark,
      onChange: (value, expression) => setInput({ value, expression }),
    });
  return (
    <>
      <KeyboardInputText
        keyboradTag={field.tag}
        touchLevel={field.level}
        defaultFocus
        defaultValue={input.value}
        onValueChange={(value) => setInput({ value })}
      />
      <Text onPress={addUp}>累加</Text>
      <Text testID="value">{input.value}</Text>
      <LayerHost />
    </>
  );
}

it('takes a sum up to the highest value, and the next digit starts the field anew', () => {
  const type = (keyValue: string) => act(() => sendKey(field.tag, field.level, digit(keyValue)));
  const addUp = () => {
    fireEvent.press(screen.getByText('累加'));
    fireEvent(screen.getByLabelText('确定'), 'accessibilityTap');
  };
  render(<Page />);
  addUp();
  screen.getByText('最大值不能超过9999999');
  screen.getByText('填入备注');
  act(() => releasePopup());

  // The seven nines replace 10000000, which the first sheet refused because 9999999 − 10000000 is
  // below zero. This time the difference is 0, so a sum equal to `highest` passes and the sheet
  // closes.
  for (const key of '9999999') type(key);
  addUp();
  expect(screen.queryByText('填入备注')).toBeNull();
  // Accepting the sum sends the focus to the field again, so the digit replaces 9999999 instead of
  // being added at its end.
  type('5');
  expect(screen.getByTestId('value')).toHaveTextContent('5');
});

// The limit counts the joined text, separator included: 早, 市, ；, 1, 2 and the point make six.
it.each([
  ['', '12.5+13=25.5', undefined, '12.5+13=25.5'],
  ['早市', '12.5+13=25.5', undefined, '早市；12.5+13=25.5'],
  ['早市', '12.5+13=25.5', 6, '早市；12.'],
])('%p takes %p into the remark', (remark, text, longest, joined) => {
  expect(addToRemark(remark, text, longest)).toBe(joined);
});
