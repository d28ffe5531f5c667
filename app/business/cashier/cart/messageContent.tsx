import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** The body of the dialog about goods that can't be sold: what the server says, and what going on will do. */
export const messageContent = (message: string) => (
  <View style={styles.content}>
    <Text style={[styles.text, styles.message]}>{message}</Text>
    <Text style={styles.text}>继续下单将自动移除异常货品</Text>
  </View>
);

const styles = StyleSheet.create({
  content: { ...bs.setPaddingVertical(40), ...bs.setPaddingHorizontal(32), alignItems: 'center' },
  text: { ...bs.setFont(30), color: color.text_main_title, textAlign: 'center' },
  message: { fontWeight: 'bold' },
});
