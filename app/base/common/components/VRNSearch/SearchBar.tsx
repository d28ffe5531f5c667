/*
 * Draws a search box in one of two forms: an input that reports each change of text, or a button
 * that shows the current keyword and reports taps. Both share the icon, the clear button and the
 * 取消 button beside them. The component holds no text of its own: changes go out through
 * `onChangeText`, and the box shows them once the owner passes the new text back in.
 */
import {
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { ToolTextInput } from '@/common/component/press/ToolTextInput';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/**
 * The remaining text input props reach the input alone; the button form ignores them.
 */
export interface SearchBarProps extends Omit<TextInputProps, 'onChangeText' | 'style'> {
  /** A text input; otherwise the box shows `defaultValue` and is a button. */
  isInput?: boolean;
  /**
   * In the button form this is called only by the clear button, with an empty text.
   */
  onChangeText?: (text: string) => void;
  /** A tap on the box that isn't an input. */
  onClick?: () => void;
  cancel?: () => void;
  style?: StyleProp<TextStyle>;
}

/** A search box with a button that leaves the search. */
export function SearchBar({
  isInput = false,
  value,
  defaultValue,
  placeholder,
  onChangeText,
  onClick,
  cancel,
  style,
  ...rest
}: SearchBarProps) {
  // In the button form clearing also counts as a tap on the box, so the owner gets the empty text
  // first and `onClick` after it.
  const clear = () => {
    onChangeText?.('');
    if (!isInput) onClick?.();
  };
  // Blank text gets no clear button. `Boolean` is needed because `&&` would otherwise hand the
  // trimmed string itself to the View, and React Native draws strings only inside a Text.
  const clearButton = Boolean((value || defaultValue)?.trim()) && (
    <DimPressArea accessibilityRole="button" accessibilityLabel="清空" style={styles.clear} onPress={clear}>
      <Image source={img.inputClear} style={styles.clearImage} />
    </DimPressArea>
  );
  const icon = <Image source={img.searchBlackClearBg} style={styles.icon} />;
  return (
    <View style={styles.row}>
      {isInput ? (
        <View style={styles.box}>
          {icon}
          <ToolTextInput
            {...rest}
            backStyle={styles.text}
            value={value}
            placeholder={placeholder}
            returnKeyType="search"
            selectionColor={color.lightGreen01B755}
            style={[styles.input, style]}
            onChangeText={onChangeText}
          />
          {clearButton}
        </View>
      ) : (
        <DimPressArea
          accessibilityRole="search"
          activeOpacity={1}
          style={styles.box}
          onPress={() => onClick?.()}
        >
          {icon}
          <Text numberOfLines={1} style={[styles.text, styles.shown, !defaultValue && styles.placeholder]}>
            {defaultValue || placeholder}
          </Text>
          {clearButton}
        </DimPressArea>
      )}
      <NormalButton
        title="取消"
        titleColor={color.text_title}
        style={styles.cancel}
        hitSlop={6}
        onPress={() => cancel?.()}
      />
    </View>
  );
}

/**
 * Later entries of a style array win, so `placeholder` overrides the colour of `shown`. The clear
 * button is a 64 square around a 32 image, which makes it easier to hit.
 */
const styles = StyleSheet.create({
  row: { flex: 1, ...bs.rowStartC },
  box: {
    flex: 1,
    ...bs.rowStartC,
    ...bs.setHeight(64),
    ...bs.setPaddingLeft(16),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_gray,
  },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(12) },
  text: { flex: 1 },
  shown: { ...bs.setFont(28), color: color.text_main_title },
  placeholder: { color: color.text_placeholder },
  input: { ...bs.setFont(28), ...bs.setHeight(64), padding: 0, color: color.text_main_title },
  clear: { ...bs.setWidth(64), ...bs.setHeight(64), ...bs.rowCenterC },
  clearImage: bs.setSquareImageStyle(32),
  cancel: { ...bs.setHeight(64), ...bs.setPaddingLeft(24) },
});
