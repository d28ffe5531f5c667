import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '../base/common/components/VRNDialog/Modal';
import { bs } from '../common/style/bs';
import { color } from '../common/style/color';

export * from '../platform/brand';
export * from './constants';

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    ...bs.setLeft(75),
    ...bs.setTop(100),
    ...bs.setWidth(600),
    ...bs.setPadding(32),
    ...bs.setBorderRadius(16),
    ...bs.setBackgroundColor(color.background_white_common),
    // Nothing dims the screen below, which may be white as well.
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.2)',
  },
  title: { ...bs.setFont(32), ...bs.setBold(700), ...bs.setColor(color.text_normal_black) },
  text: { ...bs.setFont(28), ...bs.setMarginTop(16), ...bs.setColor(color.text_normal_black) },
});

/** Says what a permission is for while the system's own question stands below. A tap anywhere closes it. */
export const permissionTip = (title: string, text: string): void => {
  Modal.showContent(
    <View style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>,
    { isCustomContent: true, maskClosable: true, fixArea: true, maskBackground: 'transparent' },
  );
};
