/*
 * Stores an uploaded file of up to and including 20 MiB in state.files under a random name, and
 * answers with a list that holds its link.
 */
import { randomUUID } from 'node:crypto';
import type { Routes } from '../call';
import { badInput } from '../protocol';

const MAX_UPLOAD = 20 * 1024 * 1024;

export const fileRoutes: Routes = {
  'POST saas fileUpload/v800/uploadFile/*': {
    right: 'everybody',
    encrypted: true,
    answer: async ({ state, file, segments, origin }) => {
      if (!file) throw badInput('缺少文件');
      if (file.size > MAX_UPLOAD) throw badInput('文件过大');
      const path = `files/${segments.join('/')}/${randomUUID()}.jpg`;
      state.files.set(path, new Uint8Array(await file.arrayBuffer()));
      return [`${origin}/${path}`];
    },
  },
};
