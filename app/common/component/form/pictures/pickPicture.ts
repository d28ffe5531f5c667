import { Toast } from '@/base/common/components/VRNToast/Toast';
import { CropImage } from '@/common/component/display/CropImage';
import { pickPictures, type SizeOptions, takePhoto } from '@/platform/pictures';
import { type PictureItem, PictureStatus } from './PictureItem';
import { isPickingAllowed, type PictureSource } from './picturePermissions';

export type { PictureSource } from './picturePermissions';

interface PhotoOptions {
  size: SizeOptions;
  /** The size to which the person cuts the photo. */
  crop?: { width: number; height: number };
  /** Names the button that leads to the settings where the system won't ask again. */
  settingsTitle?: string;
}

/** A photo that lies on the phone. */
export interface Photo {
  uri: string;
  fileName: string;
  /** When it was picked, in whole seconds. */
  timestamp: number;
}

/** Takes or chooses a photo, or none when the person or the system didn't want one. */
export async function pickPhoto(
  source: PictureSource,
  { size, crop, settingsTitle }: PhotoOptions,
): Promise<Photo | undefined> {
  if (!(await isPickingAllowed(source, settingsTitle))) return undefined;
  const result = await (source === 'camera' ? takePhoto(size) : pickPictures(size));
  if (result.kind === 'failed') Toast.show('图片无法读取，请重新选择');
  if (result.kind !== 'picked') return undefined;
  const [{ uri, fileName }] = result.pictures;
  const timestamp = Math.floor(Date.now() / 1000) * 1000;
  if (!crop) return { uri, fileName, timestamp };
  // Leaving the cropper rejects.
  const cropped = await CropImage({ path: uri, ...crop }).catch(() => undefined);
  return cropped && { uri: cropped.path || uri, fileName, timestamp };
}

const size = { quality: 0.5, maxWidth: 1000, maxHeight: 20000 };

/** A new picture for a list that uploads its pictures. */
export async function pickPicture(
  source: PictureSource,
  settingsTitle?: string,
): Promise<PictureItem | undefined> {
  const photo = await pickPhoto(source, { size, settingsTitle });
  return photo && { ...photo, type: 'image', path: '', status: PictureStatus.uploading };
}
