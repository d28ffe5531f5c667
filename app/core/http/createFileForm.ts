import type { Picture } from '../../platform/pictures/types';

/** The form that uploads a picture. The phone's HTTP layer takes files as objects, not as addresses. */
export async function createFileForm({ uri }: Picture): Promise<FormData> {
  const { File } = await import('expo-file-system');
  const form = new FormData();
  form.append('file', new File(uri));
  return form;
}
