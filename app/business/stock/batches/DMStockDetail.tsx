import { type ReactNode, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { type Send, useSending } from '@/common/component/loading.screen/useSending';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { FixedTable } from '@/common/component/table/FixedTable';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { BATCH_SALE_TYPE } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { showTime } from '@/core/readTime';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { appActionTypes } from '@/login/appActionTypes';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { BatchDetailCostList } from '../fees/BatchDetailCostList';
import { GoodsOrderButton } from '../GoodsOrderButton';
import type { StorageDetail, StorageDetailGoods } from '../models';
import { askToDelete, deleteBatch } from '../receiptDetail/deleteBatch';
import { detailStyles } from '../receiptDetail/detailStyles';
import { openReturnRecord } from '../receiptDetail/openReturnRecord';
import { ReceiptHead } from '../receiptDetail/ReceiptHead';
import { ReceiptRemark } from '../receiptDetail/ReceiptRemark';
import { ReturnGoodRecordList } from '../receiptDetail/ReturnGoodRecordList';
import { TotalCost } from '../receiptDetail/TotalCost';
import { stuffProductList } from '../requests';
import { stockPageAddress } from '../stockPageAddress';
import { useGoodsOrder } from '../useGoodsOrder';
import { askToSellOut, readCountedGoods, sellOut, switchSale } from './batchActions';
import { createBatchColumns } from './batchColumns';
import { batchName } from './batchName';
import { GOODS_ACTION, type GoodsAction } from './GoodsMenu';

const readRights = () => ({
  seesCosts: checkPermission(Permission.PERMISSION_PROCUREMENT_COSTS),
  canEdit: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_EDIT),
  canDelete: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_DELETE),
  canOperate: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_OPERATE),
  canSellOut: checkPermission(Permission.PERMISSION_CANCEL_SELL_OUT),
});

interface BatchProps extends ScreenProps<'DMStockDetail'> {
  detail: StorageDetail;
  rights: ReturnType<typeof readRights>;
  load: () => Promise<void>;
  send: Send;
}

function Batch({ detail, rights, load, send, navigation, route }: BatchProps) {
  const { batchId, uuid } = route.params;
  const { seesCosts, canEdit, canOperate, canSellOut } = rights;
  const showsCosts = seesCosts && detail.batchSaleType === BATCH_SALE_TYPE.self_support_and_sale_batch;
  const { shown, isSorted, choose } = useGoodsOrder(
    `${appActionTypes.SORT_BATCH_GOOS_KEY}_${batchId}`,
    detail.productList,
  );
  const tool = () => navigatorTool.setProps({ navigation });

  const openCount = async (type: 'takeStock' | 'lostStock', goods: StorageDetailGoods) => {
    const counted = await readCountedGoods(batchId, detail, goods);
    if (counted && navigation.isFocused()) tool().push('EditStock', { type, goods: counted });
  };
  const act = useSteady((action: GoodsAction, goods: StorageDetailGoods) => {
    void send(() => {
      if (action === GOODS_ACTION.switchSale) return switchSale(batchId, goods, load);
      return openCount(action === GOODS_ACTION.takeStock ? 'takeStock' : 'lostStock', goods);
    });
  });
  const columns = useMemo(
    () => createBatchColumns({ totals: detail, showsCosts, canOperate, onSelect: act }),
    [detail, showsCosts, canOperate, act],
  );

  return (
    <>
      <ScrollView style={styles.page}>
        <ReceiptHead
          title={batchName(detail, '  ')}
          details={[detail.plateNumber, showTime(detail.createTime)]}
          action={canEdit ? '修改批次' : undefined}
          onPress={() => tool().push('SaleBatchAdd', { tag: 'edit', uuid })}
        />
        <View style={[detailStyles.section, styles.heading]}>
          <Text style={detailStyles.heading}>入库信息</Text>
          <GoodsOrderButton isSorted={isSorted} choose={choose} />
        </View>
        <FixedTable
          columns={columns}
          data={shown}
          rightFixed
          rowHeight={140}
          onRowPress={(goods) =>
            tool().push('PublicWeb', { title: '批次库存详情', url: stockPageAddress(batchId, detail, goods) })
          }
        />
        {seesCosts && (
          <BatchDetailCostList
            data={detail.financeList}
            averageSupplier={false}
            capitationWay={detail.capitationWay}
            sumFinanceAmount={detail.sumFinanceAmount}
            style={styles.fees}
          />
        )}
        <ReturnGoodRecordList
          data={detail.purchaseReturnRecordVOList}
          totalReturnAmount={detail.totalReturnAmount}
          onPressItem={(record) => openReturnRecord(navigation, record)}
        />
        <ReceiptRemark remark={detail.remark} />
      </ScrollView>
      {showsCosts && <TotalCost amount={detail.sumPurchaseAmount} />}
      <BottomBar>
        {canSellOut && (
          <BottomButton
            title="售罄"
            theme="borderRed"
            borderWidth={2}
            viewStyle={[styles.half, styles.first]}
            style={styles.button}
            onPress={() => askToSellOut(detail, () => void send(() => sellOut(navigation, batchId)))}
          />
        )}
        <BottomButton
          title="设置开票人"
          viewStyle={styles.half}
          style={styles.button}
          onPress={() => tool().push('AssignInvoicer', { batchId })}
        />
      </BottomBar>
    </>
  );
}

/** A batch as it came in, with what has become of it. */
export function DMStockDetail(props: ScreenProps<'DMStockDetail'>) {
  const { navigation } = props;
  const { uuid } = props.route.params;
  const [rights] = useState(readRights);
  const { data: detail, refusal, load } = useLoad(() => stuffProductList(uuid), [uuid]);
  const { send, isSending } = useSending();
  const remove = () => void send(() => deleteBatch(navigation, uuid));

  let body: ReactNode = null;
  if (detail) body = <Batch {...props} detail={detail} rights={rights} load={load} send={send} />;
  else if (refusal) body = <RefusalNotice refusal={refusal} load={load} />;
  else body = <EmptyPage />;
  return (
    <PageContainer
      title="批次入库详情"
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={
        rights.canDelete && detail
          ? { title: '删除', layout: 'borderRed', onPress: () => askToDelete(detail, remove) }
          : null
      }
      blockSideslipBack={isSending}
      loading={detail === undefined && !refusal}
    >
      {body}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingTop: 0 },
  fees: bs.setMarginTop(16),
  half: { flex: 1 },
  first: bs.setMarginRight(16),
  button: bs.setHeight(88),
});
