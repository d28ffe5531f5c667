/*
 * Draws one cart line: name, quantity and figures, then details, remark and a price warning, with
 * a bin at the right. Helpers work out the texts from the model, and the component decides which
 * parts show and in what colour. The memo comparison redraws the row when looksLike finds a
 * difference or another prop changes identity, so a row may hold an outdated model that looks the
 * same. For that reason the handlers pass the index up, and the list finds the current line.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { GoodsAttrName } from '@/common/component/labels/GoodsAttrName';
import { BasketFlag, IncludeTrade, ReplenishFlag } from '@/common/component/labels/LineFlag';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CashType } from '@/core/CashType';
import type { ShopGoodsModel } from '../cart/state';
import { ifNeedPrompt } from '../checkout/lastPrice';
import { type CartColumn, DELETE_WIDTH, LOWEST_ROW, ROW_START } from './cartColumns';
import { figureFontOf, figurePlaceOf } from './cartFigures';
import { batchOf, flagsOf, looksLike, textOf, weightTextOf } from './lineTexts';
import { useLastPrice } from './useLastPrice';

export interface ShopCarListItemViewProps {
  columns: readonly CartColumn[];
  model: ShopGoodsModel;
  /**
   * Counts from 0: the row shows it plus one before the name, and odd values get the tinted
   * background.
   */
  index: number;
  orderType?: number;
  cashType?: CashType;
  // These get the place of the line: the row keeps an older copy of it while nothing on show changes.
  update: (index: number) => void;
  remove: (index: number) => void;
  chooseBatch: (index: number) => void;
}

/** A line of the cart as the backend has priced it. */
export const ShopCarListItemView = memo(
  function ShopCarListItemView(props: ShopCarListItemViewProps) {
    const { columns, model, index, orderType, cashType, update, remove, chooseBatch } = props;
    const lastPrice = useLastPrice(model);
    // Returned goods get no warning, whatever their price. A missing or empty unit price is
    // compared as 0.
    const isPriceOdd =
      cashType !== CashType.returnGood && ifNeedPrompt(lastPrice, Number(model.unitPrice || 0));
    const batch = batchOf(model, orderType);

    // The order of the columns matters here: the name comes first and takes the free width, the
    // quantity second with its usual font, and what follows is treated as figures.
    const [, saleDesc, ...others] = columns;
    const figures = others.map(({ key, width }) => ({ key, width, text: textOf(model, key) }));
    // One font serves all figures of the row, since neighbours share the space between them. At
    // widths 100, 100 and 80 the figures 599.99, 113998.19 and 95 come down to size 22 where DIGIT
    // is 0.57, and to 20 where it is 0.62.
    const font = figureFontOf(figures);

    // The bin and the batch area lie inside the row's own press area, and the inner one answers a
    // tap, so removing a line does not call update as well. The batch area is invisible and comes
    // last, which puts it over the top left corner: taps there choose a batch even beside the
    // small batch text.
    return (
      <DimPressArea
        testID="cart-line"
        accessibilityRole="button"
        style={[styles.row, index % 2 === 1 && styles.oddRow]}
        onPress={() => update(index)}
      >
        <View style={styles.texts}>
          <View style={styles.line}>
            <View style={styles.name}>
              <GoodsAttrName attrName={`${index + 1}.${model.productName}`} style={styles.nameText} />
            </View>
            <Text style={[styles.value, bs.setWidth(saleDesc.width)]}>{textOf(model, saleDesc.key)}</Text>
            {figures.map(({ key, width, text }) => (
              <Text
                key={key}
                style={[
                  styles.value,
                  figurePlaceOf(width),
                  font,
                  key === 'unitPrice' && isPriceOdd && styles.odd,
                ]}
              >
                {text}
              </Text>
            ))}
          </View>
          <Details line={model} batch={batch} chooseBatch={() => chooseBatch(index)} />
          {model.remark ? <Text style={styles.remark}>{String(model.remark)}</Text> : null}
          {isPriceOdd && (
            <View style={styles.warning}>
              <Image source={img.iconWarn} style={styles.warningIcon} />
              <Text style={styles.warningText}>单价波动较大，请核对</Text>
            </View>
          )}
        </View>
        <DimPressArea
          accessibilityRole="button"
          accessibilityLabel="移除"
          style={styles.remove}
          onPress={() => remove(index)}
        >
          <Image source={img.deleteRedTrash} resizeMode="contain" style={styles.bin} />
        </DimPressArea>
        {batch?.isSelectable && (
          <DimPressArea
            accessible={false}
            focusable={false}
            style={styles.batchArea}
            onPress={() => chooseBatch(index)}
          />
        )}
      </DimPressArea>
    );
  },
  ({ model, ...before }, { model: nextModel, ...after }) =>
    looksLike(model, nextModel) &&
    (Object.keys(after) as (keyof typeof after)[]).every((name) => before[name] === after[name]),
);

