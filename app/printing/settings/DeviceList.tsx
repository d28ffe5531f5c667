/*
 * Draws a list of devices that can be pulled to refresh, each row with a name and its connection
 * state. It is generic in the device: the caller turns what it has into rows and gets the `device`
 * of the tapped row back. Nothing about the connection is worked out here.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { DividerLine } from '@/common/component/display/DividerLine';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { SECOND_TAP } from '@/common/component/press/lastPress';
import { Item } from '@/common/component/rows/Item';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

export interface DeviceRow<Device> {
  /**
   * Must be unique within the list, since the list tells its rows apart by it.
   */
  key: string;
  /**
   * Without a name the row has no text, but it still shows its state and can be tapped.
   */
  name?: string;
  /**
   * Nothing here limits this to one row; whoever builds the rows decides how many are marked.
   */
  isConnected: boolean;
  device: Device;
}

interface DeviceListProps<Device> {
  rows: readonly DeviceRow<Device>[];
  connectedIcon: ImageSourcePropType;
  onSelect: (device: Device) => void;
  /**
   * Called when the list is pulled down. `refreshing` is passed as false throughout, so the caller
   * has no end of the search to report.
   */
  onRefresh: () => void;
}

export function DeviceList<Device>({ rows, connectedIcon, onSelect, onRefresh }: DeviceListProps<Device>) {
  return (
    <AutoLoadFlatList
      data={rows}
      keyExtractor={({ key }) => key}
      renderItem={({ item: { name, isConnected, device } }) => (
        <Item
          style={styles.row}
          clickInterval={SECOND_TAP}
          onClick={() => onSelect(device)}
          extra={
            <>
              {isConnected && <Image source={connectedIcon} style={styles.icon} />}
              <Text style={[styles.status, isConnected && styles.connected]}>
                {isConnected ? '已连接' : '未连接'}
              </Text>
            </>
          }
        >
          {name}
        </Item>
      )}
      refreshControl={<PullRefresh refreshing={false} onRefresh={onRefresh} />}
      ItemSeparatorComponent={DividerLine}
      ListEmptyComponent={<EmptyDataView emptyContent="没有找到任何设备" />}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: bs.setMinHeight(112),
  icon: { ...bs.setSquareImageStyle(40), ...bs.setMarginRight(8) },
  status: { ...bs.setFont(28), color: color.text_placeholder },
  connected: { color: color.text_green },
});
