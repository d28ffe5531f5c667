import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import {
  Keyboard,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { color } from '@/common/style/color';
import { inputReset } from '@/common/style/inputReset';
import { KeyboardDoneBar } from '../press/KeyboardDoneBar';

export interface TextBoxProps extends TextInputProps {
  ref?: Ref<TextInput | null>;
  boxStyle?: StyleProp<ViewStyle>;
  leftView?: ReactNode;
  /** Gives the input a bar of its own above the iOS keyboard, under this name. */
  barId?: string;
  /** What stands behind the text, or over it. */
  children?: ReactNode;
}

/** The box under every text input of the kit. The edit ends when the keyboard goes, by whatever means. */
export function TextBox({
  ref,
  boxStyle,
  leftView,
  barId,
  children,
  placeholderTextColor = color.text_placeholder,
  style,
  ...input
}: TextBoxProps) {
  const textInput = useRef<TextInput>(null);
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => textInput.current, []);

  useEffect(() => {
    const hidden = Keyboard.addListener('keyboardDidHide', () => textInput.current?.blur());
    return () => hidden.remove();
  }, []);

  return (
    <View style={[styles.box, boxStyle]}>
      {leftView}
      <TextInput
        selectionColor={color.lightGreen01B755}
        placeholderTextColor={placeholderTextColor}
        inputAccessoryViewID={barId}
        // As all texts: large system letters would cut digits off.
        allowFontScaling={false}
        {...input}
        ref={textInput}
        style={[styles.input, style]}
      />
      {children}
      {barId && <KeyboardDoneBar id={barId} onPress={() => textInput.current?.blur()} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, minWidth: 0, padding: 0, ...inputReset },
});
