/*
 * Draws one tab for each entry of `dataSource` and marks the one whose place equals
 * `defaultIndex`. A press goes out through `onValueChange` and changes nothing here; the mark
 * moves when the owner draws the bar again with the new place.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import { DimPressArea } from '../press/DimPressArea';

export interface TabBarItem {
  value?: string;
  /**
   * Names the tab for React, so it must be unique in the list. Selection goes by place, not by
   * this key.
   */
  key: string | number;
}

export interface tabPropTypes<Item extends TabBarItem = TabBarItem> {
  dataSource: readonly Item[];
  /** Place of the selected tab. The bar keeps no selection: its owner passes the new place after a tap. */
  defaultIndex?: number | string;
  /**
   * Also called for a tap on the tab that is already selected. `index` is a number even when
   * `defaultIndex` came as a text.
   */
  onValueChange: (value: string | undefined, index: number, item: Item) => void;
}

/** A bar of text tabs as wide as the screen. */
export function TabBar<Item extends TabBarItem>({
  dataSource,
  defaultIndex,
  onValueChange,
}: tabPropTypes<Item>) {
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {dataSource.map((item, index) => {
        // Route parameters and stored filters hold the place as a text.
        const selected = String(index) === String(defaultIndex);
        // Both "1" and 1 select the second tab. An undefined `defaultIndex` becomes a text that
        // equals no place, so no tab is marked.
        return (
          <DimPressArea
            key={item.key}
            activeOpacity={1}
            accessibilityRole="tab"
            accessibilityState={{ selected }}
            aria-selected={selected}
            style={styles.tab}
            onPress={() => onValueChange(item.value, index, item)}
          >
            <View style={[styles.box, selected && styles.selectedBox]}>
              <Text numberOfLines={1} style={[styles.text, selected && styles.selectedText]}>
                {item.value}
              </Text>
            </View>
          </DimPressArea>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: sz.screenWidth,
    ...bs.setHeight(97),
    ...bs.rowSaC,
    backgroundColor: color.background_white_common,
    borderBottomWidth: sz.unitHeight,
    borderBottomColor: color.border_common,
  },
  tab: { flex: 1, ...bs.setHeight(96), ...bs.columnCenterC },
  box: { ...bs.setHeight(96), justifyContent: 'center' },
  selectedBox: {
    ...bs.setHeight(93),
    borderBottomWidth: 3 * sz.unitHeight,
    borderBottomColor: color.lightGreen01B755,
  },
  text: { ...bs.setFont(32), color: color.text_title },
  selectedText: { color: color.lightGreen01B755, fontWeight: '700' },
});