interface DetailsProps {
  line: ShopGoodsModel;
  batch: ReturnType<typeof batchOf>;
  chooseBatch: () => void;
}

/** Where the goods come from, and how they were weighed. */
function Details({ line, batch, chooseBatch }: DetailsProps) {
  const flags = flagsOf(line);
  // Looks for the value true itself, so a flag that is merely truthy would not bring up the group.
  const hasFlags = Object.values(flags).includes(true);
  const weights = weightTextOf(line);
  // With none of the three there is no box at all, as its top margin would make the row higher.
  if (!batch && !hasFlags && !weights) return null;
  // A missing batch goes before a selectable one, red before green. Whether the text can be
  // pressed depends on isSelectable alone.
  const batchColor = batch?.isMissing ? styles.missing : batch?.isSelectable && styles.selectable;
  return (
    <View style={styles.details}>
      {batch && (
        <Text style={[styles.detail, batchColor]} onPress={batch.isSelectable ? chooseBatch : undefined}>
          {batch.text}
        </Text>
      )}
      {hasFlags && (
        <View style={styles.flags}>
          <IncludeTrade visible={flags.includesTrade} />
          <BasketFlag visible={flags.hasBaskets} />
          <ReplenishFlag visible={flags.isReplenished} />
        </View>
      )}
      {weights !== '' && <Text style={[styles.detail, styles.weights]}>{weights}</Text>}
    </View>
  );
}

/**
 * The minimum height of a row is the one that the list reserves for rows not yet drawn; a remark
 * or a warning can make a row higher than that.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: LOWEST_ROW,
    flexDirection: 'row',
    backgroundColor: color.background_white_common,
  },
  oddRow: { backgroundColor: '#F4F8FF' },
  texts: {
    flex: 1,
    justifyContent: 'center',
    ...bs.setPaddingLeft(ROW_START),
    ...bs.setPaddingVertical(20),
  },
  line: bs.rowStartC,
  name: { flex: 1 },
  // One height for all, or the figures stand higher than the words.
  nameText: { ...bs.setPaddingRight(8), lineHeight: bs.setHeight(42).height },
  value: {
    ...bs.setFont(28),
    lineHeight: bs.setHeight(42).height,
    color: color.text_main_color,
    textAlign: 'center',
  },
  odd: { fontWeight: '700', color: color.text_important },
  details: { ...bs.rowStartC, flexWrap: 'wrap', ...bs.setMarginTop(8) },
  detail: { ...bs.setFont(24), ...bs.setMarginRight(12), color: color.text_subtitle },
  selectable: { color: color.text_green },
  missing: { color: color.text_red_warning },
  weights: { flexGrow: 1, flexShrink: 1, marginRight: 0, textAlign: 'right' },
  flags: { flexDirection: 'row', columnGap: bs.setWidth(8).width, ...bs.setMarginRight(8) },
  remark: { ...bs.setFont(26), ...bs.setMarginTop(8), color: color.bgIncludeTrade },
  warning: { ...bs.rowStartC, ...bs.setMarginTop(8) },
  warningIcon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  warningText: { ...bs.setFont(26), color: color.text_important },
  remove: { ...bs.setWidth(DELETE_WIDTH), ...bs.rowCenterC },
  bin: bs.setSquareImageStyle(40),
  batchArea: { position: 'absolute', left: 0, top: 0, ...bs.setWidth(230), ...bs.setHeight(150) },
});
