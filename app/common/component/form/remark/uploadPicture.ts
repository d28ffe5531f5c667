import { apiService } from '../../../../core/api/apiService';
import { createFileForm } from '../../../../core/http/createFileForm';
import type { PictureItem } from '../pictures/PictureItem';

export type UploadFolder = Parameters<typeof apiService.uploadFileEncrypt>[1];

/** Sends a picture and answers where it lies, or nothing when that failed. The request layer tells the user why. */
export async function uploadPicture(
  { timestamp, uri }: PictureItem,
  folder: UploadFolder,
): Promise<string | undefined> {
  try {
    const form = await createFileForm({
      uri,
      fileName: `${timestamp}.jpg`,
      mimeType: 'application/octet-stream',
    });
    const reply = await apiService.uploadFileEncrypt(form, folder);
    return reply.code === 200 ? reply.data?.[0] : undefined;
  } catch (error) {
    console.warn('The picture could not be read', error);
    return undefined;
  }
}
