/*
 * Fills the goods area of a cart without lines with a notice and a button that calls the handler
 * from the list. The header leaves out its own add button in that state, so the two are not shown
 * together.
 */
import { StyleSheet, Text, View } from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** Stands in the place of the goods. */
export function ShopCarListEmpty({ onClick }: { onClick: () => void }) {
  return (
    <View style={styles.area}>
      <Text style={styles.text}>您还未添加任何货品进购物车</Text>
      <NormalButton title="添加货品" theme="green" style={styles.button} onPress={onClick} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...bs.setHeight(396), ...bs.columnCenterC, backgroundColor: color.background_white_common },
  text: { ...bs.setFont(32), color: color.text_placeholder },
  button: { ...bs.setWidth(240), ...bs.setHeight(80), ...bs.setMarginTop(40), ...bs.setBorderRadius(8) },
});
