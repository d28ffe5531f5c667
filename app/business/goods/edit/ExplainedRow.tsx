/*
 * Lays out one row of a form: on the left a title that opens a tip when pressed, on the right
 * either a fixed text or the choice passed as children.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface ExplainedRowProps {
  title: string;
  /** What the icon beside the title tells. */
  tip: string;
  /** In place of a choice: it can't be changed any more. */
  text?: string;
  /**
   * Drawn only while text is missing or empty, so passing both hides the choice.
   */
  children?: ReactNode;
}

/** A choice whose words not everybody knows. */
export const ExplainedRow = ({ title, tip, text, children }: ExplainedRowProps) => (
  <View style={styles.row}>
    <DimPressArea
      accessibilityRole="button"
      accessibilityLabel={`${title}说明`}
      style={styles.title}
      onPress={() => Modal.showTip({ message: tip })}
    >
      <Text style={styles.text}>{title}</Text>
      <Image source={img.tipsIcon} resizeMode="contain" style={styles.icon} />
    </DimPressArea>
    {text ? <Text style={styles.text}>{text}</Text> : children}
  </View>
);

/**
 * The title's padding lies inside the pressable area, so a press just above or below the words
 * opens the tip too.
 */
const styles = StyleSheet.create({
  row: { ...bs.rowSbC, ...bs.setMinHeight(104) },
  title: { ...bs.rowStartC, ...bs.setPaddingVertical(20) },
  text: { ...bs.setFont(32), color: color.text_main_color },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginLeft(8) },
});
