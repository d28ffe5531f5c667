/*
 * Draws two tabs to choose between consignment and own sale. It keeps no state: a tap hands the
 * whole tab to `onChange`, and the highlight moves only once the parent passes another `selected`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { STALL_SALE_METHOD } from '@/core/enums';

/**
 * The types below are derived from this list, so a tab added here widens them and is drawn as
 * well.
 */
const tabs = [
  { value: '代卖', key: STALL_SALE_METHOD.consignment_sale },
  { value: '自营', key: STALL_SALE_METHOD.self_support },
] as const;

type Tab = (typeof tabs)[number];
export type TabKey = Tab['key'];

interface SaleMethodTabsProps {
  /**
   * A number that is no tab's key leaves both tabs unselected.
   */
  selected: number;
  onChange: (tab: Tab) => void;
}

/** Whose suppliers a list shows. */
export const SaleMethodTabs = ({ selected, onChange }: SaleMethodTabsProps) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    {tabs.map((tab) => {
      const isSelected = tab.key === selected;
      return (
        <DimPressArea
          key={tab.key}
          accessibilityRole="tab"
          aria-selected={isSelected}
          style={[styles.tab, isSelected && styles.selected]}
          onPress={() => onChange(tab)}
        >
          <Text style={[styles.label, isSelected && styles.selectedLabel]}>{tab.value}</Text>
        </DimPressArea>
      );
    })}
  </View>
);

/**
 * The bar's padding of 4 on both sides leaves 232 of the 240, which `flex: 1` splits into 116 for
 * each tab.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    ...bs.setWidth(240),
    ...bs.setHeight(64),
    ...bs.setPaddingHorizontal(4),
    ...bs.setPaddingVertical(4),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_gray,
  },
  tab: { flex: 1, ...bs.rowCenterC, ...bs.setBorderRadius(6) },
  selected: { backgroundColor: color.background_white_common },
  label: { ...bs.setFont(28), color: color.text_subtitle },
  selectedLabel: { fontWeight: 'bold', color: color.text_green },
});
