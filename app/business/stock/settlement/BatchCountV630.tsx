import { useLayoutEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { DividerLine } from '@/common/component/display/DividerLine';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { PageContainer } from '@/common/component/page/PageContainer';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { showFigure } from '@/core/figure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLatest } from '@/core/useLatest';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { BatchSettlementRow } from '../requests';
import { BatchCountItemViewV630 } from './BatchCountItemViewV630';
import { BatchSaleStatusParamsV630, BatchSaleStatusTypeV630 } from './BatchSaleStatusV630';
import { fetchBatchSettlementList } from './fetchBatchSettlementList';
import { FETCH_BATCHSALECOUNT_TOTAL } from './state';

const tabs = [
  { key: BatchSaleStatusTypeV630.all, value: '全部' },
  { key: BatchSaleStatusTypeV630.onSale, value: '在售' },
  { key: BatchSaleStatusTypeV630.sellOut, value: '售罄' },
  { key: BatchSaleStatusTypeV630.checkOut, value: '已结完' },
] as const;

const Total = () => {
  const totalSize = useAppSelector(({ batchCount }) => batchCount.totalSize);
  return (
    <Text style={styles.total}>
      共 <Text style={styles.count}>{showFigure(totalSize, String)}</Text> 个批次
    </Text>
  );
};

/** The stall's batches, by what has become of them. */
export function BatchCountV630(props: ScreenProps<'BatchCountV630'>) {
  const { type, supplierPersonId, showSearch = true, ...params } = props.route.params;
  const dispatch = useAppDispatch();
  const [canShare] = useState(() => checkPermission(Permission.PERMISSION_SETTLEMENT_SHARE));
  // Hosted pages give the tab as a text.
  const [tab, setTab] = useState(() => tabs.find(({ key }) => key === Number(type ?? 0)) ?? tabs[0]);
  const [supplierName, setSupplierName] = useState(params.supplierName);
  const list = [tab.key, supplierName, supplierPersonId].join(' ');
  const shownList = useLatest(list);
  // The total of another list says nothing about this one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list begins without one
  useLayoutEffect(() => {
    dispatch({ type: FETCH_BATCHSALECOUNT_TOTAL, data: { totalSize: undefined } });
  }, [dispatch, list]);

  const loadPage = (pageNo: number, refuse: Refuse, pageSize: number) => {
    const query = { ...BatchSaleStatusParamsV630[tab.key], supplierName, supplierPersonId, pageNo, pageSize };
    return dispatch(fetchBatchSettlementList(query, refuse, () => shownList.current === list));
  };
  const open = ({ batchId }: BatchSettlementRow, isSettled: boolean) =>
    navigatorTool.setProps(props).push('PublicWeb', {
      title: '批次详情',
      url: `app-batch-detail-v630?batchId=${batchId}`,
      headerConfig: { showBottomLine: false },
      rightItem:
        isSettled && canShare
          ? { type: 'rightBtn', rightBtnLayout: 'title', rightBtnTitle: '分享' }
          : undefined,
    });

  return (
    <PageContainer title="结算管理" leftItem={{ layout: 'back' }}>
      {showSearch && (
        <SearchHeader
          placeholderText="搜索货主名称"
          showBottomBorder={false}
          onValueChange={setSupplierName}
        />
      )}
      <TabBar
        dataSource={tabs}
        defaultIndex={tabs.indexOf(tab)}
        onValueChange={(_name, _index, next) => setTab(next)}
      />
      <AutoListView<BatchSettlementRow>
        key={list}
        netWork={loadPage}
        removeRepeatField="batchId"
        keyExtractor={({ batchId }) => String(batchId)}
        separator={DividerLine}
        header={() => <Total />}
        renderItem={(batch) => (
          <BatchCountItemViewV630
            batch={batch}
            isAmongAll={tab.key === BatchSaleStatusTypeV630.all}
            onPress={open}
          />
        )}
      />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  total: {
    ...f.h2,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(20),
    color: color.text_subtitle,
    backgroundColor: color.background_page_common,
  },
  count: { fontWeight: 'bold', color: color.text_importantAmount },
});
