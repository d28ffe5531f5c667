/*
 * Shows an attribute name in bold title text; the caller's style comes last and can override the
 * size and colour.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

export interface GoodsAttrNameProps {
  attrName?: string;
  style?: StyleProp<TextStyle>;
}

export function GoodsAttrName({ attrName, style }: GoodsAttrNameProps) {
  return <Text style={[styles.text, style]}>{attrName}</Text>;
}

const styles = StyleSheet.create({
  text: { ...bs.setFont(32), fontWeight: '700', color: color.text_main_title },
});
