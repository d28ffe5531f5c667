/*
 * Puts a whole shift page into one scroll view: the caller's children, the sale card, the income
 * rows, and a table of batches or goods at the end. The `scroll` object links the page to the
 * table: the page reports its offset and the height above the table, from which the table can work
 * out which rows to draw.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { STALL_SALE_MANAGE_TYPE } from '@/core/enums';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { isSaleManageBatch, isSaleManageMixed } from '@/core/saleType';
import { ClassesBatchSaleTable } from './ClassesBatchSaleTable';
import type { ClassesCountDataModel } from './ClassesCountDataModel';
import { ClassesGoodsSaleTable } from './ClassesGoodsSaleTable';
import { IncomeStatisticsView } from './IncomeStatisticsView';
import { SaleStatisticsView } from './SaleStatisticsView';
import type { ShiftSelection } from './ShiftSelection';
import { createTableScroll } from './useRowWindow';

/**
 * The order matters: the page compares the chosen index with 0 to pick the batch table.
 */
const tabs = [
  { key: STALL_SALE_MANAGE_TYPE.sale_batch, value: '批次' },
  { key: STALL_SALE_MANAGE_TYPE.sale_goods, value: '货品' },
];

interface ShiftStatisticsProps {
  model: ClassesCountDataModel;
  selection: ShiftSelection;
  navigation: CallerProps['navigation'];
  /** Stands above the figures. */
  children: ReactNode;
}

/** A page of what shifts have sold and taken in, and of what. */
export function ShiftStatistics({ model, selection, navigation, children }: ShiftStatisticsProps) {
  // Stays 0 where no tab bar is shown, so `isSaleManageBatch()` alone then picks the table.
  const [selectIndex, setSelectIndex] = useState(0);
  // `createTableScroll` is passed, not called, so React runs it once per mounted page. A new
  // object at each render would lose the offset and the measured height.
  const [scroll] = useState(createTableScroll);
  const table = { selection, navigation, scroll };
  // The inner `View` must hold everything above the table, since its height is subtracted from the
  // offset: scrolled by 1500 with 1200 above, the table is 300 deep. Content put between it and
  // the table would shift the drawn rows.
  return (
    <ScrollView bounces={false} scrollEventThrottle={16} onScroll={scroll.onScroll} style={styles.page}>
      <View onLayout={scroll.onLayout}>
        {children}
        <SaleStatisticsView data={model} routeData={selection} navigation={navigation} />
        <IncomeStatisticsView data={model} navigation={navigation} />
        <View style={bs.setHeight(16)} />
        {isSaleManageMixed() && (
          <TabBar
            dataSource={tabs}
            defaultIndex={selectIndex}
            onValueChange={(_name, index) => setSelectIndex(index)}
          />
        )}
      </View>
      {isSaleManageBatch() && selectIndex === 0 ? (
        <ClassesBatchSaleTable data={model.batchStat} {...table} />
      ) : (
        <ClassesGoodsSaleTable data={model.productStat} {...table} />
      )}
      <View style={bs.setHeight(64)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.background_page_common } });
