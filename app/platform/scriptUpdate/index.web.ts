import type { ScriptUpdate } from './types';

export type { PatchId, ScriptUpdate, UpdateAnswer } from './types';

/** The browser takes the newest code from the server at each start, so there is never a patch to fetch. */
export const scriptUpdate: ScriptUpdate = {
  isFirstTime: false,
  isRolledBack: false,
  checkUpdate: async () => ({ expired: false, upToDate: true }),
  downloadUpdate: async () => {
    throw new Error('The browser app takes no script updates');
  },
  switchVersion: () => window.location.reload(),
  switchVersionLater: () => undefined,
  markSuccess: () => undefined,
};
