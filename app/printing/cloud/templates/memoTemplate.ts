import type { MemoLine } from '@/core/api/printRecords';
import { DeliveryTimeShowFormat } from '@/core/constants';
import { fixedZeroTo4Bit } from '@/core/math';
import { num, type Operand } from '@/core/num';
import { getChargedFees, getOrderFee } from '@/login/config/chargedFees';
import { configManager } from '@/login/config/configManager';
import { getSaleDesc } from '@/printing/getSaleDesc';
import { getMemoBarCodeWithOrderNo } from '@/printing/receiptCodes';
import { formatTime } from '@/printing/recordParts';
import type { MemoSlip } from '../createPrinterData';
import { getBuyerName, isAboveZero } from './receiptParts';

/** What a slip tells of the money. The one without any is for whoever carries the goods. */
type Shown = 'all' | 'unitPrices' | 'totals' | 'goods';

const isGiven = (value: Operand): boolean => !num.isEqual(value, 0);

/** The truck's number, or where the goods stand in the catalogue. */
function getOrigin({ batchId, batchCarNo, categoryName }: MemoLine) {
  if (!isAboveZero(batchId)) return categoryName;
  return batchCarNo ? fixedZeroTo4Bit(batchCarNo, 4) : undefined;
}

/** The price of a piece, unless nobody has set one yet. */
const describePrice = ({ unitPrice, extend3 }: MemoLine): string =>
  String(unitPrice ?? '') && `x${unitPrice}${extend3 ?? ''}`;

function describeAmount({ goodsAmount }: MemoLine): string {
  const isShown = configManager.getShowPrintMemoGoodsAmount() && String(goodsAmount ?? '');
  return isShown ? `货款: ${goodsAmount}元` : '';
}

function createLine(line: MemoLine, index: number, shown: Shown) {
  const hasPrice = shown === 'all' || shown === 'unitPrices';
  return {
    index: `${index + 1}.`,
    goodsAttrName: line.goodsAttrName,
    supplierName: isAboveZero(line.batchId) ? line.supplierName : undefined,
    batchCarNo: getOrigin(line),
    saleDetail: getSaleDesc(line) + (hasPrice ? describePrice(line) : ''),
    remark: line.remark,
    orderGoodsAmount: shown === 'all' ? describeAmount(line) : undefined,
  };
}

function getTotals(memo: MemoSlip) {
  const { orderTradeFee, orderSaleAmount, orderGoodsAmount } = memo;
  const [tradeFee] = getChargedFees({ tradeFee: orderTradeFee }, ['tradeFee']);
  const orderFee = getOrderFee(memo);
  const showsGoodsAmount = isGiven(orderGoodsAmount) && configManager.getShowPrintMemoGoodsAmount();
  return {
    orderTradeFee: tradeFee && `${tradeFee.name}：${tradeFee.amount}元`,
    ...(orderFee && { chargeOrderFee: `${orderFee.amount}元`, chargeOrderFeeName: orderFee.name }),
    orderSaleAmount: isAboveZero(orderSaleAmount) ? `${orderSaleAmount}元` : undefined,
    orderGoodsAmount: showsGoodsAmount ? `${orderGoodsAmount}元` : undefined,
  };
}

function createSlip(memo: MemoSlip, shown: Shown) {
  const { extend5, buyerName, buyerUid, orderSaleNumber, orderSaleWeight, deliveryTime } = memo;
  const isForGoods = shown === 'goods';
  const memoNo = extend5 ? fixedZeroTo4Bit(extend5, 4) : undefined;
  const showsSums = configManager.getShowPrintSumNumAndWeight();
  return {
    tmpcode: configManager.getDockGoodsPrintSmallMode() ? 'LITTLE_MEMO_V602' : 'MEMO_V507',
    ...(isForGoods
      ? { memoName: '[货品联]', big: memoNo }
      : {
          small: '1',
          barCode: configManager.getEnableMemoBarcode() ? getMemoBarCodeWithOrderNo(memo.orderNo) : undefined,
        }),
    ...(shown === 'all' || shown === 'totals' ? getTotals(memo) : undefined),
    memoNo,
    stallName: memo.stallName || undefined,
    buyerName: isAboveZero(buyerUid) && buyerName ? getBuyerName(buyerName) : undefined,
    orderItemList: (memo.productVOList ?? []).map((line, index) => createLine(line, index, shown)),
    createName: memo.createdBy || undefined,
    createTime: deliveryTime
      ? `\n送达日期:${formatTime(deliveryTime, DeliveryTimeShowFormat)}`
      : formatTime(memo.createTime) || undefined,
    key: memo.key,
    marketName: memo.marketName,
    remark: memo.remark || undefined,
    orderSaleNumber: isGiven(orderSaleNumber) && (showsSums || isForGoods) ? orderSaleNumber : undefined,
    orderSaleWeight: isGiven(orderSaleWeight) && showsSums ? orderSaleWeight : undefined,
  };
}

// One slip of a memo order, or of a sale for the counter, each.

/** With unit prices and totals. */
export const memoTemplate = (memo: MemoSlip) => createSlip(memo, 'all');
/** With unit prices. */
export const memoPriceTemplate = (memo: MemoSlip) => createSlip(memo, 'unitPrices');
/** With totals. */
export const memoTotalAmountTemplate = (memo: MemoSlip) => createSlip(memo, 'totals');
/** Goods alone. */
export const memoGoodsTemplate = (memo: MemoSlip) => createSlip(memo, 'goods');
