import { type ReactNode, useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { check } from '../../../core/check';
import { bs } from '../../style/bs';
import { color } from '../../style/color';
import { ClearButton } from './ClearButton';
import { TextBox } from './TextBox';
import { type CheckedTextOptions, useCheckedText } from './useCheckedText';

type PassedOn = Pick<
  TextInputProps,
  | 'maxLength'
  | 'keyboardType'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'selectTextOnFocus'
  | 'textAlignVertical'
  | 'multiline'
  | 'numberOfLines'
  | 'autoFocus'
  | 'onFocus'
  | 'onBlur'
>;

export interface VRNTextInputProps extends PassedOn, CheckedTextOptions {
  /** "small", "middle", or anything else for a large one. */
  size?: string;
  /** In design units; replaces the height of `size`. */
  inputHeight?: number;
  align?: 'left' | 'center' | 'right';
  title?: string;
  titleWidth?: number;
  titleStyle?: StyleProp<TextStyle>;
  /** A longer text is wrong, but can be typed; `maxLength` stops the user. */
  length?: number;
  showClose?: boolean;
  borderColor?: ColorValue;
  borderWidth?: number;
  focusBorderWidth?: number;
  leftView?: ReactNode;
  extraButton?: ReactNode;
  viewStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Tells apart the bars above the iOS keyboard. */
  nativeId?: string;
}

const heights: Record<string, number | undefined> = { small: 80, middle: 88 };

/** A text input with a check of its own. It keeps its text; the owner hears of every change. */
export function VRNTextInput({
  size = 'middle',
  inputHeight = heights[size] ?? 96,
  align = 'right',
  title,
  titleWidth = 84,
  titleStyle,
  value,
  length,
  validType,
  onChangeText,
  showClose = false,
  borderColor = '#C5C5C5',
  borderWidth = 2,
  focusBorderWidth = 2,
  leftView,
  extraButton,
  viewStyle,
  inputStyle,
  textStyle,
  nativeId = '',
  placeholderTextColor = '#8B8B8B',
  keyboardType = 'default',
  autoFocus = false,
  onFocus,
  onBlur,
  ...rest
}: VRNTextInputProps) {
  const [focused, setFocused] = useState(autoFocus);
  const { text, isValid, message, change } = useCheckedText({ value, validType, onChangeText }, length);
  const canClear = showClose && !check.isEmpty(text);

  const calm = focused ? color.lightGreen01B755 : borderColor;
  const border = {
    ...bs.setBorderWidth(focused ? focusBorderWidth : borderWidth),
    borderColor: isValid ? calm : color.border_red_warning,
  };
  const isAmount = keyboardType === 'numeric' && text !== '';

  return (
    <View style={[styles.column, viewStyle]}>
      <View style={styles.row}>
        {title ? <Text style={[styles.title, bs.setWidth(titleWidth), titleStyle]}>{title}</Text> : null}
        <TextBox
          {...rest}
          accessibilityLabel={title}
          value={text}
          autoFocus={autoFocus}
          keyboardType={keyboardType}
          placeholderTextColor={placeholderTextColor}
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
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
        >
          {canClear && focused && (
            <ClearButton
              style={[styles.clear, bs.setRight(length ? (length > 9 ? 96 : 72) : 16)]}
              onClick={() => change('')}
            />
          )}
          {length ? (
            <Text pointerEvents="none" style={styles.counter}>
              {text.length}/{length}
            </Text>
          ) : null}
          {extraButton}
        </TextBox>
      </View>
      {message ? (
        <Text
          accessibilityLiveRegion="polite"
          style={[styles.message, { textAlign: align }, title ? bs.setMarginLeft(titleWidth) : null]}
        >
          {message}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { ...bs.setFont(32), color: color.text_main_color },
  box: { flex: 1, backgroundColor: color.background_white_common, ...bs.setBorderRadius(8) },
  text: {
    ...bs.setFont(32),
    ...bs.setPaddingLeft(16),
    ...bs.setPaddingRight(16),
    color: color.text_main_color,
  },
  amount: { fontWeight: 'bold' },
  roomForClear: bs.setPaddingRight(60),
  clear: { position: 'absolute', top: 0, bottom: 0 },
  counter: { ...bs.setFont(28), ...bs.setMarginRight(16), color: '#8B8B8B' },
  message: { ...bs.setFont(28), ...bs.setMarginTop(12), color: color.text_red_warning },
});
