/**
 * Which fields a stall's backend may leave out, kind by kind. A record is of a kind when it has the kind's mark, in
 * whatever reply: an endpoint that answers with known records needs no entry of its own. Names that end in "[]" are lists.
 */
export interface RecordKind {
  mark: string;
  /** May be missing even where there is something to tell. Amounts, ids and codes that the app needs don't belong here. */
  detail?: string;
  /** Missing where there is nothing to tell: instead of 0, false, an empty text or an empty list. */
  none?: string;
}

export const recordKinds: readonly RecordKind[] = [
  // Goods, and what their stock is.
  {
    mark: 'stockNumber',
    detail: 'supplierName carNo categoryName createTime basketName warningNum stockDesc',
    none: `numberUnit batchId categoryId headId level uniteStock calculateId packWeight unitList[] productResultVOList[]
      orderNumber orderNumberType tradeFee billFee packFee iceWeight isIncludeTrade basketType basketUnitPrice
      stockNumber stockWeight`,
  },
  // Lines of carts and orders.
  {
    mark: 'goodsAmount',
    detail: 'supplierName carNo categoryName unitName basketName',
    none: `numberUnit batchId categoryId packWeight unitKey unitType saleNumber saleWeight originSaleWeight grossWeight tareWeight
      weightUnit expression extend3 goodsAmount tradeFee billFee packFee isIncludeTrade basketType basketCount
      basketUnitPrice returnPurchaseUnitPrice returnPurchaseUnitType returnUnitKey remark salerUid replenishFlag
      packStatus goodsFieldsList[]`,
  },
  { mark: 'purchaseUnitType', none: 'unitKey unitList[]' },
  // Batches.
  {
    mark: 'supplierId',
    detail: 'carNo plateNumber supplierNameFirstSpell createTime',
    none: 'batchCarNo batchName createUid',
  },
  // Buyers in pickers, and what they owe.
  { mark: 'alias', none: 'phone categoryId alias[]' },
  {
    mark: 'nicknameVOList',
    none: `buyerPhone bindProgram creditAmount prestoreAmount lastPurchaseTime categoryId allFirstSpell
      nicknameVOList[]`,
  },
  { mark: 'creditAlarm', none: 'creditAmount prestoreAmount creditAlarm firstCreditTime' },
  // Priced carts, orders and memo orders.
  {
    mark: 'orderGoodsAmount',
    none: `orderBillFee orderDepositAmount orderDiscountAmount orderOverchargeAmount orderPackFee orderTradeFee
      chargeOrderFee chargeOrderFree chargeOrderFeeRemark orderType cashType deliveryTime remark imgs[] extend5 salerUid
      originOrderNo payStatus`,
  },
  { mark: 'orderSaleAmount', none: 'buyerUid modifyFlag creditAmount refundAmount prestoreAmount tag' },
  // The login, the stall and its settings.
  { mark: 'accessToken', detail: 'shopList', none: 'existAccounts' },
  { mark: 'marketId', detail: 'nickname address marketName marketTitle', none: 'businessHours' },
  { mark: 'showName', detail: 'showName', none: 'attribute' },
  { mark: 'payMethod', detail: 'selectedImg unselectedImg' },
  { mark: 'checkResult', none: 'content url bellquinUrl version' },
];
