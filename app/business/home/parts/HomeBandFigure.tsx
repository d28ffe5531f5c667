import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import { FittingText } from '../../../common/component/texts/FittingText';
import { bs } from '../../../common/style/bs';
import { num, type Operand } from '../../../core/num';

interface HomeBandFigureProps {
  label: string;
  amount?: Operand;
  /** Without it the figure leads nowhere. */
  onClick?: () => void;
  /** At the right end. */
  children?: ReactNode;
}

/** A large amount on the dark band. */
export const HomeBandFigure = ({ label, amount, onClick, children }: HomeBandFigureProps) => (
  <DimPressArea
    accessibilityRole={onClick ? 'button' : undefined}
    disabled={!onClick}
    style={styles.row}
    onPress={onClick && (() => onClick())}
  >
    <Text style={styles.label}>{label}</Text>
    <View style={styles.room}>
      <FittingText style={styles.amount}>{num.thousands(amount || 0)}</FittingText>
    </View>
    {children}
  </DimPressArea>
);

const styles = StyleSheet.create({
  row: { ...bs.rowStartC, ...bs.setHeight(88) },
  label: { ...bs.setFont(28), flexShrink: 0, color: 'white' },
  room: { ...bs.setMarginHorizontal(8), flex: 1 },
  amount: { ...bs.setFont(42), fontFamily: 'Arial', fontWeight: '700', color: 'white' },
});
