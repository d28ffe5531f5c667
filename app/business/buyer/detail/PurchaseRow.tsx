/*
 * Holds what the two lists of a buyer's orders share: their props, the key, the gap and the row.
 * The row hands an order to the common `OrderListCell`, marked as shown from the buyer's page.
 */
import { View } from 'react-native';
import { ORDER_TAB, OrderListCell } from '@/common/component/business/orderRows/OrderListCell';
import { bs } from '@/common/style/bs';
import type { PurchasedOrder } from '@/core/api/buyerApi';
import type { Id } from '@/core/api/types';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useAppSelector } from '@/core/store/hooks';

/** What both lists of a buyer's orders are asked for. */
export interface PurchasesProps {
  buyerId: Id;
  /** 0 and 0 for any time. */
  startDate: number;
  endDate: number;
  navigation: PageNavigation;
}

/**
 * List keys have to be text, whatever type the number has.
 */
export const orderKey = ({ orderNo }: PurchasedOrder) => String(orderNo);

export const PurchaseSeparator = () => <View style={separator} />;
/**
 * May stand below its use, as it is read only at drawing.
 */
const separator = bs.setHeight(16);

/** An order of a buyer's. */
export function PurchaseRow({ order, navigation }: { order: PurchasedOrder; navigation: PageNavigation }) {
  // Read from the store in the row itself, so a switch of the mode reaches the rows although
  // `renderItem` stays the same.
  const showModel = useAppSelector((state) => state.orderMode.showModel);
  return (
    <OrderListCell
      model={order}
      tabId={ORDER_TAB.order}
      tag="buyerDetail"
      showModel={showModel}
      navigation={navigation}
    />
  );
}
