import { useMemo, useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { LoadedForm } from '@/common/component/form/LoadedForm';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { STALL_SALE_MANAGE_TYPE, STALL_SALE_METHOD, STALL_SALE_TYPE } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { num } from '@/core/num';
import { getStallSaleMethod } from '@/core/saleType';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { BatchDetailCostList } from '../fees/BatchDetailCostList';
import { CAPITATION_WAY, type CapitationWay } from '../models';
import { takeRows } from '../stockIn/stockInRows';
import { showTotal, stockInTotals, sumOfFees } from '../stockIn/stockInTotals';
import { BatchNumberInput } from './BatchNumberInput';
import { BatchPlateNumber } from './BatchPlateNumber';
import { BatchSupplierCell } from './BatchSupplierCell';
import { EntryBar } from './EntryBar';
import { entryStyles } from './entryStyles';
import { GoodsSection } from './GoodsSection';
import { loadBatch } from './loadStockIn';
import { PutStorageTimeCell } from './PutStorageTimeCell';
import type { StoredBatch } from './routeParams';
import { useBatchNumber } from './useBatchNumber';
import { NOBODY, useBatchSupplier } from './useBatchSupplier';
import { useCapitationWay } from './useCapitationWay';
import { useKeptStockIn, useRestored } from './useKeptStockIn';
import { askWithoutLastGoods, useAfterLastGoods, useLastGoods } from './useLastGoods';
import { useStockInForm } from './useStockInForm';

const { consignment_sale, self_support, mixed } = STALL_SALE_METHOD;

/** Stalls whose batches may be their own. */
const hasOwnBatches = (): boolean => {
  const { self_support_batch, consignment_sale_batch_And_self_support_batch } = STALL_SALE_TYPE;
  const kinds: (number | undefined)[] = [self_support_batch, consignment_sale_batch_And_self_support_batch];
  return kinds.includes(UserInfoManager.getInstance().getStallSaleType());
};

/** The suppliers that a new batch may have: a stall's own goods may come without a batch. */
const offeredMethod = () =>
  UserInfoManager.getInstance().getStallSaleType() ===
  STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods
    ? consignment_sale
    : (getStallSaleMethod() ?? mixed);

/** Takes a supplier's truck in, or changes what is stored of one. */
export function SaleBatchAdd(props: ScreenProps<'SaleBatchAdd'>) {
  const { params } = props.route;
  if (params.tag !== 'edit') return <BatchForm {...props} />;
  return (
    <LoadedForm title="修改批次" request={() => loadBatch(params.uuid)}>
      {(stored) => <BatchForm {...props} stored={stored} />}
    </LoadedForm>
  );
}

function BatchForm({ stored, ...props }: ScreenProps<'SaleBatchAdd'> & { stored?: StoredBatch }) {
  const form = useStockInForm(props, stored, 'batch');
  const { goods, setGoods, fees, setFees, remark } = form;
  const [plateNumber, setPlateNumber] = useState(stored?.plateNumber ?? '');
  const [mayKnowCosts] = useState(() => checkPermission(Permission.PERMISSION_PROCUREMENT_COSTS));

  const supplier = useBatchSupplier(props, stored, form.kept?.batch);
  const { supplierId, supplierName, saleMethod } = supplier;
  const isOwn = saleMethod === self_support;
  const showsCosts = isOwn && mayKnowCosts;

  const { digits, proposed, carNo, type } = useBatchNumber(stored, supplierId, supplier.nextNumber);

  const lastGoods = useLastGoods({
    supplierId: stored ? NOBODY : supplierId,
    saleMethod,
    rows: goods,
    fill: setGoods,
  });
  const { way, chosen, choose, settle } = useCapitationWay({
    managerType: STALL_SALE_MANAGE_TYPE.sale_batch,
    stored,
    // Also for who doesn't see it: the next stock-in begins with what this one brings.
    beginsWithLast: !stored && hasOwnBatches(),
    showsFees: showsCosts,
    send: form.send,
  });

  const keep = useKeptStockIn(
    'batch',
    supplierName === ''
      ? undefined
      : {
          ...form.entered,
          way: chosen,
          batch: { supplierId, supplierName, isConsignment: !isOwn, digits, plateNumber },
        },
  );
  // After the goods that its supplier brought last, which they stand in for.
  useRestored(form.kept, supplierId === form.kept?.batch?.supplierId, (kept) => {
    form.restore(kept);
    choose(kept.way);
    type(kept.batch?.digits);
    setPlateNumber(kept.batch?.plateNumber ?? '');
  });

  const book = (capitationWay: CapitationWay) => {
    const batch = { supplierId, supplierName, carNo, plateNumber, isConsignment: !isOwn };
    form.book(
      { goods, fees, capitationWay, remark, batch },
      carNo === proposed ? supplier.renewNumber : undefined,
    );
  };
  // What a supplier leaves on consignment bears no fees.
  const save = () => (isOwn ? settle(book) : book(way ?? CAPITATION_WAY.none));

  const submit = () => {
    umAnalyticOnEvent('batch__add');
    if (supplierName === '') Toast.show('货主名字不能为空');
    else if (!(carNo > 0)) Toast.show('批次号不能为空');
    else if (lastGoods.areMissing) askWithoutLastGoods(save);
    else save();
  };

  const askToLeave = useLeaveQuestion({
    value: () => supplierName !== '' && { supplierId, digits, plateNumber, remark, goods, fees, chosen },
    keep: submit,
    drop: form.leave,
    isBusy: form.isSending,
  });

  const addGoods = useAfterLastGoods(lastGoods, props.navigation, () => {
    if (supplierName === '') return;
    navigatorTool.setProps(props).push('GoodsSelect', {
      transitionType: 'forVertical',
      navMode: true,
      tag: 'SaleBatchAdd',
      stallSaleMethod: saleMethod,
      goodsList: goods,
      onChosen: (rows) => setGoods(takeRows(rows)),
      onInterrupted: keep,
    });
  });

  let hint = '请选择货品入库';
  if (supplierName === '') hint = '请先选择货主';
  else if (lastGoods.areMissing) hint = '正在带出上次货品...';
  const totals = useMemo(() => stockInTotals(goods), [goods]);
  const sumFinanceAmount = sumOfFees(fees);
  return (
    <PageContainer
      title={`${stored ? '修改' : '新增'}${isOwn ? '自营' : ''}批次`}
      showBottomLine
      leftItem={{ layout: 'back', onPress: askToLeave }}
      blockSideslipBack={askToLeave}
    >
      <KeyboardAwareScroll style={entryStyles.page}>
        <BatchSupplierCell
          shipperName={supplierName}
          // Another kind of supplier would make something else of the goods.
          stallSaleMethod={supplier.storedMethod ?? offeredMethod()}
          editBatchMode={stored !== undefined}
        />
        <BatchNumberInput text={digits ?? ''} batchNumber={proposed} onChange={type} />
        <PutStorageTimeCell value={form.timeText} onChange={stored ? undefined : form.changeTime} />
        <BatchPlateNumber plateNumber={plateNumber} onChange={setPlateNumber} />
        <RemarkModal
          itemStyle={1}
          hideImg
          batchRemark={remark}
          style={entryStyles.remark}
          onChange={form.setRemark}
        />
        <GoodsSection
          tag="SaleBatchAdd"
          data={goods}
          stallSaleMethod={saleMethod}
          showsCosts={showsCosts}
          hint={hint}
          refusal={lastGoods.refusal}
          load={lastGoods.load}
          isPale={supplierName === ''}
          sumNumber={showTotal(totals.number)}
          sumWeight={showTotal(totals.weight)}
          sumCost={showTotal(totals.cost)}
          onAddGoodsClick={addGoods}
          keep={keep}
          refreshPageGoodsList={setGoods}
        />
        {showsCosts && (
          <BatchDetailCostList
            edit
            averageSupplier={false}
            data={fees}
            capitationWay={way}
            sumFinanceAmount={showTotal(sumFinanceAmount)}
            onCapitationWayChange={choose}
            deleteFee={(index) => setFees(fees.filter((_, place) => place !== index))}
            refreshFinanceList={form.changeFee}
          />
        )}
      </KeyboardAwareScroll>
      <EntryBar
        label={showsCosts ? '总金额(元)' : undefined}
        total={showTotal(num.plus(totals.cost, sumFinanceAmount))}
        disable={supplierName === ''}
        onPress={submit}
      />
    </PageContainer>
  );
}
