import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface EntryRowProps {
  label: string;
  value?: string | null;
  /** Stands there while there is no value. */
  hint?: string;
  hintStyle?: StyleProp<TextStyle>;
  /** Without it the row can't be changed. */
  onPress?: () => void;
  /** In place of a value. */
  children?: ReactNode;
}

/** A row of the forms for goods that come in: its name on the left, what was entered on the right. */
export function EntryRow({ label, value, hint, hintStyle, onPress, children }: EntryRowProps) {
  const content = (
    <>
      <Text style={styles.label}>{label}</Text>
      {children ?? (
        <Text numberOfLines={1} style={[styles.value, !value && styles.hint, !value && hintStyle]}>
          {value || hint}
        </Text>
      )}
      {onPress && <Arrow style={styles.arrow} />}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <DimPressArea accessibilityRole="button" style={styles.row} onPress={onPress}>
      {content}
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  row: {
    ...bs.rowSbC,
    ...bs.setHeight(112),
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderBottomWidth(1),
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  label: { ...bs.setFont(32), ...bs.setMarginRight(24), flexShrink: 0, color: color.text_main_color },
  value: {
    flex: 1,
    ...bs.setFont(32),
    fontWeight: 'bold',
    color: color.text_main_color,
    textAlign: 'right',
  },
  hint: { fontWeight: 'normal', color: color.text_placeholder },
  arrow: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(8), flexShrink: 0 },
});
