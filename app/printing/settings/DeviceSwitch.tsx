/*
 * Puts a named switch above an area that depends on it. It holds no state: a turn goes to
 * `onSwitch`, and the area changes once the caller passes a new `isOn`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { Item } from '@/common/component/rows/Item';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { bs } from '@/common/style/bs';

interface DeviceSwitchProps {
  name: string;
  isOn: boolean;
  onSwitch: (isOn: boolean) => void;
  /** Stands below while it is off. */
  hint: string;
  /** Stands below while it is on. */
  children: ReactNode;
}

/**
 * While it is off the children are not mounted, so their state is dropped and their effects start
 * afresh when it is turned on again.
 */
export const DeviceSwitch = ({ name, isOn, onSwitch, hint, children }: DeviceSwitchProps) => (
  <View style={styles.tab}>
    <Item
      style={styles.row}
      extra={<SwitchImage accessibilityLabel={name} value={isOn} valueChange={onSwitch} />}
    >
      {name}
    </Item>
    {isOn ? children : <EmptyDataView emptyContent={hint} />}
  </View>
);

const styles = StyleSheet.create({ tab: { flex: 1 }, row: bs.setMarginBottom(16) });
