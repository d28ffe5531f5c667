import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import {
  CELL_HEIGHT,
  CELL_WIDTH,
  cellStyles,
  NumberCell,
} from '@/common/component/business/goodsEntry/NumberCell';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { SwitchImage } from '@/common/component/texts/SwitchImage';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { CellListModel } from './CellListModel';

/** A cell is drawn anew only when one of these changes, so they are all plain values. */
interface CellProps {
  model: CellListModel;
  index: number;
  name: string;
  desc: string;
  value: string;
  unit: string;
  isSelected: boolean;
  /** The cashier can type into it. */
  isInput: boolean;
}

/** A number of the line. `corner` stands at its top right. */
export const EditCell = memo(function EditCell({
  corner,
  model,
  index,
  ...cell
}: CellProps & { corner?: ReactNode }) {
  return (
    <View style={styles.place}>
      <NumberCell {...cell} onPress={() => model.tap(index)} />
      {corner && <View style={styles.corner}>{corner}</View>}
    </View>
  );
});

/** The number of baskets, and the way to other baskets. */
export const BasketCell = memo(function BasketCell({
  changeBasket,
  model,
  index,
  ...cell
}: CellProps & { changeBasket: () => void }) {
  return (
    <View style={[styles.place, styles.basket]}>
      <NumberCell
        {...cell}
        width={CELL_WIDTH * 0.77}
        style={styles.basketCount}
        onPress={() => model.tap(index)}
      />
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel="换筐子"
        style={styles.change}
        onPress={changeBasket}
      >
        <Image source={img.iconRightArrowWhite} style={styles.arrow} />
      </DimPressArea>
    </View>
  );
});

/** A switch of the line. */
export const SwitchCell = memo(function SwitchCell({
  model,
  index,
  name,
  desc,
  isOn,
}: Pick<CellProps, 'model' | 'index' | 'name' | 'desc'> & { isOn: boolean }) {
  return (
    // Cells share a row evenly only if none of them has an edge of its own.
    <View style={styles.place}>
      <View testID={`cell-${name}`} style={[cellStyles.cell, cellStyles.input, styles.switch]}>
        <Text numberOfLines={1} style={cellStyles.desc}>
          {desc}
        </Text>
        <SwitchImage value={isOn} accessibilityLabel={desc} valueChange={() => model.flip(index)} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  place: { flex: 1, ...bs.setHeight(CELL_HEIGHT) },
  corner: { position: 'absolute', top: 0, right: 0 },
  basket: { flexDirection: 'row', justifyContent: 'space-between' },
  basketCount: { flex: 0, flexBasis: '77%' },
  change: {
    flexBasis: '20.6%',
    ...bs.columnCenterC,
    ...bs.setBorderRadius(12),
    backgroundColor: color.background_green_common,
  },
  arrow: bs.setSquareImageStyle(40),
  switch: { ...bs.rowSbC, ...bs.setPaddingTop(4) },
});
