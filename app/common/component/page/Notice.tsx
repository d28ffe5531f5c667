/*
 * Centres a sentence, and optionally a button, on a page that is otherwise empty. What to say and
 * what the button does both come from the caller.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { VRNButton } from '../button/VRNButton';

export interface NoticeProps {
  text: string;
  button?: string;
  /**
   * Runs from the button alone; without a `button` text there is nothing to press, and it is never
   * called.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One sentence and at most one way on, for a page that has nothing else to show. */
export function Notice({ text, button, onPress, style }: NoticeProps) {
  // The caller's style comes after the page style, so it can replace the background or the `flex:
  // 1` that makes the notice fill its parent.
  return (
    <View style={[styles.page, style]}>
      <Text style={styles.text}>{text}</Text>
      {button && (
        <VRNButton title={button} theme="green" fontLevel={3} onPress={onPress} style={styles.button} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.background_page_common,
  },
  text: { ...f.h3, ...bs.setPaddingHorizontal(64), color: color.text_subtitle, textAlign: 'center' },
  button: { ...bs.setMarginTop(48), ...bs.setWidth(268), ...bs.setHeight(80), ...bs.setBorderRadius(8) },
});
