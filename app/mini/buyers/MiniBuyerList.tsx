/*
 * Lists the buyers with their debts and starts a quick repayment from a row. The loaded list
 * becomes rows, the search narrows them, and the sum and count in the head are taken from what is
 * left. A repayment first looks up what the buyer owes by now, then prepares the store and only
 * then opens Gathering.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { prepareQuickRepayment } from '@/business/buyer/creditList/prepareQuickRepayment';
import { searchDebtors } from '@/business/buyer/creditList/searchDebtors';
import { fetchBuyerAccount } from '@/business/cashier/checkout/fetchBuyerAccount';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { DividerLine } from '@/common/component/display/DividerLine';
import { useSending } from '@/common/component/loading.screen/useSending';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { MiniListPage } from '../list/MiniListPage';
import { shownList } from '../list/shownList';
import { BuyerDebtRow } from './BuyerDebtRow';
import { createDebtRows, type DebtRow, sumOfDebts } from './debtRows';
import { NoBuyers } from './NoBuyers';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    MiniBuyerList: object;
  }
}

const keyOf = ({ buyerId }: DebtRow) => String(buyerId);

/** All buyers of the stall with what they owe. */
export function MiniBuyerList({ navigation }: ScreenProps<'MiniBuyerList'>) {
  const dispatch = useAppDispatch();
  const buyers = useLoad(() => apiService.fetchFreeBuyerList());
  const { data, load } = buyers;
  const [condition, setCondition] = useState('');
  // Depends on the loaded data alone, so typing in the search field repeats the search but doesn't
  // build the rows again.
  const rows = useMemo(() => createDebtRows(data?.freeStallCustomerItemVOList ?? []), [data]);
  const found = useMemo(() => searchDebtors(rows, condition), [rows, condition]);
  // Adds up the found rows, not all: with debts of 100 and 50, a search that finds only the second
  // shows 50 and 1个.
  const total = useMemo(() => sumOfDebts(found), [found]);
  const { send } = useSending();
  // Called anew for each push, so the shared tool is set to this page's navigation right before it
  // is used.
  const tool = () => navigatorTool.setProps({ navigation });

  const open = useSteady(({ buyerId }: DebtRow) => tool().push('MiniBuyerDetail', { buyerId }));
  // Turns away a row without debt before anything is sent. Otherwise the lookup and the opening of
  // Gathering run within one send.
  const repay = useSteady((row: DebtRow) => {
    if (row.creditAmount === 0) {
      Toast.show('买家暂无赊欠，不可操作还款');
      return;
    }
    void send(async () => {
      // Somebody else may have taken the money since the list was loaded.
      const account = await fetchBuyerAccount(row.buyerId);
      // The lookup takes time; if the user has gone to another page meanwhile, Gathering must not
      // open on top of it.
      if (!navigation.isFocused()) return;
      // An account with nothing left to pay only reloads the list. A lookup without a result
      // doesn't stop the repayment: it goes on with the figures of the row.
      if (account && account.creditAmount <= 0) {
        void load();
        return;
      }
      // Has to come before the push, so that Gathering finds the repayment prepared when it opens.
      dispatch(prepareQuickRepayment(row, account));
      tool().push('Gathering', {
        type: CashType.quickRepayment,
        callback: (type, result) => showToastOrPicShare(type, { ...result, dispatch }),
      });
    });
  });
  // Stays the same function as long as open and repay do, so typing in the search field gives the
  // list no new renderItem.
  const renderItem = useCallback(
    ({ item }: { item: DebtRow }) => <BuyerDebtRow row={item} open={open} repay={repay} />,
    [open, repay],
  );

  return (
    <MiniListPage
      {...shownList(buyers)}
      title="买家还款"
      searchHint="请输入买家姓名或电话"
      condition={condition}
      search={setCondition}
      head={
        <View style={styles.summary}>
          <Text style={styles.total}>{`总赊欠(元)：${total}`}</Text>
          <Text style={styles.count}>
            共<Text style={styles.number}>{`${found.length}个`}</Text>买家
          </Text>
        </View>
      }
      data={found}
      keyExtractor={keyOf}
      renderItem={renderItem}
      ItemSeparatorComponent={DividerLine}
      ListEmptyComponent={NoBuyers}
      addTitle="加买家"
      add={() => tool().push('MiniAddBuyer')}
    />
  );
}

/**
 * The number is a Text within the count and inherits its font size, so it only sets weight and
 * colour.
 */
const styles = StyleSheet.create({
  summary: { ...bs.rowSbC, ...bs.setHeight(80), ...bs.setPaddingHorizontal(32) },
  total: { flex: 1, ...bs.setFont(28), color: color.text_main_color },
  count: { flexShrink: 0, ...bs.setFont(28), color: color.text_main_color },
  number: { fontWeight: 'bold', color: color.text_importantAmount },
});
