/*
 * Turns a record into a column of buttons, in the order of its entries. The key is both the
 * button's text and its React key, and the value runs on a tap.
 */
import { StyleSheet, View } from 'react-native';
import { BottomButton } from '../common/component/button/VRNButton';
import { bs } from '../common/style/bs';

/** Buttons that show something above the page. */
export function Openers({ actions }: { actions: Record<string, () => void> }) {
  return (
    <View style={styles.list}>
      {Object.entries(actions).map(([title, open]) => (
        <BottomButton key={title} title={title} theme="borderGreen" borderWidth={2} onPress={open} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { ...bs.setPadding(32), gap: 8 } });
