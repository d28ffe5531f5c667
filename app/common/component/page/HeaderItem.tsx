/*
 * Turns the description of a header item into what is drawn and pressed. The first case that fits
 * wins: custom content, then a title as text, then the back arrow, then a bare icon. The press
 * handler is settled before that, so the cases share it, and a back item without a handler closes
 * the page found through the navigation context. The cases drawn here ignore repeated taps for
 * `CLICK_INTERVAL`, while custom content doesn't get that interval.
 */
import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext } from 'react';
import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { isPad } from '@/platform/flags';
import { DimPressArea } from '../press/DimPressArea';
import { Text } from '../typography/Text';

/** What stands at one side of the header. */
export interface HeaderItem {
  /**
   * Also the label for screen readers, even where the layout doesn't draw it.
   */
  title?: string;
  icon?: ImageSourcePropType;
  /** "back", "icon", "border", "borderRed" or "confirm"; anything else is a plain text item. */
  layout?: string;
  /** A back item without one pops its page. False as its result: the next tap counts at once. */
  onPress?: () => unknown;
  customContent?: ReactNode;
}

interface HeaderItemViewProps {
  item?: HeaderItem | null;
  itemsColor?: ColorValue;
  /** Arrow of a back item. */
  leftIcon?: ImageSourcePropType;
  analyticTitle?: string;
}

/** Whoever taps twice while the next page slides in must not open or close two. */
const CLICK_INTERVAL = 2000;

const longTitleFont = isPad ? f.h6 : f.h2;

export function HeaderItemView({ item, itemsColor, leftIcon, analyticTitle }: HeaderItemViewProps) {
  const navigation = useContext(NavigationContext);
  // This stands after `useContext` because hooks must run in the same order on each render, with
  // or without an item.
  if (!item) return null;
  const { title, icon, layout, customContent } = item;
  // Outside a navigator there is no navigation object, and the press does nothing.
  const pop = () => navigation && navigatorTool.close({ navigation });
  // The item's own handler replaces the popping; it isn't run in addition to it.
  const onPress = item.onPress ?? (layout === 'back' ? pop : undefined);
  const press = { accessibilityRole: 'button', accessibilityLabel: title, analyticTitle, onPress } as const;

  // What brings its own press area doesn't lie in another one.
  if (customContent && !onPress) return customContent;
  if (customContent) return <DimPressArea {...press}>{customContent}</DimPressArea>;

  // A title takes precedence over the back arrow: an item with layout "back" and a title is drawn
  // as text, yet still pops the page. With layout "icon" the title serves as the label alone.
  if (title && layout !== 'icon') {
    // An unlisted layout finds no look and gets plain text. A listed look's colour goes before
    // `itemsColor`, so a "confirm" item keeps its own text colour whatever the page sets for its
    // items.
    const look = textLooks[layout ?? ''];
    return (
      <DimPressArea {...press} clickInterval={CLICK_INTERVAL} hitSlop={12}>
        <View style={[styles.textBox, look?.box]}>
          <Text
            numberOfLines={1}
            style={[
              styles.label,
              title.length > 4 ? longTitleFont : f.h3,
              layout === 'borderRed' && styles.strong,
              { color: look?.color ?? itemsColor ?? 'black' },
            ]}
          >
            {title}
          </Text>
        </View>
      </DimPressArea>
    );
  }

  // Reached by back items without a title. The item's own icon goes before the page's `leftIcon`,
  // and the stock arrow comes last.
  if (layout === 'back') {
    return (
      <DimPressArea {...press} clickInterval={CLICK_INTERVAL} hitSlop={12} style={styles.back}>
        <Image source={icon ?? leftIcon ?? img.newNavBackGreen} resizeMode="contain" style={styles.arrow} />
        <Text style={[styles.backLabel, { color: itemsColor ?? 'rgba(0, 0, 0, 1.0)' }]}>返回</Text>
      </DimPressArea>
    );
  }

  // What remains is an icon, or an item with nothing to draw, which gets no padding and so takes
  // up no room.
  return (
    <DimPressArea {...press} clickInterval={CLICK_INTERVAL} style={icon ? styles.icon : null}>
      {icon && <Image source={icon} resizeMode="contain" style={styles.iconImage} />}
    </DimPressArea>
  );
}

/**
 * The `undefined` in the value type makes the compiler insist on handling layouts that have no
 * entry.
 */
const textLooks: Record<string, { box: ViewStyle; color: ColorValue } | undefined> = {
  border: {
    box: { ...bs.setBorderWidth(2.5), borderColor: color.background_green_common },
    color: color.text_green,
  },
  borderRed: { box: { backgroundColor: color.pageBackgroundWhiteColor }, color: '#FF3B30' },
  confirm: { box: { backgroundColor: color.background_green_common }, color: color.text_white },
};

/**
 * The radius of 30 is half the height of 60, which rounds the ends of a text item completely.
 */
const styles = StyleSheet.create({
  textBox: { ...bs.setHeight(60), ...bs.setBorderRadius(30), ...bs.rowCenterC },
  label: { ...bs.setMarginHorizontal(25), flexShrink: 1, fontWeight: '400' },
  strong: { fontWeight: '500' },
  back: { ...bs.rowStartC, ...bs.setHeight(60) },
  arrow: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(5) },
  backLabel: { ...f.h3, ...bs.setMarginLeft(10) },
  icon: bs.setPadding(15),
  iconImage: bs.setSquareImageStyle(60),
});
