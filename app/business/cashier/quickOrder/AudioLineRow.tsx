/*
 * Draws one line of a spoken order: its name, the cells for number, weight and unit price, and a
 * button that removes it. The row keeps no state of its own. What the user does leaves through
 * actions together with the row's index, and what is shown is read from line. Whether the line has
 * a batchItemId and which of its flags are set decide how a cell looks and whether it takes input.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { AudioOrderInputCell } from '@/common/component/business/lineTable/AudioOrderInputCell';
import { columnStyles, LOWEST_ROW, lineStyle } from '@/common/component/business/lineTable/columnStyles';
import type { PlaceRow } from '@/common/component/business/lineTable/useRowScroll';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { SECOND_TAP } from '@/common/component/press/lastPress';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { AUDIO_ORDER_KEYBOARD_TYPE } from '@/core/constants';
import type { LineCellKey } from './prepareAudioGoodsLine';
import type { AudioGoodsModel } from './state';

/** What a row tells its sheet. The same object at each drawing, so that typing redraws one row. */
export interface RowActions {
  /**
   * Takes the string built in cell, which names the keyboard type, the row and the column.
   */
  focus(touchLevel: string): void;
  /**
   * The row counts from 0, unlike the number drawn before the name. The text is handed on as the
   * cell gives it, neither parsed nor checked here.
   */
  change(row: number, key: LineCellKey, text: string): void;
  remove(row: number): void;
  pickGoods(row: number): void;
  showToast(text: string): void;
}

interface AudioLineRowProps {
  line: AudioGoodsModel;
  row: number;
  /** Points to the price, which nobody said. */
  showsPriceHint: boolean;
  actions: RowActions;
  place: PlaceRow;
}

/**
 * The memo compares props by identity, so an edit has to arrive as a new line object. One changed
 * in place would leave the old values on the screen.
 */
export const AudioLineRow = memo(function AudioLineRow({
  line,
  row,
  showsPriceHint,
  actions,
  place,
}: AudioLineRowProps) {
  // Without a batchItemId the name turns red, and the cells lose their border and get gray text.
  const isMatched = Boolean(line.batchItemId);

  const cell = (
    column: number,
    key: LineCellKey,
    hasCell: boolean | undefined,
    maxValue: number,
    unit?: string,
  ) => {
    // Row and column together keep this distinct within the table: the weight of the fourth line
    // ends in "-3-1". The three calls of cell below must therefore keep different column numbers.
    const touchLevel = `${AUDIO_ORDER_KEYBOARD_TYPE}-${row}-${column}`;
    // Governs the look alone: border, price hint and text colour. Input is governed by clickFlag
    // and disabled, and the latter also takes isMiniGood into account.
    const isEditable = isMatched && Boolean(hasCell);
    // A cell without its flag shows "--", while a flagged one whose value is null or undefined
    // shows 0. In the border styles the later entry wins, so the green hint replaces the gray
    // border.
    return (
      <AudioOrderInputCell
        value={hasCell ? (line[key] ?? 0) : '--'}
        clickFlag={Boolean(hasCell)}
        disabled={!isMatched && !line.isMiniGood}
        afterText={unit}
        maxValue={maxValue}
        touchLevel={touchLevel}
        style={columnStyles[key]}
        borderStyle={[
          styles.cellBorder,
          isEditable && styles.editable,
          isEditable && showsPriceHint && key === 'unitPrice' && styles.hint,
        ]}
        textColor={isEditable ? undefined : color.text_gray}
        showToast={actions.showToast}
        onFocus={() => actions.focus(touchLevel)}
        onChange={(text) => actions.change(row, key, text)}
      />
    );
  };

  // The ref is a new function at each drawing, so place is called again whenever the row redraws.
  // Setting collapsable to false keeps a native view there, which Android might otherwise flatten
  // away. Row 0 is captioned "1.", and a missing or empty numberUnit falls back to 件.
  return (
    <View ref={(view) => place(row, view)} collapsable={false} testID={`line-${row}`} style={styles.row}>
      <DimPressArea
        accessibilityRole="button"
        style={[columnStyles.name, styles.name]}
        onPress={() => actions.pickGoods(row)}
      >
        <Text numberOfLines={3} style={[styles.nameText, !isMatched && styles.unmatched]}>
          {`${row + 1}.${line.productName}`}
        </Text>
      </DimPressArea>
      {cell(0, 'saleNumber', line.saleNumberFlag, 99999, line.numberUnit || '件')}
      {cell(1, 'saleWeight', line.saleWeightFlag, 9999999, line.weightUnit)}
      {cell(2, 'unitPrice', line.unitPriceFlag, 9999.99)}
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel="删除"
        // The next line comes up under the finger.
        clickInterval={SECOND_TAP}
        style={[columnStyles.last, styles.remove]}
        onPress={() => actions.remove(row)}
      >
        <Image source={img.deleteGrayTrash} style={styles.bin} />
      </DimPressArea>
    </View>
  );
});

/**
 * The transparent border of cellBorder takes up the same width as a coloured one, so a cell
 * doesn't change size when it becomes editable or gets the hint.
 */
const styles = StyleSheet.create({
  row: {
    ...lineStyle,
    ...bs.setMinHeight(LOWEST_ROW),
    ...bs.setPaddingVertical(4),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color.border_common,
  },
  name: { justifyContent: 'center', ...bs.setMinHeight(72) },
  nameText: {
    ...bs.setFont(28),
    lineHeight: bs.setHeight(36).height,
    fontWeight: '500',
    color: color.text_main_color,
  },
  unmatched: { color: color.text_red_warning },
  cellBorder: { ...bs.setBorderWidth(2), borderColor: 'transparent' },
  editable: { borderColor: color.border_common },
  hint: { borderColor: color.text_green },
  remove: { alignItems: 'center', justifyContent: 'center', ...bs.setHeight(72) },
  bin: bs.setSquareImageStyle(36),
});
