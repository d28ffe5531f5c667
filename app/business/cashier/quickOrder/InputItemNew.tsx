/*
 * Wraps TextBox with a button that empties it and with room for an element of the caller's drawn
 * on top. It keeps no text itself: value comes from the caller, and both typing and clearing go
 * back through onChangeText.
 */
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ClearButton } from '@/common/component/form/ClearButton';
import { TextBox } from '@/common/component/form/TextBox';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

export interface InputItemNewProps
  extends Pick<
    TextInputProps,
    'autoFocus' | 'value' | 'onFocus' | 'onBlur' | 'textAlignVertical' | 'multiline' | 'placeholder'
  > {
  /**
   * Styles the outer view, while style below goes to the text input.
   */
  viewStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
  /**
   * Also gets an empty string when the clear button is pressed.
   */
  onChangeText?: (text: string) => void;
  /** Offers a button that empties the box. */
  showClose?: boolean;
  /** Drawn over the box. */
  extraButton?: ReactNode;
}

/** The box into which an order is typed or pasted. */
export function InputItemNew({ viewStyle, style, showClose, extraButton, ...input }: InputItemNewProps) {
  // An empty or missing value hides the button even if showClose is set.
  const hasClear = Boolean(showClose && input.value);
  return (
    <View style={viewStyle}>
      <TextBox
        {...input}
        barId="inputAccessoryViewIDText"
        placeholderTextColor={color.text_placeholder}
        boxStyle={styles.box}
        style={[styles.input, hasClear && styles.besideClear, style]}
      >
        {hasClear && <ClearButton style={styles.clear} onClick={() => input.onChangeText?.('')} />}
      </TextBox>
      {extraButton}
    </View>
  );
}

/**
 * With the clear button on show, the right padding grows from 24 to 60 so that text doesn't run
 * beneath it. The caller's style is applied last and can override either.
 */
const styles = StyleSheet.create({
  box: { flex: 1, width: '100%', alignItems: 'stretch' },
  input: {
    ...bs.setPadding(24),
    ...bs.setFont(32),
    lineHeight: bs.setHeight(48).height,
    color: color.text_main_color,
  },
  besideClear: bs.setPaddingRight(60),
  clear: { position: 'absolute', ...bs.setTop(24), ...bs.setRight(24) },
});
