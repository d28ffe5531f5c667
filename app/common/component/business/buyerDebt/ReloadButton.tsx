import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface ReloadButtonProps {
  load: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Another try for what a buyer owes. It stands beside the press area with his name, not in it. */
export const ReloadButton = ({ load, style }: ReloadButtonProps) => (
  <DimPressArea
    accessibilityRole="button"
    accessibilityLabel="刷新买家欠款"
    style={[styles.button, style]}
    onPress={load}
  >
    <Text style={styles.text}>刷新</Text>
  </DimPressArea>
);

const styles = StyleSheet.create({
  button: { ...bs.setHeight(72), ...bs.setPaddingHorizontal(24), justifyContent: 'center' },
  text: { ...bs.setFont(28), fontWeight: '700', color: color.text_green },
});
