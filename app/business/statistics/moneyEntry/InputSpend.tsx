import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { AmountCard } from '@/common/component/business/feeItems/AmountCard';
import { FeeItemPicker } from '@/common/component/business/feeItems/FeeItemPicker';
import { useFeeItems } from '@/common/component/business/feeItems/useFeeItems';
import { PayMethodSelector } from '@/common/component/business/payMethod/PayMethodSelector';
import { KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { ReplenishTimePicker } from '@/common/component/form/ReplenishTimePicker';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { validateFactory } from '@/common/component/form/validation';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeaveQuestion } from '@/common/component/page/useLeaveQuestion';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { TimeHourFormat } from '@/core/constants';
import { FormValidateType } from '@/core/form/FormValidateType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { readTime } from '@/core/readTime';
import { isSaleManageBatch } from '@/core/saleType';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { configManager } from '@/login/config/configManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { bookMoneyEntry } from './bookMoneyEntry';
import { RelateBatchPicker } from './RelateBatchPicker';
import {
  cleanSpendInputCache,
  createSpendInput,
  getSpendInputCache,
  type SpendInput,
  type SpendInputCache,
  saveSpendInputCache,
} from './spendInputCache';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    InputSpend: object;
  }
}

const tabs = [
  { key: 1, value: '支出', kind: 'expense' },
  { key: 2, value: '收入', kind: 'income' },
] as const;
type Tab = (typeof tabs)[number];

/** Why an entry can't be saved. */
function findFault(
  { amount }: SpendInput,
  { value: name }: Tab,
  payType: number | undefined,
  unknown: string | undefined,
): string | undefined {
  if (!Number(amount)) return `请填写${name}金额！`;
  if (Number(amount) < 0) return '金额不能为负数！';
  if (payType === undefined) return unknown ?? '请新增并选择一个收支项！';
  const { isValid, message } = validateFactory(amount, FormValidateType.spendMoney, true);
  return isValid ? undefined : message;
}

/** Books what the stall has spent, or has taken in besides its sales. */
export function InputSpend(props: ScreenProps<'InputSpend'>) {
  const [stored] = useState(getSpendInputCache);
  const [input, setInput] = useState(() => createSpendInput(stored));
  const change = (fields: Partial<SpendInput>) => setInput((before) => ({ ...before, ...fields }));
  const [replenishCreateTime, setTime] = useState(stored?.sentTime);
  const { send, isSending } = useSending();

  const items = useFeeItems(props.navigation, {
    kind: (tabs.find(({ key }) => key === stored?.activeTab) ?? tabs[0]).kind,
    item: stored?.payType === undefined ? undefined : { id: stored.payType },
  });
  const tab = tabs.find(({ kind }) => kind === items.kind) ?? tabs[0];
  // The one that was kept may be gone by now.
  const offered = items.picker.data ?? [];
  const payType = (offered.find(({ id }) => id === items.chosen?.id) ?? offered[0])?.id;
  const hasBatch = tab.kind === 'expense' && isSaleManageBatch();

  const leave = () => navigatorTool.close(props);
  const entry: SpendInputCache = {
    ...input,
    payType: items.isChoice ? items.chosen?.id : undefined,
    activeTab: tab.key,
  };
  // The login may expire with the form open.
  useDeviceEvent('resetVrnStore', () => saveSpendInputCache(entry));
  const { amount, batchId, payMethod, remark, imgs } = input;
  const askToKeep = useLeaveQuestion({
    value: [amount, batchId, payMethod, entry.payType, remark, tab.key],
    title: '保留',
    keep() {
      saveSpendInputCache(entry);
      leave();
    },
    drop() {
      cleanSpendInputCache();
      leave();
    },
    leave,
    isBusy: isSending,
  });

  const submit = () => {
    umAnalyticOnEvent('input_expenditure_submit');
    const fault = findFault(input, tab, payType, items.unknown);
    if (fault) Toast.show(fault);
    if (fault || payType === undefined) return;
    const body = {
      amount,
      method: payMethod,
      categoryId: payType,
      imgs,
      ...(hasBatch && batchId !== undefined && { batchId }),
      ...(remark && { remark }),
      ...(replenishCreateTime && { replenishCreateTime }),
    };
    change({ sentTime: replenishCreateTime });
    void send(() =>
      bookMoneyEntry(input.formId, body, (isSure) => {
        cleanSpendInputCache();
        if (isSure) Toast.show('录入成功');
        leave();
      }),
    );
  };

  return (
    <PageContainer
      title="收支"
      leftItem={{ layout: 'back', onPress: askToKeep }}
      rightItem={{ title: '保存', layout: 'confirm', onPress: submit }}
      blockSideslipBack={askToKeep}
    >
      <TabBar
        dataSource={tabs}
        defaultIndex={tabs.indexOf(tab)}
        onValueChange={(_name, _index, next) => next !== tab && items.show(next.kind)}
      />
      <KeyboardAwareScroll style={styles.page}>
        {configManager.getEnableSupplementInOutComeTime() && (
          <View style={styles.time}>
            <ReplenishTimePicker
              cellTitle={`${tab.value}时间`}
              isCard={false}
              value={readTime(stored?.sentTime)?.format(TimeHourFormat)}
              titleStyle={styles.caption}
              onValueChange={(time) => setTime(time ?? undefined)}
            />
          </View>
        )}
        <AmountCard value={stored?.amount} autoFocus onChangeText={(text) => change({ amount: text })} />
        <View style={styles.card}>
          <PayMethodSelector
            selected={payMethod}
            onPressIndex={(method) => change({ payMethod: method })}
            style={styles.methods}
          />
          <FeeItemPicker {...items.picker} title={`${tab.value}项`} value={payType} />
        </View>
        <View style={[styles.card, styles.rows]}>
          {hasBatch && (
            <RelateBatchPicker
              defaultDesc={input.batchDesc}
              value={batchId}
              onValueChange={(id, batchDesc) => change({ batchId: id, batchDesc })}
            />
          )}
          <RemarkModal
            itemStyle={1}
            remarkMaxLength={80}
            batchRemark={remark}
            imgs={imgs}
            onChange={(text, paths) => change({ remark: text, imgs: paths ?? [] })}
          />
        </View>
      </KeyboardAwareScroll>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  time: {
    ...bs.setMarginBottom(16),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  caption: { ...f.hb3, color: color.text_main_color },
  card: { ...bs.setMarginTop(16), backgroundColor: color.background_white_common },
  methods: { ...bs.setMarginTop(24), ...bs.setMarginHorizontal(32) },
  rows: bs.setPaddingHorizontal(32),
});
