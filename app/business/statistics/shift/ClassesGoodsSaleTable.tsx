import { memo, type ReactNode, useMemo, useState } from 'react';
import { Image, ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { GoodDetailCell } from '@/common/component/business/orderRows/GoodDetailCell';
import { GoodDetailCellFooter } from '@/common/component/business/orderRows/GoodDetailCellFooter';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { FittingText } from '@/common/component/texts/FittingText';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { GoodsSales, ProductStat } from '@/core/api/shiftReplies';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useSteady } from '@/core/useSteady';
import type { SaleTableProps } from './ClassesBatchSaleTable';
import { shiftScope } from './ShiftSelection';
import { tableStyles } from './saleTableStyles';
import { useRowWindow } from './useRowWindow';
import { WindowedRows, type WindowedRowsProps } from './WindowedRows';

export type SortDirection = 'down' | 'up';

/** By what was taken in; "down" begins with the most. */
export function sortGoods(list: readonly GoodsSales[], direction: SortDirection): GoodsSales[] {
  const sign = direction === 'down' ? -1 : 1;
  return list
    .map((goods) => ({ goods, amount: Number(goods.goodsFullAmount) || 0 }))
    .sort((a, b) => sign * (a.amount - b.amount))
    .map(({ goods }) => goods);
}

const NameCell = ({ goods }: { goods: GoodsSales }) => (
  <View style={styles.texts}>
    <Text numberOfLines={1} style={tableStyles.name}>
      {goods.productName}
    </Text>
    <GoodsLabel goodsKindType={Number(goods.packKind)} packWeight={goods.packWeight} style={styles.tag} />
  </View>
);

const FigureCells = ({ goods }: { goods: GoodsSales }) => (
  <>
    <GoodDetailCell
      data={{
        packKind: goods.packKind,
        numberUnit: goods.numberUnit,
        number: goods.saleNumber,
        weight: goods.saleWeight,
        desc: goods.saleDesc,
      }}
      style={[styles.outer, styles.quantity]}
    />
    <FittingText style={[tableStyles.figure, styles.narrow]}>{goods.avgUnitPrice}</FittingText>
    <Amounts {...goods} />
  </>
);

const Amounts = ({ goodsAmount, discountAmount, goodsFullAmount }: Omit<ProductStat, 'productList'>) => (
  <>
    <FittingText style={[tableStyles.figure, styles.wide]}>{goodsAmount || 0}</FittingText>
    <FittingText style={[tableStyles.figure, styles.narrow]}>{discountAmount || 0}</FittingText>
    <FittingText style={[tableStyles.figure, tableStyles.bold, styles.full]}>
      {goodsFullAmount || 0}
    </FittingText>
  </>
);

interface RowPartProps {
  place: number;
  /** Absent for the arrows: they stay as they are when the rows are sorted. */
  goods?: GoodsSales;
  part: 'name' | 'figures' | 'arrow';
  onPress: (place: number) => void;
}

/** What a region shows of one goods. */
const RowPart = memo(function RowPart({ place, goods, part, onPress }: RowPartProps) {
  const Cells = part === 'name' ? NameCell : FigureCells;
  return (
    <DimPressArea
      accessibilityRole="button"
      // One of the three is enough to read.
      aria-hidden={part !== 'name'}
      style={[tableStyles.row, styles[part]]}
      onPress={() => onPress(place)}
    >
      {goods ? <Cells goods={goods} /> : <Arrow />}
    </DimPressArea>
  );
});

