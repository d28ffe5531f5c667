import {
  type Accessor,
  flag,
  flagForText,
  flagUnless,
  jsonFlag,
  jsonRecord,
  oneFlag,
  oneOrTrueFlag,
  strictFlag,
  text,
  textOrOff,
} from './accessors';

const ON = true;
const OFF = false;

/**
 * The settings that one entry answers. Where a kind of entry takes them, the second argument is the answer for a stall
 * without the entry, and the third the answer before a configuration is loaded, if that differs.
 */
export const configAccessors = {
  // Orders, goods entry and cart.
  getOrderDeliveryTime: strictFlag('orderDeliveryTime'),
  /** Fill the buyer's phone back into the order. */
  getBackFillBuyerPhone: strictFlag('backFillBuyerPhone'),
  /** The 累加 calculator in goods input. */
  getEnableAccumulate: oneFlag('enableOrderAddition'),
  /** Prefill the price that the buyer paid last. */
  getAutoSetBuyerLastPrice: strictFlag('autoSetBuyerLastPrice'),
  /** Keep the back-dated cashier time that was chosen last. */
  getBringLastSelectTime: strictFlag('bringLastSelectTime'),
  /** "1" to "4" group the cashier's batches by supplier, "2" and "4" also number the groups. */
  getCashierBatchGroupType: text('cashierBatchGroupType', '0'),
  getEnableCashierShowBatchDesc: flag('enableCashierShowBatchDesc'),
  /** Several carts, one a buyer tab. */
  getEnableMultipleShoppingCart: flag('enableMultipleShoppingCart'),
  getEnableOrderByAsr: flag('enableOrderByAsr'),
  /** Warn about lines left at zero before the order is made. */
  getCheckOrderZeroItem: flagUnless('checkOrderZeroItem', 'false'),
  /** A remark for each line. */
  getOrderItemRemark: flag('orderItemRemark'),
  /** Weights can still be typed while a scale is connected. */
  getEnableWeightInput4Scale: flag('enableWeightInput4Scale', ON),
  getEnableGrossFirst: jsonFlag('enableGrossFirst'),
  getSalesManagerIsMust: jsonFlag('salesManagerIsMust'),
  /** Equal cart lines become one. */
  getEnableMergeProcess: jsonFlag('enableMergeProcess'),
  /** Goods without stock are not offered. */
  getGoodsIsStrongStock: jsonFlag('stockZoreUnShow'),
  /** Goods with grades. */
  getEnableMoreLevel: flag('enableMoreLevel'),
  getEnableDailyProductPrice: jsonFlag('dailyProductPrice'),
  /** What goods names must match; empty for the built-in check. */
  getWordRegular: text('wordRegular'),
  /** A return starts with all lines of the order, or with none. */
  getReturnWithoutItem: flag('returnWithoutItem', ON),

  // Memo orders.
  /** Packing marks, and the memo list's filter by them. */
  getMemoPack: strictFlag('memoPack'),
  /** Weights and prices can be completed from the memo list. */
  getEnableMemoReplenish: strictFlag('enableMemoReplenish'),
  getEnableMemoBarcode: jsonFlag('enableMemoBarcode'),
  showMemoStatReport: flag('showMemoStatReport'),

  // Checkout, credit, baskets and accounts.
  getEnableCreditBalance: flag('enable_credit_balance'),
  getEnableRepayTime: flag('enableRepayTime'),
  /** What is paid too much is paid out, not kept as the buyer's prestored balance. */
  getEnableRefund: flag('enableRefund'),
  /** A buyer over the credit limit can't order; otherwise there is only a warning. */
  getEnableStopCashier: flag('enableStopCashier'),
  getEnableReceiveBasket: flag('enableReceiveBasket', ON),
  getEnableBasket: jsonFlag('enableBasket'),
  getOnlineRepay: flag('onlineRepay'),
  getSalerCreditShare: flag('salerCreditShare'),
  getEnableSupplementInOutComeTime: oneOrTrueFlag('enableSupplementInOutComeTime'),
  getEnable_hand_acc_by_manual: flagForText('handAccType', (type) => type === '1'),
  getDisableHandAcc: flagForText('handAccType', (type) => type !== '1' && type !== '2'),

  // Sharing.
  getEnableShowShare: flag('enableShowShare', ON),
  getEnableMemoShare: flag('enableMemoShare', ON),
  getEnableRepayShare: flag('enableRepayShare', ON),
  getEnableReturnOrderShare: flag('enableReturnOrderShare', ON),
  /** Orders are shared as a picture. */
  getOrderSharePic: flag('orderShareImg'),
  getCustomOrderShareNoAmount: jsonFlag('customOrderShareNoAmount'),
  getShowPackWeightByShareAndPrint: oneFlag('showPackWeightByShareAndPrint'),

  // Printing.
  /** "1": market lines large, stall name smaller. */
  getPrintHeaderStyle: text('printHeaderStyle'),
  getEnablePrintBuyerPhone: flag('enablePrintBuyerPhone'),
  getEnableMaskBuyerPhone4Print: flag('enableMaskBuyerPhone4Print', ON),
  getEnableAd: flag('enableAd', ON),
  getAdContent: text('adContent'),
  getAdContentForBasicApp: textOrOff('adContentForBasicApp'),
  getPrintOrderHideBillFee: flag('printOrderHideBillFee'),
  getPrintOrderHideTradeFee: flag('printOrderHideTradeFee'),
  getPrintOrderHidePackFee: flag('printOrderHidePackFee'),
  /** The line that says how often the receipt was printed. */
  getShowPrintNum: flag('showPrintNum', ON),
  getEnablePrintIncludeExtraGoodsAmount: flag('enablePrintIncludeExtraGoodsAmount'),
  getShowPrintMemoGoodsAmount: flag('showPrintMemoGoodsAmount', ON),
  getShowPrintBeforeCredit: flag('showPrintBeforeCredit', ON),
  getEnablePrintBuyerTotalCredit: flag('enablePrintBuyerTotalCredit', ON),
  /** A QR code that traces the goods, in place of the one to pay with. */
  getOpenTraceability: flag('openTraceability', OFF, ON),
  getPrintTxtSimpleShowTraceability: strictFlag('printTxtSimpleShowTraceability'),
  getEnableOrderQrcode: flag('enableOrderQrcode'),
  /** The weight of non-fixed packs, and below that of fixed ones. */
  getEnablePrintNonFixedGoodsWeight: flag('enable_print_non_fixed_goods_weight', ON),
  getEnablePrintGoodsWeight: flag('enable_print_goods_weight', OFF, ON),
  getShowPrintSumNumAndWeight: flag('showPrintSumNumAndWeight'),
  /** The small memo template. */
  getDockGoodsPrintSmallMode: flag('dockGoodsPrintSmallMode'),
  getPrintA4PrintMemo: flag('a4PrintMemo', ON),
  getPrintA4PrintOrder: flag('a4PrintOrder', ON),
  getPrintA4Enable: flag('posPrintA4'),
  getPrintMarketTitle: text('print_market_title_tip'),
  /** Any text heads the receipt with the market title. */
  getEnablePrintMarketTitle: textOrOff('enablePrintMarketTitle'),
  getEnablePrintMarket: flagUnless('printShareHideMarketName', 'true'),

  // Reports and hosted pages.
  getHideHistoryOrderDetail: strictFlag('hideHistoryOrderDetail'),
  getBasicShowReport: flag('basicShowReport'),
  /** Whether a stall of the convenient edition has reports at all. */
  getBianjieShowReport: oneOrTrueFlag('showReport'),
  getOldBatchProfit: flag('oldBatchProfit'),
  getCustomReturnOrder: flag('customReturnOrder'),
  getEnableUpdateSettlementAveragePrice: flag('enableUpdateSettlementAveragePrice'),
  getWeightTonnage: flag('weightTonnage'),
  hasStallSaveOpeningInventory: strictFlag('stallSaveOpeningInventory'),
  /** Stock-in from a supplier can take over the last batch's stock. */
  getLastBatchStock: flag('lastBatchStock'),

  // Voice, display and lists.
  getEnableKeyboardVoice: {
    key: 'enableKeyboardVoice',
    read: (entry) => typeof entry !== 'string' || entry === 'true',
    notLoaded: ON,
  },
  getEnableBroadcastVoice: flag('enableBroadcastVoice'),
  getEnableAppVoice: jsonFlag('enableAppVoice', ON),
  /** The edition's colours and badge. */
  getTypeColor: jsonRecord<Record<string, string>>('typeColor'),
  getShowDisabledCustomer: flag('showDisabledCustomer', ON),
  getShowDisabledSupplier: flag('showDisabledSupplier', ON),
  getShowDisabledProduct: flag('showDisabledProduct', ON),
  getOpenOnlineShop: flag('openOnlineShop'),
} satisfies Record<string, Accessor<unknown>>;

export type ConfigAccessors = {
  [Name in keyof typeof configAccessors]: () => ReturnType<(typeof configAccessors)[Name]['read']>;
};
