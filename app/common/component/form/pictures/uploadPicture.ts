import { apiService } from '@/core/api/apiService';
import type { ApiFailure } from '@/core/http/ApiResult';
import { createFileForm } from '@/core/http/createFileForm';
import type { Photo } from './pickPicture';

export type UploadFolder = Parameters<typeof apiService.uploadFileEncrypt>[1];

type SentPhoto = Pick<Photo, 'uri' | 'timestamp'>;

/** The form that sends a photo. */
export const createPhotoForm = ({ uri, timestamp }: SentPhoto): Promise<FormData> =>
  createFileForm({ uri, fileName: `${timestamp}.jpg`, mimeType: 'application/octet-stream' });

/**
 * Sends a picture and answers where it lies, or nothing when that failed. The request layer tells the user why it was
 * refused; `onFailure` hears of that and of a missing answer.
 */
export async function uploadPicture(
  photo: SentPhoto,
  folder: UploadFolder,
  onFailure?: (failure: ApiFailure) => void,
): Promise<string | undefined> {
  try {
    const reply = await apiService.uploadFileEncrypt(await createPhotoForm(photo), folder);
    if (reply.code === 200) return reply.data?.[0];
    onFailure?.(reply);
  } catch (error) {
    console.warn('The picture could not be read', error);
  }
  return undefined;
}
