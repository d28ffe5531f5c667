import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { AmountCard } from '@/common/component/business/feeItems/AmountCard';
import { FeeItemPicker } from '@/common/component/business/feeItems/FeeItemPicker';
import { useFeeItems } from '@/common/component/business/feeItems/useFeeItems';
import { PayMethodSelector } from '@/common/component/business/payMethod/PayMethodSelector';
import { KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { PageContainer } from '@/common/component/page/PageContainer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { Arrow } from '@/common/component/tabbar/Arrow';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { configManager } from '@/login/config/configManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { FINANCE_TYPE } from '../models';
import { findFeeFault } from './findFeeFault';
import { describeSharing, readSharing, writeSharing } from './sharing';
import { showSupplierChoice } from './showSupplierChoice';

const tabs = [
  {
    key: FINANCE_TYPE.stallExpense,
    value: '商行支出',
    kind: 'expense',
    hint: '不与货主结算，计入今日支出',
  },
  { key: FINANCE_TYPE.supplierAdvance, value: '货主垫付', kind: 'payableMore', hint: '需要与货主结算' },
] as const;

/** Adds a fee to a stock-in that is being entered, or changes one. The form of the stock-in saves it. */
export function ZYInputSpend(props: ScreenProps<'ZYInputSpend'>) {
  const { params } = props.route;
  const { supplierList = [], averageSupplier = false } = params;
  const stored = params.tag === 'edit' ? params.data : undefined;

  const [entry, setEntry] = useState(() => ({
    amount: String(stored?.amount ?? ''),
    isValid: stored !== undefined,
    method: Number(stored?.method ?? configManager.getDefaultPayMethod()),
    remark: stored?.remark ?? '',
    imgs: stored?.imgs ?? [],
    ...writeSharing(readSharing(stored ?? {}, supplierList)),
  }));
  const change = (fields: Partial<typeof entry>) => setEntry((before) => ({ ...before, ...fields }));

  const firstTab = tabs.find(({ key }) => key === Number(stored?.financeType)) ?? tabs[0];
  const item = stored?.categoryId ? { id: Number(stored.categoryId), value: stored.value ?? '' } : undefined;
  const items = useFeeItems(props.navigation, { kind: firstTab.kind, item });
  const tab = tabs.find(({ kind }) => kind === items.kind) ?? tabs[0];

  const showTab = (next: (typeof tabs)[number]) => {
    if (next === tab) return;
    if (stored?.id) Toast.show('费用类型无法修改，请删除后重新添加');
    else items.show(next.kind);
  };

  const submit = () => {
    umAnalyticOnEvent('input_expenditure_submit');
    const { isValid, remark, ...fields } = entry;
    const { chosen, unknown } = items;
    const hasSuppliers = supplierList.length > 0;
    const fault = findFeeFault({ ...fields, categoryId: chosen?.id, unknown, hasSuppliers });
    if (fault) Toast.show(fault);
    if (fault || !isValid) return;
    params.onEntered({
      ...stored,
      ...fields,
      categoryId: chosen?.id,
      value: chosen?.value,
      financeType: tab.key,
      ...((stored || remark) && { remark }),
    });
    navigatorTool.close(props);
  };

  return (
    <PageContainer
      title="费用"
      leftItem={{ layout: 'back' }}
      rightItem={{ title: '保存', layout: 'confirm', onPress: submit }}
    >
      <TabBar
        dataSource={tabs}
        defaultIndex={tabs.indexOf(tab)}
        onValueChange={(_name, _index, next) => showTab(next)}
      />
      <KeyboardAwareScroll style={styles.page}>
        <AmountCard
          value={stored?.amount}
          autoFocus={!stored}
          hint={tab.hint}
          onChangeText={(amount, isValid) => change({ amount, isValid })}
        />
        <View style={styles.card}>
          {tab.key === FINANCE_TYPE.stallExpense && (
            <PayMethodSelector
              selected={entry.method}
              onPressIndex={(method) => change({ method })}
              style={styles.methods}
            />
          )}
          <FeeItemPicker title="费用项" value={items.chosen?.id} {...items.picker} />
        </View>
        <View style={[styles.card, styles.rows]}>
          {averageSupplier && (
            <DimPressArea
              accessibilityRole="button"
              style={styles.row}
              onPress={() => showSupplierChoice(supplierList, entry, change)}
            >
              <Text style={styles.title}>分摊到</Text>
              <Text numberOfLines={1} style={styles.sharing}>
                {describeSharing(entry, supplierList)}
              </Text>
              <Arrow style={styles.arrow} />
            </DimPressArea>
          )}
          <RemarkModal
            itemStyle={1}
            remarkMaxLength={80}
            batchRemark={entry.remark}
            imgs={entry.imgs}
            onChange={(remark, imgs) => change({ remark, imgs: imgs ?? [] })}
          />
        </View>
      </KeyboardAwareScroll>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  card: { ...bs.setMarginTop(16), backgroundColor: color.background_white_common },
  methods: { ...bs.setMarginTop(24), ...bs.setMarginHorizontal(32) },
  rows: bs.setPaddingHorizontal(32),
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    ...bs.setHeight(112),
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
  },
  title: { ...f.h3, color: color.text_main_color },
  sharing: { ...f.h3, flex: 1, ...bs.setMarginLeft(28), textAlign: 'right', color: color.text_main_color },
  arrow: { ...bs.setSquareImageStyle(40), ...bs.setMarginLeft(8) },
});
