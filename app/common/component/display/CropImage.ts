import { type CropOptions, cropPicture, type Picture } from '@/platform/pictures';

export type CroppedPicture = Picture & { path: string };

/** Cuts a photo to a size. Leaving the cropper rejects: whoever has asked ends its own flow then. */
export async function CropImage(options: CropOptions): Promise<CroppedPicture> {
  const result = await cropPicture(options);
  if (result.kind === 'picked') {
    const [picture] = result.pictures;
    return { ...picture, path: picture.uri };
  }
  throw new Error(result.kind === 'failed' ? result.message : 'The crop was cancelled');
}
