/*
 * Builds the flat object of fields that makes up a sale's receipt under the code ORDER_PAY_V640.
 * saleTemplate fills in the plain fields and spreads in the parts from the helpers here and in the
 * neighbouring modules, where a later part wins over an earlier one. The stall's settings are read
 * on each call. Baskets and balance differ between a first print and a reprint, which isReprint
 * decides.
 */
import type { SaleLine } from '@/core/api/printRecords';
import type { Maybe } from '@/core/api/types';
import { ORDER_TYPE } from '@/core/constants';
import { fixedZeroTo4Bit } from '@/core/math';
import { configManager } from '@/login/config/configManager';
import { getOrderCode } from '@/printing/receiptCodes';
import { getBalance } from '@/printing/recordParts';
import type { SaleReceipt } from '../createPrinterData';
import { printTimeOf } from '../receiptTime';
import { getAttributeRows, getLineAmount, getLineBaskets } from './goodsLine';
import {
  getBuyerName,
  getMarketHeading,
  getOrderFeeFields,
  getStallContact,
  isAboveZero,
} from './receiptParts';
import { getSaleAmounts } from './saleAmounts';
import { getSaleOperations } from './saleOperations';
import { isReprint } from './saleState';

/**
 * Lines are numbered from 1. A row with fewer than three cells leaves its last keys undefined, so
 * they vanish when the receipt is turned into JSON.
 */
const createLine = (line: SaleLine, index: number) => ({
  goodsAttrName: `${index + 1}.${line.goodsAttrName ?? ''}`,
  saleAmount: `小计：${getLineAmount(line)}`,
  attrList: getAttributeRows(line).map(([key1, key2, key3]) => ({ key1, key2, key3 })),
  remark: line.remark,
  ...getLineBaskets(line),
});

/** Whoever sold something of the order, once each. */
function getSalers(lines: Maybe<SaleLine[]>): string {
  const salers = (lines ?? [])
    .filter(({ salerName }) => salerName)
    .map(({ salerName, salerPhone }) => `${salerName} ${salerPhone ?? ''}`);
  // Names are compared together with their phone, so two sellers of the same name stay apart if
  // their phones differ. Without a phone the space after the name remains, as in "周敏 ".
  return [...new Set(salers)].join(',');
}

/** Baskets that the buyer handed in. A reprint knows their amount alone. */
function getBaskets(sale: SaleReceipt) {
  const { basketVO, receiveBasketAmount } = sale;
  const amount = isReprint(sale) ? receiveBasketAmount : basketVO?.totalBasketAmount;
  // A reprint gets an empty list even if the record has baskets, so neither the heading nor the
  // rows appear.
  const baskets = (!isReprint(sale) && basketVO?.basketList) || [];
  // Rows are filtered before they are numbered, so dropped baskets leave no gap. A total that
  // isn't above zero, or is missing, becomes 0.
  return {
    totalBasketAmount: isAboveZero(amount) ? amount : 0,
    ...(baskets.length ? { showBasket: '收筐记录' } : undefined),
    basketList: baskets
      .filter(({ basketCount }) => isAboveZero(basketCount))
      .map(({ basketCount, basketName, basketType, basketAmount, basketUnitPrice }, index) => ({
        index: `${index + 1}.`,
        basketCount: `${basketCount}个`,
        goodsAttrName: basketName,
        subTotalDepositAmount: `${basketAmount || 0}元`,
        basketName,
        basketType,
        basketUnitPrice: `${basketUnitPrice || 0}元/个`,
      })),
  };
}

/** How the buyer stands by now. A reprint doesn't tell what was paid in advance. */
function getBalanceFields(sale: SaleReceipt) {
  const { beforeCreditAmount, buyerCreditAmount } = sale;
  // Handing over just the two credit amounts keeps the prepaid balance from getBalance on a
  // reprint.
  const balance = getBalance(isReprint(sale) ? { beforeCreditAmount, buyerCreditAmount } : sale);
  // Without a balance there is no end date either; spreading an empty result adds nothing.
  return balance && { ...balance, endDate: printTimeOf(sale) };
}

/**
 * The total goes under one of two names, printSumTotal or total, never both. An empty or zero
 * amount becomes '0'.
 */
function getSum({ printSumSaleNum, printSumSaleWeight, originOrderSaleAmount }: SaleReceipt) {
  const total = originOrderSaleAmount || '0';
  return configManager.getShowPrintSumNumAndWeight()
    ? {
        printSumSaleNum: printSumSaleNum ?? '',
        printSumSaleWeight: printSumSaleWeight ?? '',
        printSumTotal: total,
      }
    : { total };
}

/** The receipt of a sale. */
export function saleTemplate(sale: SaleReceipt) {
  const { mainBuyerName, orderItemLst, printerCount } = sale;
  const buyerName = getBuyerName(sale.buyerName);
  // The order of the spreads matters: getSaleAmounts has to follow getSaleOperations, because a
  // basket refund brings its own orderTitle. Fields set to undefined are meant to drop out in
  // JSON. The key is sent only when getOrderCode gives nothing.
  return {
    tmpcode: 'ORDER_PAY_V640',
    ...getSaleOperations(sale),
    reopenOrder: Number(sale.changeFlag) === 2 ? '(改单)' : undefined,
    stallName: sale.stallName,
    todayNo: fixedZeroTo4Bit(sale.todayNo, 4),
    memoNo: sale.extend5 ? fixedZeroTo4Bit(sale.extend5, 4) : undefined,
    ...getMarketHeading(),
    billName: '买家联',
    buyerName: mainBuyerName ? `${buyerName}(${mainBuyerName})` : buyerName,
    remark: sale.remark,
    // A credit slip has no goods.
    orderItemList:
      Number(sale.orderType) === ORDER_TYPE.whiteOrder ? [] : (orderItemLst ?? []).map(createLine),
    salerName: getSalers(orderItemLst),
    ...getBaskets(sale),
    ...getOrderFeeFields(sale),
    ...getSaleAmounts(sale),
    ...getBalanceFields(sale),
    orderSaleAmount: sale.orderSaleAmount,
    printerCount: configManager.getShowPrintNum() ? `第${printerCount ?? 1}次打印` : undefined,
    printerTime: printTimeOf(sale),
    cashierName: sale.cashierName,
    ...getStallContact(),
    stallId: sale.stallId,
    buyerUid: sale.buyerUid,
    orderNo: sale.orderNo,
    ...getSum(sale),
    ...(getOrderCode(sale) ?? { key: sale.key }),
  };
}
