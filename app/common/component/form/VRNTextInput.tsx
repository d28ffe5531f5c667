/*
 * Draws a titled row around a `TextBox` and joins two hooks to it. `useCheckedText` holds the text
 * and yields its validity and message, `useFocusMark` tells whether the input has the focus, and
 * the border is made from both. Keystrokes and the clear button go through the same `change`, so
 * emptying the input is checked and reported like typing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { check } from '@/core/check';
import { ClearButton } from './ClearButton';
import { inputBorder } from './inputBorder';
import { TextBox } from './TextBox';
import { type TitledInputProps, TitledRow } from './TitledInput';
import { type CheckedTextOptions, useCheckedText } from './useCheckedText';
import { useFocusMark } from './useFocusMark';

export interface VRNTextInputProps extends TitledInputProps, CheckedTextOptions {
  /** "small", "middle", or anything else for a large one. */
  size?: string;
  /** In design units; replaces the height of `size`. */
  inputHeight?: number;
  /**
   * Also aligns the message under the box; right when not given.
   */
  align?: 'left' | 'center' | 'right';
  /** A longer text is wrong, but can be typed; `maxLength` stops the user. */
  length?: number;
  leftView?: ReactNode;
}

/**
 * Any other size finds nothing here and gets 96, so "large" needs no entry. An `inputHeight` from
 * the caller goes before all of these.
 */
const heights: Record<string, number | undefined> = { small: 80, middle: 88 };

/** A text input with a check of its own. It keeps its text; the owner hears of every change. */
export function VRNTextInput({
  size = 'middle',
  inputHeight = heights[size] ?? 96,
  align = 'right',
  title,
  titleWidth,
  titleStyle,
  value,
  length,
  validType,
  onChangeText,
  showClose = false,
  borderColor,
  borderWidth,
  focusBorderWidth,
  leftView,
  extraButton,
  viewStyle,
  inputStyle,
  textStyle,
  nativeId = '',
  keyboardType = 'default',
  autoFocus,
  onFocus,
  onBlur,
  ...rest
}: VRNTextInputProps) {
  // The caller's `onFocus` and `onBlur` are handed to the hook, and `focusProps` goes to the box
  // after `rest`.
  const { focused, focusProps } = useFocusMark({ autoFocus, onFocus, onBlur });
  const { text, isValid, message, change } = useCheckedText({ value, validType, onChangeText }, length);
  // Doesn't ask for the focus, unlike the button itself: the room for the button is kept as long
  // as there is text, so the text doesn't shift when the focus comes or goes.
  const canClear = showClose && !check.isEmpty(text);
  // An empty input is left out, so the placeholder keeps the normal weight and size 32. A typed
  // amount is bold, at 40 for "large" and 36 for the other sizes.
  const isAmount = keyboardType === 'decimal-pad' && text !== '';
  const border = inputBorder({ focused, isWrong: !isValid }, { borderColor, borderWidth, focusBorderWidth });

  return (
    <TitledRow
      title={title}
      titleWidth={titleWidth}
      titleStyle={titleStyle}
      message={message}
      messageStyle={{ textAlign: align }}
      style={[styles.column, viewStyle]}
    >
      <TextBox
        {...rest}
        {...focusProps}
        accessibilityLabel={title}
        value={text}
        keyboardType={keyboardType}
        barId={`inputAccessoryViewIDText${nativeId}`}
        boxStyle={[styles.box, border, inputStyle]}
        leftView={leftView}
        style={[
          styles.text,
          { textAlign: align },
          bs.setHeight(inputHeight),
          isAmount && [styles.amount, bs.setFont(size === 'large' ? 40 : 36)],
          canClear && styles.roomForClear,
          textStyle,
        ]}
        onChangeText={change}
      >
        {canClear && focused && <ClearButton inset={16} onClick={() => change('')} />}
        {length ? (
          <Text pointerEvents="none" style={styles.counter}>
            {text.length}/{length}
          </Text>
        ) : null}
        {extraButton}
      </TextBox>
    </TitledRow>
  );
}

/**
 * `roomForClear` works by its place in the style list: it comes after `text` and replaces the
 * right padding of 16 with 60. `textStyle` comes later still and can override both.
 */
const styles = StyleSheet.create({
  column: { width: '100%' },
  box: { flex: 1, backgroundColor: color.background_white_common, ...bs.setBorderRadius(8) },
  text: {
    ...bs.setFont(32),
    ...bs.setPaddingLeft(16),
    ...bs.setPaddingRight(16),
    color: color.text_main_color,
  },
  amount: { fontWeight: 'bold' },
  roomForClear: bs.setPaddingRight(60),
  counter: { ...bs.setFont(28), ...bs.setMarginRight(16), color: color.text_placeholder },
});
