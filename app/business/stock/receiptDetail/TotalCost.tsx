import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Operand } from '@/core/num';
import { detailStyles } from './detailStyles';

/** What goods and fees came to, at the foot of the page. */
export const TotalCost = ({ amount }: { amount?: Operand }) => (
  <View style={[detailStyles.total, styles.bar]}>
    <Text style={detailStyles.heading}>总成本(元)</Text>
    <Text style={[detailStyles.heading, detailStyles.totalAmount]}>{amount || 0}</Text>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
    borderTopWidth: 1,
    borderTopColor: color.border_common,
  },
});
