/*
 * Draws React Native's text in the default family, which a caller's later style can override.
 */
import { StyleSheet, type TextProps, Text as ToolkitText } from 'react-native';
import { FontFamilies } from './FontFamilies';

export function Text({ style, ...rest }: TextProps) {
  return <ToolkitText {...rest} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({ text: { fontFamily: FontFamilies.default } });
