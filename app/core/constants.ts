import dayjs from 'dayjs';
import { appContext } from './context/appContext';
import { settings } from './settings';

/** The stall's edition. */
export const STALL_TYPE = {
  /** Phone minimal edition: the app runs its two-tab mode. */
  ShouJiJiJianBan: 1,
  /** Professional. */
  ZhuanYeBan: 2,
  /** Basic. */
  JiChuBan: 5,
  /** Flagship. */
  QiJianBan: 6,
  /** Standard. */
  BiaoZhunBan: 7,
  /** Convenient. */
  BianJieBan: 8,
} as const;

export const ORDER_TYPE = {
  /** A credit slip entered as historical credit. */
  whiteOrder: 5,
  memo: 7,
  /** From the stall's small online shop. */
  booking: 9,
} as const;

/** Settlement state. */
export const ORDER_STATUS = {
  ORDER_STATUS_WAIT_PAYMENT: 1,
  ORDER_STATUS_PORTION_PAYMENT: 5,
  ORDER_STATUS_ALL_PAYMENT: 10,
  ORDER_STATUS_ALL_REFUND: 20,
  ORDER_STATUS_RETURN: 25,
  ORDER_STATUS_DOCK: 30,
  ORDER_STATUS_DOCK_TWO: 35,
} as const;

export const PAY_STATUS = {
  ORDER_PAY_STATUS_TOPAY: 1,
  ORDER_PAY_STATUS_PAY: 5,
  ORDER_PAY_STATUS_REFUND: 10,
  ORDER_PAY_STATUS_CREDIT: 15,
  ORDER_PAY_STATUS_REPAY: 20,
} as const;

/** The stamp on an order in lists, details and receipts. */
export const STATUS_WATER_MARK = {
  ORDER_PAY_COMPLETED: 1,
  ORDER_CREDIT: 3,
  ORDER_WHITE: 9,
  ORDER_REFUND: 11,
  ORDER_CANCEL: 13,
  ORDER_RETURN: 25,
} as const;
export type StatusWaterMark = (typeof STATUS_WATER_MARK)[keyof typeof STATUS_WATER_MARK];

/** Receipt titles by stamp. */
export const STATUS_WATER_MARK_TEXT: Readonly<Record<number, string | undefined>> = {
  [STATUS_WATER_MARK.ORDER_PAY_COMPLETED]: '付款凭证',
  [STATUS_WATER_MARK.ORDER_CREDIT]: '赊欠凭证',
  [STATUS_WATER_MARK.ORDER_REFUND]: '退款凭证',
  [STATUS_WATER_MARK.ORDER_CANCEL]: '作废凭证',
  [STATUS_WATER_MARK.ORDER_RETURN]: '退货凭证',
};

/** Order states as the order list's filter sends them. */
export const ORDER_STATUS_ENUM = {
  PAYMENT: 'PAYMENT',
  CREDIT: 'CREDIT',
  REFUND: 'REFUND',
  CANCEL: 'CANCEL',
  RETURN: 'RETURN',
} as const;

/** Record kinds of the same filter: an order or a credit slip. */
export const ORDER_TYPE_ENUM = { ORDER: 'ORDER', BT_ORDER: 'BT_ORDER' } as const;

export const printerTypeConst = {
  cloudPrinter: 1,
  /** Desktop or A4 printer. */
  desktopPrinter: 2,
  /** The next two print through the server. */
  huangshengPrinter: 3,
  jiaboPrinter: 4,
  bluetoothPrinter: 5,
} as const;

/** How an order is submitted; decides the request's path. */
export const orderAddStrategyEnum = {
  ADD_ORDER: 'ADD_ORDER',
  CARTMEMO_ORDER: 'CARTMEMO_ORDER',
  MODIFY_ORDER: 'MODIFY_ORDER',
  RETURN_ORDER: 'RETURN_ORDER',
} as const;

/** Kinds of an income and expense entry. */
export const PAY_TYPE_KEY = { OUTGOING: 'OUTGOING', INCOME: 'INCOME' } as const;

/** Configuration keys of the new-batch screen's two switches; the values are "1" or "0". */
export const supplierConstant = {
  enableFillLastProducts: 'enableFillLastProducts',
  enableFillLastStocks: 'enableFillLastStocks',
} as const;

/** For photos taken on behalf of a hosted web page. */
export const takePhotoOptions = {
  quality: 0.8,
  maxWidth: 3000,
  maxHeight: 3000,
  mediaType: 'photo',
} as const;

export const goodsSorterArray = [
  { unitKey: '', unitName: '默认排序' },
  { unitKey: 'ORDER_BY_NUMBER_DESC', unitName: '库存数量由大到小' },
  { unitKey: 'ORDER_BY_WEIGHT_DESC', unitName: '库存重量由大到小' },
] as const;

