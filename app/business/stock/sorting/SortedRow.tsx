/*
 * Draws one row of the sorting list: the drag handle, the name with its level, and the details,
 * which are supplier, pack label and the mark of disabled goods. The details are built once and
 * then placed either beside the name or on a line of their own, depending on the page that opened
 * the sorting.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isDisabled } from '@/core/goodsState';
import { levelOf, packWeightOf, type SortedGoods, type SortingPage } from './sortedRows';

interface SortedRowProps {
  goods: SortedGoods;
  tag: SortingPage;
}

export function SortedRow({ goods, tag }: SortedRowProps) {
  const { packKind, selectedSupplier } = goods;
  // Only levels, under the tag 'GoodsAdd', can be disabled here: for the other pages `takesPart`
  // has already left such goods out.
  const disabled = isDisabled(goods);
  // Empty except for 'GoodsAdd': there a level A gives "-A", drawn right behind the name.
  const level = levelOf(goods, tag);
  // An empty supplier name has to become null. With `&&` the empty string itself would land in a
  // View, and React Native wants text inside a Text.
  const details = (
    <>
      {selectedSupplier?.name ? (
        <Text numberOfLines={1} style={styles.supplier}>
          {selectedSupplier.name}
        </Text>
      ) : null}
      <GoodsLabel goodsKindType={Number(packKind)} packWeight={packWeightOf(goods)} disable={disabled} />
      {disabled && <Text style={styles.disabledTag}>停用</Text>}
    </>
  );
  // Goes with the row height in SortGoodsAndBatch, which picks the tall row for the same tag.
  // Change both together, or the second line won't fit its row.
  const hasTwoLines = tag === 'SaleGoodAdd';
  return (
    <View style={styles.row}>
      <Image source={img.iconDrag} resizeMode="contain" style={styles.handle} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <View style={styles.names}>
            <Text numberOfLines={1} style={[styles.name, disabled && styles.disabled]}>
              {goods.productName}
            </Text>
            {level !== '' && (
              <Text numberOfLines={1} style={[styles.name, styles.level, disabled && styles.disabled]}>
                {level}
              </Text>
            )}
          </View>
          {!hasTwoLines && details}
        </View>
        {hasTwoLines && <View style={styles.line}>{details}</View>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, ...bs.rowStartC, ...bs.setPaddingHorizontal(24) },
  handle: { ...bs.setSquareImageStyle(40), ...bs.setMarginRight(24) },
  texts: { flex: 1, rowGap: bs.setHeight(12).height },
  line: { ...bs.rowStartC, columnGap: bs.setWidth(12).width },
  names: { flexShrink: 1, flexDirection: 'row' },
  name: { flexShrink: 1, ...bs.setFont(34), color: color.text_main_color },
  // A long name gives way to it.
  level: { flexShrink: 0, maxWidth: '75%' },
  disabled: { color: '#A6A6A6' },
  supplier: { flexShrink: 1, ...bs.setFont(28), color: color.text_subtitle },
  disabledTag: {
    flexShrink: 0,
    ...bs.setPaddingHorizontal(8),
    ...bs.setPaddingVertical(2),
    ...bs.setBorderRadius(4),
    ...bs.setFont(24),
    color: color.text_white,
    backgroundColor: '#A6A6A6',
  },
});
