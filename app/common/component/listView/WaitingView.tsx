import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';

/** Stands under the rows while more may follow. */
export function WaitingView() {
  return (
    <View style={styles.row}>
      <ActivityIndicator size="small" color={color.text_subtitle} />
      <Text style={styles.text}>正在加载中</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.rowCenterC, ...bs.setHeight(96) },
  text: { ...f.h2, ...bs.setMarginLeft(16), color: color.text_subtitle },
});
