import { useState } from 'react';
import { View } from 'react-native';
import { TabBar } from '../../../common/component/tabbar/TabBar';
import { bs } from '../../../common/style/bs';
import { STALL_SALE_MANAGE_TYPE } from '../../../core/enums';
import type { CallerProps } from '../../../core/navigation/navigatorTool';
import { isSaleManageBatch, isSaleManageMixed } from '../../../core/saleType';
import { ClassesBatchSaleTable } from './ClassesBatchSaleTable';
import type { ClassesCountDataModel } from './ClassesCountDataModel';
import { ClassesGoodsSaleTable } from './ClassesGoodsSaleTable';
import { IncomeStatisticsView } from './IncomeStatisticsView';
import { SaleStatisticsView } from './SaleStatisticsView';
import type { ShiftSelection } from './ShiftSelection';

const tabs = [
  { key: STALL_SALE_MANAGE_TYPE.sale_batch, value: '批次' },
  { key: STALL_SALE_MANAGE_TYPE.sale_goods, value: '货品' },
];

interface ShiftStatisticsProps {
  model: ClassesCountDataModel;
  selection: ShiftSelection;
  navigation: CallerProps['navigation'];
}

/** What shifts have sold and taken in, and of what. */
export function ShiftStatistics({ model, selection, navigation }: ShiftStatisticsProps) {
  const [selectIndex, setSelectIndex] = useState(0);
  const table = { selection, navigation };
  return (
    <>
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
      {isSaleManageBatch() && selectIndex === 0 ? (
        <ClassesBatchSaleTable data={model.batchStat} {...table} />
      ) : (
        <ClassesGoodsSaleTable data={model.productStat} {...table} />
      )}
      <View style={bs.setHeight(64)} />
    </>
  );
}
