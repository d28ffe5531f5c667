/*
 * Shows the orders that a buyer owes for under a switch between all of them and the unsigned ones.
 * One request brings the orders and the sums for both halves, so switching merely filters what is
 * already there. The choice itself belongs to the parent, which mounts this view anew for other
 * dates; pulling the list down loads the same request again.
 */
import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { ROWS_AT_ONCE } from '@/common/component/business/orderRows/OrderListCell';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { FetchingView } from '@/common/component/page/FetchingView';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { PurchasedOrder } from '@/core/api/buyerApi';
import { num, type Operand } from '@/core/num';
import { useLoad } from '@/core/useLoad';
import { orderKey, PurchaseRow, PurchaseSeparator, type PurchasesProps } from './PurchaseRow';
import { isUnsigned, readPurchases } from './readPurchases';

interface PartProps {
  title: string;
  /** Missing until it is known: 0 would be an answer. */
  sum?: { amount: Operand; count: Operand };
  /**
   * Sets the look as well as what accessibility tools are told, so the two can't differ.
   */
  isChosen: boolean;
  onPress: () => void;
}

/** One half of the switch, with what its orders come to. */
const Part = ({ title, sum, isChosen, onPress }: PartProps) => (
  <DimPressArea
    accessibilityRole="tab"
    accessibilityState={{ selected: isChosen }}
    aria-selected={isChosen}
    style={[styles.part, isChosen && styles.chosenPart]}
    onPress={onPress}
  >
    <FittingText style={[styles.partText, isChosen && styles.chosenText]}>
      {sum ? `${title}${num.thousands(sum.amount ?? 0)}元(${Number(sum.count ?? 0)}单)` : title}
    </FittingText>
  </DimPressArea>
);

interface CreditPurchasesProps extends PurchasesProps {
  /** Those alone that he hasn't signed for. */
  showUnsigned: boolean;
  /**
   * Called with the wished state, not as a toggle: a tap on the half already chosen changes
   * nothing.
   */
  setShowUnsigned: (isWished: boolean) => void;
}

/** The orders that a buyer still owes for. */
export function CreditPurchases(props: CreditPurchasesProps) {
  const { buyerId, startDate, endDate, navigation, showUnsigned, setShowUnsigned } = props;
  // Nothing here asks again when the dates change. That relies on the parent's key, which contains
  // both.
  const { data, refusal, load } = useLoad(() =>
    apiService.fetchBuyerCreditPurchase(buyerId, startDate, endDate),
  );
  // Only undefined means not known yet. With null the sums would read as 0 and the list as empty,
  // not as still loading.
  const isKnown = data !== undefined;
  const orders = useMemo(() => readPurchases(data?.orderList), [data]);
  // The sums on the switch come from the reply and aren't worked out from these rows. While all
  // orders are wished, this is the same array as `orders`, so the list sees no new data.
  const shown = useMemo(() => (showUnsigned ? orders.filter(isUnsigned) : orders), [orders, showUnsigned]);

  const renderItem = useCallback(
    ({ item }: { item: PurchasedOrder }) => <PurchaseRow order={item} navigation={navigation} />,
    [navigation],
  );
  // Drawn by the list only when `shown` is empty. A refusal comes first, since without data it
  // would otherwise look like loading that doesn't end. With data, empty may also mean that there
  // are orders but none is unsigned.
  const placeholder = () => {
    if (refusal) return <RefusalNotice refusal={refusal} load={load} />;
    return isKnown ? <EmptyDataView emptyType={2} /> : <FetchingView />;
  };
  return (
    <>
      <View accessibilityRole="tablist" style={styles.parts}>
        <Part
          title="全部"
          sum={isKnown ? { amount: data?.creditAmount, count: data?.creditCount } : undefined}
          isChosen={!showUnsigned}
          onPress={() => setShowUnsigned(false)}
        />
        <Part
          title="未签字"
          sum={isKnown ? { amount: data?.unsignedCreditAmount, count: data?.unsignedCreditCount } : undefined}
          isChosen={showUnsigned}
          onPress={() => setShowUnsigned(true)}
        />
      </View>
      <AutoLoadFlatList
        data={shown}
        keyExtractor={orderKey}
        renderItem={renderItem}
        ItemSeparatorComponent={PurchaseSeparator}
        maxToRenderPerBatch={ROWS_AT_ONCE}
        contentContainerStyle={styles.content}
        ListEmptyComponent={placeholder()}
        refreshControl={<PullRefresh refreshing={false} onRefresh={load} />}
      />
    </>
  );
}

/**
 * `flexGrow` in `content` lets a placeholder have the full height of the list, while long lists
 * still scroll.
 */
const styles = StyleSheet.create({
  parts: {
    ...bs.rowStartC,
    ...bs.setHeight(80),
    ...bs.setMarginHorizontal(32),
    ...bs.setMarginVertical(16),
    ...bs.setPadding(6),
    ...bs.setBorderRadius(12),
    backgroundColor: '#E4E7EA',
  },
  part: {
    flex: 1,
    height: '100%',
    ...bs.rowCenterC,
    ...bs.setPaddingHorizontal(12),
    ...bs.setBorderRadius(8),
  },
  chosenPart: { backgroundColor: color.background_white_common },
  partText: { ...bs.setFont(26), color: color.text_subtitle },
  chosenText: { fontWeight: 'bold', color: color.text_green },
  content: { flexGrow: 1 },
});
