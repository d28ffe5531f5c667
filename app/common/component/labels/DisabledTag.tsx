import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** Behind the name of a person whom the stall has disabled. */
export const DisabledTag = () => <Text style={styles.tag}>已停用</Text>;

const styles = StyleSheet.create({
  tag: {
    flexShrink: 0,
    ...bs.setFont(22),
    ...bs.setMarginLeft(12),
    ...bs.setPaddingHorizontal(8),
    ...bs.setPaddingVertical(2),
    ...bs.setBorderRadius(4),
    overflow: 'hidden',
    color: color.listThreeLevelTextGrayColor,
    backgroundColor: color.background_gray,
  },
});
