import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressArea } from '@/common/component/press/HighlightPressArea';
import type { PressGuard } from '@/common/component/press/useRowGuard';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface DebtorFrameProps {
  /** Opens the buyer's page; missing for those who may not see buyers. */
  onPress?: () => void;
  button: ReactNode;
  guard: PressGuard;
  children: ReactNode;
}

/** Always the same element, which isn't drawn again. */
const arrow = <Arrow />;

/** A row of a list of debtors: who it is, and behind a line the button for what is done about the debt. */
export const DebtorFrame = ({ onPress, button, guard, children }: DebtorFrameProps) => (
  <View testID="debtor-row" style={styles.row}>
    <HighlightPressArea
      {...guard}
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      underlayColor={color.background_page_gray}
      style={styles.buyer}
      onPress={onPress}
    >
      <View style={styles.line}>
        <View style={styles.facts}>{children}</View>
        {onPress && arrow}
      </View>
    </HighlightPressArea>
    <View style={styles.action}>{button}</View>
  </View>
);

export const debtorStyles = StyleSheet.create({
  name: { ...bs.setFont(34), maxWidth: '100%', fontWeight: 'bold', color: color.text_normal_black },
  button: { ...bs.setRectangleImageStyle(160, 72), ...bs.setBorderRadius(8) },
  buttonText: { ...bs.setFont(30), fontWeight: 'bold' },
});

const styles = StyleSheet.create({
  row: {
    ...bs.setBorderBottomWidth(1.5),
    flexDirection: 'row',
    alignItems: 'stretch',
    backgroundColor: color.background_white_common,
    borderBottomColor: color.border_common,
  },
  buyer: {
    ...bs.setPaddingVertical(20),
    ...bs.setPaddingLeft(32),
    ...bs.setPaddingRight(16),
    flex: 1,
    justifyContent: 'center',
  },
  line: bs.rowSbC,
  facts: { flex: 1 },
  action: {
    ...bs.setWidth(208),
    ...bs.setMarginVertical(24),
    ...bs.setBorderLeftWidth(1.5),
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftColor: color.border_common,
  },
});
