/*
 * Builds a one-line field on `TextBox`, with the label on its left and the addon, then the bottom
 * line, as children after it. Text, limits and keyboard settings pass straight through to the
 * field. Focus events go through `useFocusMark`, which reports them as `focused`, and that colours
 * either the frame or the bottom line. A parent moves the focus through the handle in `ref`.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { keyboardDoneBarId } from '../press/KeyboardDoneBar';
import { TextBox } from './TextBox';
import { useFocusMark } from './useFocusMark';

export interface AddonTextInputHandle {
  inputAutoFocus(): void;
  inputAutoBlur(): void;
}

/**
 * The props of a text input that callers may set. Those that aren't taken out by name in the
 * component reach `TextBox` through `rest`, so a name added here works without further code.
 */
type PassedOn =
  | 'autoComplete'
  | 'defaultValue'
  | 'value'
  | 'maxLength'
  | 'returnKeyType'
  | 'keyboardType'
  | 'numberOfLines'
  | 'secureTextEntry'
  | 'selectTextOnFocus'
  | 'onSubmitEditing'
  | 'onEndEditing'
  | 'onFocus'
  | 'onBlur'
  | 'placeholder'
  | 'placeholderTextColor';

export interface AddonTextInputProps extends Pick<TextInputProps, PassedOn> {
  ref?: Ref<AddonTextInputHandle>;
  addonBefore?: string;
  /** A text lies over the field's right end, an element has room of its own after the field. */
  addonAfter?: ReactNode;
  onValueChange?: (text: string) => void;
  /** Text size in design units. */
  font?: number;
  fontStyle?: StyleProp<TextStyle>;
  /** Room left and right of the text, in design units. */
  paddingHorizontal?: number;
  borderBottomColor?: ColorValue;
  /**
   * Without the line and without the frame, nothing in the field's look shows the focus.
   */
  hideBottomBorder?: boolean;
  hideBackGroundBorder?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One line of text with room for a label before it and a control after it. */
export function AddonTextInput({
  ref,
  addonBefore,
  addonAfter,
  onValueChange,
  font = 24,
  fontStyle,
  paddingHorizontal = 32,
  borderBottomColor = color.background_input,
  hideBottomBorder = false,
  hideBackGroundBorder = false,
  style,
  placeholder = '请输入值',
  onFocus,
  onBlur,
  ...rest
}: AddonTextInputProps) {
  // `onFocus` and `onBlur` are kept out of `rest` and handed over here, since `focusProps` has to
  // carry the handlers that track the focus.
  const { focused, focusProps } = useFocusMark({ onFocus, onBlur });
  const field = useRef<TextInput>(null);
  // The handle offers two calls instead of the whole input. It is built once, yet reads
  // `field.current` at each call, so it doesn't hold on to an old input; before mounting and after
  // leaving, the calls do nothing.
  useImperativeHandle(
    ref,
    () => ({
      inputAutoFocus: () => field.current?.focus(),
      inputAutoBlur: () => field.current?.blur(),
    }),
    [],
  );

  // The order of styles matters. The size from `font` comes after `styles.input`, so the default
  // of 24 replaces the 30 given there, and `fontStyle` can replace both. The caller's `style` is
  // last on the box and can even override the colour of a focused frame.
  return (
    <TextBox
      {...rest}
      {...focusProps}
      ref={field}
      barId={keyboardDoneBarId}
      accessibilityLabel={addonBefore ?? placeholder}
      placeholder={placeholder}
      boxStyle={[
        styles.inputWrap,
        !hideBackGroundBorder && styles.frame,
        !hideBackGroundBorder && focused && styles.focusedFrame,
        style,
      ]}
      style={[styles.input, bs.setPaddingHorizontal(paddingHorizontal), bs.setFont(font), fontStyle]}
      leftView={addonBefore ? <Text style={styles.addonBeforeText}>{addonBefore}</Text> : null}
      onChangeText={onValueChange}
    >
      {typeof addonAfter === 'string' ? <Text style={styles.addonAfterText}>{addonAfter}</Text> : addonAfter}
      {!hideBottomBorder && (
        <View
          style={[
            styles.line,
            { backgroundColor: borderBottomColor },
            // Without a frame the line is all that can show the focus.
            hideBackGroundBorder && focused && styles.focusedLine,
          ]}
        />
      )}
    </TextBox>
  );
}

/**
 * The frame has its width of 5 at all times and the background's colour while unfocused, so
 * focusing changes a colour and moves nothing. The field's height leaves room for the bottom line:
 * 88 - 1.5 = 86.5. The line and an addon text take no presses, which go to the field beneath them.
 */
export const styles = StyleSheet.create({
  inputWrap: { ...bs.setHeight(88), ...bs.setBorderRadius(8), backgroundColor: color.background_input },
  frame: { ...bs.setBorderWidth(5), borderColor: color.background_input },
  focusedFrame: { borderColor: color.border_green },
  input: { ...bs.setHeight(86.5), ...bs.setFont(30), color: color.text_main_title, textAlign: 'left' },
  addonBeforeText: { ...bs.setWidth(150), ...bs.setFont(30), color: color.text_main_title },
  addonAfterText: {
    position: 'absolute',
    ...bs.setRight(32),
    ...bs.setFont(30),
    textAlign: 'right',
    pointerEvents: 'none',
  },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    ...bs.setHeight(1.5),
    pointerEvents: 'none',
  },
  focusedLine: { backgroundColor: color.border_green },
});
