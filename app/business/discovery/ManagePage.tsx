/*
 * Shows a fixed title above a scrolling list of the menu blocks. The selector works out the
 * permitted routes, the static menu is cut down to these, and the list component draws the rest
 * and handles the taps.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { useAppSelector } from '@/core/store/hooks';
import type { HomeBodyProps } from '../home/parts/HomeBodyProps';
import { ManageModuleList } from './ManageModuleList';
import { manageMenu, offeredRoutes } from './manageMenu';

/** The tab 管理: the stall's screens that the person may use. */
export function ManagePage({ navigation }: HomeBodyProps) {
  // offeredRoutes builds a new array at each call. Compared by reference it would redraw the page
  // after each store change, so the routes are compared one by one.
  const offered = useAppSelector(offeredRoutes, shallowEqual);
  // Filtering keeps the menu's order. A group may lose its last entry, as 货主管理 does in the basic
  // edition, and would then leave an empty block.
  const groups = manageMenu
    .map((group) => group.filter(({ moduleKey }) => offered.includes(moduleKey)))
    .filter((group) => group.length > 0);
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          管理
        </Text>
      </View>
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        <ManageModuleList dataSource={groups} navigation={navigation} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: safeArea.top, backgroundColor: color.background_white_common },
  header: { ...bs.setHeight(88), ...bs.setPaddingHorizontal(32), justifyContent: 'center' },
  title: { ...bs.setFont(42), fontWeight: '700', color: color.text_normal_black },
  list: { flex: 1, backgroundColor: '#F5F5F5' },
  content: bs.setPaddingBottom(32),
});
