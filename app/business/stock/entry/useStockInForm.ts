import { useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import {
  getLastCashierSelectTime,
  setLastCashierSelectTime,
} from '@/common/component/business/datePickers/lastCashierSelectTime';
import { useSending } from '@/common/component/loading.screen/useSending';
import { TimeHourFormat } from '@/core/constants';
import type { ApiResult } from '@/core/http/ApiResult';
import { isAnswer } from '@/core/http/isAnswer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { nameForm } from '@/core/once/openTries';
import { readTime, readTimeHour } from '@/core/readTime';
import type { BatchFeeEntry, StockInGoodsItem } from '../models';
import { createStorageSaveParams } from '../stockIn/createStorageSaveParams';
import { replaceFee } from '../stockIn/stockInFees';
import { goodsIdOf, takeRows } from '../stockIn/stockInRows';
import { type EnteredStockIn, readStockIn } from '../stockIn/storedStockIn';
import { bookStockIn } from './bookStockIn';
import { createStockInChange } from './createStockInChange';
import type { StoredBatch, StoredOwnStockIn } from './routeParams';
import { forgetKeptStockIn, type KeptStockIn, readKeptStockIn, type StockInKind } from './useKeptStockIn';
import { withPresentPacks } from './withPresentPacks';

/** Levels that share a heap have the id of their head alone. */
const keyOf = (row: StockInGoodsItem) => [row.headId, goodsIdOf(row)].join();

/** Goes on with what was entered when the login ended, if it was this stock-in. */
function takeUp(kind: StockInKind, stored: StoredBatch | StoredOwnStockIn | undefined) {
  const kept = readKeptStockIn(kind, stored?.uuid);
  const formId = nameForm('stock-in', kept?.formId);
  // What differs from this is his change: what others have made of it since is theirs.
  const begun = kept?.stored ?? stored;
  const change = begun && createStockInChange(begun, kind === 'batch', formId);
  return { formId, begun, change, kept: kept && stored && change ? change.layOver(kept, stored) : kept };
}

/** What both forms for goods that come in hold, and how they end. */
export function useStockInForm(
  props: PageProps,
  stored: StoredBatch | StoredOwnStockIn | undefined,
  kind: StockInKind,
) {
  const isBatch = kind === 'batch';
  const [first] = useState(() => stored && readStockIn(stored, isBatch));
  const [goods, setGoods] = useState<readonly StockInGoodsItem[]>(first?.goods ?? []);
  const [fees, setFees] = useState<readonly BatchFeeEntry[]>(first?.fees ?? []);
  const [remark, setRemark] = useState(first?.remark ?? '');
  const [timeText, setTimeText] = useState(() =>
    stored ? (readTime(stored.createTime)?.format(TimeHourFormat) ?? null) : getLastCashierSelectTime(kind),
  );
  const [{ kept, formId, begun, change }] = useState(() => takeUp(kind, stored));
  /** Goods that have come in keep their pack. */
  const arrived = new Set(first?.goods.map(keyOf));
  const { send, isSending } = useSending();
  const createTime = stored ? first?.createTime : readTimeHour(timeText ?? '')?.valueOf();
  const leave = () => navigatorTool.close(props);

  /**
   * `renewNumber` is given where the batch has the number that is next. After a lost answer that may be another one, and
   * after a refusal somebody else may have taken it. `isUnchecked`: the user saves though nobody knows whether the goods
   * still have their packs.
   */
  const book = (
    stockIn: Omit<EnteredStockIn, 'createTime'>,
    renewNumber?: () => Promise<void>,
    isUnchecked = false,
  ): void => {
    const goOn = () => book(stockIn, renewNumber, true);
    const submit = (rows: EnteredStockIn['goods'], send: () => Promise<ApiResult<unknown>>) => {
      const added = rows.filter((row) => !arrived.has(keyOf(row)));
      return isUnchecked || added.length === 0
        ? send()
        : withPresentPacks(added, send, goOn, props.navigation);
    };
    const entered = { ...stockIn, createTime };
    const paramsOf = (one: EnteredStockIn) =>
      createStorageSaveParams(one, { batch: one.batch, uuid: stored?.uuid });
    const params = paramsOf(entered);
    if (change) {
      const save = (merged: EnteredStockIn) =>
        submit(merged.goods, () => bookStockIn(formId, paramsOf(merged), leave, params));
      void change.save(entered, { send, save });
    } else {
      const known = renewNumber ? { ...params, carNo: undefined } : params;
      const bookNew = async () => {
        const reply = await bookStockIn(formId, params, leave, known);
        if (reply.code !== 200 && isAnswer(reply)) await renewNumber?.();
        return reply;
      };
      void send(() => submit(entered.goods, bookNew));
    }
  };

  /** Fills the form as if somebody did: whoever leaves is asked about it. */
  const restore = (entered: KeptStockIn): void => {
    forgetKeptStockIn(kind, entered);
    if (stored || entered.goods.length > 0) setGoods(takeRows(entered.goods));
    setFees(entered.fees);
    setRemark(entered.remark);
    setTimeText(entered.timeText);
    Toast.show('已恢复上次未提交的内容');
  };

  return {
    kept,
    restore,
    /** For `useKeptStockIn`. */
    entered: { formId, stored: begun, goods, fees, remark, timeText },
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
    createTime,
    changeTime: (text: string) => {
      setTimeText(text);
      setLastCashierSelectTime(kind, text);
    },
    leave,
    send,
    isSending,
    book,
  };
}
