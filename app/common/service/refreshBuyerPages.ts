import { navigatorTool } from '@/core/navigation/navigatorTool';
import { deviceEvents } from '@/platform/deviceEvents';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** Lists of buyers load again. */
    BuyerListUpdateData: undefined;
  }
}

const pages = [
  'AddBuyer',
  'BuyerDetail',
  'BuyerCreditList',
  'BuyerRepaymentList',
  'RepayList',
  'RepayRecord',
  'CreditList',
  'TotalCreditList',
  'SelectCreditOrderShare',
  'OrderDetail',
  'OrderManage',
  'BatchOrderList',
  // What a shift has on credit and was repaid.
  'EmployeeClassesDetail',
  'ClassesCount',
  'MiniBuyerDetail',
  'MiniBuyerList',
] as const;

/**
 * Something has changed of a buyer, mostly what he owes: each open page that tells it loads again when it is next shown.
 * Whoever believed an old one would ask for the money twice.
 */
export function refreshBuyerPages(): void {
  for (const page of pages) navigatorTool.setPageNeedRefreshWithRouteName(page);
  deviceEvents.emit('BuyerListUpdateData');
}
