import { Toast } from '@/base/common/components/VRNToast/Toast';
import { explainMissingCode } from '@/core/missingCode';
import type { CropOptions } from '@/platform/pictures';
import { drawPart } from '@/platform/pictures/drawPart';
import type { CroppedPicture } from './CropImage';

/** Without a word it would look as if the photo had been left out on purpose. */
async function explain(error: unknown): Promise<never> {
  Toast.show(await explainMissingCode(error, '裁剪加载失败，请检查网络'));
  throw error;
}

/** Cuts a photo to a size. Leaving the cropper rejects: whoever has asked ends its own flow then. */
export async function CropImage(options: CropOptions): Promise<CroppedPicture> {
  const { path, width, height } = options;
  const { askForPart } = await import('./askForPart').catch(explain);
  const part = await askForPart(options);
  const photo = await createImageBitmap(await (await fetch(path)).blob());
  const uri = URL.createObjectURL(await drawPart(photo, part, { width, height }, 0.9));
  return { path: uri, uri, fileName: 'cropped.jpg', mimeType: 'image/jpeg', width, height };
}
