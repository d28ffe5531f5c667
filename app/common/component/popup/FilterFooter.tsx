/*
 * Draws a reset and a confirm button side by side, and keeps no choices itself.
 */
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { NormalButton } from '../button/VRNButton';

interface FilterFooterProps {
  /**
   * Neither button closes the sheet or clears anything on its own; the callbacks have to do that.
   */
  onReset: () => void;
  onConfirm: () => void;
}

/** The buttons at the foot of a sheet that filters a list. */
export const FilterFooter = ({ onReset, onConfirm }: FilterFooterProps) => (
  <View style={styles.footer}>
    <NormalButton title="重置" theme="borderGray" borderWidth={2} style={styles.action} onPress={onReset} />
    <NormalButton title="确定" theme="green" style={styles.action} onPress={onConfirm} />
  </View>
);

const styles = StyleSheet.create({
  footer: { ...bs.rowSbC, ...bs.setPaddingVertical(24) },
  action: { ...bs.setWidth(328), ...bs.setHeight(88), ...bs.setBorderRadius(8) },
});
