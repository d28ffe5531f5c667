import { apiService } from '@/core/api/apiService';
import { createFileForm } from '@/core/http/createFileForm';
import { digestFile } from '@/core/http/digestFile';
import { photoContents } from '@/core/once/photoContents';
import type { Photo } from './pickPicture';

export type UploadFolder = Parameters<typeof apiService.uploadFileEncrypt>[1];

type SentPhoto = Pick<Photo, 'uri' | 'timestamp'>;

/** The form that sends a photo. */
export const createPhotoForm = ({ uri, timestamp }: SentPhoto): Promise<FormData> =>
  createFileForm({ uri, fileName: `${timestamp}.jpg`, mimeType: 'application/octet-stream' });

/** Whoever uploads it again after a lost answer means the same. */
async function noteContent(address: string, { uri }: SentPhoto): Promise<void> {
  const digest = await digestFile(uri).catch(() => undefined);
  if (digest) photoContents.keep(address, digest);
}

/** Sends a picture and answers where it lies, or nothing when that failed. */
export async function uploadPicture(photo: SentPhoto, folder: UploadFolder): Promise<string | undefined> {
  try {
    const reply = await apiService.uploadFileEncrypt(await createPhotoForm(photo), folder);
    const address = reply.code === 200 ? reply.data?.[0] : undefined;
    if (address) await noteContent(address, photo);
    return address;
  } catch (error) {
    console.warn('The picture could not be read', error);
    return undefined;
  }
}
