/*
 * Tells in words that a list has no rows; as `AutoListView`'s default it fills the height that the
 * growing content and its flexed placeholder leave.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';

export function EmptyView({ desc = '页面无数据' }: { desc?: string }) {
  return (
    <View style={styles.area}>
      <Text style={styles.text}>{desc}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, ...bs.columnStartC, ...bs.setPaddingTop(120) },
  text: { ...f.h2, color: color.text_subtitle, textAlign: 'center' },
});
