import { Toast } from '../../../../base/common/components/VRNToast/Toast';
import { type PictureResult, pickPictures, takePhoto } from '../../../../platform/pictures';
import { type PictureItem, PictureStatus } from './PictureItem';
import { isPickingAllowed, type PictureSource } from './picturePermissions';

export type { PictureSource } from './picturePermissions';

const size = { quality: 0.5, maxWidth: 1000, maxHeight: 20000 };

function toItem(result: PictureResult): PictureItem | undefined {
  if (result.kind === 'failed') Toast.show('图片无法读取，请重新选择');
  if (result.kind !== 'picked') return undefined;
  const [{ uri, fileName }] = result.pictures;
  const timestamp = Math.floor(Date.now() / 1000) * 1000;
  return { timestamp, type: 'image', path: '', uri, fileName, status: PictureStatus.uploading };
}

/**
 * A new picture, or none when the person or the system didn't want one. `settingsTitle` names the button that leads to
 * the settings where the system won't ask again.
 */
export async function pickPicture(
  source: PictureSource,
  settingsTitle?: string,
): Promise<PictureItem | undefined> {
  if (!(await isPickingAllowed(source, settingsTitle))) return undefined;
  return toItem(await (source === 'camera' ? takePhoto(size) : pickPictures(size)));
}
