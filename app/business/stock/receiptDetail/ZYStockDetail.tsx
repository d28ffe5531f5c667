import { type ReactNode, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { FixedTable } from '@/common/component/table/FixedTable';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { noteBooksChange } from '@/core/http/booksRevision';
import { isAnswer } from '@/core/http/isAnswer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { showTime } from '@/core/readTime';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { loadOwnStockIn } from '../entry/loadStockIn';
import type { StoredOwnStockIn } from '../entry/routeParams';
import { BatchDetailCostList } from '../fees/BatchDetailCostList';
import { suppliersOf } from '../stockIn/stockInFees';
import { askToDelete, deleteBatch } from './deleteBatch';
import { detailStyles } from './detailStyles';
import { mayBeChanged } from './mayBeChanged';
import { openReturnRecord } from './openReturnRecord';
import { ReceiptHead } from './ReceiptHead';
import { ReceiptRemark } from './ReceiptRemark';
import { ReturnGoodRecordList } from './ReturnGoodRecordList';
import { createReceiptColumns } from './receiptColumns';
import { TotalCost } from './TotalCost';

const readRights = () => ({
  seesCosts: checkPermission(Permission.PERMISSION_PROCUREMENT_COSTS),
  seesFees:
    checkPermission(Permission.PERMISSION_DELETE_SETTLEMENT_FEE) ||
    checkPermission(Permission.PERMISSION_EDIT_SETTLEMENT_FEE) ||
    checkPermission(Permission.PERMISSION_ADD_SETTLEMENT_FEE),
  canEdit: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_EDIT),
  canDelete: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_DELETE),
});

interface ReceiptProps extends ScreenProps<'ZYStockDetail'> {
  detail: StoredOwnStockIn;
  rights: ReturnType<typeof readRights>;
}

function Receipt({ detail, rights, navigation }: ReceiptProps) {
  const { seesCosts, seesFees, canEdit } = rights;
  const columns = useMemo(() => createReceiptColumns(detail, seesCosts), [detail, seesCosts]);
  const edit = () => {
    if (!mayBeChanged(detail)) return;
    navigatorTool.setProps({ navigation }).push('SaleGoodAdd', { tag: 'edit', uuid: detail.uuid });
  };
  return (
    <>
      <ScrollView style={styles.page}>
        <ReceiptHead
          title={showTime(detail.createTime)}
          action={canEdit ? '修改入库单' : undefined}
          onPress={edit}
        />
        <View style={[detailStyles.section, styles.heading]}>
          <Text style={detailStyles.heading}>入库信息</Text>
        </View>
        <FixedTable columns={columns} data={detail.productList} leftFixed={seesCosts} rowHeight={168} />
        {seesFees && (
          <BatchDetailCostList
            data={detail.financeList}
            supplierList={suppliersOf(detail.productList)}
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
      {seesCosts && <TotalCost amount={detail.sumPurchaseAmount} />}
    </>
  );
}

/** What is gone has no page: the lists that lead here still show it. */
async function loadReceipt(navigation: PageNavigation, uuid: string) {
  const reply = await loadOwnStockIn(uuid);
  if (reply.code !== 200 && isAnswer(reply)) {
    noteBooksChange();
    navigatorTool.close({ navigation });
  }
  return reply;
}

/** A stock-in of the stall's own goods. */
export function ZYStockDetail(props: ScreenProps<'ZYStockDetail'>) {
  const { navigation } = props;
  const { uuid } = props.route.params;
  const [rights] = useState(readRights);

  const request = useSteady(() => loadReceipt(navigation, uuid));
  const { data: detail, refusal, load } = useLoad(request, [request]);
  const { send, isSending } = useSending();
  const remove = () => void send(() => deleteBatch(navigation, uuid));

  let body: ReactNode = null;
  if (detail) body = <Receipt {...props} detail={detail} rights={rights} />;
  else if (refusal) body = <RefusalNotice refusal={refusal} load={load} />;
  else body = <EmptyPage />;
  return (
    <PageContainer
      title="入库详情"
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={
        rights.canDelete && detail
          ? { title: '删除', layout: 'borderRed', onPress: () => askToDelete(detail, remove) }
          : null
      }
      blockSideslipBack={isSending}
      onWillBlur={Modal.hidden}
      loading={detail === undefined && !refusal}
    >
      {body}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  heading: bs.setPaddingBottom(28),
  fees: bs.setMarginTop(16),
});