interface RegionProps
  extends Pick<RowPartProps, 'part' | 'onPress'>,
    Pick<WindowedRowsProps<GoodsSales>, 'rows' | 'first' | 'end'> {
  head?: ReactNode;
  totals?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Columns that move together. */
const Region = ({ part, onPress, head, totals, style, ...rows }: RegionProps) => (
  <View style={style}>
    <View style={[tableStyles.row, tableStyles.head, styles[part]]}>{head}</View>
    <View style={[tableStyles.row, tableStyles.totals, styles[part]]}>{totals}</View>
    <WindowedRows
      {...rows}
      drawRow={(goods, place) => (
        <RowPart key={place} goods={part === 'arrow' ? undefined : goods} {...{ place, part, onPress }} />
      )}
    />
  </View>
);

/** What shifts have sold of each goods. The figures scroll sideways between the names and the arrows. */
export function ClassesGoodsSaleTable({
  data = {},
  selection,
  navigation,
  scroll,
}: SaleTableProps<ProductStat>) {
  const { productList } = data;
  const [direction, setDirection] = useState<SortDirection>('down');
  const rows = useMemo(() => sortGoods(productList ?? [], direction), [productList, direction]);
  const drawn = useRowWindow(rows.length, scroll);
  const onPress = useSteady((place: number) =>
    navigatorTool.setProps({ navigation }).push('PublicWeb', {
      title: '货品销售详情',
      url: `app-classes-goods-detail?productId=${rows[place].productId}&${shiftScope(selection)}`,
    }),
  );

  return (
    <View style={[tableStyles.table, styles.table]}>
      <Region
        {...{ rows, ...drawn, onPress }}
        part="name"
        head={<Text style={tableStyles.title}>货品</Text>}
        totals={<Text style={tableStyles.name}>合计</Text>}
        style={[styles.pinned, styles.left]}
      />
      <ScrollView testID="figures" horizontal bounces={false} showsHorizontalScrollIndicator={false}>
        <Region
          {...{ rows, ...drawn, onPress }}
          part="figures"
          head={
            <>
              <Text style={[tableStyles.title, styles.outer]}>销量</Text>
              <Text style={[tableStyles.title, styles.narrow]}>均价</Text>
              <Text style={[tableStyles.title, styles.wide]}>销售货款</Text>
              <Text style={[tableStyles.title, styles.narrow]}>优惠</Text>
              <DimPressArea
                accessibilityRole="button"
                accessibilityLabel={direction === 'down' ? '货款，从多到少' : '货款，从少到多'}
                style={styles.sort}
                onPress={() => setDirection(direction === 'down' ? 'up' : 'down')}
              >
                <Text style={tableStyles.title}>货款</Text>
                <Image
                  source={direction === 'down' ? img.bottomTriangleGreen : img.topTriangleGreen}
                  resizeMode="contain"
                  style={styles.sortIcon}
                />
              </DimPressArea>
            </>
          }
          totals={
            <>
              <GoodDetailCellFooter number={data.saleNumber} weight={data.saleWeight} style={styles.outer} />
              <View style={styles.narrow} />
              <Amounts {...data} />
            </>
          }
        />
      </ScrollView>
      <Region {...{ rows, ...drawn, onPress }} part="arrow" style={styles.pinned} />
    </View>
  );
}

// Half a figure would be read as another one. So the region that scrolls shows four whole columns, both at its start and
// at its end: its first column, the quantity, is as wide as its last, 货款.
const CANVAS = 750;
const NAME = 244;
const ARROW = 32;
const NARROW = 96;
const WIDE = 132;
const OUTER = CANVAS - NAME - ARROW - 2 * NARROW - WIDE;

const styles = StyleSheet.create({
  table: { flexDirection: 'row' },
  // Above the columns that pass below them.
  pinned: { zIndex: 1, flexShrink: 0, backgroundColor: color.background_white_common },
  left: { boxShadow: '2px 0 6px -2px rgba(0, 0, 0, 0.2)' },
  name: { ...bs.setWidth(NAME), ...bs.setPaddingLeft(24), ...bs.setPaddingRight(8) },
  figures: {},
  arrow: bs.setWidth(ARROW),
  texts: { flexShrink: 1 },
  tag: { ...bs.setMarginTop(8), alignSelf: 'flex-start' },
  outer: { ...bs.setWidth(OUTER), textAlign: 'center' },
  quantity: { justifyContent: 'center' },
  // Long figures fill their columns: without margins they would read as one.
  narrow: { ...bs.setWidth(NARROW - 12), ...bs.setMarginHorizontal(6), textAlign: 'center' },
  wide: { ...bs.setWidth(WIDE - 12), ...bs.setMarginHorizontal(6), textAlign: 'center' },
  full: { ...bs.setWidth(OUTER - 12), ...bs.setMarginHorizontal(6), textAlign: 'right' },
  sort: { ...bs.rowEndC, ...bs.setWidth(OUTER - 6), alignSelf: 'stretch' },
  sortIcon: { ...bs.setSquareImageStyle(24), ...bs.setMarginLeft(4) },
});
