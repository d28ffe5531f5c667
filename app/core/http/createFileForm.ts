import type { Picture } from '@/platform/pictures/types';

export type FormPicture = Pick<Picture, 'uri' | 'fileName' | 'mimeType'>;

/** The form that uploads a picture. The phone's HTTP layer takes files as objects, not as addresses. */
export async function createFileForm({ uri, fileName, mimeType }: FormPicture): Promise<FormData> {
  const { File } = await import('expo-file-system');
  const file = new File(uri);
  const form = new FormData();
  // All that layer asks of a part. The file itself has the name that the camera gave it.
  const part = { name: fileName, type: mimeType, bytes: () => file.bytes() };
  form.append('file', part as unknown as Blob);
  return form;
}
