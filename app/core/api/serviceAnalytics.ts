/*
 * Sends named usage events to the backend, all to one path. `serviceAnalytics` drops the outcome
 * of its request, so a caller can neither wait for it nor learn of a failure. `reportLog` posts an
 * event with a parameter object and hands the promise back, leaving it to the caller whether to
 * wait.
 */
import type { ApiResult } from '../http/ApiResult';
import { getRemovedEmptyKey, httpRequest } from '../http/httpRequest';

/** Events of use that the backend counts. */
export const analyticEvent = {
  SignShare: 'SignShare',
  CustomShare: 'CustomShare',
  VoiceCount: 'voiceCount',
  VoiceButtonCount: 'voiceButtonCount',
  VoiceTextCount: 'voiceTextCount',
  VoiceSuccessCount: 'voiceSuccessCount',
  VoiceTextSuccessCount: 'voiceTextSuccessCount',
  CustomCreditFilter: 'CustomCreditFilter',
  OrderImageShare: 'OrderImageShare',
  ReturnOrderImageShare: 'ReturnOrderImageShare',
  MemoImageShare: 'MemoImageShare',
  RepayImageShare: 'RepayImageShare',
  CustomerDetail: 'CustomerDetail',
  Mine: 'Mine',
  Index: 'Index',
  ADVERTISE: 'ADVERTISE',
  CUSTOMER_CREDIT_WX_MOMENT: 'CUSTOMER_CREDIT_WX_MOMENT',
  OrderMultiCustom: 'OrderMultiCustom',
  VOICE_COUNT: 'VOICE_COUNT',
  DEVICE_INFO: 'DEVICE_INFO',
  ACCRUE_ORDER: 'ACCRUE_ORDER',
  ACCRUE_STOCK: 'ACCRUE_STOCK',
  ACCRUE_STORAGE: 'ACCRUE_STORAGE',
  ORDER_MODE_SWITCH: 'ORDER_MODE_SWITCH',
  BLUETOOTH_SCALE: 'BLUETOOTH_SCALE',
  SUB_BUYER_QUERY: 'SUB_BUYER_QUERY',
} as const;

/**
 * The union of the values, not of the keys: 'voiceCount' is accepted and 'VoiceCount' is not,
 * while 'VOICE_COUNT' is an event of its own.
 */
export type AnalyticEvent = (typeof analyticEvent)[keyof typeof analyticEvent];

const PATH = 'app/log/buried/point';

/** Counts an event; nobody waits for it. */
export function serviceAnalytics(pointKey: AnalyticEvent, pointParam?: string): void {
  httpRequest.sassParamGetOnce(PATH, getRemovedEmptyKey({ pointKey, pointParam }), true);
}

/** Reports an event with its parameters; nothing when no event is named. */
export function reportLog(pointConstantEnum: AnalyticEvent, paramMap?: object): Promise<ApiResult>;
/**
 * For callers whose event may be empty: the result may then be undefined, whereas a certain event
 * gets a plain promise.
 */
export function reportLog(
  pointConstantEnum: AnalyticEvent | '' | undefined,
  paramMap?: object,
): Promise<ApiResult> | undefined;
export function reportLog(pointConstantEnum: AnalyticEvent | '' | undefined, paramMap: object = {}) {
  // Catches the empty string as well as undefined, before any request goes out.
  if (!pointConstantEnum) return undefined;
  return httpRequest.sassPostWithoutChange(PATH, { paramMap, pointConstantEnum }, true);
}
