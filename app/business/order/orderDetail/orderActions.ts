/*
 * Maps the names of the messages from an order's page to what is done for them, each with the
 * order and the page at hand. Cancelling and changing have modules of their own; printing,
 * repayment, returning goods and the way to the buyer are started here. Repayment takes the most
 * steps: permission, a fresh look at the debt, then the buyer and the debt go to the store before
 * Gathering opens.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { fetchDebtOfOrders } from '@/business/cashier/gathering/fetchDebtOfOrders';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { Loading } from '@/common/component/loading.screen/Loading';
import { goBuyerDetail } from '@/common/service/goBuyerDetail';
import { CashType } from '@/core/CashType';
import { NoPrintTip, ORDER_STATUS, printerTypeConst, STATUS_WATER_MARK } from '@/core/constants';
import { quietly } from '@/core/http/tellOfFailure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { getPrinter } from '@/login/config/savedPrinter';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { PrinterType } from '@/printing/PrinterType';
import { startPrinter } from '@/printing/startPrinter';
import { cancelOrder } from './cancelOrder';
import { changeOrder } from './changeOrder';
import type { OrderDetailPageData } from './OrderDetailPageData';
import { type OrderPage, reopenOrder } from './OrderPage';

export type OrderAction = (order: OrderDetailPageData, page: OrderPage) => void;

const givenBack: readonly number[] = [ORDER_STATUS.ORDER_STATUS_ALL_REFUND, ORDER_STATUS.ORDER_STATUS_RETURN];

/** Two kinds of printers have no layout for orders that count no more. */
function isPrintable({ enable, orderStatus, statusWatermark }: OrderDetailPageData): boolean {
  // The same order can pass on one printer and not on another: a fully refunded one is refused for
  // desktopPrinter, but goes through for jiaboPrinter unless its watermark is ORDER_RETURN.
  // Without a saved printer the default applies.
  switch (getPrinter()?.printerType) {
    case printerTypeConst.desktopPrinter:
      return enable && !givenBack.includes(orderStatus);
    case printerTypeConst.jiaboPrinter:
      return statusWatermark !== STATUS_WATER_MARK.ORDER_RETURN;
    default:
      return true;
  }
}

const printOrder: OrderAction = (order) => {
  const { orderNo, payStatus } = order;
  if (isPrintable(order)) startPrinter(orderNo, { payStatus }, PrinterType.major_order_again, true);
  else Toast.show(NoPrintTip);
};

/** For what the order owes by now: another till may have taken the money since its page came. */
async function repay(order: OrderDetailPageData, page: OrderPage): Promise<void> {
  const { orderNo, buyerUid, buyerName } = order;
  const { dispatch, navigation, reload } = page;
  const endWait = Loading.waiting();
  const owed = await quietly(() => fetchDebtOfOrders([orderNo]));
  endWait();
  // The cashier may have left during the request; Gathering must not open over another page.
  if (!navigation.isFocused()) return;
  const isUnchecked = owed === undefined;
  // Without a fetched figure the page's own amount is used and the debt is marked as unchecked. A
  // fetched 0 is kept, since ?? replaces only null and undefined.
  const creditAmount = owed ?? order.creditAmount;
  // If the page says 100 and 60 is owed, the page reloads and Gathering opens for 60. If 0 is
  // owed, it reloads and the repayment ends here.
  if (creditAmount !== order.creditAmount) reload();
  if (creditAmount <= 0) return;
  const type = CashType.orderRepayment;
  void dispatch(CashAction.changeBuyer(buyerName, buyerUid, type));
  const debt = { buyerId: buyerUid, buyerName, creditAmount, orderNoList: [orderNo], isUnchecked };
  dispatch(CashAction.createCashData(debt, type));
  navigatorTool.setProps({ navigation }).push('Gathering', {
    type,
    callback: showToastOrPicShare,
  });
}

/** 还款 of this order alone. */
const payment: OrderAction = (order, page) => {
  if (checkPermission(Permission.PERMISSION_BUYER_REPAYMENT)) void repay(order, page);
};

/** What the order's page may ask for, by the names of its messages. */
export const orderActions: Readonly<Record<string, OrderAction>> = {
  cancelOrder,
  changeOrder,
  printOrder,
  payment,
  returnGood: ({ orderNo }, page) =>
    void reopenOrder(page, (onReady) => CashAction.returnGood({ orderNo }, onReady), CashType.returnGood),
  toBuyerDetail: ({ buyerUid }, { navigation }) => goBuyerDetail({ buyerUid }, { navigation }),
};
