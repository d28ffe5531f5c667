import { StyleSheet, Text, View } from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { Maybe } from '@/core/api/types';

interface ReceiptHeadProps {
  title: string;
  details?: readonly Maybe<string>[];
  /** What the button is called that changes the stock-in; nobody else gets one. */
  action?: string;
  onPress: () => void;
}

/** What a stock-in is, and the way to change it. */
export const ReceiptHead = ({ title, details = [], action, onPress }: ReceiptHeadProps) => (
  <View style={styles.head}>
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      {details.map((detail) =>
        detail ? (
          <Text key={detail} style={styles.detail}>
            {detail}
          </Text>
        ) : null,
      )}
    </View>
    {action && (
      <NormalButton title={action} titleColor={color.text_green} font={f.h3} hitSlop={16} onPress={onPress} />
    )}
  </View>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setPadding(32),
    backgroundColor: color.background_white_common,
  },
  texts: { flex: 1, gap: bs.setHeight(12).height, ...bs.setMarginRight(24) },
  title: { ...f.hb3, fontWeight: 'bold', color: color.text_main_color },
  detail: { ...f.h2, color: color.text_subtitle },
});
