import type { FOLDER_TYPE } from '../enums';
import { httpRequest } from '../http/httpRequest';

export const fileApi = {
  /** Files the form's parts named "file"; answers where they lie. */
  uploadFileEncrypt: (form: FormData, folder: (typeof FOLDER_TYPE)[keyof typeof FOLDER_TYPE]) =>
    httpRequest.sassUpload<string[]>(`fileUpload/v800/uploadFile/${folder}`, form, false, { decrypt: true }),
};
