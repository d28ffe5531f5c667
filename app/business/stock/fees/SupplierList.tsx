import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { SupplierRef } from '../models';
import { type FeeSharing, readSharing, writeSharing } from './sharing';

interface SupplierListProps extends FeeSharing {
  supplierListData?: readonly SupplierRef[];
  /** Gets new lists after every change. */
  onSelect: (selection: FeeSharing) => void;
}

/** Chooses several suppliers. It begins with those that it is given, and keeps the choice itself. */
export function SupplierList({ supplierListData = [], onSelect, ...first }: SupplierListProps) {
  const [chosen, setChosen] = useState(() => readSharing(first, []));
  const choose = (next: readonly SupplierRef[]) => {
    setChosen([...next]);
    onSelect(writeSharing(next));
  };
  const isChosen = ({ personId }: SupplierRef) => chosen.some((one) => one.personId === personId);
  const isAll = chosen.length === supplierListData.length;

  const row = (name: string, isCheck: boolean, next: () => readonly SupplierRef[], key?: number) => {
    const press = () => choose(next());
    return (
      <DimPressArea key={key ?? name} accessibilityLabel={name} style={styles.row} onPress={press}>
        <SquareCheckBox isCheck={isCheck} onPress={press} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </DimPressArea>
    );
  };
  return (
    <ScrollView style={styles.list}>
      {supplierListData.length > 0 && row('全选', isAll, () => (isAll ? [] : supplierListData))}
      {supplierListData.map((supplier) => {
        const { personId, name } = supplier;
        const toggled = () =>
          isChosen(supplier) ? chosen.filter((one) => one.personId !== personId) : [...chosen, supplier];
        return row(name, isChosen(supplier), toggled, personId);
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: bs.setHeight(1082),
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setHeight(112),
    ...bs.setMarginHorizontal(32),
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
  },
  name: { ...f.h3, flex: 1, ...bs.setMarginLeft(24), color: color.text_main_color },
});
