/*
 * Draws a single-line text field in a row with an optional label, an optional addon, a frame and a
 * bottom line. Props that need no handling go straight on to ToolTextInput, while the focus events
 * are caught on the way to keep `isFocus` and then handed to the caller. That state colours the
 * frame, or the bottom line when the frame is hidden. A parent can focus or blur the field through
 * the ref.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type ColorValue,
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { bs } from '../../style/bs';
import { color } from '../../style/color';
import { ToolTextInput } from '../press/ToolTextInput';

/**
 * A key added here reaches ToolTextInput through `rest` without further work, unless the component
 * takes it out by name, as it does with `placeholder` and the focus events.
 */
type PassedOn = Pick<
  TextInputProps,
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
  | 'placeholderTextColor'
>;

/**
 * All that a parent's ref offers; the TextInput itself stays inside.
 */
export interface AddonTextInputHandle {
  inputAutoFocus(): void;
  inputAutoBlur(): void;
}

export interface AddonTextInputProps extends PassedOn {
  ref?: Ref<AddonTextInputHandle>;
  /**
   * Also serves as the accessibility label; without it the placeholder does.
   */
  addonBefore?: string;
  /** A text lies over the field's right end, an element has room of its own after the field. */
  addonAfter?: ReactNode;
  /**
   * Receives what the inner input reports through onChangeText, which callers can't pass
   * themselves.
   */
  onValueChange?: (text: string) => void;
  /** Text size in design units. */
  font?: number;
  fontStyle?: StyleProp<TextStyle>;
  /** Room left and right of the text, in design units. */
  paddingHorizontal?: number;
  /**
   * Colour of the bottom line, except while a field without a frame has the focus.
   */
  borderBottomColor?: ColorValue;
  /**
   * Together with hideBackGroundBorder this leaves nothing that shows the focus.
   */
  hideBottomBorder?: boolean;
  hideBackGroundBorder?: boolean;
  /**
   * Applied last to the outer row, so a borderColor in it also wins over the focus colour.
   */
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
  onEndEditing,
  onBlur,
  ...rest
}: AddonTextInputProps) {
  const [isFocus, setIsFocus] = useState(false);
  // ToolTextInput fills this with a record of inputs, not with a single one; the text field is
  // under `input`.
  const field = useRef<Record<string, TextInput | null>>(null);
  // The empty dependency list is enough because both methods look up the field when they are
  // called. Before it is mounted they do nothing.
  useImperativeHandle(
    ref,
    () => ({
      inputAutoFocus: () => field.current?.input?.focus(),
      inputAutoBlur: () => field.current?.input?.blur(),
    }),
    [],
  );

  // Either false or the colour, so it serves as condition and value alike in the styles below.
  const focusColor = isFocus && color.border_green;
  return (
    <View
      style={[
        styles.inputWrap,
        !hideBackGroundBorder && styles.frame,
        !hideBackGroundBorder && focusColor && { borderColor: focusColor },
        style,
      ]}
    >
      {addonBefore ? <Text style={styles.addonBeforeText}>{addonBefore}</Text> : null}
      <ToolTextInput
        {...rest}
        ref={field}
        accessibilityLabel={addonBefore ?? placeholder}
        placeholder={placeholder}
        backStyle={styles.field}
        style={[styles.input, bs.setPaddingHorizontal(paddingHorizontal), bs.setFont(font), fontStyle]}
        onChangeText={onValueChange}
        onFocus={(event) => {
          // The caller's handler is taken out of `rest` and called from here, since this prop
          // would otherwise replace it.
          setIsFocus(true);
          onFocus?.(event);
        }}
        onEndEditing={(event) => {
          // onBlur clears the state as well; when both events arrive, the second changes nothing.
          setIsFocus(false);
          onEndEditing?.(event);
        }}
        onBlur={(event) => {
          // A browser reports no end of editing.
          setIsFocus(false);
          onBlur?.(event);
        }}
      />
      {typeof addonAfter === 'string' ? (
        <Text pointerEvents="none" style={styles.addonAfterText}>
          {addonAfter}
        </Text>
      ) : (
        addonAfter
      )}
      {/* Without a frame the line is all that can show the focus. */}
      {!hideBottomBorder && (
        <View
          pointerEvents="none"
          style={[
            styles.line,
            { backgroundColor: (hideBackGroundBorder && focusColor) || borderBottomColor },
          ]}
        />
      )}
    </View>
  );
}

// The field draws its own sign of focus instead of the browser's.
const withoutOutline = Platform.OS === 'web' ? ({ outlineWidth: 0 } as TextStyle) : null;

/**
 * The input's height of 86.5 and the line's 1.5 add up to the 88 of the row, so they belong
 * together. The input's font size here gives way to the `font` prop, which comes later in the
 * style list.
 */
export const styles = StyleSheet.create({
  inputWrap: {
    ...bs.rowStartC,
    ...bs.setHeight(88),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_input,
  },
  frame: { ...bs.setBorderWidth(5), borderColor: color.background_input },
  field: { flex: 1 },
  input: {
    width: '100%',
    ...bs.setHeight(86.5),
    ...bs.setFont(30),
    padding: 0,
    color: color.text_main_title,
    textAlign: 'left',
    ...withoutOutline,
  },
  addonBeforeText: { ...bs.setWidth(150), ...bs.setFont(30), color: color.text_main_title },
  addonAfterText: { position: 'absolute', right: 0, ...bs.setFont(30), textAlign: 'right' },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, ...bs.setHeight(1.5) },
});
