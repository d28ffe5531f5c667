import { buyerAccountRoutes } from './buyers/buyerAccountRoutes';
import { buyerBookRoutes } from './buyers/buyerBookRoutes';
import { buyerContactRoutes } from './buyers/buyerContactRoutes';
import { buyerFormRoutes } from './buyers/buyerFormRoutes';
import { buyerManagementRoutes } from './buyers/buyerManagementRoutes';
import { buyerRoutes } from './buyers/buyerRoutes';
import { creditListRoutes } from './credit/creditListRoutes';
import { creditSlipRoutes } from './credit/creditSlipRoutes';
import { repaymentRecordRoutes } from './credit/repaymentRecordRoutes';
import { repaymentRoutes } from './credit/repaymentRoutes';
import { catalogueRoutes } from './goods/catalogueRoutes';
import { categoryRoutes } from './goods/categoryRoutes';
import { goodsRoutes } from './goods/goodsRoutes';
import { accountRoutes } from './login/accountRoutes';
import { sessionRoutes } from './login/sessionRoutes';
import { completionRoutes } from './memos/completionRoutes';
import { memoDetailRoutes } from './memos/memoDetailRoutes';
import { memoRoutes } from './memos/memoRoutes';
import { messageRoutes } from './messages/messageRoutes';
import { freeOrderRoutes } from './orders/freeOrderRoutes';
import { orderDetailRoutes } from './orders/orderDetailRoutes';
import { orderListRoutes } from './orders/orderListRoutes';
import { orderRoutes } from './orders/orderRoutes';
import { paymentRoutes } from './orders/paymentRoutes';
import { pricingRoutes } from './orders/pricingRoutes';
import { reopeningRoutes } from './orders/reopeningRoutes';
import { sharingRoutes } from './orders/sharingRoutes';
import { netPrintingRoutes } from './printing/netPrintingRoutes';
import { printedPageRoutes } from './printing/printedPageRoutes';
import { printingRoutes } from './printing/printingRoutes';
import { joinTables } from './routing';
import { moneyRoutes } from './shifts/moneyRoutes';
import { shiftOrderRoutes } from './shifts/shiftOrderRoutes';
import { shiftRoutes } from './shifts/shiftRoutes';
import { advertRoutes } from './stall/advertRoutes';
import { employeeRoutes } from './stall/employeeRoutes';
import { fileRoutes } from './stall/fileRoutes';
import { stallRoutes } from './stall/stallRoutes';
import { tutorialRoutes } from './stall/tutorialRoutes';
import { feeItemRoutes } from './statistics/feeItemRoutes';
import { goodsSalesRoutes } from './statistics/goodsSalesRoutes';
import { homeRoutes } from './statistics/homeRoutes';
import { batchRoutes } from './stock/batchRoutes';
import { ownStockRoutes } from './stock/ownStockRoutes';
import { settlementRoutes } from './stock/settlementRoutes';
import { stockInRoutes } from './stock/stockInRoutes';
import { supplierFeeRoutes } from './stock/supplierFeeRoutes';
import { supplierRoutes } from './suppliers/supplierRoutes';

/** Everything that the app can ask for. A feature adds its routes where the alphabet puts them. */
export const endpoints = joinTables(
  accountRoutes,
  advertRoutes,
  batchRoutes,
  buyerAccountRoutes,
  buyerBookRoutes,
  buyerContactRoutes,
  buyerFormRoutes,
  buyerManagementRoutes,
  buyerRoutes,
  catalogueRoutes,
  categoryRoutes,
  completionRoutes,
  creditListRoutes,
  creditSlipRoutes,
  employeeRoutes,
  feeItemRoutes,
  fileRoutes,
  freeOrderRoutes,
  goodsRoutes,
  goodsSalesRoutes,
  homeRoutes,
  memoDetailRoutes,
  memoRoutes,
  messageRoutes,
  moneyRoutes,
  netPrintingRoutes,
  orderDetailRoutes,
  orderListRoutes,
  orderRoutes,
  ownStockRoutes,
  paymentRoutes,
  pricingRoutes,
  printedPageRoutes,
  printingRoutes,
  reopeningRoutes,
  repaymentRecordRoutes,
  repaymentRoutes,
  sessionRoutes,
  settlementRoutes,
  sharingRoutes,
  shiftOrderRoutes,
  shiftRoutes,
  stallRoutes,
  stockInRoutes,
  supplierFeeRoutes,
  supplierRoutes,
  tutorialRoutes,
);
