/*
 * Feeds FixedTable with generated goods under different column sets: first column pinned, nothing
 * pinned, no rows, and a long table with the last column pinned. The column sets all come from
 * createColumns, which varies the width of the name column, and may then be filtered or extended.
 * Rows are made from their index alone, so they are the same on each run. The long table keeps its
 * rows in state so that they can be sorted or changed, and the smaller Rows grid gets plain
 * arrays.
 */
import { useMemo, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { GoodDetailCell } from '@/common/component/business/orderRows/GoodDetailCell';
import { GoodDetailCellFooter } from '@/common/component/business/orderRows/GoodDetailCellFooter';
import { CornerRibbon } from '@/common/component/labels/CornerRibbon';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FixedTable } from '@/common/component/table/FixedTable';
import type { FixedTableColumn } from '@/common/component/table/FixedTableColumn';
import { Rows } from '@/common/component/table/Rows';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { Openers } from '../Openers';
import { Specimen } from '../Specimen';

export const title = 'Tables';

interface Goods {
  productName: string;
  packKind: number;
  packWeight: number;
  number: number;
  weight: number;
  numberUnit: string;
  weightUnit: string;
  purchaseUnitPrice: number;
  purchaseAmount: number;
  costUnitPrice: number;
  costAmount: number;
  /**
   * Left out for goods on sale; when set, it is the ribbon text and also greys the name and
   * disables the label.
   */
  stop?: '停用' | '停售';
  remark: string;
}

const names = ['红富士苹果', '西红柿', '普罗旺斯沙瓤大果西红柿精品礼盒', '土豆', '大白菜'];
/**
 * Runs parallel to the names: both have five entries and are read with the same index % 5.
 */
const kinds = [1, 2, 3, 1, 5];

/**
 * Index 1, for example, gives number 17, weight 337, a purchase price of 3.5, an amount of 625 and
 * the stop text for index % 6 = 1. Indexes that leave another remainder than 1 or 4 find nothing
 * in the lookup, so stop is undefined. Amounts are not the product of quantity and price. Each
 * third row, from the first on, has a remark.
 */
const goods = (count: number): Goods[] =>
  Array.from({ length: count }, (_, index) => ({
    productName: names[index % 5],
    packKind: kinds[index % 5],
    packWeight: 20,
    number: 10 + ((index * 7) % 90),
    weight: 200 + ((index * 137) % 3000),
    numberUnit: '件',
    weightUnit: '斤',
    purchaseUnitPrice: 2.5 + (index % 7),
    purchaseAmount: 312.5 * (1 + (index % 9)),
    costUnitPrice: 2.75 + (index % 7),
    costAmount: 343.75 * (1 + (index % 9)),
    stop: ({ 1: '停售', 4: '停用' } as const)[index % 6],
    remark: index % 3 === 0 ? '冷库第三排，先卖这一批' : '',
  }));

/**
 * Has no render function, so the cell is left to the table and the key must be a field of Goods.
 * The footer is a fixed text and does not follow the rows.
 */
const figure = (key: keyof Goods, heading: string): FixedTableColumn<Goods> => ({
  key,
  title: heading,
  width: 136,
  renderFooter: () => <Text style={styles.total}>1,280</Text>,
});

/**
 * The key is the heading and not a field, which keeps the three quantity columns distinct. The
 * cell therefore ignores the value and draws from the whole row, so all three show the same
 * figures.
 */
const quantity = (heading: string): FixedTableColumn<Goods> => ({
  key: heading,
  title: heading,
  width: 160,
  render: (_value, row) => <GoodDetailCell data={row} horizontal={false} style={styles.quantity} />,
  renderFooter: () => <GoodDetailCellFooter number={1280} weight={30_500} showLine style={styles.quantity} />,
});

/**
 * Yields nine columns. With a name width of 208 and the operate column added there are ten, 1,528
 * wide in all.
 */
const createColumns = (nameWidth: number): FixedTableColumn<Goods>[] => [
  {
    key: 'productName',
    title: '货品',
    width: nameWidth,
    align: 'left',
    headStyle: bs.setPaddingLeft(32),
    cellStyle: bs.setPaddingLeft(32),
    // The number is the row's current position, so it changes with sorting. Names of more than 12
    // characters get the smaller font; the third sample name has 15. Later styles in the array
    // override earlier ones, and false or undefined entries are skipped.
    render: (_value, { productName, packKind, packWeight, stop }, index) => (
      <>
        {stop && <CornerRibbon text={stop} />}
        <Text
          numberOfLines={3}
          style={[styles.nameText, productName.length > 12 && styles.longName, stop && styles.stopped]}
        >
          {index + 1}.{productName}
        </Text>
        <GoodsLabel
          goodsKindType={packKind}
          packWeight={packWeight}
          disable={Boolean(stop)}
          style={styles.tag}
        />
      </>
    ),
    renderFooter: () => <Text style={styles.sum}>合计</Text>,
  },
  quantity('入库量'),
  figure('purchaseUnitPrice', '采购单价'),
  figure('purchaseAmount', '采购金额'),
  figure('costUnitPrice', '成本单价\n(均摊后)'),
  figure('costAmount', '货品成本\n(均摊后)'),
  quantity('销量'),
  quantity('库存'),
  {
    key: 'remark',
    title: '备注',
    width: 206,
    align: 'left',
    // An empty remark shows a dash and cannot be pressed. A longer one is cut to two lines, and
    // the press shows it in full.
    render: (_value, { remark }) =>
      remark ? (
        <DimPressArea onPress={() => Toast.show(remark)}>
          <Text numberOfLines={2} style={styles.remark}>
            {remark}
          </Text>
        </DimPressArea>
      ) : (
        <Text style={styles.remark}>--</Text>
      ),
  },
];

