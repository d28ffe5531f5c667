/*
 * Offers a multiline box for an order, with a paste button lying over its lower right corner. The
 * text belongs to the caller: typing, clearing and pasting all report through onChangeText, and
 * the box shows whatever value comes back.
 */
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { keepFocus } from '@/common/component/form/keepFocus';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { clipboard } from '@/platform/clipboard';
import { InputItemNew } from './InputItemNew';

/**
 * Serves both as the button's caption and inside pasteHint, so the hint always names the button as
 * it is written.
 */
const PASTE = '粘贴文字';

export interface OrderTextBoxProps {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  autoFocus?: boolean;
  showToast: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Tells of the button in the box. */
export const pasteHint = (lead: string): string => `${lead}"${PASTE}"按钮直接粘贴已复制内容`;

/** Takes an order as a text that is typed, or copied from elsewhere. */
export function OrderTextBox({
  value,
  onChangeText,
  placeholder,
  autoFocus,
  showToast,
  style,
}: OrderTextBoxProps) {
  // The copied text is handed over as the whole new value, not inserted at the cursor: with 葱1把 in
  // the box and 白菜5斤 copied, onChangeText gets 白菜5斤. If nothing was copied, the value is left
  // alone and a message is shown.
  const paste = async () => {
    const text = await clipboard.getText();
    if (text) onChangeText(text);
    else showToast('请先复制文字后粘贴');
  };
  return (
    <InputItemNew
      multiline
      showClose
      textAlignVertical="top"
      autoFocus={autoFocus}
      value={value}
      onChangeText={onChangeText}
      placeholder={placeholder}
      viewStyle={[styles.box, style]}
      style={styles.input}
      extraButton={
        <DimPressArea {...keepFocus} accessibilityRole="button" style={styles.paste} onPress={paste}>
          <Text style={styles.pasteText}>{PASTE}</Text>
        </DimPressArea>
      }
    />
  );
}

/**
 * The button starts 24 from the bottom and is 64 high, so it ends at 88; the input's padding of
 * 112 leaves 24 between it and the last line.
 */
const styles = StyleSheet.create({
  box: {
    ...bs.setMarginHorizontal(24),
    ...bs.setBorderRadius(16),
    backgroundColor: color.background_page_common,
    overflow: 'hidden',
  },
  // The last line stays above the button.
  input: bs.setPaddingBottom(112),
  paste: {
    position: 'absolute',
    ...bs.setRight(24),
    ...bs.setBottom(24),
    ...bs.setHeight(64),
    ...bs.setPaddingHorizontal(28),
    ...bs.setBorderRadius(32),
    ...bs.setBorderWidth(2),
    ...bs.rowCenterC,
    borderColor: color.text_green,
    backgroundColor: color.text_white,
  },
  pasteText: { ...bs.setFont(28), fontWeight: '500', color: color.text_green },
});
