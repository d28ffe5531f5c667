/*
 * Draws two kinds of rows in the cashier's left column: batches, and the supplier heads under
 * which they can be folded. Neither keeps the choice or the open state itself; both come in with
 * the props, and a tap hands the row back to the list, which changes them. The list passes steady
 * callbacks, which lets `memo` skip rows whose props are unchanged.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { BatchModel } from '@/business/stock/models';
import { PopoverItem } from '@/common/component/popover/PopoverItem';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { num } from '@/core/num';
import { PinFace } from '../grid/PinFace';
import type { ColumnItemProps } from './CategoryListItem';
import { CashTextLabel, ColumnCell, textColorOf } from './ColumnCell';
import type { ColumnRow } from './columnRows';
import { HaveProductMark, useHaveProduct } from './HaveProductMark';

type BatchRow = Extract<ColumnRow, { kind: 'batch' | 'member' }>;
type GroupRow = Extract<ColumnRow, { kind: 'group' }>;

export interface BatchListItemProps extends ColumnItemProps<BatchRow> {
  showsPlate: boolean;
  /** Moves the batch to the top of the list, or to its end. */
  onSort: (batch: BatchModel, toTop: boolean) => void;
}

/**
 * Compared in onSelect: any other value, such as 'bottom', means the end of the list.
 */
const TO_TOP = 'top';

/**
 * Built once for all rows, since nothing in it depends on the batch; which one is meant follows
 * from the row whose menu reports the selection.
 */
const pinButtons = (
  <View>
    <PopoverItem value={TO_TOP} index={0} style={bs.setWidth(230)}>
      <PinFace top />
    </PopoverItem>
    <PopoverItem value="bottom" index={1} style={bs.setWidth(230)}>
      <PinFace />
    </PopoverItem>
  </View>
);

/** A batch, alone or in an open group. */
export const BatchListItem = memo(function BatchListItem({
  row,
  isChosen,
  next,
  showsMark,
  showsPlate,
  onChoose,
  onSort,
}: BatchListItemProps) {
  const { entry, kind, height } = row;
  const isMember = kind === 'member';
  const haveProduct = useHaveProduct(showsMark || isMember ? entry.id : undefined);
  const textColor = textColorOf(isChosen);
  const { batchNumber } = entry;
  // May be false or empty. The ternary further down turns that into null, because React Native
  // can't take a bare text, even an empty one, directly inside a View.
  const plateNumber = showsPlate && entry.plateNumber;
  // In an open group the numbers tell batches apart, and one that has none would be a blank cell.
  const showsSupplier = !isMember || !(batchNumber || plateNumber);
  // The list places its rows by `row.height` without measuring them, so the cell has to take
  // exactly this height or the rows after it would be misplaced.
  const cell = (
    <ColumnCell height={height} isChosen={isChosen} next={next} isMember={isMember}>
      {showsSupplier && <CashTextLabel color={textColor}>{entry.supplierName}</CashTextLabel>}
      <View style={styles.line}>
        <CashTextLabel color={textColor} style={styles.number}>
          {batchNumber ? num.fillAtLeast4Number(batchNumber) : ''}
        </CashTextLabel>
        <HaveProductMark haveProduct={haveProduct} />
      </View>
      {plateNumber ? (
        <CashTextLabel color={textColor} style={styles.plate}>
          {plateNumber}
        </CashTextLabel>
      ) : null}
    </ColumnCell>
  );
  const choose = () => onChoose(row);
  // A member can be chosen but not pinned: it gets no menu.
  if (isMember) {
    return (
      <DimPressArea accessibilityRole="tab" aria-selected={isChosen} activeOpacity={0.8} onPress={choose}>
        {cell}
      </DimPressArea>
    );
  }
  // A long press opens the pin menu, while a plain tap arrives as onItemPress and chooses the
  // batch.
  return (
    <PopoverMenu
      placement="right"
      trigger="onLongPress"
      veritalModel
      activeOpacity={0.8}
      popoVerChild={pinButtons}
      onItemPress={choose}
      onSelect={(value) => onSort(entry, value === TO_TOP)}
    >
      {cell}
    </PopoverMenu>
  );
});

export interface GroupListItemProps extends Omit<ColumnItemProps<GroupRow>, 'onChoose' | 'showsMark'> {
  onToggle: (row: GroupRow) => void;
}

/** The head of a supplier's batches. A tap opens or closes them and chooses nothing. */
export const GroupListItem = memo(function GroupListItem({
  row,
  isChosen,
  next,
  onToggle,
}: GroupListItemProps) {
  // `isOpen` follows the list's set of open groups: onToggle changes the set, the rows are built
  // anew, and the new row turns the arrow.
  const { entry, height, isOpen } = row;
  return (
    <DimPressArea
      accessibilityRole="button"
      aria-expanded={isOpen}
      activeOpacity={0.8}
      onPress={() => onToggle(row)}
    >
      <ColumnCell height={height} isChosen={isChosen} next={next}>
        <View style={styles.line}>
          <CashTextLabel color={textColorOf(isChosen)} numberOfLines={2} style={styles.name}>
            {entry.supplierName}
          </CashTextLabel>
          <Image
            source={img.iconDown}
            style={[styles.arrow, isOpen && styles.open]}
            tintColor={isChosen ? color.text_green : color.text_white}
          />
        </View>
      </ColumnCell>
    </DimPressArea>
  );
});

/**
 * The name may shrink and the arrow may not, so a long supplier name wraps or is cut instead of
 * pushing the arrow out.
 */
const styles = StyleSheet.create({
  line: bs.rowSbC,
  name: { flexShrink: 1 },
  number: { ...bs.setMarginTop(4), flexShrink: 1 },
  plate: { ...bs.setFont(24), ...bs.setMarginTop(4), fontWeight: '400' },
  arrow: { ...bs.setSquareImageStyle(28), flexShrink: 0 },
  open: { transform: [{ rotate: '180deg' }] },
});
