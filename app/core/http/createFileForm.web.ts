/*
 * Fetches the picture's own address to get its bytes, then wraps them as a named, typed file.
 */
import type { FormPicture } from './createFileForm';

/** The form that uploads a picture. */
export async function createFileForm({ uri, fileName, mimeType }: FormPicture): Promise<FormData> {
  const bytes = await (await fetch(uri)).blob();
  const form = new FormData();
  form.append('file', new File([bytes], fileName, { type: mimeType }));
  return form;
}
