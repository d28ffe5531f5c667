/*
 * Tests the text inputs of forms: what they report to their owner, which messages and counters
 * they show, and how they treat focus. Texts beyond a limit are reported as invalid but not cut
 * off. VRNTextInput and MultiLineTextInput are watched through a mocked `onChangeText`, while
 * FormInputItem gets a small owner that holds its value.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, createRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, StyleSheet, type TextInput } from 'react-native';
import { FormValidateType as Kind } from '@/core/form/FormManager';
import { FormInputItem } from './FormInputItem';
import { MultiLineTextInput } from './MultiLineTextInput';
import { TextBox } from './TextBox';
import { VRNTextInput } from './VRNTextInput';

const input = () => screen.getByPlaceholderText('输入');
/**
 * The border belongs to the box two levels above the input, so this depends on how the input is
 * nested.
 */
const borderColor = () => StyleSheet.flatten(input().parent?.parent?.props.style).borderColor;

test.each([
  ['a text beyond the length', { length: 10 }, 'a'.repeat(11), false, '不得超过10个字'],
  ['a text within the length', { length: 10 }, 'a'.repeat(10), true, ''],
  ['a missing phone number', { validType: Kind.phone }, '', false, '请输入电话号码'],
  ['a half phone number', { validType: Kind.phone }, '138', false, '您输入电话号码有误，请重新输入'],
])('VRNTextInput tells its owner of %s', (_name, props, text, isValid, message) => {
  const onChangeText = jest.fn();
  render(<VRNTextInput placeholder="输入" value="first" onChangeText={onChangeText} {...props} />);
  fireEvent.changeText(input(), text);
  // Comparing all calls also shows that the starting value "first" is not reported and that one
  // change gives one report.
  expect(onChangeText.mock.calls).toEqual([[text, isValid]]);
  if (message) expect(screen.getByText(message)).toBeTruthy();
  if ('length' in props) expect(screen.getByText(`${text.length}/10`)).toBeTruthy();
});

test('a long remark can be typed on, and emptied at one tap', () => {
  const onChangeText = jest.fn();
  render(<MultiLineTextInput placeholder="输入" maxLength={200} onChangeText={onChangeText} />);
  fireEvent.changeText(input(), 'a'.repeat(201));
  // All 201 characters reach the owner with false, so the user can go on typing and shorten the
  // text later.
  expect(onChangeText).toHaveBeenLastCalledWith('a'.repeat(201), false);
  fireEvent.press(screen.getByText('清空'));
  // An empty remark is valid, and the button goes because nothing is left to empty.
  expect(onChangeText).toHaveBeenLastCalledWith('', true);
  expect(screen.queryByText('清空')).toBeNull();
});

/**
 * Feeds each change back as the value, without which the item would go on showing the empty text.
 * The given props come last and so override the defaults.
 */
function Owner(props: Partial<ComponentProps<typeof FormInputItem>>) {
  const [value, setValue] = useState('');
  return (
    <FormInputItem placeholder="输入" showBorder showClose value={value} onChangeText={setValue} {...props} />
  );
}

test('FormInputItem counts on beyond its length, and offers to empty a text that is more than blanks', () => {
  render(<Owner length={20} />);
  // Three blanks count as nothing to empty, so the button stays away.
  fireEvent.changeText(input(), '   ');
  expect(screen.queryByLabelText('清空')).toBeNull();
  fireEvent.changeText(input(), 'a'.repeat(25));
  expect(screen.getByText('25/20')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('清空'));
  expect(input().props.value).toBe('');
});

test('a fault shows in the border even while the input has the focus', () => {
  const { rerender } = render(<Owner />);
  fireEvent(input(), 'focus');
  expect(borderColor()).toBe('#01B755');
  rerender(<Owner validMessage="错" />);
  // No blur has been fired in between: the fault's red replaces the green of the focus.
  expect(borderColor()).toBe('#F21717');
});

test('when the keyboard goes, by whatever means, the input gives up the focus', () => {
  const listen = jest.spyOn(Keyboard, 'addListener');
  const box = createRef<TextInput>();
  render(<TextBox ref={box} />);
  // Takes the first listener registered since the spy was set, which has to be the one of TextBox,
  // and calls it by hand in place of a real keyboard.
  const [event, keyboardHidden] = listen.mock.calls[0];
  expect(event).toBe('keyboardDidHide');
  expect(box.current?.blur).not.toHaveBeenCalled();
  keyboardHidden({} as KeyboardEvent);
  expect(box.current?.blur).toHaveBeenCalledTimes(1);
});
