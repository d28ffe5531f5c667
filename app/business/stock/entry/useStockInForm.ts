import { useState } from 'react';
import {
  getLastCashierSelectTime,
  setLastCashierSelectTime,
} from '@/common/component/business/datePickers/lastCashierSelectTime';
import { useSending } from '@/common/component/loading.screen/useSending';
import { TimeHourFormat } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { readTime, readTimeHour } from '@/core/readTime';
import type { BatchFeeEntry, StockInGoodsItem, StorageSaveParams } from '../models';
import { replaceFee, takeFees } from '../stockIn/stockInFees';
import { takeRows } from '../stockIn/stockInRows';
import { bookStockIn } from './bookStockIn';
import type { StoredBatch, StoredOwnStockIn } from './routeParams';

/** What both forms for goods that come in hold, and how they end. `timeKey` names the time that is remembered. */
export function useStockInForm(
  props: PageProps,
  stored: StoredBatch | StoredOwnStockIn | undefined,
  timeKey: 'batch' | 'good',
) {
  const [goods, setGoods] = useState<readonly StockInGoodsItem[]>(() => takeRows(stored?.productList ?? []));
  const [fees, setFees] = useState<readonly BatchFeeEntry[]>(() => takeFees(stored?.financeList ?? []));
  const [remark, setRemark] = useState(stored?.remark ?? '');
  const [timeText, setTimeText] = useState(() =>
    stored
      ? (readTime(stored.createTime)?.format(TimeHourFormat) ?? null)
      : getLastCashierSelectTime(timeKey),
  );
  const [formId] = useState(Date.now);
  const { send, isSending } = useSending();
  // Shown to the minute. A stored time stays to the second: by it the latest goods are known, and what was sold since.
  const time = stored ? readTime(stored.createTime) : readTimeHour(timeText ?? '');
  const leave = () => navigatorTool.close(props);

  return {
    goods,
    setGoods,
    fees,
    setFees,
    changeFee: (fee: BatchFeeEntry, tag: 'add' | 'edit', index: number, isSharingOnly: boolean) =>
      setFees((present) =>
        tag === 'add' ? [...present, fee] : replaceFee(present, index, fee, isSharingOnly),
      ),
    remark,
    setRemark,
    timeText,
    createTime: time?.valueOf(),
    changeTime: (text: string) => {
      setTimeText(text);
      setLastCashierSelectTime(timeKey, text);
    },
    leave,
    isSending,
    book: (params: StorageSaveParams, isProposed?: boolean) =>
      void send(() => bookStockIn(formId, params, leave, isProposed)),
  };
}
