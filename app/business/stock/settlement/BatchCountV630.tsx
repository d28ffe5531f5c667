/*
 * Lists the stall's batches under tabs for their state, with a name search and a count above the
 * rows. The screen holds the tab and the search text, and `Batches` turns them into a paged query.
 * A change of either gives `Batches` a new `key`, so its rows and its total start afresh together
 * and an old count can't stand over new rows. A tapped row opens the hosted detail page in
 * 'PublicWeb'.
 */
import { useState } from 'react';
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
import type { Id } from '@/core/api/types';
import { showFigure } from '@/core/figure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { type BatchSettlementRow, getBatchSettlementList } from '../requests';
import { BatchCountItemViewV630 } from './BatchCountItemViewV630';
import { BatchSaleStatusParamsV630, BatchSaleStatusTypeV630 } from './BatchSaleStatusV630';

/**
 * `key` picks the query in `BatchSaleStatusParamsV630` and is also what the route's `type` is
 * compared with. A `type` of '2' opens the third tab; one that matches nothing, such as 7, falls
 * back to the first entry, so the tab for everything has to stay first.
 */
const tabs = [
  { key: BatchSaleStatusTypeV630.all, value: '全部' },
  { key: BatchSaleStatusTypeV630.onSale, value: '在售' },
  { key: BatchSaleStatusTypeV630.sellOut, value: '售罄' },
  { key: BatchSaleStatusTypeV630.checkOut, value: '已结完' },
] as const;

interface BatchesProps {
  tab: (typeof tabs)[number]['key'];
  supplierName?: string;
  supplierPersonId?: Id;
  open: (batch: BatchSettlementRow, isSettled: boolean) => void;
}

/** What was looked for, under its number. Another `key` looks for something else. */
function Batches({ tab, supplierName, supplierPersonId, open }: BatchesProps) {
  // Undefined until a first page has been answered, and so after a refused one too: the header
  // then shows '--' instead of a 0 that no reply has given.
  const [total, setTotal] = useState<number>();
  const loadPage = async (pageNo: number, refuse: Refuse, pageSize: number) => {
    // Tab 2 with the name 'A' asks for saleStatus '0' and supplierName 'A'; the first tab adds no
    // status at all.
    const query = { ...BatchSaleStatusParamsV630[tab], supplierName, supplierPersonId, pageNo, pageSize };
    const reply = await getBatchSettlementList(query);
    // Returns before the total is touched, so a later page that is refused leaves the count of the
    // first page standing.
    if (reply.code !== 200) {
      refuse(reply);
      return [];
    }
    // Only the first page sets the total, so the count stays put while further pages load. A total
    // of '12' becomes 12, and a reply without one counts as 0.
    if (pageNo === 1) setTotal(Number(reply.data?.totalSize ?? 0));
    return reply.data?.pageList;
  };
  return (
    <AutoListView<BatchSettlementRow>
      netWork={loadPage}
      removeRepeatField="batchId"
      keyExtractor={({ batchId }) => String(batchId)}
      separator={DividerLine}
      header={() => (
        <Text style={styles.total}>
          共 <Text style={styles.count}>{showFigure(total, String)}</Text> 个批次
        </Text>
      )}
      renderItem={(batch) => (
        <BatchCountItemViewV630
          batch={batch}
          isAmongAll={tab === BatchSaleStatusTypeV630.all}
          onPress={open}
        />
      )}
    />
  );
}

/** The stall's batches, by what has become of them. */
export function BatchCountV630(props: ScreenProps<'BatchCountV630'>) {
  // Without the search header nothing changes `supplierName`, so the one given by the route
  // filters the list for as long as the screen is open.
  const { type, supplierPersonId, showSearch = true, ...params } = props.route.params;
  const [canShare] = useState(() => checkPermission(Permission.PERMISSION_SETTLEMENT_SHARE));
  // Hosted pages give the tab as a text.
  const [tab, setTab] = useState(() => tabs.find(({ key }) => key === Number(type ?? 0)) ?? tabs[0]);
  const [supplierName, setSupplierName] = useState(params.supplierName);
  // The share button needs both a settled batch and the permission; otherwise the detail page gets
  // no right item.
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

  // The `key` of `Batches` is '1 A' for the second tab and the name 'A'. Without it the old total
  // would stay on show until the new first page is answered.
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
      <Batches
        key={[tab.key, supplierName].join(' ')}
        tab={tab.key}
        {...{ supplierName, supplierPersonId, open }}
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
