import { createContext, useContext } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { GoodDetailCell } from '@/common/component/business/orderRows/GoodDetailCell';
import { GoodDetailCellFooter } from '@/common/component/business/orderRows/GoodDetailCellFooter';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import type { FixedTableColumn } from '@/common/component/table/FixedTableColumn';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isDisabled } from '@/core/goodsState';
import { num, type Operand } from '@/core/num';
import type { StockInGoodsItem } from '../models';
import { Figures, remarkColumn } from '../receiptDetail/goodsColumns';
import { getMultipleNumber } from '../stockIn/splitPacks';
import { isSplitPack, supplierOf } from '../stockIn/stockInRows';

const LONG_NAME = 12;

export interface GoodsTotals {
  sumNumber: string;
  sumWeight: string;
  sumCost: string;
}

/** The totals come past the columns: with other columns all rows would be drawn again. */
export const TotalsContext = createContext<GoodsTotals>({ sumNumber: '0', sumWeight: '0', sumCost: '0' });

function QuantityTotal() {
  const { sumNumber, sumWeight } = useContext(TotalsContext);
  return <GoodDetailCellFooter showLine number={sumNumber} weight={sumWeight} style={styles.right} />;
}

const CostTotal = () => <Figures figures={[useContext(TotalsContext).sumCost]} />;

type Column = FixedTableColumn<StockInGoodsItem>;

const greyOf = (row: StockInGoodsItem) => isDisabled(row) && styles.disabled;

export interface GoodsColumnsOptions {
  /** Prices and amounts; then the first column is pinned and has the bins in it. */
  showsCosts: boolean;
  /** Goods have suppliers of their own. */
  showsSuppliers: boolean;
  onPress: (row: StockInGoodsItem, index: number) => void;
  onDelete: (row: StockInGoodsItem) => void;
}

/** Fields that were typed hold "12." or nothing at times. */
const shown = (figure: Operand): string => num.removeZero(figure || 0);

function figureColumn(
  key: 'purchaseUnitPrice' | 'purchaseAmount',
  unitKey: 'price' | 'purchaseAmount',
  title: string,
): Column {
  return {
    key,
    title,
    width: 136,
    render: (_value, row) => {
      const figures: Operand[] = isSplitPack(row)
        ? (row.unitList ?? []).map((unit) => unit[unitKey])
        : [row[key]];
      return <Figures figures={figures.map(shown)} isOff={isDisabled(row)} />;
    },
    ...(key === 'purchaseAmount' && { renderFooter: () => <CostTotal /> }),
  };
}

/** What both forms for goods that come in list of their goods. */
export function createGoodsColumns(options: GoodsColumnsOptions): Column[] {
  const { showsCosts, showsSuppliers, onPress, onDelete } = options;
  const drawBin = (row: StockInGoodsItem) => (
    <DimPressArea
      accessibilityRole="button"
      accessibilityLabel={`删除${row.productName}`}
      style={styles.bin}
      onPress={() => onDelete(row)}
    >
      <Image
        source={row.stockModifyFlag ? img.deleteGrayTrash : img.deleteRedTrash}
        resizeMode="contain"
        style={styles.binIcon}
      />
    </DimPressArea>
  );

  const name: Column = {
    key: 'productName',
    title: '货品',
    width: showsCosts ? 304 : 208,
    align: 'left',
    headStyle: showsCosts && styles.pinnedHead,
    render: (_value, row, index) => {
      const { productName, packKind, packWeight } = row;
      const supplierName = supplierOf(row).name;
      const texts = (
        <>
          <Text
            numberOfLines={3}
            style={[styles.name, productName.length > LONG_NAME && styles.longName, greyOf(row)]}
          >
            {index + 1}.{productName}
          </Text>
          <View style={styles.tags}>
            <GoodsLabel goodsKindType={packKind} packWeight={packWeight} disable={isDisabled(row)} />
            {isDisabled(row) && <Text style={styles.stopped}>停用</Text>}
          </View>
          {showsSuppliers && supplierName !== '' && (
            <Text numberOfLines={1} style={styles.supplier}>
              {supplierName}
            </Text>
          )}
        </>
      );
      if (!showsCosts) return <View>{texts}</View>;
      return (
        <View style={styles.pinned}>
          {drawBin(row)}
          {/* Beside the pinned column the table takes the press itself. */}
          <DimPressArea style={styles.pinnedTexts} onPress={() => onPress(row, index)}>
            {texts}
          </DimPressArea>
        </View>
      );
    },
    renderFooter: () => <Text style={[styles.sum, showsCosts && styles.pinnedHead]}>合计</Text>,
  };

  const quantity: Column = {
    key: 'purchaseNumber',
    title: '入库量',
    width: showsCosts ? 136 : 184,
    render: (_value, row) => (
      <GoodDetailCell
        data={{
          ...row,
          number: shown(row.purchaseNumber),
          weight: shown(row.purchaseWeight),
          unitList: row.unitList?.map((unit) => ({ ...unit, stock: shown(unit.stock) })),
          desc: getMultipleNumber(row.unitList),
        }}
        horizontal={false}
        splitPack={showsCosts || showsSuppliers}
        style={styles.right}
        styleStop={greyOf(row)}
      />
    ),
    renderFooter: () => <QuantityTotal />,
  };

  const arrow: Column = {
    key: 'arrow',
    title: '',
    width: 56,
    render: (_value, row) =>
      isDisabled(row) ? null : (
        <Image source={img.iconRightArrowGray} resizeMode="contain" style={styles.arrow} />
      ),
  };

  return [
    ...(showsCosts
      ? []
      : [
          {
            key: 'delete',
            title: '',
            width: 96,
            render: (_: unknown, row: StockInGoodsItem) => drawBin(row),
          },
        ]),
    name,
    quantity,
    ...(showsCosts
      ? [
          figureColumn('purchaseUnitPrice', 'price', '采购单价'),
          figureColumn('purchaseAmount', 'purchaseAmount', '采购金额'),
        ]
      : []),
    arrow,
    remarkColumn(),
  ];
}

const styles = StyleSheet.create({
  bin: { ...bs.setWidth(80), height: '100%', alignItems: 'center', justifyContent: 'center' },
  binIcon: bs.setSquareImageStyle(40),
  pinned: { flexDirection: 'row', height: '100%' },
  pinnedTexts: { flex: 1, justifyContent: 'center', ...bs.setPaddingRight(8) },
  pinnedHead: bs.setPaddingLeft(80),
  name: { ...bs.setFont(28), lineHeight: bs.setHeight(34).height, color: color.text_main_color },
  longName: { ...bs.setFont(24), lineHeight: bs.setHeight(28).height },
  tags: { flexDirection: 'row', alignItems: 'center', gap: 4, ...bs.setMarginTop(4) },
  stopped: {
    ...bs.setFont(20),
    ...bs.setPaddingHorizontal(8),
    ...bs.setPaddingVertical(2),
    ...bs.setBorderRadius(4),
    backgroundColor: color.background_page_gray,
    color: color.lightGray999999,
  },
  supplier: { ...bs.setFont(24), color: color.lightGray999999 },
  right: { textAlign: 'right' },
  sum: { ...bs.setFont(28), fontWeight: 'bold', color: color.text_main_color },
  arrow: { ...bs.setSquareImageStyle(32), alignSelf: 'flex-end' },
  disabled: { color: color.lightGray999999 },
});
