/*
 * Draws a fixed closing text, centred in a strip of set height. It takes no props, so whether the
 * end is reached is the caller's decision.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';

/** Stands under the last row. */
export function AllLoadedView() {
  return (
    <View style={styles.area}>
      <Text style={styles.text}>没有更多了</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...bs.columnCenterC, ...bs.setHeight(96) },
  text: { ...f.h2, color: color.tabUnActiveGrayColor },
});
