import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SearchButton } from '@/base/common/components/VRNSearch/SearchButton';
import { BottomButton } from '@/common/component/button/VRNButton';
import { DividerLine } from '@/common/component/display/DividerLine';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useLoad } from '@/core/useLoad';
import { isSameKey } from '@/login/config/roleGroup';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { requestBatchSearchNameList, requestStockBatchListData, type StockBatchRow } from '../requests';
import { BatchRow } from './BatchRow';

const readRights = () => ({
  showsCost: checkPermission(Permission.PERMISSION_PROCUREMENT_COSTS),
  canAdd: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_ADD),
  personId: UserInfoManager.getInstance().getPersonId(),
});

/** The stall's batches, by supplier. */
export function StockManage(props: PageProps) {
  const [{ showsCost, canAdd, personId }] = useState(readRights);
  const { data: keywords } = useLoad(requestBatchSearchNameList);
  const [condition, setCondition] = useState('');

  const loadPage = async (pageNo: number, refuse: Refuse, pageSize: number) => {
    const reply = await requestStockBatchListData({ supplierName: condition, pageNo, pageSize });
    if (reply.code === 200) return reply.data?.pageList;
    refuse(reply);
    return [];
  };
  const open = ({ id, uuid }: StockBatchRow) =>
    navigatorTool.setProps(props).push('DMStockDetail', { batchId: id, uuid });

  return (
    <PageContainer title="入库-批次" leftItem={{ layout: 'back' }}>
      <SearchButton
        showValue
        data={keywords ?? []}
        placeholder="搜货主..."
        defaultValue={condition}
        onSearch={setCondition}
        cancel={() => setCondition('')}
        style={styles.search}
      />
      <AutoListView<StockBatchRow>
        key={condition}
        netWork={loadPage}
        keyExtractor={({ id }) => String(id)}
        separator={DividerLine}
        emptyView={<EmptyPage desc="暂无可售卖批次，点击下方按钮新增吧" />}
        renderItem={(batch) => (
          <BatchRow
            batch={batch}
            isMine={isSameKey(batch.createUid, personId)}
            showsCost={showsCost}
            onPress={() => open(batch)}
          />
        )}
      />
      {canAdd && (
        <BottomBar>
          <BottomButton
            title="新增批次"
            viewStyle={styles.foot}
            style={styles.add}
            onPress={() => navigatorTool.setProps(props).push('SaleBatchAdd')}
          />
        </BottomBar>
      )}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  search: {
    ...bs.setHeight(96),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
  },
  foot: { flex: 1 },
  add: bs.setHeight(88),
});
