import dayjs from 'dayjs';
import { createSaveChanges } from '@/common/component/form/saveChanges';
import { tellField } from '@/common/component/form/tellField';
import type { Send } from '@/common/component/loading.screen/useSending';
import { apiService } from '@/core/api/apiService';
import type { CreditSlip } from '@/core/api/orderApi';
import type { SalePrintData } from '@/core/api/printRecords';
import type { Id, Maybe } from '@/core/api/types';
import { TimeHourFormat } from '@/core/constants';
import type { ApiResult } from '@/core/http/ApiResult';
import type { Clash } from '@/core/mergeChanges';
import { readTime, readTimeHour } from '@/core/readTime';

/** A credit slip with the name of whoever owes it. */
export interface NamedSlip extends Omit<CreditSlip, 'orderNo'> {
  buyerName: string;
}

/**
 * The time that stands in a form, in milliseconds; 0 for now. A booked slip keeps its own as long as nobody chooses another
 * one: the form shows no seconds, by which it has its place among the slips of that minute.
 */
export function readSlipTime(text: Maybe<string>, bookedTime?: Maybe<Id>): number {
  const booked = readTime(bookedTime);
  if (booked && booked.format(TimeHourFormat) === text) return booked.valueOf();
  return readTimeHour(text ?? '')?.getTime() ?? 0;
}

/** Its photos are as the form has found them: only the order's own page knows them. */
function readSlip(record: SalePrintData, loaded: NamedSlip): NamedSlip {
  const { buyerUid, buyerName, originOrderSaleAmount, remark, createTime } = record;
  return {
    buyerUid: buyerUid || loaded.buyerUid,
    buyerName: buyerName || loaded.buyerName,
    creditAmount: String(originOrderSaleAmount || loaded.creditAmount),
    remark: remark ?? loaded.remark,
    imgs: loaded.imgs,
    creditTime: readTime(createTime)?.valueOf() ?? loaded.creditTime,
  };
}

/** What somebody else has made of the slip, in the words of the form. */
function tellSlipChange({ path: [field] }: Clash, stored: NamedSlip): string | undefined {
  const { buyerName, creditAmount, remark, creditTime } = stored;
  if (field === 'buyerName') return tellField('买家', buyerName);
  if (field === 'creditAmount') return tellField('赊欠金额', creditAmount, '元');
  if (field === 'creditTime') return tellField('赊欠时间', dayjs(creditTime).format(TimeHourFormat));
  return field === 'remark' ? tellField('备注', remark) : undefined;
}

interface SlipChange {
  entered: NamedSlip;
  send: Send;
  save: (slip: NamedSlip) => Promise<ApiResult<unknown>>;
}

/** Saves what the user changes on a booked slip, which was `loaded` as its page has handed it over. */
export function createSlipChanges(orderNo: Id, loaded: NamedSlip): (change: SlipChange) => Promise<void> {
  const saveChanges = createSaveChanges(loaded, async () => {
    const reply = await apiService.requestMajorCashPrintData(orderNo);
    return reply.code === 200 ? { ...reply, data: reply.data && readSlip(reply.data, loaded) } : reply;
  });
  return ({ entered, ...change }) => {
    // The form looks up what the buyer is called by now.
    const { buyerName } = String(entered.buyerUid) === String(loaded.buyerUid) ? loaded : entered;
    return saveChanges({ ...change, entered: { ...entered, buyerName }, describe: tellSlipChange });
  };
}
