/*
 * Draws one line of the table: name and batch, count, weight, price, the packed box and a
 * description of the weights. A row takes its own item out of the live detail, so edits that leave
 * this item's object alone don't redraw it. Its figures go to memoized cells as single values, so
 * a changed weight doesn't redraw the price. Input leaves through `actions` with the row number
 * and comes back through the detail.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AudioOrderInputCell } from '@/common/component/business/lineTable/AudioOrderInputCell';
import { columnStyles, LOWEST_ROW, lineStyle } from '@/common/component/business/lineTable/columnStyles';
import type { PlaceRow } from '@/common/component/business/lineTable/useRowScroll';
import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { MemoReplenishItem } from '@/core/api/memoApi';
import { AUDIO_ORDER_KEYBOARD_TYPE } from '@/core/constants';
import { num, type Operand } from '@/core/num';
import { checkIfSelectBatch, getBatchText } from './batches';
import type { FigureKey } from './changeFigure';
import { type LiveValue, useLiveValue } from './LiveValue';
import type { CompletionSettings } from './readCompletionSettings';
import type { CompletionDetail } from './readDetail';
import type { CompletionActions } from './useCompletion';
import { HIGHEST_FIGURE } from './WeightEditPopup';
import {
  getDisabled,
  getWeightDescription,
  isCounted,
  isFixedPack,
  isWeighed,
  type WeighingCells,
  type WeighingModes,
} from './weighing';

interface CompletionRowProps {
  detail: LiveValue<CompletionDetail>;
  /**
   * Counted from 0. It finds the item in the detail and is part of the touch level; the name shows
   * it plus one.
   */
  row: number;
  cells: WeighingCells;
  modes: WeighingModes;
  settings: CompletionSettings;
  /** A booking names the goods, and the batch is chosen here. */
  isBooking: boolean;
  /**
   * Has to stay the same object between drawings, or the memoized rows and cells are drawn again
   * each time.
   */
  actions: CompletionActions;
  place: PlaceRow;
}

/**
 * The position here is the last part of a cell's touch level: the price in row 4 ends in `-4-2`.
 * The page's scrolling counts on three cells a line, so a new column has to be reflected there as
 * well.
 */
const columns = ['saleNumber', 'saleWeight', 'unitPrice'] as const;

interface FigureCellProps {
  figure: FigureKey;
  value: Operand;
  unit?: string;
  /** The popup asks for it. */
  takenByPopup?: boolean;
  row: number;
  actions: CompletionActions;
}

/** Typing redraws the cells whose figures change. */
const FigureCell = memo(function FigureCell(props: FigureCellProps) {
  const { figure, value, unit, takenByPopup = false, row, actions } = props;
  // A cell that the popup takes over is disabled, and what it gets as `showToast` opens the weight
  // popup for its row instead of showing a message. A figure of zero or less is drawn in the
  // warning colour.
  return (
    <AudioOrderInputCell
      value={value ?? 0}
      clickFlag
      disabled={takenByPopup}
      showToast={() => actions.showWeightModal(row)}
      afterText={unit}
      maxValue={HIGHEST_FIGURE}
      touchLevel={`${AUDIO_ORDER_KEYBOARD_TYPE}-${row}-${columns.indexOf(figure)}`}
      style={columnStyles[figure]}
      borderStyle={styles.cellBorder}
      textColor={num.lessOrEqualZero(value) ? color.text_red_warning : color.text_main_color}
      onChange={(text) => actions.onChangeInputValue(text, row, figure)}
    />
  );
});

