import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { LoadedForm } from '@/common/component/form/LoadedForm';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { STALL_SALE_MANAGE_TYPE, STALL_SALE_METHOD } from '@/core/enums';
import { quietly } from '@/core/http/tellOfFailure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { usePageLoad } from '@/core/navigation/OpenPage';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { num } from '@/core/num';
import { useSteady } from '@/core/useSteady';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { BatchDetailCostList } from '../fees/BatchDetailCostList';
import type { StockInGoodsItem } from '../models';
import { shareAnew, suppliersOf } from '../stockIn/stockInFees';
import { renameSuppliers, takeRows } from '../stockIn/stockInRows';
import { showTotal, stockInTotals, sumOfFees } from '../stockIn/stockInTotals';
import { askAboutExpenses, expensesToSettle } from './askAboutExpenses';
import { EntryBar } from './EntryBar';
import { entryStyles } from './entryStyles';
import { GoodsSection } from './GoodsSection';
import { loadOwnStockIn } from './loadStockIn';
import { PutStorageTimeCell } from './PutStorageTimeCell';
import type { StoredOwnStockIn } from './routeParams';
import { useCapitationWay } from './useCapitationWay';
import { useKeptStockIn, useRestored } from './useKeptStockIn';
import { useStockInForm } from './useStockInForm';

const { self_support } = STALL_SALE_METHOD;
const { sale_goods } = STALL_SALE_MANAGE_TYPE;

const keepsFees = (): boolean =>
  [
    Permission.PERMISSION_ADD_SETTLEMENT_FEE,
    Permission.PERMISSION_EDIT_SETTLEMENT_FEE,
    Permission.PERMISSION_DELETE_SETTLEMENT_FEE,
  ].some((right) => checkPermission(right));

/** Takes in goods of the stall's own that come without a batch, or changes what is stored of them. */
export function SaleGoodAdd(props: ScreenProps<'SaleGoodAdd'>) {
  const { params } = props.route;
  if (params.tag !== 'edit') return <OwnStockInForm {...props} />;
  return (
    <LoadedForm title="编辑入库单" request={() => loadOwnStockIn(params.uuid)}>
      {(stored) => <OwnStockInForm {...props} stored={stored} />}
    </LoadedForm>
  );
}

function OwnStockInForm({ stored, ...props }: ScreenProps<'SaleGoodAdd'> & { stored?: StoredOwnStockIn }) {
  const form = useStockInForm(props, stored, 'good');
  const { goods, setGoods, fees, setFees, remark, createTime } = form;
  const [mayKnowCosts] = useState(() => checkPermission(Permission.PERMISSION_PROCUREMENT_COSTS));
  const [showsFees] = useState(keepsFees);
  const [isSharedAnew, setIsSharedAnew] = useState(false);
  const { way, chosen, choose, settle } = useCapitationWay({
    managerType: sale_goods,
    stored,
    beginsWithLast: !stored,
    showsFees,
    send: form.send,
  });
  const suppliers = suppliersOf(goods);

  const keep = useKeptStockIn(
    'good',
    !stored && goods.length === 0 && fees.length === 0 ? undefined : { ...form.entered, way: chosen },
  );
  useRestored(form.kept, true, (kept) => {
    form.restore(kept);
    choose(kept.way);
  });

  const changeGoods = (rows: readonly StockInGoodsItem[]) => {
    const shared = shareAnew(fees, suppliers, suppliersOf(rows));
    if (shared) {
      setFees(shared);
      setIsSharedAnew(true);
    }
    setGoods(rows);
  };

  // Somebody may have renamed them meanwhile.
  const onPage = usePageLoad(async () => {
    onPage.begin();
    if (!suppliers.some(({ personId }) => personId > 0)) return;
    const reply = await quietly(() =>
      apiService.getSupplierListDropDown({ saleType: self_support, enable: true }),
    );
    if (reply.code === 200) setGoods((present) => renameSuppliers(present, reply.data));
  });
  useEffect(() => onPage.begin(), [onPage]);

  const changeFee: typeof form.changeFee = (fee, tag, ...change) => {
    form.changeFee(fee, tag, ...change);
    if (tag === 'edit') setIsSharedAnew(false);
  };

  const save = () => settle((capitationWay) => form.book({ goods, fees, capitationWay, remark }));
  const submit = () => {
    umAnalyticOnEvent('batch__add');
    const toSettle = expensesToSettle(fees);
    if (toSettle.length > 0) askAboutExpenses(toSettle, save);
    else save();
  };

  const askToLeave = useLeaveQuestion({
    value: () => ({ goods, fees, remark, createTime }),
    keep: submit,
    drop: form.leave,
    isBusy: form.isSending,
  });

  const takeGoods = useSteady((rows: readonly StockInGoodsItem[]) =>
    changeGoods([...goods, ...takeRows(rows)]),
  );
  const addGoods = () =>
    navigatorTool.setProps(props).push('addBatchShipper', {
      stallSaleMethod: self_support,
      managerType: sale_goods,
      onGoodsChosen: takeGoods,
    });

  const totals = useMemo(() => stockInTotals(goods), [goods]);
  const sumFinanceAmount = sumOfFees(fees);
  return (
    <PageContainer
      title={`${stored ? '编辑' : '新增'}入库单`}
      showBottomLine
      leftItem={{ layout: 'back', onPress: askToLeave }}
      blockSideslipBack={askToLeave}
    >
      {isSharedAnew && <Text style={styles.banner}>货主变更，费用分摊已重置，如需指定货主请重新选择</Text>}
      <KeyboardAwareScroll style={entryStyles.page}>
        <PutStorageTimeCell value={form.timeText} onChange={stored ? undefined : form.changeTime} />
        <RemarkModal
          itemStyle={1}
          hideImg
          batchRemark={remark}
          style={entryStyles.remark}
          onChange={form.setRemark}
        />
        <GoodsSection
          tag="SaleGoodAdd"
          data={goods}
          stallSaleMethod={self_support}
          showsCosts={mayKnowCosts}
          hint="请选择货品入库"
          sumNumber={showTotal(totals.number)}
          sumWeight={showTotal(totals.weight)}
          sumCost={showTotal(totals.cost)}
          onAddGoodsClick={addGoods}
          keep={keep}
          refreshPageGoodsList={changeGoods}
        />
        {showsFees && (
          <BatchDetailCostList
            edit
            averageSupplier
            supplierList={suppliers}
            data={fees}
            capitationWay={way}
            sumFinanceAmount={showTotal(sumFinanceAmount)}
            onCapitationWayChange={choose}
            onClickItem={() => setIsSharedAnew(false)}
            deleteFee={(index) => setFees(fees.filter((_, place) => place !== index))}
            refreshFinanceList={changeFee}
          />
        )}
      </KeyboardAwareScroll>
      <EntryBar
        label={mayKnowCosts ? '总成本(元)' : undefined}
        total={showTotal(num.plus(totals.cost, sumFinanceAmount))}
        onPress={submit}
      />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  banner: {
    ...bs.setFont(26),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.tipTextAreaBackgroudOrange,
    color: color.tipTextOrangeColor,
  },
});
