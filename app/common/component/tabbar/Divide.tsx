import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** A line across the page between two blocks. */
export function Divide() {
  return <View style={styles.line} />;
}

const styles = StyleSheet.create({
  line: { width: '100%', ...bs.setHeight(1.5), backgroundColor: color.background_page_gray },
});
