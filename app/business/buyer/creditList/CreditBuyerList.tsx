/*
 * Turns the loaded debtors into rows and gives them to `DebtorList` along with the search text,
 * the refusal and the way to load again. The search line sets the text, and a press on a row or
 * its button goes straight to the caller's functions.
 */
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { FetchingView } from '@/common/component/page/FetchingView';
import { color } from '@/common/style/color';
import type { RepaymentBuyer } from '@/core/api/creditApi';
import type { Maybe } from '@/core/api/types';
import type { Load } from '@/core/useLoad';
import { useSearchText } from '../search/useSearchText';
import { DebtorItem, type DebtorItemProps, type DebtorRow, toDebtorRows } from './DebtorItem';
import { DebtorList } from './DebtorList';

interface CreditBuyerListProps extends Omit<DebtorItemProps, 'debtor'> {
  debtors: Load<Maybe<RepaymentBuyer[]>>;
}

/**
 * Made once outside the component, so it stays the same element from one render to the next.
 */
const waitingView = <FetchingView />;
/**
 * The text decides the type: '' gives 0, while a search such as '李' gives 1.
 */
const emptyView = (text: string) => <EmptyDataView emptyType={text === '' ? 0 : 1} />;

/** Who owes the stall something, each with a button that takes it. */
export function CreditBuyerList({ debtors, onPress, onRepay }: CreditBuyerListProps) {
  const { data, refusal, load } = debtors;
  const [condition, search] = useSearchText();
  // `undefined` is passed on as it is, because no data yet is something other than an empty array
  // of debtors.
  const rows = useMemo(() => (data === undefined ? undefined : toDebtorRows(data)), [data]);
  // Changes only with the two handlers, so callers should keep those stable to spare the rows.
  const renderItem = useCallback(
    ({ item }: { item: DebtorRow }) => <DebtorItem debtor={item} onPress={onPress} onRepay={onRepay} />,
    [onPress, onRepay],
  );
  return (
    <View style={styles.page}>
      <SearchHeader placeholderText="请输入买家姓名或电话" changeText={search} onValueChange={search} />
      <DebtorList
        rows={rows}
        text={condition}
        refusal={refusal}
        reload={load}
        renderItem={renderItem}
        waitingView={waitingView}
        emptyView={emptyView}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.background_page_common } });
