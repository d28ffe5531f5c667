import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { DimPressArea } from '../press/DimPressArea';
import { inputBorder } from './inputBorder';
import { keepFocus } from './keepFocus';
import { TextBox } from './TextBox';
import { type CheckedTextOptions, useCheckedText } from './useCheckedText';
import { useFocusMark } from './useFocusMark';

export interface MultiLineTextInputProps extends CheckedTextOptions {
  /** A longer text is wrong, but can be typed. */
  maxLength?: number;
  /** A longer text can't even be typed. */
  stopsAtLimit?: boolean;
  /** In design units. */
  inputHeight?: number;
  placeholder?: string;
  placeholderTextColor?: ColorValue;
  borderColor?: ColorValue;
  isWarning?: boolean;
  autoFocus?: boolean;
  /** Tells apart the bars above the iOS keyboard. */
  nativeId?: string;
}

/** A box for a longer text, such as a remark. It keeps its text; the owner hears of every change. */
export function MultiLineTextInput({
  value,
  maxLength,
  stopsAtLimit = false,
  inputHeight = 176,
  validType,
  onChangeText,
  placeholder,
  placeholderTextColor,
  borderColor,
  isWarning = false,
  autoFocus,
  nativeId = '',
}: MultiLineTextInputProps) {
  const { focused, focusProps } = useFocusMark({ autoFocus });
  const { text, isValid, message, change } = useCheckedText({ value, validType, onChangeText }, maxLength);

  const border = inputBorder({ focused, isWrong: !isValid || isWarning }, { borderColor });

  return (
    <View style={styles.column}>
      <TextBox
        {...focusProps}
        multiline
        numberOfLines={15}
        textAlignVertical="top"
        clearButtonMode="always"
        accessibilityLabel={placeholder}
        value={text}
        maxLength={stopsAtLimit ? maxLength : undefined}
        placeholder={placeholder}
        placeholderTextColor={placeholderTextColor}
        barId={`inputAccessoryViewIDMultiLineText${nativeId}`}
        boxStyle={[styles.box, bs.setHeight(inputHeight), border]}
        style={styles.text}
        onChangeText={change}
      >
        <View pointerEvents="box-none" style={styles.corner}>
          {text !== '' && (
            <DimPressArea
              {...keepFocus}
              accessibilityRole="button"
              style={styles.clear}
              onPress={() => change('')}
            >
              <Text style={styles.clearText}>清空</Text>
            </DimPressArea>
          )}
          {maxLength ? (
            <Text pointerEvents="none" style={styles.counter}>
              {text.length}/{maxLength}
            </Text>
          ) : null}
        </View>
      </TextBox>
      {message ? (
        <Text accessibilityLiveRegion="polite" style={styles.message}>
          {message}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  box: { ...bs.setBorderRadius(8), backgroundColor: color.background_white_common },
  text: {
    height: '100%',
    ...bs.setFont(32),
    ...bs.setPaddingTop(16),
    ...bs.setPaddingHorizontal(16),
    // The lines of a long text would run through a padding, and so under what stands in the corner.
    borderBottomWidth: bs.setHeight(44).height,
    borderBottomColor: 'transparent',
    color: color.text_normal_black,
  },
  corner: { position: 'absolute', ...bs.setRight(12), ...bs.setBottom(12), ...bs.rowEndC },
  // Reaches beyond its text, so that a thumb finds it.
  clear: { ...bs.setPadding(20), ...bs.setMargin(-20), ...bs.setMarginRight(-4) },
  clearText: { ...bs.setFont(24), color: color.text_green },
  counter: { ...bs.setFont(24), color: color.text_placeholder },
  message: { ...bs.setFont(28), ...bs.setMarginTop(12), color: color.text_red_warning },
});
