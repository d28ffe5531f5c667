import { CropImage } from '../common/component/display/CropImage';
import { isPickingAllowed, type PictureSource } from '../common/component/form/pictures/picturePermissions';
import { createFileForm } from '../core/http/createFileForm';
import { pickPictures, type SizeOptions, takePhoto } from '../platform/pictures';

interface PagePhotoOptions {
  source: PictureSource;
  size: SizeOptions;
  /** The size to which the person cuts the photo. */
  crop?: { width: number; height: number };
}

/**
 * Gets the photo that a page has asked for, ready to be sent. Nothing when the person or the system didn't want one:
 * the page hears of photos only.
 */
export async function takePagePhoto({ source, size, crop }: PagePhotoOptions): Promise<FormData | undefined> {
  if (!(await isPickingAllowed(source, '去设置'))) return undefined;
  const result = await (source === 'camera' ? takePhoto(size) : pickPictures(size));
  if (result.kind !== 'picked') return undefined;
  const [{ uri }] = result.pictures;
  // Leaving the cropper rejects.
  const cropped = crop && (await CropImage({ path: uri, ...crop }).catch(() => undefined));
  if (crop && !cropped) return undefined;
  const fileName = `${Math.floor(Date.now() / 1000) * 1000}.jpg`;
  return createFileForm({ uri: cropped?.path || uri, fileName, mimeType: 'application/octet-stream' });
}
