/*
 * Shows an order's remark and its picture marks on a single line, cut off at the end if too long.
 */
import { StyleSheet, Text } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import type { OrderListItem } from '@/core/api/orderLists';
import { remarkText } from './orderRowTexts';

export function RemarkLine({ model }: { model: OrderListItem }) {
  const text = remarkText(model);
  // Without this, an order with no remark would still show the top border and the padding.
  if (!text) return null;
  return (
    <Text numberOfLines={1} style={styles.line}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: {
    ...bs.setFont(24),
    ...bs.setPaddingVertical(16),
    color: color.text_auxiliary,
    borderTopWidth: sz.unitHeight,
    borderTopColor: color.border_common,
  },
});
