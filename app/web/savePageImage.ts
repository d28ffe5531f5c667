import dayjs from 'dayjs';
import { Toast } from '../base/common/components/VRNToast/Toast';
import { isSavingAllowed } from '../common/component/form/pictures/picturePermissions';
import { savePicture } from '../platform/pictures';

/** Puts a picture that a page sends, Base64 text, into the album. False when it isn't there. */
export async function savePageImage(image: string): Promise<boolean> {
  const isAllowed = await isSavingAllowed(() => Toast.show('请开启存储权限'));
  return isAllowed && savePicture(image, `${dayjs().format('YYYY-MM-DD_HHmmss')}.png`);
}
