import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** What the button shows that moves something to the top of its list, or to the bottom. */
export function PinFace({ top = false, label = top ? '置 顶' : '置 底' }: { top?: boolean; label?: string }) {
  return (
    <View style={[styles.face, top && styles.top]}>
      <Text style={[styles.label, top && styles.topLabel]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  face: { ...bs.setHeight(80), ...bs.rowCenterC, backgroundColor: color.text_white },
  top: { backgroundColor: '#04BF53' },
  label: { ...bs.setFont(32), color: color.text_normal_black },
  topLabel: { color: color.text_white, fontWeight: '700' },
});
