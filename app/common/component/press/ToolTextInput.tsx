import { memo, type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import { color } from '@/common/style/color';
import { inputReset } from '@/common/style/inputReset';
import { KeyboardDoneBar, keyboardDoneBarId } from './KeyboardDoneBar';

export interface ToolTextInputProps extends TextInputProps {
  backStyle?: StyleProp<ViewStyle>;
  /** Name under which `ref` holds the input. */
  textRef?: string;
  ref?: Ref<Record<string, TextInput | null>>;
}

/** A text input whose iOS keyboard has a button to put it away. */
export function ToolTextInput({ backStyle, textRef = 'input', ref, style, ...rest }: ToolTextInputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ [textRef]: input.current }), [textRef]);
  return (
    <View style={backStyle}>
      <TextInput
        placeholderTextColor={color.text_placeholder}
        allowFontScaling={false}
        {...rest}
        ref={input}
        style={[inputReset, style]}
        inputAccessoryViewID={keyboardDoneBarId}
      />
      <KeyboardDoneBar />
    </View>
  );
}

export const TopToolTextInput = memo(ToolTextInput);