export const CompletionRow = memo(function CompletionRow(props: CompletionRowProps) {
  const { detail, row, cells, modes, settings, isBooking, actions, place } = props;
  // The store compares what is selected by identity. An edit must therefore put a new object in
  // place of a changed item: one changed in itself would leave the row as it was.
  const item = useLiveValue(detail, ({ itemList }) => itemList[row]);
  const { weightUnit, memoPack } = settings;
  // With `||`, an empty unit falls back to 件 as well as a missing one.
  const countUnit = item.numberUnit || '件';
  const description = getWeightDescription(item, cells, weightUnit);

  // Called as a plain function rather than used as a component. A component defined in here would
  // be a new type on each drawing, and its cell would be mounted afresh while somebody types.
  const typed = (figure: FigureKey, unit?: string, takenByPopup?: boolean) => (
    <FigureCell value={item[figure]} {...{ figure, unit, takenByPopup, row, actions }} />
  );
  const shown = (key: FigureKey, text: string) => (
    <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.figure, columnStyles[key]]}>
      {text}
    </Text>
  );

  // A counted item gets a cell for typing. Otherwise the count is just shown, 12 as `12件` with the
  // default unit, and zero or less as `--`.
  const getNumberItem = () => {
    if (isCounted(item)) return typed('saleNumber', countUnit);
    return shown(
      'saleNumber',
      num.lessOrEqualZero(item.saleNumber) ? '--' : `${num.removeZero(item.saleNumber)}${countUnit}`,
    );
  };
  // Weighed goods come first and get a cell, which `getDisabled` may leave to the popup. Goods of
  // a fixed pack show their weight, with 0 for a missing one, and what is neither shows `--`.
  const getWeightItem = () => {
    if (isWeighed(item)) return typed('saleWeight', weightUnit, getDisabled(item, cells, modes));
    return shown(
      'saleWeight',
      isFixedPack(item) ? `${num.removeZero(item.saleWeight || 0)}${weightUnit}` : '--',
    );
  };

  // The table gets the row's native view to scroll to. Without `collapsable={false}` Android may
  // flatten the view away, and there would be nothing to measure.
  return (
    <View
      ref={(view) => place(row, view)}
      collapsable={false}
      testID={`line-${row}`}
      style={[styles.row, row % 2 === 1 && styles.shaded]}
    >
      <View style={styles.line}>
        <View style={columnStyles.name}>
          <Text numberOfLines={2} style={styles.name}>{`${row + 1}.${item.productName ?? ''}`}</Text>
          <BatchInfo
            item={item}
            isBooking={isBooking}
            stallSaleType={settings.stallSaleType}
            onPress={() => actions.showBatchModal(row)}
          />
        </View>
        {getNumberItem()}
        {getWeightItem()}
        {typed('unitPrice')}
        {memoPack && (
          <View style={[columnStyles.last, styles.box]}>
            <SquareCheckBox isCheck={isOn(item.packStatus)} onPress={() => actions.packStatusChecked(row)} />
          </View>
        )}
      </View>
      {description ? (
        <Text style={[styles.description, memoPack && styles.besideBox]}>{description}</Text>
      ) : null}
    </View>
  );
});

interface BatchInfoProps {
  item: MemoReplenishItem;
  isBooking: boolean;
  stallSaleType: number;
  onPress: () => void;
}

function BatchInfo({ item, isBooking, stallSaleType, onPress }: BatchInfoProps) {
  // True means that a batch still has to be chosen, so the request to choose one takes the place
  // of the batch's text.
  const isMissing = checkIfSelectBatch(item, stallSaleType);
  const text = isMissing ? '选择批次' : getBatchText(item);
  if (!text) return null;
  // Outside a booking the text is shown but can't be pressed. The later style wins, so a missing
  // batch in a booking has the warning colour and not the green one.
  return (
    <DimPressArea accessibilityRole="button" disabled={!isBooking} hitSlop={8} onPress={onPress}>
      <Text numberOfLines={2} style={[styles.batch, isBooking && styles.chosen, isMissing && styles.missing]}>
        {text}
      </Text>
    </DimPressArea>
  );
}

/** What stands right of the weights. */
const besideWeights = columnStyles.unitPrice.width + lineStyle.gap + lineStyle.paddingRight;

/**
 * `besideBox` adds the last column and one more gap to the right padding, so the description still
 * ends under the weights when the packed boxes are shown.
 */
const styles = StyleSheet.create({
  row: { ...bs.setMinHeight(LOWEST_ROW), justifyContent: 'center', ...bs.setPaddingVertical(8) },
  shaded: { backgroundColor: color.pageBackgroundGrayColor },
  line: lineStyle,
  name: {
    ...bs.setFont(28),
    lineHeight: bs.setHeight(36).height,
    fontWeight: '500',
    color: color.text_main_color,
  },
  batch: { ...bs.setFont(24), lineHeight: bs.setHeight(32).height, color: color.text_subtitle },
  chosen: { color: color.text_green },
  missing: { color: color.text_red_warning },
  cellBorder: { ...bs.setBorderWidth(2), borderColor: color.border_gray, backgroundColor: color.text_white },
  figure: { ...bs.setFont(28), textAlign: 'center', color: color.text_subtitle },
  box: { alignItems: 'center' },
  description: {
    ...bs.setFont(22),
    ...bs.setPaddingTop(4),
    textAlign: 'right',
    color: color.text_subtitle,
    paddingRight: besideWeights,
  },
  besideBox: { paddingRight: besideWeights + columnStyles.last.width + lineStyle.gap },
});
