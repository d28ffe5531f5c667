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

type PassedOn = Pick<
  TextInputProps,
  | 'onFocus'
  | 'onBlur'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'maxLength'
  | 'keyboardType'
  | 'autoFocus'
  | 'multiline'
  | 'numberOfLines'
  | 'textAlignVertical'
  | 'selectTextOnFocus'
>;

export interface FormInputItemProps extends PassedOn {
  value?: string;
  onChangeText: (text: string) => void;
  title?: string;
  /** In design units. */
  titleWidth?: number;
  titleStyle?: StyleProp<TextStyle>;
  showBorder?: boolean;
  borderColor?: ColorValue;
  borderWidth?: number;
  focusBorderWidth?: number;
  /** What is wrong with the value. */
  validMessage?: string;
  /** Marks the value as wrong without a message. */
  isWarning?: boolean;
  showClose?: boolean;
  /** Counts the characters against this number, without stopping the user at it. */
  length?: number;
  /** Tells apart the bars above the iOS keyboard. */
  nativeId?: string;
  extraButton?: ReactNode;
  viewStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A labelled text input for short forms and dialogs. Its owner keeps the value. */
export function FormInputItem({
  value,
  onChangeText,
  onFocus,
  onBlur,
  title,
  titleWidth = 84,
  titleStyle,
  showBorder = false,
  borderColor = '#C5C5C5',
  borderWidth = 2,
  focusBorderWidth = 2,
  validMessage,
  isWarning = false,
  showClose = false,
  length,
  nativeId = '',
  extraButton,
  viewStyle,
  inputStyle,
  textStyle,
  placeholderTextColor = '#8B8B8B',
  autoFocus = false,
  ...rest
}: FormInputItemProps) {
  const [focused, setFocused] = useState(autoFocus);
  const hasClear = showClose && !check.isEmpty(value);

  const calm = focused ? color.lightGreen01B755 : borderColor;
  const border = showBorder && {
    ...bs.setBorderWidth(focused ? focusBorderWidth : borderWidth),
    borderColor: validMessage || isWarning ? color.border_red_warning : calm,
  };

  return (
    <View style={viewStyle}>
      <View style={styles.row}>
        {title ? <Text style={[styles.title, bs.setWidth(titleWidth), titleStyle]}>{title}</Text> : null}
        <TextBox
          {...rest}
          accessibilityLabel={title}
          value={value}
          autoFocus={autoFocus}
          placeholderTextColor={placeholderTextColor}
          barId={`inputAccessoryViewIDText${nativeId}`}
          boxStyle={[styles.box, border, inputStyle]}
          style={[styles.text, hasClear && styles.roomForClear, textStyle]}
          onChangeText={onChangeText}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
        >
          {extraButton}
          {hasClear && (
            <ClearButton
              style={[styles.clear, bs.setRight(length ? 80 : 16)]}
              onClick={() => onChangeText('')}
            />
          )}
          {length ? (
            <Text pointerEvents="none" style={styles.counter}>
              {value?.length ?? 0}/{length}
            </Text>
          ) : null}
        </TextBox>
      </View>
      {validMessage ? (
        <Text
          accessibilityLiveRegion="polite"
          style={[styles.message, title ? bs.setMarginLeft(titleWidth) : null]}
        >
          {validMessage}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { ...bs.setFont(32), color: color.text_main_color },
  box: { flex: 1, backgroundColor: color.background_white_common, ...bs.setBorderRadius(8) },
  text: {
    ...bs.setFont(32),
    ...bs.setPaddingVertical(24),
    ...bs.setPaddingLeft(24),
    ...bs.setPaddingRight(24),
    color: color.text_main_color,
  },
  roomForClear: bs.setPaddingRight(60),
  clear: { position: 'absolute', ...bs.setTop(20) },
  counter: { position: 'absolute', ...bs.setRight(16), ...bs.setFont(24), color: '#8B8B8B' },
  message: { ...bs.setFont(28), ...bs.setMarginTop(4), color: color.text_red_warning },
});
