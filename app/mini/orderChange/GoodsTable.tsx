/*
 * Draws the lines of an order as a table with a head, a row for each line and, if there are lines,
 * a row of totals. It holds no state: pressing a row or its bin hands the line itself back to the
 * caller, and place receives each row's view under its index. Quantities are put into words here,
 * and the pieces and weights are added up here, whereas the amount due is handed in.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { ShopGoodsModel } from '@/business/cashier/cart/state';
import type { PlaceRow } from '@/common/component/business/lineTable/useRowScroll';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';

interface RowActions {
  /**
   * Gets the whole line, as a line has no lasting id to be found by.
   */
  onPress: (line: ShopGoodsModel) => void;
  onDelete: (line: ShopGoodsModel) => void;
}

/**
 * A quantity of 0 counts as not given.
 */
const isThere = (figure: ShopGoodsModel['saleNumber']): boolean => !num.isEqual(figure, 0);

/** Pieces, and the weight in brackets below; either alone without them. */
function describeQuantity({ saleNumber, saleWeight, numberUnit }: ShopGoodsModel): string {
  // Pieces of 3袋 with a weight of 25.5 give 3袋 and, on a second line, the 25.5 with its unit in
  // brackets. Without pieces the weight stands alone, and without either there is a bare 0. The
  // unit is read from the configuration at each call.
  const weight = `${saleWeight}${configManager.getWeightUnit()}`;
  if (!isThere(saleNumber)) return isThere(saleWeight) ? weight : '0';
  // Goods without a unit of their own are counted in 件.
  const count = `${saleNumber}${numberUnit || '件'}`;
  return isThere(saleWeight) ? `${count} \n(${weight})` : count;
}

interface RowProps extends RowActions {
  line: ShopGoodsModel;
  /**
   * Counts from 0; the name shows it plus 1, and odd ones get the darker ground.
   */
  index: number;
  /**
   * Called from a ref, so it must also bear null, which React passes when the row goes.
   */
  place: PlaceRow;
}

/**
 * Skips rows whose props are the same as before, which works only while the caller keeps the lines
 * and the callbacks identical. After a removal the later lines move up a place, and their rows are
 * drawn again.
 */
const Row = memo(function Row({ line, index, place, onPress, onDelete }: RowProps) {
  const { productName, unitPrice, extend3, goodsAmount } = line;
  // Without collapsable={false} Android may drop a view that only groups others, and place would
  // have nothing to measure. The bin is a sibling of the pressable cells, not inside them, so
  // pressing it doesn't open the line. An amount of 0 or less is shown in the warning colour.
  return (
    <View
      ref={(view) => place(index, view)}
      collapsable={false}
      style={[styles.row, index % 2 === 1 && styles.odd]}
    >
      <DimPressArea accessibilityRole="button" style={styles.cells} onPress={() => onPress(line)}>
        <Text style={[styles.text, styles.name, styles.strong]}>{`${index + 1}.${productName}`}</Text>
        <Text style={[styles.text, styles.quantity]}>{describeQuantity(line)}</Text>
        <Text style={[styles.text, styles.price]}>{`${unitPrice || 0}${extend3 ?? ''}`}</Text>
        <View style={styles.amount}>
          <FittingText style={[styles.text, styles.figure, num.lessOrEqualZero(goodsAmount) && styles.wrong]}>
            {String(goodsAmount ?? 0)}
          </FittingText>
          <Image source={img.iconRightArrowGray} style={styles.arrow} />
        </View>
      </DimPressArea>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel={`移除${productName}`}
        style={styles.delete}
        onPress={() => onDelete(line)}
      >
        <Image source={img.deleteGrayTrash} style={styles.trash} />
      </DimPressArea>
    </View>
  );
});

interface GoodsTableProps extends RowActions {
  lines: readonly ShopGoodsModel[];
  /**
   * Shown as it is. In ChangedOrder the figure of this name includes what was charged beside the
   * goods, so it can differ from the sum of the amounts above.
   */
  orderSaleAmount: number;
  place: PlaceRow;
}

/** The goods of the order, and what they come to. */
export function GoodsTable({ lines, orderSaleAmount, place, onPress, onDelete }: GoodsTableProps) {
  // Adds the plain numbers whatever their units: 3袋 and 2件 make 5.
  const sumOf = (key: 'saleNumber' | 'saleWeight') => num.sum(lines.map((line) => line[key]));
  // The head ends in an empty box as wide as the bin, so that its captions stand exactly above the
  // cells.
  return (
    <>
      <View style={[styles.row, styles.head]}>
        <View style={styles.cells}>
          <Text style={[styles.caption, styles.name]}>货品</Text>
          <Text style={[styles.caption, styles.quantity]}>销量</Text>
          <Text style={[styles.caption, styles.price]}>单价</Text>
          <Text style={[styles.caption, styles.amount]}>货款</Text>
        </View>
        <View style={styles.delete} />
      </View>
      {lines.map((line, index) => (
        <Row
          // Lines have no name of their own: two may hold the same goods, and each pricing gives them new ids.
          // biome-ignore lint/suspicious/noArrayIndexKey: a line is told by its place
          key={index}
          {...{ line, index, place, onPress, onDelete }}
        />
      ))}
      {lines.length > 0 && (
        <View style={styles.totals}>
          <Text style={[styles.text, styles.strong]}>合计 </Text>
          <Text style={styles.text}>{`总数${sumOf('saleNumber')}`}</Text>
          <Text style={styles.text}>{`总重${sumOf('saleWeight')}`}</Text>
          <Text style={[styles.text, styles.strong]}>{`应收${orderSaleAmount}`}</Text>
        </View>
      )}
    </>
  );
}

/**
 * Head and rows take their widths from the same four column styles, 30, 22, 22 and 24 parts of 98,
 * so a change to one moves both. Rows have a least height, not a fixed one, because a quantity
 * with a weight needs two lines.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', ...bs.setMinHeight(100), backgroundColor: color.background_white_common },
  odd: { backgroundColor: '#F7F9FA' },
  head: { ...bs.setMinHeight(72), borderBottomWidth: 1, borderBottomColor: color.border_common },
  cells: { flex: 1, ...bs.rowStartC, ...bs.setPaddingLeft(32), ...bs.setPaddingVertical(12) },
  caption: { ...bs.setFont(26), color: color.text_subtitle },
  text: { ...bs.setFont(28), color: color.text_main_color },
  strong: { fontWeight: 'bold' },
  name: { flex: 30, ...bs.setPaddingRight(8) },
  quantity: { flex: 22, ...bs.setPaddingRight(8) },
  price: { flex: 22, ...bs.setPaddingRight(8) },
  amount: { flex: 24, ...bs.rowStartC },
  figure: { flexShrink: 1 },
  wrong: { color: color.text_red_warning },
  arrow: bs.setSquareImageStyle(32),
  delete: { ...bs.rowCenterC, ...bs.setWidth(84) },
  trash: bs.setSquareImageStyle(36),
  totals: {
    ...bs.rowSbC,
    ...bs.setMinHeight(88),
    ...bs.setPaddingHorizontal(32),
    borderTopWidth: 1,
    borderTopColor: color.border_common,
  },
});
