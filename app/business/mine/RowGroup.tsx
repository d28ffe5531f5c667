/*
 * Stacks rows on a common ground and puts an indented hairline before each one but the first.
 */
import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HairlineDivide } from '@/common/component/rows/HairlineDivide';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface RowGroupProps {
  /**
   * May hold conditions such as `{flag && <MineRow />}`: `Children.toArray` drops false and null,
   * so a row left out leaves no line behind. A fragment counts as one row.
   */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** White ground for rows, with a line between two of them. */
export const RowGroup = ({ children, style }: RowGroupProps) => (
  <View style={[styles.group, style]}>
    {Children.toArray(children).map((row, index) => (
      <Fragment key={isValidElement(row) ? row.key : index}>
        {index > 0 && (
          <View style={styles.line}>
            <HairlineDivide />
          </View>
        )}
        {row}
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  group: { backgroundColor: color.background_white_common },
  line: bs.setMarginLeft(32),
});
