import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { showFigure } from '@/core/figure';
import type { Operand } from '@/core/num';

interface HomeBandFigureProps {
  label: string;
  /** Undefined until it has come. */
  amount: Operand;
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
    <Text numberOfLines={1} style={styles.amount}>
      {showFigure(amount)}
    </Text>
    {children}
  </DimPressArea>
);

const styles = StyleSheet.create({
  row: { ...bs.rowStartC, ...bs.setHeight(88) },
  label: { ...bs.setFont(28), flexShrink: 0, color: 'white' },
  // Billions fit.
  amount: {
    ...bs.setMarginHorizontal(8),
    ...bs.setFont(42),
    flex: 1,
    fontFamily: 'Arial',
    fontWeight: '700',
    color: 'white',
  },
});
