/*
 * Draws the caller's lines centred above a button that calls `openSettings`, and keeps no state,
 * so coming back from the settings changes nothing here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { vrnEnv } from '@/platform/vrnEnv';

interface PermissionGuideViewProps {
  content1: string;
  content2: string;
  content3?: string;
}

/** Three lines about a permission, and the way to the app's settings. */
export const PermissionGuideView = ({ content1, content2, content3 }: PermissionGuideViewProps) => (
  <View style={styles.page}>
    <Text style={styles.line}>{content1}</Text>
    <Text style={styles.line}>{content2}</Text>
    {content3 && <Text style={styles.line}>{content3}</Text>}
    <BottomButton title="去设置" viewStyle={styles.button} onPress={() => vrnEnv.openSettings()} />
  </View>
);

/**
 * The column starts 240 below the top and isn't centred vertically. Without `content3` the button
 * therefore stands one line higher, and longer texts push it down.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(240),
    backgroundColor: color.background_white_common,
  },
  line: { ...bs.setFont(32), ...bs.setMarginBottom(8), textAlign: 'center', color: color.text_title },
  button: { alignSelf: 'center', ...bs.setWidth(400), ...bs.setMarginTop(64) },
});
