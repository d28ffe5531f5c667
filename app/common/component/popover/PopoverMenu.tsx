import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { bs } from '../../style/bs';
import { color } from '../../style/color';
import { Popover, type PopoverProps } from './Popover';
import { PopoverItem, type PopoverValue } from './PopoverItem';

export interface PopoverChoice {
  value: PopoverValue;
  title: string;
}

export interface PopoverMenuProps extends Omit<PopoverProps, 'content'> {
  data?: readonly PopoverChoice[];
  /** Width of the menu in design units, shared by choices that stand side by side. */
  minWidth?: number;
  /** Width of one choice in design units. */
  itemWidth?: number;
  /** One choice under another. */
  veritalModel?: boolean;
  /** Stands in place of the choices; its `PopoverItem`s report through `onSelect`. */
  popoVerChild?: ReactNode;
}

/** A dark bubble menu on the element that it wraps. */
export function PopoverMenu({
  data = [],
  minWidth = 180,
  itemWidth,
  veritalModel = false,
  popoVerChild,
  styles: look = {},
  ...rest
}: PopoverMenuProps) {
  const choiceWidth = itemWidth ?? (veritalModel ? minWidth : minWidth / data.length);
  const wholeWidth = itemWidth ? itemWidth * (veritalModel ? 2 : data.length) : minWidth;
  const choices = data.map(({ value, title }, index) => (
    <PopoverItem
      key={value}
      value={value}
      index={index}
      style={[
        bs.setWidth(choiceWidth),
        veritalModel ? styles.rowChoice : styles.columnChoice,
        veritalModel && index < data.length - 1 && styles.lineBelow,
        !veritalModel && index > 0 && styles.lineBefore,
      ]}
    >
      <Text style={styles.text}>{title}</Text>
    </PopoverItem>
  ));
  return (
    <Popover
      {...rest}
      styles={{
        ...look,
        arrow: [look.arrow, styles.dark],
        content: [look.content, styles.dark, styles.panel],
      }}
      content={
        <ScrollView bounces={false} style={styles.scroller}>
          <View style={[veritalModel ? styles.column : styles.row, bs.setMinWidth(wholeWidth)]}>
            {popoVerChild ?? choices}
          </View>
        </ScrollView>
      }
    />
  );
}

const line = '#5E5E5E';

const styles = StyleSheet.create({
  dark: { backgroundColor: '#4C4C4C' },
  // White content of a caller needs an edge of the bubble around it.
  panel: { ...bs.setBorderRadius(12), ...bs.setBorderWidth(3), borderColor: '#4C4C4C', overflow: 'hidden' },
  scroller: bs.setMaxHeight(960),
  column: { ...bs.columnCenterC, ...bs.setMinHeight(98) },
  row: { ...bs.rowCenterStretch, ...bs.setMinHeight(98) },
  rowChoice: { ...bs.setPaddingVertical(24), alignItems: 'center' },
  columnChoice: bs.columnCenterC,
  lineBelow: { ...bs.setBorderBottomWidth(1.5), borderBottomColor: line },
  lineBefore: { ...bs.setBorderLeftWidth(1.5), borderLeftColor: line },
  text: { ...bs.setFont(32), color: color.text_white, textAlign: 'center' },
});
