/**
 * Which fields a stall's backend may leave out, kind by kind. A record is of a kind when it has the kind's mark, in
 * whatever reply: an endpoint that answers with known records needs no entry of its own. Names that end in "[]" are
 * lists.
 */
export interface RecordKind {
  /**
   * Looked up by name in the incoming data, so a mark counts even when its value is null or 0. One
   * record can carry the marks of several kinds, and the fields of all of them are then worn.
   * Since the copy isn't asked, a mark that an earlier kind has removed from the copy still brings
   * in its own kind. The choice of `rare` differs: it looks at the roughened entry and takes the
   * first kind whose mark is left there, so the order of the kinds matters for it.
   */
  mark: string;
  /** May be missing even where there is something to tell. Ids, codes and amounts that the app needs don't belong here. */
  detail?: string;
  /** Null in one record of a long list, though every record should have it. */
  rare?: string;
  /** Missing where there is nothing to tell: instead of 0, false, an empty text or an empty list. */
  none?: string;
}

/**
 * Names are split at white space, so line breaks in a text do no harm. A `none` field changes when
 * its value is falsy or an empty list: a `productNum` of 12 stays, one of 0 may become null, empty
 * or missing. A `detail` field takes its form whatever it holds. A listed name that the record
 * lacks can turn up as null or empty. Where two entries share a mark, both apply: `avgUnitPrice`
 * is `none` in one `goodsFullAmount` entry and `detail` in the other, so even 85.5 can vanish.
 */
