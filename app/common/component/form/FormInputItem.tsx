/*
 * Draws a titled text box whose text lives with the owner: edits go out through `onChangeText`,
 * and what is shown is whatever comes back as `value`. Focus events run through `useFocusMark`,
 * whose `focused` flag joins the two fault props in `inputBorder` to pick the border. `TitledRow`
 * takes the title and the message, `TextBox` the text, with the clear button, the extra button and
 * the counter as its children.
 */
import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { check } from '@/core/check';
import { ClearButton } from './ClearButton';
import { inputBorder } from './inputBorder';
import { TextBox } from './TextBox';
import { type TitledInputProps, TitledRow } from './TitledInput';
import { useFocusMark } from './useFocusMark';

export interface FormInputItemProps extends TitledInputProps {
  value?: string;
  onChangeText: (text: string) => void;
  /**
   * Without it the box has no border from here, not even for a wrong value; `validMessage` still
   * reaches the row.
   */
  showBorder?: boolean;
  /** What is wrong with the value. */
  validMessage?: string;
  /** Marks the value as wrong without a message. */
  isWarning?: boolean;
  /** Counts the characters against this number, without stopping the user at it. */
  length?: number;
}

/** A labelled text input for short forms and dialogs. Its owner keeps the value. */
export function FormInputItem({
  value,
  onChangeText,
  autoFocus,
  onFocus,
  onBlur,
  title,
  titleWidth,
  titleStyle,
  showBorder = false,
  borderColor,
  borderWidth,
  focusBorderWidth,
  validMessage,
  isWarning = false,
  showClose = false,
  length,
  nativeId = '',
  extraButton,
  viewStyle,
  inputStyle,
  textStyle,
  ...rest
}: FormInputItemProps) {
  const { focused, focusProps } = useFocusMark({ autoFocus, onFocus, onBlur });
  // An empty value has nothing to clear, so `showClose` alone doesn't bring the button. A press
  // sends '' to the owner, and the button goes once that comes back as `value`.
  const hasClear = showClose && !check.isEmpty(value);
  const border = inputBorder(
    { focused, isWrong: Boolean(validMessage) || isWarning },
    { borderColor, borderWidth, focusBorderWidth },
  );

  // Order matters in the spreads and style arrays: `focusProps` win over equal names in `rest`,
  // and `textStyle` wins over the paddings.
  return (
    <TitledRow
      title={title}
      titleWidth={titleWidth}
      titleStyle={titleStyle}
      message={validMessage}
      messageStyle={styles.message}
      style={viewStyle}
    >
      <TextBox
        {...rest}
        {...focusProps}
        accessibilityLabel={title}
        value={value}
        barId={`inputAccessoryViewIDText${nativeId}`}
        boxStyle={[styles.box, showBorder && border, inputStyle]}
        style={[
          styles.text,
          hasClear && styles.roomForClear,
          length !== undefined && styles.roomForCounter,
          textStyle,
        ]}
        onChangeText={onChangeText}
      >
        {hasClear && <ClearButton inset={length ? 80 : 16} onClick={() => onChangeText('')} />}
        {extraButton}
        {length ? (
          <Text pointerEvents="none" style={styles.counter}>
            {value?.length ?? 0}/{length}
          </Text>
        ) : null}
      </TextBox>
    </TitledRow>
  );
}

/**
 * The right padding follows what stands at the edge: 24 for text alone, 60 with the clear button,
 * 136 with the counter. With both, the counter's room comes later in the style array and wins,
 * while the button moves in from 16 to 80.
 */
const styles = StyleSheet.create({
  box: { flex: 1, backgroundColor: color.background_white_common, ...bs.setBorderRadius(8) },
  text: {
    ...bs.setFont(32),
    ...bs.setPaddingVertical(24),
    ...bs.setPaddingLeft(24),
    ...bs.setPaddingRight(24),
    color: color.text_main_color,
  },
  roomForClear: bs.setPaddingRight(60),
  // The clear button, if there is one, stands before it.
  roomForCounter: bs.setPaddingRight(136),
  counter: { position: 'absolute', ...bs.setRight(16), ...bs.setFont(24), color: color.text_placeholder },
  message: bs.setMarginTop(4),
});
