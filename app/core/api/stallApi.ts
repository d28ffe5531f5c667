/*
 * Reads and changes what the backend holds about the stall: its details, configuration, printer,
 * feature switches and the limits for backdating. Each method issues one request and returns its
 * result without keeping anything here, so after an update the caller has to bring its own copy up
 * to date.
 */
import type { RoleGroup } from '@/login/config/roleGroup';
import type { StallInfo } from '../context/appContext';
import { httpRequest } from '../http/httpRequest';
import type { Id, Maybe } from './types';

/**
 * Shared by the voice and trade fee switches, so that both report a failure in the same words.
 */
const NOT_SAVED = { unexplained: '保存失败' };

export const stallApi = {
  fetchStallInfo: (isRepeat = false) =>
    httpRequest.sassGet<Maybe<StallInfo>>('stall/view', {}, false, { isRepeat }),
  updateStallNameAndPhone: (body: { stallName: string; stallPhone?: string; address?: string }) =>
    httpRequest.sassPut<unknown>('stall/update', body, false, { unexplained: '修改失败' }),
  fetchConfig: (isRepeat = false) =>
    httpRequest.sassGet<Maybe<RoleGroup>>('config/app', {}, false, { isRepeat }),
  /** true: the configuration has changed and must be loaded again. */
  checkCalculateConfig: () => httpRequest.sassGetWithHideError<boolean>('config/calculate/config/check'),
  // Reads one setting by its `config` key, as a text or nothing; `updateStallConfig` takes a
  // boolean for the same kind of key, so what was read can't be passed back as it is.
  viewStallConfig: (query: { config: string }) =>
    httpRequest.sassParamGet<Maybe<string>>('config/stall/view', query, true),
  updateStallConfig: (body: { config: string; checked: boolean }) =>
    httpRequest.sassPut<unknown>('config/stall/update', body),
  selectPrinter: (printerId: Id) => httpRequest.sassPut<unknown>('config/printer/update', { printerId }),
  enableAppVoiceConfig: (body: { open: boolean }) =>
    httpRequest.post<unknown>('vrnUser/stall/voice', body, false, NOT_SAVED),
  enableTradeFeeConfig: (body: { open: boolean }) =>
    httpRequest.post<unknown>('vrnUser/stall/v340/tradeFee', body, false, NOT_SAVED),
  /** The earliest time to which an order, or a repayment, may be dated back: milliseconds or a date text. */
  getReplenishTime: () => httpRequest.sassGetWithHideError<number | string>('order/replenish/time/get'),
  getRepaymentReplenishTime: () =>
    httpRequest.sassGetWithHideError<number | string>('repayment/replenish/time/get'),
};
