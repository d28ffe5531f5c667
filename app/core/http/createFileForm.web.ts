import type { Picture } from '../../platform/pictures/types';

/** The form that uploads a picture. */
export async function createFileForm({ uri, fileName, mimeType }: Picture): Promise<FormData> {
  const bytes = await (await fetch(uri)).blob();
  const form = new FormData();
  form.append('file', new File([bytes], fileName, { type: mimeType }));
  return form;
}
