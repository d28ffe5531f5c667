import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { GoodDetailCell } from '@/common/component/business/orderRows/GoodDetailCell';
import { GoodDetailCellFooter } from '@/common/component/business/orderRows/GoodDetailCellFooter';
import { CornerRibbon } from '@/common/component/labels/CornerRibbon';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import type { FixedTableColumn } from '@/common/component/table/FixedTableColumn';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { Maybe } from '@/core/api/types';
import { PACK_KIND } from '@/core/enums';
import type { Operand } from '@/core/num';
import type { StockInUnit, StorageDetailGoods } from '../models';
import { ribbonOf } from '../ribbonOf';

// The columns that the pages of stock-ins have in common.

type Column<Row extends StorageDetailGoods> = FixedTableColumn<Row>;

interface NameColumn<Row> {
  title: string;
  width: number;
  /** A name with more letters is written smaller. */
  longFrom: number;
  /** Stands in grey under the name. */
  below?: (row: Row) => string | undefined;
}

export const nameColumn = <Row extends StorageDetailGoods>({
  title,
  width,
  longFrom,
  below,
}: NameColumn<Row>): Column<Row> => ({
  key: 'productName',
  title,
  width,
  align: 'left',
  headStyle: styles.first,
  cellStyle: styles.first,
  render: (_value, row, index) => {
    const { productName = '', packKind, packWeight } = row;
    const ribbon = ribbonOf(row);
    const detail = below?.(row);
    return (
      <>
        {ribbon && <CornerRibbon text={ribbon} />}
        <Text
          numberOfLines={3}
          style={[
            styles.name,
            (productName ?? '').length > longFrom && styles.longName,
            ribbon && styles.off,
          ]}
        >
          {index + 1}.{productName}
        </Text>
        <GoodsLabel
          goodsKindType={packKind}
          packWeight={packWeight}
          disable={Boolean(ribbon)}
          style={styles.tag}
        />
        {detail ? (
          <Text numberOfLines={1} style={styles.detail}>
            {detail}
          </Text>
        ) : null}
      </>
    );
  },
  renderFooter: () => <Text style={styles.sum}>合计</Text>,
});

interface QuantityColumn {
  title: string;
  /** Whose fields these are: `purchaseNumber`, `purchaseWeight`, `purchaseDesc`. */
  of: 'purchase' | 'sale' | 'stock';
  width: number;
  total: { number?: Operand; weight?: Operand };
  /** Split packs get a line for each unit. */
  splitPack?: boolean;
  arrow?: boolean;
}

export const quantityColumn = <Row extends StorageDetailGoods>({
  title,
  of,
  width,
  total,
  splitPack,
  arrow,
}: QuantityColumn): Column<Row> => ({
  key: `${of}Number`,
  title,
  width,
  render: (_value, row) => {
    const { packKind, numberUnit, unitList } = row;
    const quantity = { number: row[`${of}Number`], weight: row[`${of}Weight`], desc: row[`${of}Desc`] };
    return (
      <View style={styles.line}>
        <GoodDetailCell
          data={{ packKind, numberUnit, unitList, ...quantity }}
          horizontal={false}
          splitPack={splitPack}
          style={styles.quantity}
          styleStop={ribbonOf(row) && styles.off}
        />
        {arrow && <Arrow />}
      </View>
    );
  },
  renderFooter: () => <GoodDetailCellFooter {...total} showLine style={styles.right} />,
});

interface FiguresProps {
  figures: readonly Maybe<Operand>[];
  isOff?: boolean;
}

/** Those of split packs stand unit by unit. A large one gets smaller letters: without its end it would be another. */
export const Figures = ({ figures, isOff }: FiguresProps) => (
  <View>
    {figures.map((figure, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: units keep their places
      <FittingText key={place} style={[styles.figure, isOff && styles.off]}>
        {figure ?? ' '}
      </FittingText>
    ))}
  </View>
);

interface FigureColumn {
  title: string;
  key: 'purchaseUnitPrice' | 'purchaseAmount' | 'costUnitPrice' | 'costAmount';
  width: number;
  /** The field that split packs list, unit by unit. */
  unitKey?: keyof Pick<StockInUnit, 'price' | 'purchaseAmount' | 'costUnitPrice' | 'costAmount'>;
  total?: Operand;
}

export const figureColumn = <Row extends StorageDetailGoods>({
  title,
  key,
  width,
  unitKey,
  total,
}: FigureColumn): Column<Row> => ({
  key,
  title,
  width,
  render: (_value, row) => {
    const isSplit = unitKey && row.packKind === PACK_KIND.chai_bao;
    const figures = isSplit ? (row.unitList ?? []).map((unit) => unit[unitKey]) : [row[key]];
    return <Figures figures={figures} isOff={Boolean(ribbonOf(row))} />;
  },
  ...(total === undefined ? undefined : { renderFooter: () => <Figures figures={[total]} /> }),
});

const showRemark = (message: string) => Modal.showTip({ title: '备注', message, confirmTitle: '确定' });

export const remarkColumn = <Row extends Pick<StorageDetailGoods, 'remark'>>(): FixedTableColumn<Row> => ({
  key: 'remark',
  title: '备注',
  width: 206,
  align: 'left',
  render: (_value, { remark }) =>
    remark ? (
      <DimPressArea accessibilityRole="button" style={styles.line} onPress={() => showRemark(remark)}>
        <Text numberOfLines={2} style={[styles.remark, styles.long]}>
          {remark}
        </Text>
        <Arrow />
      </DimPressArea>
    ) : (
      <Text style={styles.remark}>--</Text>
    ),
});

const styles = StyleSheet.create({
  first: bs.setPaddingLeft(32),
  name: {
    ...bs.setFont(28),
    lineHeight: bs.setHeight(34).height,
    ...bs.setPaddingRight(8),
    fontWeight: 'bold',
    color: color.text_main_color,
  },
  longName: { ...bs.setFont(24), lineHeight: bs.setHeight(30).height },
  off: { color: color.lightGray999999 },
  tag: { alignSelf: 'flex-start', ...bs.setMarginTop(4) },
  detail: { ...bs.setFont(24), ...bs.setMarginTop(4), color: color.text_placeholder },
  sum: { ...bs.setFont(28), fontWeight: 'bold', color: color.text_main_color },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  quantity: { flexShrink: 1, textAlign: 'right' },
  right: { textAlign: 'right' },
  // As high as the lines of quantities, which may list units, too.
  figure: {
    ...bs.setFont(28),
    lineHeight: bs.setHeight(34).height,
    textAlign: 'right',
    color: color.text_main_color,
  },
  remark: { ...bs.setFont(24), color: color.text_auxiliary },
  long: { flex: 1 },
});
