/*
 * Draws a titled box that looks like an input but calls onPress to open a choice. The owner holds
 * the chosen text. The right end has a clear button while there is a text and a way to take it
 * back, and a down arrow otherwise.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { ClearButton } from '@/common/component/form/ClearButton';
import { TitledRow } from '@/common/component/form/TitledInput';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

export interface SelectBoxProps {
  title?: string;
  /**
   * Empty counts as nothing chosen, just like undefined: the placeholder then stands in its place,
   * in its own colour, and in the spoken label as well.
   */
  text?: string;
  placeholder?: string;
  onPress: () => void;
  /** Takes the choice back. */
  onClear?: () => void;
  /** Stands beside the box. */
  children?: ReactNode;
}

/** A box that opens a choice. */
export function SelectBox({ title, text, placeholder, onPress, onClear, children }: SelectBoxProps) {
  // The title lies outside the pressable box, so the label repeats it before the shown text.
  // Children lie outside too, and a press on them doesn't open the choice.
  return (
    <TitledRow title={title} titleWidth={144} style={styles.row}>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel={`${title ?? ''}${text || placeholder || ''}`}
        style={styles.box}
        onPress={onPress}
      >
        <Text numberOfLines={1} style={[styles.text, !text && styles.placeholder]}>
          {text || placeholder}
        </Text>
        {text && onClear ? (
          <ClearButton focusable onClick={onClear} />
        ) : (
          <Image source={img.bottomArrowGray} resizeMode="contain" style={styles.arrow} />
        )}
      </DimPressArea>
      {children}
    </TitledRow>
  );
}

/**
 * The box takes the width that title and children leave. Its text may shrink, so a long name is
 * cut to one line and doesn't push the arrow out.
 */
const styles = StyleSheet.create({
  row: bs.setPaddingVertical(12),
  box: {
    flex: 1,
    ...bs.setHeight(80),
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(20),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    borderColor: color.text_gray,
    backgroundColor: color.background_white_common,
  },
  text: { flexShrink: 1, ...bs.setFont(32), color: color.text_main_color },
  placeholder: { color: color.text_placeholder },
  arrow: bs.setSquareImageStyle(28),
});
