import dayjs from 'dayjs';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { addTile, isPicture, type PictureItem } from '@/common/component/form/pictures/PictureItem';
import { PictureUploads } from '@/common/component/form/pictures/PictureUploads';
import { uploadPicture } from '@/common/component/form/pictures/uploadPicture';
import type { BookedSlip } from '@/core/api/orderApi';
import type { Maybe } from '@/core/api/types';
import { TimeHourFormat } from '@/core/constants';
import { FOLDER_TYPE } from '@/core/enums';
import type { ApiResult } from '@/core/http/ApiResult';
import { sound } from '@/core/sound';
import type { AppThunk } from '@/core/store/types';
import { homeEventKeys } from '@/login/homeEventKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { BUYER_ACTION_TYPES } from '../state';
import { bookSlip, changeSlip } from './bookSlip';
import { saveCreditInputTime } from './creditInputTime';
import type { NamedSlip } from './slipChanges';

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

/** Where the photos of the slip lie. Nothing while one is on its way, and the cashier is told. */
export const takePhotos = (): AppThunk<string[] | undefined> => (dispatch) => {
  const { isUploading, paths } = dispatch(photos);
  if (isUploading) Toast.show('图片上传中，请等待');
  return isUploading ? undefined : paths;
};

export interface SlipSubmission {
  /** The slip to change; a new one when there is none. */
  orderNo?: string;
  slip: NamedSlip;
  formId: number;
  /** Closes the form once it is done. */
  leave: () => void;
}

/** Books the slip, or changes the one that was opened. */
export function oderBTAdd({ orderNo, slip, formId, leave }: SlipSubmission): Promise<ApiResult<unknown>> {
  const { buyerName, ...body } = slip;
  const { creditAmount, creditTime } = body;
  const tell = (booked?: Maybe<BookedSlip>) => {
    deviceEvents.emit(homeEventKeys.IMPORT_HISTOTY_CREDIT, {
      newData: { ...booked, buyerName, creditAmount },
    });
    saveCreditInputTime(creditTime ? dayjs(creditTime).format(TimeHourFormat) : undefined);
    sound.speech(`录入赊欠成功，赊欠${creditAmount || 0}元`);
    leave();
  };
  // Nobody has to be led to a slip that was open a moment ago.
  return orderNo ? changeSlip({ ...body, orderNo }, () => tell()) : bookSlip(formId, buyerName, body, tell);
}
