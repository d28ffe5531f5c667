/*
 * Sends the completed memo order to the backend, provided that no line lacks a batch it needs. A
 * tap passes the guard against repeats and reaches submit, which reads the lines as they are then.
 * Code 200 reports the order, shows a toast and closes the page; other codes leave the page open
 * with its entries.
 */
import { useState } from 'react';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { OrderListItem } from '@/core/api/orderLists';
import { executeOnce } from '@/core/executeOnce';
import { checkIfSelectBatch } from './batches';
import type { LiveValue } from './LiveValue';
import { prepareDetail } from './prepareDetail';
import type { CompletionDetail } from './readDetail';

interface Submission {
  detail: LiveValue<CompletionDetail>;
  stallSaleType: number;
  refreshItem?: (completed: OrderListItem) => void;
  close: () => void;
}

async function submit({ detail, stallSaleType, refreshItem, close }: Submission): Promise<void> {
  const withoutBatch = detail.current.itemList.filter((item) => checkIfSelectBatch(item, stallSaleType));
  if (withoutBatch.length > 0) {
    const names = withoutBatch.map(({ productName }) => productName ?? '').join('、');
    Modal.showTip({ message: `订单中【${names}】未选择 批次，请选择后操作` });
    return;
  }
  const endWaiting = Loading.waiting();
  const result = await apiService.replenishCartMemoRequest(prepareDetail(detail.current));
  endWaiting();
  if (result.code === 200) {
    // The answer may come without an order, and the page closes all the same.
    if (result.data) refreshItem?.(result.data);
    Toast.show('操作成功！');
    close();
  }
}

/** Saves what was filled in, unless there is nothing yet or somebody taps twice. */
export function useSubmission(submission: Submission): () => void {
  // Kept in state because a guard made at each drawing would forget the tap before it.
  const [submitOnce] = useState(() => executeOnce(submit, 2000));
  return () => {
    if (submission.detail.current.orderNo) void submitOnce(submission);
  };
}
