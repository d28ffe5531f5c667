import { Platform, StyleSheet, Text, type TextProps } from 'react-native';
import { f } from '@/common/style/f';

/** A page's title. Callers may change its colour and size; its weight belongs to the header. */
export function HeaderTitle({ style, ...rest }: TextProps) {
  return <Text {...rest} style={[styles.title, style, styles.weight]} />;
}

const ios = Platform.OS === 'ios';

const styles = StyleSheet.create({
  title: { fontFamily: 'helvetica', ...(ios ? f.hb3 : f.hb4) },
  weight: { fontWeight: ios ? '600' : '700' },
});
