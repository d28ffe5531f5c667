import { StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** Another try for what a buyer owes. It stands beside the press area with his name, not in it. */
export const ReloadButton = ({ load }: { load: () => void }) => (
  <DimPressArea
    accessibilityRole="button"
    accessibilityLabel="刷新买家欠款"
    style={styles.button}
    onPress={load}
  >
    <Text style={styles.text}>刷新</Text>
  </DimPressArea>
);

const styles = StyleSheet.create({
  button: {
    ...bs.setHeight(72),
    ...bs.setPaddingLeft(8),
    ...bs.setPaddingRight(32),
    justifyContent: 'center',
  },
  text: { ...bs.setFont(28), fontWeight: '700', color: color.text_green },
});
