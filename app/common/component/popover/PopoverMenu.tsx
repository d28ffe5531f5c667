import type { ReactNode } from 'react';
import { type ColorValue, Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { Popover, type PopoverProps } from './Popover';
import { PopoverItem, type PopoverValue } from './PopoverItem';

export interface PopoverChoice {
  value: PopoverValue;
  title: string;
  /** Of the title, in place of the theme's own. */
  color?: ColorValue;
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
  theme?: keyof typeof themes;
}

/** A bubble menu on the element that it wraps. */
export function PopoverMenu({
  data = [],
  minWidth = 180,
  itemWidth,
  veritalModel = false,
  popoVerChild,
  theme = 'dark',
  styles: look = {},
  ...rest
}: PopoverMenuProps) {
  const themed = themes[theme];
  const choiceWidth = itemWidth ?? (veritalModel ? minWidth : minWidth / data.length);
  const wholeWidth = itemWidth ? itemWidth * (veritalModel ? columnRoom[theme] : data.length) : minWidth;
  const choices = data.map(({ value, title, color: titleColor }, index) => (
    <PopoverItem
      key={value}
      value={value}
      index={index}
      style={[
        bs.setWidth(choiceWidth),
        veritalModel ? themed.rowChoice : styles.columnChoice,
        veritalModel && index < data.length - 1 && [styles.lineBelow, themed.line],
        !veritalModel && index > 0 && [styles.lineBefore, themed.line],
      ]}
    >
      <Text style={[styles.text, themed.text, titleColor !== undefined && { color: titleColor }]}>
        {title}
      </Text>
    </PopoverItem>
  ));
  return (
    <Popover
      {...rest}
      styles={{
        ...look,
        popoverStyle: [themed.bubble, look.popoverStyle],
        arrow: [look.arrow, themed.ground],
        content: [look.content, themed.ground, styles.panel, themed.panel],
      }}
      content={
        <ScrollView bounces={false} style={themed.scroller}>
          <View style={[veritalModel ? styles.column : styles.row, bs.setMinWidth(wholeWidth)]}>
            {popoVerChild ?? choices}
          </View>
        </ScrollView>
      }
    />
  );
}

/** How many choices wide a menu is whose choices stand under one another. */
const columnRoom = { dark: 2, white: 1 };

const themes = {
  dark: StyleSheet.create({
    bubble: {},
    ground: { backgroundColor: '#4C4C4C' },
    // White content of a caller needs an edge of the bubble around it.
    panel: { ...bs.setBorderWidth(3), borderColor: '#4C4C4C' },
    scroller: bs.setMaxHeight(960),
    rowChoice: { ...bs.setPaddingVertical(24), alignItems: 'center' },
    line: { borderColor: '#5E5E5E' },
    text: { color: color.text_white },
  }),
  white: StyleSheet.create({
    // On a white page only a shadow tells where the menu ends.
    bubble: {
      ...bs.setBorderRadius(12),
      backgroundColor: color.background_white_common,
      ...Platform.select({
        web: { boxShadow: '0 2px 12px rgba(0, 0, 0, 0.2)' },
        default: {
          elevation: 8,
          shadowOpacity: 0.2,
          shadowRadius: 12,
          shadowOffset: { width: 0, height: 2 },
        },
      }),
    },
    ground: { backgroundColor: color.background_white_common },
    panel: {},
    scroller: bs.setMaxHeight(660),
    rowChoice: { ...bs.setHeight(96), ...bs.rowCenterC },
    line: { borderColor: color.border_common },
    text: { color: color.text_main_color, fontWeight: '700' },
  }),
};

const styles = StyleSheet.create({
  panel: { ...bs.setBorderRadius(12), overflow: 'hidden' },
  column: { ...bs.columnCenterC, ...bs.setMinHeight(98) },
  row: { ...bs.rowCenterStretch, ...bs.setMinHeight(98) },
  columnChoice: bs.columnCenterC,
  lineBelow: bs.setBorderBottomWidth(1.5),
  lineBefore: bs.setBorderLeftWidth(1.5),
  text: { ...bs.setFont(32), textAlign: 'center' },
});
