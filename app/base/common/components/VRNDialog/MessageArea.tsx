import type { ReactNode } from 'react';
import { type ColorValue, ScrollView, StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface MessageAreaProps {
  message?: ReactNode;
  /** Height in design units from which the message scrolls. */
  maxHeight?: number;
  textColor?: ColorValue;
}

interface MessageTextProps {
  textColor?: ColorValue;
  children: ReactNode;
}

/** The text of a message that isn't plain, such as a question with an `Emphasis` in it. */
export const MessageText = ({ textColor = color.text_normal_black, children }: MessageTextProps) => (
  <Text style={[styles.text, { color: textColor }]}>{children}</Text>
);

/** What the text is about. */
export const Emphasis = ({ children }: { children: ReactNode }) => (
  <Text style={styles.emphasis}>{children}</Text>
);

/** The message of a dialog: centred while it is short, scrolling when it is long. */
export function MessageArea({ message, maxHeight = 480, textColor }: MessageAreaProps) {
  return (
    <View style={styles.area}>
      <ScrollView
        style={[styles.scroll, bs.setMaxHeight(maxHeight)]}
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
      >
        {typeof message === 'string' ? <MessageText textColor={textColor}>{message}</MessageText> : message}
      </ScrollView>
    </View>
  );
}

/** A message of one or two lines in a box of fixed height. */
export function FixedMessage({ message }: { message: string }) {
  return (
    <View style={styles.fixed}>
      <MessageText>{message}</MessageText>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...bs.setMinHeight(160), ...bs.columnCenterC, flexShrink: 1, width: '100%' },
  scroll: { width: '100%', flexGrow: 0 },
  fixed: { ...bs.setHeight(160), ...bs.columnCenterC, width: '100%' },
  text: {
    ...bs.setFont(32),
    ...bs.setPaddingHorizontal(40),
    ...bs.setPaddingVertical(12),
    lineHeight: bs.setHeight(48).height,
    textAlign: 'center',
  },
  emphasis: { fontWeight: 'bold' },
});