/** A Bluetooth device is a scale when its name, in upper case, contains this. */
export const scaleDeviceName = 'ZZB';
export const scaleTypeConst = { defaultTypeZZB: 1 } as const;

/** Layouts of a sale receipt. */
export const SalePrintTypeKey = {
  wenBenDaYin: 'wenBenDaYin',
  jianBanWenBenDaYin: 'jianBanWenBenDaYin',
} as const;
export const SalePrintTypeTitle = {
  wenBenDaYin: '文本打印',
  jianBanWenBenDaYin: '简版文本打印',
} as const;

/** Name of the buyer with id 0. */
export const TemporaryBuyerName = '临时客户';
export const NoPrintTip = '此单据暂不支持打印，请联系客服人员';

export const TimeHourFormat = 'YYYY年MM月DD日HH:mm';
export const DeliveryTimeSelectFormat = 'YYYY年MM月DD日';
export const DeliveryTimeShowFormat = 'YYYY-MM-DD';
/** Entry time of a historical record; the checkout turns it back into milliseconds. */
export const replenishCreateTimeFormat = 'YY年MM月DD日HH时';

/** Customer service in WeCom, before and after the purchase. */
export const wxServiceUrl = {
  PRE_SALE: settings.weComPreSaleUrl,
  AFTER_SALE: settings.weComAfterSaleUrl,
} as const;

/** Account ids of the three WeChat mini programs. */
export const originIdMap = {
  BUYER: settings.miniProgramIds.buyer,
  SUPPLIER: settings.miniProgramIds.supplier,
  STALL: settings.miniProgramIds.stall,
} as const;

interface TimedOrder {
  createTime?: number | null;
  updateTime?: number | null;
  deliveryTime?: number | null;
  statusWatermark?: number | null;
  payStatus?: number | null;
}

const { ORDER_CREDIT, ORDER_CANCEL, ORDER_RETURN, ORDER_REFUND, ORDER_PAY_COMPLETED } = STATUS_WATER_MARK;

/** An absent time stays empty: the date library would take it for now. */
const formatTime = (time: number | null | undefined, format: string) =>
  time ? dayjs(time).format(format) : '';

/** The one time that an order shows, with its label. */
export const getTimeDesc = (order: TimedOrder): { timeDesc: string; time: string } => {
  const { createTime, updateTime, deliveryTime, statusWatermark, payStatus } = order;
  const describe = (timeDesc: string, time: number | null | undefined) => ({
    timeDesc,
    time: formatTime(time, 'YYYY-MM-DD HH:mm'),
  });
  switch (statusWatermark) {
    case ORDER_CANCEL:
      return describe('作废时间:', updateTime);
    case ORDER_RETURN:
      return describe('退货时间:', createTime);
    case ORDER_REFUND:
      return describe('退款时间:', updateTime);
  }
  if (deliveryTime) return { timeDesc: '送达日期:', time: formatTime(deliveryTime, DeliveryTimeShowFormat) };
  if (statusWatermark === ORDER_CREDIT) return describe('赊欠时间:', createTime);
  return describe('支付时间:', payStatus === PAY_STATUS.ORDER_PAY_STATUS_REPAY ? updateTime : createTime);
};

interface SettledOrder {
  enable?: boolean | null;
  orderStatus?: number | null;
  payStatus?: number | null;
}

/** The stamp of an order that came without one. Only `enable` false means void; an absent one doesn't. */
export const getStatusWaterMark = ({ enable, orderStatus, payStatus }: SettledOrder): StatusWaterMark => {
  if (enable === false) return ORDER_CANCEL;
  const unpaidOnCredit =
    orderStatus === ORDER_STATUS.ORDER_STATUS_WAIT_PAYMENT &&
    payStatus === PAY_STATUS.ORDER_PAY_STATUS_CREDIT;
  const partlyRepaid =
    orderStatus === ORDER_STATUS.ORDER_STATUS_PORTION_PAYMENT &&
    payStatus === PAY_STATUS.ORDER_PAY_STATUS_REPAY;
  if (unpaidOnCredit || partlyRepaid) return ORDER_CREDIT;
  if (orderStatus === ORDER_STATUS.ORDER_STATUS_ALL_REFUND) return ORDER_REFUND;
  if (orderStatus === ORDER_STATUS.ORDER_STATUS_RETURN) return ORDER_RETURN;
  return ORDER_PAY_COMPLETED;
};

/** Whether the logged-in stall has one of the two smallest editions. */
export const isAllBasicVersion = (): boolean =>
  appContext.type === STALL_TYPE.ShouJiJiJianBan || appContext.type === STALL_TYPE.JiChuBan;

/** Channel of the keyboard that edits a spoken or typed order; also the start of the names of its cells. */
export const AUDIO_ORDER_KEYBOARD_TYPE = 'AUDIO_ORDER_KEYBOARD_TYPE';
