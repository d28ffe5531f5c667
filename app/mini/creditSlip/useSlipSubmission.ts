import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { bookSlip, changeSlip } from '@/business/buyer/creditSlip/bookSlip';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import type { CreditSlip } from '@/core/api/orderApi';
import type { Id } from '@/core/api/types';
import { navigatorTool, type PlacedPage } from '@/core/navigation/navigatorTool';
import { nameForm } from '@/core/once/openTries';
import { readTimeHour } from '@/core/readTime';
import { useAppDispatch } from '@/core/store/hooks';
import { ToastType } from '@/core/ToastType';
import { findAmountFault } from './findAmountFault';
import type { WhiteOrderData } from './state';
import type { WhiteOrder } from './useWhiteOrder';

const LONGEST_WAIT = 60_000;

/** The page on which a slip is written. */
export interface SlipPage extends PlacedPage {
  isChange: boolean;
  /** One request at a time, for so many milliseconds at most. */
  send: (request: () => Promise<unknown>, longestWait: number) => Promise<void>;
}

type Submission = SlipPage & Omit<WhiteOrder, 'slip'> & { goSelectBuyer: () => void };

/** Books the slip. `booked` is what the page shows from then on: the store is ready for the next one. */
export function useSlipSubmission(submission: Submission) {
  const dispatch = useAppDispatch();
  const { send, goSelectBuyer, read, update, clean, photos } = submission;
  const [formId] = useState(() => nameForm('credit slip', read().formId));
  const [booked, setBooked] = useState<Partial<WhiteOrderData>>();

  const finish = (slip: Partial<WhiteOrderData>, body: CreditSlip, orderNo?: Id) => {
    setBooked(slip);
    clean();
    navigatorTool.close(submission);
    showToastOrPicShare(ToastType.importHistortCredit, {
      // It may have been typed as 5. or 05.
      amount: Number(body.creditAmount),
      buyerName: slip.buyerInfo?.name,
      buyerUid: slip.buyerInfo?.personId,
      orderNo,
      orderCreateTime: body.creditTime || Date.now(),
      dispatch,
    });
  };

  const book = (slip: Partial<WhiteOrderData>, buyerUid: number) => {
    const { orderNo, buyerInfo, creditAmount = '', creditTime, remark = '' } = slip;
    const body = {
      buyerUid,
      creditAmount,
      remark,
      imgs: photos.paths,
      creditTime: readTimeHour(creditTime ?? '')?.getTime() ?? 0,
    };
    if (orderNo) return changeSlip({ ...body, orderNo }, (changed) => finish(slip, body, changed ?? orderNo));
    update({ formId });
    return bookSlip(formId, buyerInfo?.name ?? '', body, (made) =>
      finish(slip, body, made?.orderNo ?? undefined),
    );
  };

  const submit = () => {
    Keyboard.dismiss();
    if (booked) return;
    const slip = read();
    const personId = slip.buyerInfo?.personId;
    if (!personId) {
      Modal.showConfirmModal({
        message: '请选择买家',
        confirmTitle: '选择买家',
        pressConfirm: goSelectBuyer,
      });
      return;
    }
    const fault =
      findAmountFault(slip.creditAmount) ?? (photos.isUploading ? '图片上传中，请等待' : undefined);
    if (fault === undefined) void send(() => book(slip, personId), LONGEST_WAIT);
    else if (fault) Toast.show(fault);
  };

  return { booked, submit };
}
