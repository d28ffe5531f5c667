import { InputAccessoryView, Keyboard, Platform, StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { DimPressArea } from './DimPressArea';

/** An input with this accessory id gets the bar. */
export const keyboardDoneBarId = 'inputAccessoryViewIDUniqueID';

export interface KeyboardDoneBarProps {
  /** For an input that has a bar of its own. */
  id?: string;
  onPress?: () => void;
}

/** A bar above the iOS keyboard with a button that puts the keyboard away; other keyboards have a key for it. */
export function KeyboardDoneBar({
  id = keyboardDoneBarId,
  onPress = Keyboard.dismiss,
}: KeyboardDoneBarProps) {
  if (Platform.OS !== 'ios') return null;
  return (
    <InputAccessoryView nativeID={id}>
      <View style={styles.bar}>
        <DimPressArea accessibilityRole="button" style={styles.button} onPress={onPress}>
          <Text style={styles.label}>完成</Text>
        </DimPressArea>
      </View>
    </InputAccessoryView>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...bs.rowEndC,
    ...bs.setHeight(88),
    backgroundColor: color.background_white_common,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color.border_common,
  },
  button: { ...bs.setPaddingHorizontal(32), ...bs.rowCenterC, ...bs.setDirectHeight('100%') },
  label: { ...bs.setFont(32), color: color.text_green },
});
