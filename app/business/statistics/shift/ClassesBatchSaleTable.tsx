import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import type { BatchSales, BatchStat } from '@/core/api/shiftReplies';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { num } from '@/core/num';
import { showTime } from '@/core/readTime';
import { useSteady } from '@/core/useSteady';
import { type ShiftSelection, shiftScope } from './ShiftSelection';
import { tableStyles } from './saleTableStyles';
import { type TableScroll, useRowWindow } from './useRowWindow';
import { WindowedRows } from './WindowedRows';

export interface SaleTableProps<Stat> {
  /** Absent when nothing was sold. */
  data?: Stat;
  /** The shifts that the page shows. */
  selection: ShiftSelection;
  navigation: CallerProps['navigation'];
  /** Of the page that the table ends. */
  scroll: TableScroll;
}

const Figures = ({ goodsAmount, discountAmount, goodsFullAmount }: Omit<BatchStat, 'batchList'>) => (
  <>
    <FittingText style={[tableStyles.figure, styles.goods]}>{goodsAmount || 0}</FittingText>
    <FittingText style={[tableStyles.figure, styles.discount]}>{discountAmount || 0}</FittingText>
    <FittingText style={[tableStyles.figure, tableStyles.bold, styles.full]}>
      {goodsFullAmount || 0}
    </FittingText>
  </>
);

interface RowProps {
  batch: BatchSales;
  onPress: (batch: BatchSales) => void;
}

const BatchRow = memo(function BatchRow({ batch, onPress }: RowProps) {
  const { supplierName, carNo, createTime } = batch;
  return (
    <DimPressArea
      accessibilityRole="button"
      style={[tableStyles.row, styles.row]}
      onPress={() => onPress(batch)}
    >
      <View style={styles.batch}>
        <View style={styles.heading}>
          <Text numberOfLines={1} style={[tableStyles.name, styles.supplier]}>
            {supplierName ?? ''}
          </Text>
          {/* Never cut: it tells the supplier's batches apart. */}
          <Text style={[tableStyles.name, styles.number]}>
            {carNo ? ` ${num.fillAtLeast4Number(carNo)}` : ''}
          </Text>
        </View>
        <Text numberOfLines={1} style={tableStyles.time}>
          {showTime(createTime)}
        </Text>
      </View>
      <Figures {...batch} />
      <Arrow style={styles.arrow} />
    </DimPressArea>
  );
});

/** What shifts have sold of each batch. */
export function ClassesBatchSaleTable({
  data = {},
  selection,
  navigation,
  scroll,
}: SaleTableProps<BatchStat>) {
  const batches = data.batchList ?? [];
  const drawn = useRowWindow(batches.length, scroll);
  const open = useSteady(({ batchId }: BatchSales) =>
    navigatorTool.setProps({ navigation }).push('PublicWeb', {
      title: '批次销售详情',
      url: `app-classes-batch-detail?batchId=${batchId}&${shiftScope(selection)}`,
    }),
  );
  return (
    <View style={tableStyles.table}>
      <View style={[tableStyles.row, tableStyles.head, styles.row]}>
        <Text style={[tableStyles.title, styles.batch]}>批次/创建时间</Text>
        <Text style={[tableStyles.title, styles.goods]}>销售货款</Text>
        <Text style={[tableStyles.title, styles.discount]}>优惠</Text>
        <Text style={[tableStyles.title, styles.full]}>货款</Text>
        <View style={styles.arrow} />
      </View>
      <View style={[tableStyles.row, tableStyles.totals, styles.row]}>
        <Text style={[tableStyles.name, styles.batch]}>合计</Text>
        <Figures {...data} />
        <View style={styles.arrow} />
      </View>
      <WindowedRows
        rows={batches}
        {...drawn}
        drawRow={(batch, place) => <BatchRow key={place} batch={batch} onPress={open} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...bs.setPaddingLeft(24), ...bs.setPaddingRight(8) },
  batch: { flex: 244 },
  heading: { flexDirection: 'row' },
  supplier: { flexShrink: 1 },
  number: { flexShrink: 0 },
  goods: { flex: 160, textAlign: 'right' },
  discount: { flex: 116, ...bs.setMarginLeft(12), textAlign: 'right' },
  full: { flex: 150, ...bs.setMarginLeft(12), textAlign: 'right' },
  arrow: bs.setSquareImageStyle(32),
});
