import { Toast } from '@/base/common/components/VRNToast/Toast';
import { addTile, isPicture, type PictureItem } from '@/common/component/form/pictures/PictureItem';
import { PictureUploads } from '@/common/component/form/pictures/PictureUploads';
import { uploadPicture } from '@/common/component/form/pictures/uploadPicture';
import type { BookedSlip } from '@/core/api/orderApi';
import type { Id } from '@/core/api/types';
import { FOLDER_TYPE } from '@/core/enums';
import { readTimeHour } from '@/core/readTime';
import { sound } from '@/core/sound';
import type { AppThunk } from '@/core/store/types';
import { homeEventKeys } from '@/login/homeEventKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { BUYER_ACTION_TYPES } from '../state';
import { bookSlip, changeSlip } from './bookSlip';
import { saveCreditInputTime } from './creditInputTime';

// The photos of the credit slip that is being entered, and its end. `slipBuyer` has the beginning.

/** As they are now: others may have come and gone since the last look. */
const photos: AppThunk<PictureUploads> = (dispatch, getState) =>
  new PictureUploads(
    () => getState().creditBuyer.imageList.filter(isPicture),
    (pictures) => dispatch({ type: BUYER_ACTION_TYPES.UPDATE_BUYER_BT_IMAGES, data: [...pictures, addTile] }),
    (picture) => uploadPicture(picture, FOLDER_TYPE.order),
  );

/** Sends a new photo, or a failed one again. */
export const uploadFile =
  (picture: PictureItem, isNew: boolean): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(photos).uploadFile(picture, isNew);

export const deleteBTImage =
  (timestamp: number): AppThunk =>
  (dispatch) =>
    dispatch(photos).deleteFile(timestamp);

export interface SlipSubmission {
  /** The slip to change; a new one when there is none. */
  orderNo?: string;
  buyerUid: Id;
  buyerName: string;
  /** As typed. */
  creditAmount: string;
  /** As `TimeHourFormat` writes it; empty for the current time. */
  creditTime: string;
  remark: string;
  formId: number;
}

/**
 * Books the slip with its photos, or changes the one that was opened. Gives its number, which may be another one after a
 * change; nothing when it wasn't booked, and the cashier has been told why.
 */
export const oderBTAdd =
  (slip: SlipSubmission): AppThunk<Promise<BookedSlip | undefined>> =>
  async (dispatch) => {
    const { orderNo, buyerUid, buyerName, creditAmount, creditTime, remark, formId } = slip;
    const { isUploading, paths: imgs } = dispatch(photos);
    if (isUploading) {
      Toast.show('图片上传中，请等待');
      return undefined;
    }
    const body = {
      buyerUid,
      creditAmount,
      remark,
      imgs,
      creditTime: readTimeHour(creditTime)?.getTime() ?? 0,
    };
    let result: BookedSlip | undefined;
    const tell = (booked: BookedSlip) => {
      // Nobody has to be led to a slip that was open a moment ago.
      const newData = { ...(!orderNo && booked), buyerName, creditAmount };
      deviceEvents.emit(homeEventKeys.IMPORT_HISTOTY_CREDIT, { newData });
      saveCreditInputTime(creditTime);
      sound.speech(`录入赊欠成功，赊欠${creditAmount || 0}元`);
      result = { orderNo: booked.orderNo ?? orderNo };
    };
    if (orderNo) await changeSlip({ ...body, orderNo }, (changedNo) => tell({ orderNo: changedNo }));
    else await bookSlip(formId, buyerName, body, (booked) => tell({ ...booked }));
    return result;
  };
