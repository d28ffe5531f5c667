/*
 * Draws the management entries as blocks of rows and handles a tap on one of them. The page hands
 * in the entries already filtered and grouped. A tap clears the entry's novelty flag in the store,
 * reports a usage event and then pushes the route. The red dot reads that same flag, so it goes
 * away without any state held here.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { RedDot } from '@/common/component/display/RedDot';
import { HighlightPressArea } from '@/common/component/press/HighlightPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { clearNoviceWithKey, type ManageDot } from '../home/noviceActions';
import type { HomeBodyProps } from '../home/parts/HomeBodyProps';
import type { ManageEntry } from './manageMenu';

interface ManageModuleListProps extends HomeBodyProps {
  /**
   * An empty inner list would still be drawn, as a blank block without a key, so the page drops
   * such lists beforehand.
   */
  dataSource: readonly (readonly ManageEntry[])[];
}

/**
 * Each mark subscribes to its own flag, so clearing one redraws that mark and not the whole list.
 */
function NewMark({ dot }: { dot: ManageDot }) {
  const isNew = useAppSelector(({ novice }) => novice[dot]);
  return isNew ? <RedDot /> : null;
}

/** The blocks of entries. One that is new carries a dot until it has been opened. */
export function ManageModuleList({ dataSource, navigation }: ManageModuleListProps) {
  const dispatch = useAppDispatch();
  const jumpPage = ({ moduleKey, moduleName, analyticName, dot }: ManageEntry) => {
    if (dot) dispatch(clearNoviceWithKey(dot));
    // Without a name of its own an entry reports under its route: OrderManage gives
    // manageOrderManageOnClick, whereas DayPrice reports manage_day_price.
    umAnalyticOnEvent(analyticName ?? `manage${moduleKey}OnClick`);
    // The title travels as a parameter that is named after the route itself, as in { OrderManage:
    // '订单管理' }.
    navigatorTool.setProps({ navigation }).push<string>(moduleKey, { [moduleKey]: moduleName });
  };
  // A block takes its key from its first entry, so it is mounted anew when that entry is no longer
  // offered.
  return dataSource.map((group) => (
    <View key={group[0]?.moduleKey} style={styles.group}>
      {group.map((entry, index) => (
        <HighlightPressArea key={entry.moduleKey} accessibilityRole="button" onPress={() => jumpPage(entry)}>
          <View style={[styles.row, index > 0 && styles.line]}>
            <Image source={img[entry.moduleIcon]} style={styles.icon} />
            <Text style={styles.name}>{entry.moduleName}</Text>
            {entry.dot && <NewMark dot={entry.dot} />}
            <Image source={img.iconRightArrowGray} resizeMode="contain" style={styles.arrow} />
          </View>
        </HighlightPressArea>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  group: { ...bs.setMarginTop(32), backgroundColor: color.background_white_common },
  row: { ...bs.rowStartC, ...bs.setHeight(112), ...bs.setMarginHorizontal(32) },
  line: { ...bs.setBorderTopWidth(1), borderTopColor: color.border_common },
  icon: bs.setSquareImageStyle(56),
  name: { ...bs.setMarginLeft(24), ...bs.setFont(32), flex: 1, color: color.text_normal_black },
  arrow: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(16) },
});