/**
 * The values do not follow the order of the items; the toast shows the value, so the first item
 * gives 2.
 */
const menu = [
  { value: 2, title: '盘点' },
  { value: 3, title: '报损' },
  { value: 1, title: '停售' },
];

/**
 * The renderer takes no row, so the menu callback knows the chosen value but not the goods it was
 * opened for.
 */
const operate: FixedTableColumn<Goods> = {
  key: 'operate',
  title: '操作',
  width: 90,
  render: () => (
    <PopoverMenu data={menu} veritalModel itemWidth={124} onSelect={(value) => Toast.show(`${value}`)}>
      <View accessibilityRole="button" accessibilityLabel="更多" style={styles.more}>
        <Image source={img.iconMore} style={styles.moreIcon} />
      </View>
    </PopoverMenu>
  ),
};

/**
 * Made once at module level, so the long table gets the same column array on each render.
 */
const pinnedRight = [...createColumns(208), operate];
/**
 * Picks by key, which for the quantity column is its heading: renaming that heading would drop the
 * column. The three widths are 384 + 160 + 206 = 750.
 */
const few = createColumns(384).filter(({ key }) => ['productName', '入库量', 'remark'].includes(key));

/**
 * Sorting works on a copy, because sort() reorders in place and React skips an update that returns
 * the same array. Changing the first row replaces that one object and leaves the other 59 with
 * their identity, so a row that compares by reference can tell which one changed.
 */
function LongTable() {
  const [rows, setRows] = useState(() => goods(60));
  const press = ({ productName }: Goods) => Toast.show(`打开 ${productName}`);
  return (
    <>
      <Openers
        actions={{
          'Sort by amount': () =>
            setRows((all) => [...all].sort((a, b) => b.purchaseAmount - a.purchaseAmount)),
          'Change the first row': () =>
            setRows(([first, ...others]) => [{ ...first, costAmount: first.costAmount + 1 }, ...others]),
        }}
      />
      <View testID="long-table">
        <FixedTable columns={pinnedRight} data={rows} rightFixed rowHeight={140} onRowPress={press} />
      </View>
    </>
  );
}

/**
 * Shared by two tables. Four rows are enough to include a stopped item, at index 1, and the long
 * name, at index 2.
 */
const four = goods(4);

export function Component() {
  // The empty dependency list keeps one column array for the life of the component.
  const columns = useMemo(() => createColumns(232), []);
  return (
    <>
      <Specimen name="FixedTable, first column pinned">
        <FixedTable columns={columns} data={four} leftFixed rowHeight={168} />
      </Specimen>
      <Specimen name="FixedTable, nothing pinned">
        <FixedTable columns={few} data={four} />
      </Specimen>
      <Specimen name="FixedTable, no rows">
        <FixedTable columns={few} />
      </Specimen>
      <Specimen name="Rows">
        <Rows
          data={[
            ['单价', '数量', '金额'],
            [2.5, 40, 100],
            [3, 12, 36],
          ]}
          widthArr={[250, 250, 250]}
          heightArr={[80, 80, 80]}
          disableObj={{ 2: true }}
          textStyle={styles.plain}
        />
      </Specimen>
      <Specimen name="FixedTable, 60 rows of 10 cells, last column pinned">
        <LongTable />
      </Specimen>
    </>
  );
}

/**
 * The button in the operate column uses the same 140 that the long table passes as rowHeight, so
 * the two should change together. The long name style lowers font and line height alike: three
 * lines take 90 where the normal style needs 102.
 */
const styles = StyleSheet.create({
  nameText: {
    ...bs.setFont(28),
    lineHeight: bs.setHeight(34).height,
    ...bs.setPaddingRight(8),
    color: color.text_main_color,
  },
  longName: { ...bs.setFont(24), lineHeight: bs.setHeight(30).height },
  stopped: { color: color.lightGray999999 },
  tag: { alignSelf: 'flex-start', ...bs.setMarginTop(4) },
  quantity: { textAlign: 'right' },
  total: { ...bs.setFont(28), textAlign: 'right' },
  sum: { ...bs.setFont(28), fontWeight: '700' },
  remark: { ...bs.setFont(24), color: color.text_auxiliary },
  more: { ...bs.setHeight(140), ...bs.rowCenterC },
  moreIcon: bs.setSquareImageStyle(40),
  plain: { ...bs.setFont(28), textAlign: 'center' },
});
