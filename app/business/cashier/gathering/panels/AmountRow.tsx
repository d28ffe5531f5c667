import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isPad } from '@/platform/flags';
import { panelHeights, panelStyles } from './panelStyles';

interface AmountRowProps {
  caption: ReactNode;
  /** Small, under the caption. */
  note?: string;
  /** A text is drawn as the row's amount. */
  children: ReactNode;
  /** The row opens something, which an arrow shows. */
  onPress?: () => void;
  hidesArrow?: boolean;
}

/** A caption on the left, an amount or its field on the right. */
export const AmountRow = memo(function AmountRow({
  caption,
  note,
  children,
  onPress,
  hidesArrow,
}: AmountRowProps) {
  const content = (
    <>
      <View style={isPad && styles.sideBySide}>
        {typeof caption === 'string' ? <Text style={styles.caption}>{caption}</Text> : caption}
        {note && <Text style={styles.note}>{note}</Text>}
      </View>
      <View style={styles.end}>
        {typeof children === 'object' ? children : <Text style={panelStyles.amount}>{children}</Text>}
        {onPress && !hidesArrow && <Image source={img.iconRightArrowGray} style={panelStyles.arrow} />}
      </View>
    </>
  );
  return onPress ? (
    <DimPressArea accessibilityRole="button" style={styles.row} onPress={onPress}>
      {content}
    </DimPressArea>
  ) : (
    <View style={styles.row}>{content}</View>
  );
});

/** Says under a row what is wrong with it. */
export const RowWarning = ({ text }: { text: string }) => (
  <Text accessibilityLiveRegion="polite" style={styles.warning}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  row: { ...bs.setMinHeight(panelHeights.row), ...bs.rowSbC },
  sideBySide: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  caption: { ...bs.setFont(32), color: color.text_main_color },
  note: { ...bs.setFont(24), color: color.text_placeholder },
  end: { flexShrink: 1, ...bs.rowEndC },
  warning: {
    ...bs.setFont(26),
    ...bs.setPaddingBottom(12),
    color: color.text_red_warning,
    textAlign: 'right',
  },
});
