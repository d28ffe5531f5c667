/*
 * Lays out a page's top bar on a `Band`: a title in the middle and an item at each side, or the
 * caller's own content in place of all three. The page frame passes its props through, and
 * `HeaderItemView` decides how an item looks and what a press does. The row's height and its shift
 * under a hidden status bar depend on the platform.
 */
import type { ComponentType, ReactNode } from 'react';
import {
  type ColorValue,
  type ImageSourcePropType,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { bs } from '@/common/style/bs';
import { screenMetrics } from '@/common/style/screenMetrics';
import { isiOS, isPad } from '@/platform/flags';
import { HeaderTitle } from '../typography/HeaderTitle';
import { Band } from './Band';
import { type HeaderItem, HeaderItemView } from './HeaderItem';

export type { HeaderItem };

/**
 * A component is rendered without props, so it has to get its data by itself; an element doesn't
 * fit here.
 */
export type PageTitle = string | ComponentType;

export interface PageHeaderProps {
  title?: PageTitle;
  /** Replaces the title and both items. */
  customContent?: ReactNode;
  /**
   * Null and undefined both leave the side empty.
   */
  leftItem?: HeaderItem | null;
  rightItem?: HeaderItem | null;
  backgroundColor?: ColorValue;
  /**
   * An empty list falls back to `backgroundColor`, and a single colour is used for both ends of
   * the gradient.
   */
  colors?: readonly ColorValue[];
  titleColor?: ColorValue;
  itemsColor?: ColorValue;
  leftIcon?: ImageSourcePropType;
  rightAnalyticTitle?: string;
  leftItemStyle?: StyleProp<ViewStyle>;
  rightItemStyle?: StyleProp<ViewStyle>;
  /**
   * Moves the row up by the status bar's allowance, except on iOS, where it changes nothing here.
   */
  hideStatusBar?: boolean;
}

/** Points of the status bar; a browser has none, and old Android versions don't draw under theirs. */
const statusBarAllowance = Platform.select({
  ios: 20,
  android: Number(Platform.Version) < 21 ? 0 : 25,
  default: 0,
});

/** The bar at the top of a page. Only the page frame draws it. */
export function PageHeader({
  title: Title,
  customContent,
  leftItem,
  rightItem,
  backgroundColor,
  colors,
  titleColor,
  itemsColor,
  leftIcon,
  rightAnalyticTitle,
  leftItemStyle,
  rightItemStyle,
  hideStatusBar = false,
}: PageHeaderProps) {
  // `title` is renamed to `Title` because JSX takes a lower-case tag for a built-in element.
  // Custom content of null falls back to title and items. The side boxes are `box-none`, so a
  // touch beside an item, but within its box, reaches what lies below.
  return (
    <Band colors={colors} backgroundColor={backgroundColor}>
      <View style={[styles.row, hideStatusBar && !isiOS && styles.raised]}>
        {customContent ?? (
          <>
            <View accessibilityRole="header" style={styles.title}>
              {typeof Title === 'string' ? (
                <HeaderTitle numberOfLines={1} style={{ color: titleColor }}>
                  {Title}
                </HeaderTitle>
              ) : (
                Title && <Title />
              )}
            </View>
            <View pointerEvents="box-none" style={[styles.side, styles.left, leftItemStyle]}>
              <HeaderItemView item={leftItem} itemsColor={itemsColor} leftIcon={leftIcon} />
            </View>
            <View pointerEvents="box-none" style={[styles.side, styles.right, rightItemStyle]}>
              <HeaderItemView item={rightItem} itemsColor={itemsColor} analyticTitle={rightAnalyticTitle} />
            </View>
          </>
        )}
      </View>
    </Band>
  );
}

/**
 * On iOS the row's height includes the 20 points of the status bar: with a `unitHeight` of 0.5 it
 * is 22.5 + 20 = 42.5, elsewhere 47.5. The sides are positioned absolutely, so the title centres
 * on the whole row however wide the items are; in exchange, a long title can run beneath them.
 */
const styles = StyleSheet.create({
  row: {
    height: isiOS ? 45 * screenMetrics.unitHeight + statusBarAllowance : 95 * screenMetrics.unitHeight,
    ...bs.rowCenterC,
  },
  raised: { marginTop: -statusBarAllowance },
  title: { flex: 1, ...bs.rowCenterC },
  side: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  left: { ...bs.setLeft(20), width: isPad ? 180 : 130, alignItems: 'flex-start' },
  right: { ...bs.setRight(20), alignItems: 'flex-end' },
});
