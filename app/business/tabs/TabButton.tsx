import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface TabButtonProps {
  title: string;
  icon: ImageSourcePropType;
  selectedIcon: ImageSourcePropType;
  isSelected: boolean;
  onPress: () => void;
  /** Lies over the icon. */
  children?: ReactNode;
}

/** A tab of the bar at the foot of a first page. */
export const TabButton = ({ title, icon, selectedIcon, isSelected, onPress, children }: TabButtonProps) => (
  <DimPressArea
    accessibilityRole="tab"
    aria-selected={isSelected}
    activeOpacity={1}
    style={styles.tab}
    onPress={onPress}
  >
    <View>
      {/* Both are there: one that is fetched by the tap would come later than the tab's page. */}
      <Image source={icon} style={[styles.icon, isSelected && styles.hidden]} />
      <Image source={selectedIcon} style={[styles.icon, styles.above, !isSelected && styles.hidden]} />
      {children}
    </View>
    <Text style={[styles.title, isSelected && styles.selected]}>{title}</Text>
  </DimPressArea>
);

const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: bs.setSquareImageStyle(50),
  above: { position: 'absolute' },
  hidden: { opacity: 0 },
  title: { ...bs.setMarginTop(4), ...bs.setFont(20), color: color.text_normal_black },
  selected: { fontWeight: '500', color: color.text_green },
});
