import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { bookSlip, changeSlip } from '@/business/buyer/creditSlip/bookSlip';
import { createSlipChanges, type NamedSlip, readSlipTime } from '@/business/buyer/creditSlip/slipChanges';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import type { Send } from '@/common/component/loading.screen/useSending';
import type { Id } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { navigatorTool, type PlacedPage } from '@/core/navigation/navigatorTool';
import { nameForm } from '@/core/once/openTries';
import { useAppDispatch } from '@/core/store/hooks';
import { ToastType } from '@/core/ToastType';
import { findAmountFault } from './findAmountFault';
import type { WhiteOrderData } from './state';
import type { WhiteOrder } from './useWhiteOrder';

/** The page on which a slip is written. */
export interface SlipPage extends PlacedPage {
  isChange: boolean;
  send: Send;
}

type Submission = SlipPage & Omit<WhiteOrder, 'slip'> & { goSelectBuyer: () => void };

/** The slip as the books have it. */
const readSlip = (slip: Partial<WhiteOrderData>, imgs: string[]): NamedSlip => ({
  buyerUid: slip.buyerInfo?.personId ?? 0,
  buyerName: slip.buyerInfo?.name ?? '',
  creditAmount: slip.creditAmount ?? '',
  remark: slip.remark ?? '',
  imgs,
  creditTime: readSlipTime(slip.creditTime, slip.createTime),
});

/** Books the slip. `booked` is what the page shows from then on: the store is ready for the next one. */
export function useSlipSubmission(submission: Submission) {
  const dispatch = useAppDispatch();
  const { send, goSelectBuyer, read, update, clean, photos } = submission;
  const [formId] = useState(() => nameForm('credit slip', read().formId));
  const [saveChanges] = useState(() => {
    const { orderNo } = read();
    return orderNo ? createSlipChanges(orderNo, readSlip(read(), photos.paths)) : undefined;
  });
  const [booked, setBooked] = useState<Partial<WhiteOrderData>>();

  const finish = (shown: Partial<WhiteOrderData>, slip: NamedSlip, orderNo?: Id) => {
    const { buyerUid, buyerName, creditAmount, creditTime } = slip;
    setBooked(shown);
    clean();
    navigatorTool.close(submission);
    showToastOrPicShare(ToastType.importHistortCredit, {
      // It may have been typed as 5. or 05.
      amount: Number(creditAmount),
      buyerName,
      buyerUid: Number(buyerUid),
      orderNo,
      orderCreateTime: creditTime || Date.now(),
      dispatch,
    });
  };

  const book = (shown: Partial<WhiteOrderData>, slip: NamedSlip): Promise<ApiResult<unknown>> => {
    const { buyerName, ...body } = slip;
    const { orderNo } = shown;
    if (orderNo) {
      return changeSlip({ ...body, orderNo }, (changed) => finish(shown, slip, changed ?? orderNo));
    }
    update({ formId });
    return bookSlip(formId, buyerName, body, (made) => finish(shown, slip, made?.orderNo ?? undefined));
  };

  const submit = () => {
    Keyboard.dismiss();
    if (booked) return;
    const slip = read();
    if (!slip.buyerInfo?.personId) {
      Modal.showConfirmModal({
        message: '请选择买家',
        confirmTitle: '选择买家',
        pressConfirm: goSelectBuyer,
      });
      return;
    }
    const fault =
      findAmountFault(slip.creditAmount) ?? (photos.isUploading ? '图片上传中，请等待' : undefined);
    if (fault !== undefined) {
      if (fault) Toast.show(fault);
      return;
    }
    const entered = readSlip(slip, photos.paths);
    const save = (wanted: NamedSlip) => book(slip, wanted);
    if (saveChanges) void saveChanges({ entered, send, save });
    else void send(() => save(entered));
  };

  return { booked, submit };
}
