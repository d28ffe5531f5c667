/*
 * Draws a pressable row with a title, a one-line summary and an arrow, and leaves it to onPress
 * where the row leads. An empty summary, such as describeAllFees gives when no fee is set, is
 * replaced by 去设置.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface SettingRowProps {
  title: string;
  /** What is set. */
  summary: string;
  /**
   * memo compares props shallowly, so a function made anew by the parent makes the row render
   * again.
   */
  onPress: () => void;
}

/** A row of the form that leads to further settings. */
export const SettingRow = memo(function SettingRow({ title, summary, onPress }: SettingRowProps) {
  return (
    <DimPressArea accessibilityRole="button" style={styles.row} onPress={onPress}>
      <Text style={styles.title}>{title}</Text>
      <Text numberOfLines={1} style={styles.summary}>
        {summary || '去设置'}
      </Text>
      <Image source={img.iconRightArrowGray} resizeMode="contain" style={styles.arrow} />
    </DimPressArea>
  );
});

/**
 * The title never shrinks and the summary takes the width that is left, so a long summary is cut,
 * not the title.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.rowSbC,
    ...bs.setMinHeight(112),
    ...bs.setMarginHorizontal(32),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color.border_common,
  },
  title: { ...bs.setFont(32), flexShrink: 0, color: color.text_main_color },
  summary: {
    flex: 1,
    ...bs.setFont(28),
    ...bs.setMarginLeft(32),
    ...bs.setMarginRight(8),
    textAlign: 'right',
    color: color.text_placeholder,
  },
  arrow: bs.setSquareImageStyle(36),
});