export const recordKinds: readonly RecordKind[] = [
  // Goods, and what their stock is.
  {
    mark: 'stockNumber',
    detail: 'supplierName carNo categoryName createTime basketName warningNum stockDesc',
    none: `numberUnit batchId categoryId headId level uniteStock calculateId packWeight unitList[]
      productResultVOList[] orderNumber orderNumberType tradeFee billFee packFee iceWeight isIncludeTrade basketType
      basketUnitPrice stockNumber stockWeight`,
  },
  {
    mark: 'sellFlag',
    detail: 'categoryName basketName weightUnit numberUnit',
    none: `headId level existLevel uniteStock mainStock categoryId calculateId packWeight unitList[] unitPrice tradeFee
      billFee packFee iceWeight isIncludeTrade basketType warningNum showStore goodsImgList[] remark sellFlag
      stockModifyFlag`,
  },
  { mark: 'productNum', none: 'productNum' },
  { mark: 'purchaseUnitType', none: 'unitKey unitList[]' },
  // Batches.
  {
    mark: 'supplierNameFirstSpell',
    detail: 'carNo plateNumber supplierNameFirstSpell createTime',
    none: 'batchCarNo batchName createUid',
  },

  // Stock-ins, with their goods and fees.
  {
    mark: 'capitationWay',
    detail: 'createName',
    none: `plateNumber remark sumFinanceAmount financeList[] personalBatchFinanceList[] purchaseReturnRecordVOList[]
      totalReturnAmount totalPurchaseNumber totalPurchaseWeight totalSaleNumber totalSaleWeight totalStockNumber
      totalStockWeight`,
  },
  {
    mark: 'stockModifyFlag',
    none: `stockModifyFlag remark purchaseUnitPrice purchaseAmount purchaseNumber purchaseWeight purchaseDesc
      saleNumber saleWeight saleDesc stockDesc`,
  },
  {
    mark: 'financeType',
    none: 'remark imgs[] supplierPersonIdList[] supplierNameList[] supplierList[] handId sendBack',
  },
  {
    mark: 'procurementCost',
    detail: 'carNo createTime',
    none: 'createUid procurementCost supplierNameList[]',
  },
  { mark: 'settlementStatus', detail: 'carNo createTime', none: 'stockFlag sellOutTime settleTime' },

  // Suppliers, as their list and their form have them.
  { mark: 'noPaidAmount', none: 'phone noPaidAmount' },
  { mark: 'supplierPersonId', none: 'phone address remark showSupplier transferGoods' },

  // Lines of carts and orders; printed and listed ones.
  {
    mark: 'goodsAmount',
    detail: 'supplierName carNo batchCarNo categoryName unitName basketName',
    none: `numberUnit batchId categoryId packWeight unitKey unitType saleNumber saleWeight originSaleWeight grossWeight
      tareWeight iceWeight weightUnit expression extend3 goodsAmount otherAmount tradeFee billFee packFee isIncludeTrade
      basketType basketCount basketUnitPrice subTotalDepositAmount returnPurchaseUnitPrice returnPurchaseUnitType
      returnUnitKey remark salerUid replenishFlag packStatus goodsFieldsList[]`,
  },
  {
    mark: 'iceExclude',
    detail: 'supplierName carNo',
    none: `batchId supplierId packWeight saleNumber saleWeight originSaleWeight grossWeight tareWeight iceExclude
      realPackWeight packStatus weightUnit`,
  },
  // Priced carts, orders and memo orders.
  {
    mark: 'orderGoodsAmount',
    none: `orderBillFee orderDepositAmount orderDiscountAmount orderOverchargeAmount orderPackFee orderTradeFee
      chargeOrderFeeRemark orderType cashType extend5 salerUid originOrderNo payStatus`,
  },
  {
    mark: 'orderSaleAmount',
    detail: 'mainBuyerName buyerPhone buyerPlateNumber printerTime',
    none: `buyerUid modifyFlag creditAmount refundAmount prestoreAmount tag remark imgs[] deliveryTime changeFlag
      sharedFlag completeStatus packStatus chargeOrderFee chargeOrderFree chargeOrderFeeType`,
  },

  // Buyers in pickers and in the buyers' book, and what they owe.
  { mark: 'alias', rare: 'name', none: 'phone categoryId alias[]' },
  {
    mark: 'nicknameVOList',
    rare: 'buyerName',
    detail: 'lastPurchaseTime',
    none: 'buyerPhone bindProgram creditAmount prestoreAmount categoryId nicknameVOList[]',
  },
  { mark: 'creditAlarm', none: 'creditAmount prestoreAmount creditAlarm firstCreditTime' },
  {
    mark: 'plateNumberList',
    detail: 'categoryName',
    none: `phone plateNumberList[] purchaseCount bindProgram shareBillPermission creditRemindTime creditAmount
      categoryId`,
  },
  { mark: 'allFirstSpell', detail: 'allFirstSpell' },
  { mark: 'creditCount', none: 'creditCount basketUnitPrice basketCount' },

  // Who owes what, and what was repaid.
  {
    mark: 'overdueTime',
    none: 'categoryId todayCreditAmount overCreditFlag overdueTime sharedFlag delegable',
  },
  { mark: 'mergeCustomList', none: 'phone mergeCustomList[]' },
  { mark: 'onlineRepayFlag', none: 'discountAmount onlineRepayFlag handId' },
  {
    mark: 'unsignedCreditCount',
    none: 'creditAmount creditCount unsignedCreditAmount unsignedCreditCount orderList[]',
  },
  { mark: 'repayBuyers', detail: 'startTime endTime', none: 'repayAmount repayBuyers repayBuyerList[]' },
  { mark: 'attrNameList', none: 'todayNo attrNameList[]' },
  { mark: 'payAmount', none: 'payAmount' },
  { mark: 'buyerRepayAmount', none: 'repayList[]' },
  { mark: 'repayTime', none: 'discountAmount overchargeAmount attrNameList[]' },
  {
    mark: 'totalRepayAmount',
    detail: 'createName',
    none: 'totalDiscount remark repayCustomerCount repayCount',
  },

  // The home pages.
  {
    mark: 'monthSaleAmount',
    none: `otherIncomeAmount totalEarningsAmount retainedProfits totalSaleNumber totalSaleWeight payTypeResults[] todaySaleAmount todaySaleCount expendAmount todayReceiptAmount todayCreditAmount
      todayCreditBuyers historyRepayAmount historyRepayBuyers monthSaleAmount totalCreditAmount soldBatches
      soldBatchItemCount handNameList[] onDutyNameList[] exceedingCount overdueCount`,
  },
  {
    mark: 'memoCount',
    none: `saleAmount saleCount creditAmount creditCount memoCount saleNumber saleWeight batchCount productCount
      totalCreditAmount`,
  },
  { mark: 'memoTotalCount', none: 'dutySaleVO memoTotalCount totalCreditAmount' },
  // Shifts.
  {
    mark: 'workCount',
    none: `workCount paymentAmount orderSaleAmount creditAmount hisRepayAmount todayRepayAmount expendAmount
      otherIncomeAmount invalidOrChangeCount goodsAmount goodsExtraAmount billFee tradeFee packFee discountAmount
      overchargeAmount chargeOrderFree basketAmount noteAmount tricycleFee payMethodList[]`,
  },
  {
    mark: 'dutySaleVO',
    none: 'total startTime dutyOperateList[] batchStat productStat',
  },
  { mark: 'batchList', none: 'goodsAmount discountAmount goodsFullAmount batchList[]' },
  {
    mark: 'goodsFullAmount',
    detail: 'supplierName carNo createTime',
    none: `packWeight numberUnit saleNumber saleWeight saleDesc avgUnitPrice goodsAmount discountAmount
      goodsFullAmount productList[]`,
  },
  { mark: 'handTime', rare: 'personName' },
  { mark: 'totalHandCount', none: 'totalHandCount pageList[] onDutyVos[]' },
  { mark: 'cancelledCount', none: 'cancelledCount refundCount changeCount returnOrderCount' },
  { mark: 'imgUrl', detail: 'name' },
  { mark: 'videoUrl', detail: 'title imageUrl' },
  { mark: 'readFlag', detail: 'personName personPhone creatTime', none: 'personId orderNo readFlag' },

  // Shifts.
  {
    mark: 'invalidOrChangeCount',
    none: `creditAmount hisRepayAmount todayRepayAmount expendAmount otherIncomeAmount invalidOrChangeCount goodsAmount
      goodsExtraAmount billFee tradeFee packFee discountAmount overchargeAmount chargeOrderFree basketAmount noteAmount
      tricycleFee payMethodList[]`,
  },
  { mark: 'balanceSn', detail: 'employName', none: 'dutyOperateList[]' },
  {
    mark: 'goodsFullAmount',
    detail: 'supplierName carNo createTime avgUnitPrice',
    none: `saleNumber saleWeight saleDesc packWeight numberUnit goodsAmount discountAmount goodsFullAmount batchList[]
      productList[]`,
  },
  { mark: 'totalHandCount', none: 'totalHandCount pageList[] onDutyVos[]' },
  { mark: 'handTime', detail: 'personName' },
  { mark: 'returnOrderCount', none: 'cancelledCount refundCount changeCount returnOrderCount' },

  // The login, the stall and its settings.
  { mark: 'stallManager', none: 'stallManager enable roles[]' },
  { mark: 'accessToken', detail: 'shopList', none: 'existAccounts' },
  { mark: 'marketId', detail: 'nickname address marketName marketTitle', none: 'businessHours' },
  { mark: 'showName', detail: 'showName', none: 'attribute' },
  { mark: 'payMethod', detail: 'selectedImg unselectedImg' },
  { mark: 'dictTypeCode', none: 'enable' },
  { mark: 'checkResult', none: 'content url bellquinUrl version' },
];
