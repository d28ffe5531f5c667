import { ownFiles } from '@/platform/ownFiles';

/** Browsers fetch some code when it is first needed. This is how the build tool's loader calls a failure. */
export const isNotFetched = (error: unknown): boolean =>
  error instanceof Error && error.name === 'AsyncRequireError';

export const REPLACED = '应用已更新，请重新打开';

/** Why something has failed that may have had to be fetched: a new build has taken its place, or else the `usual`. */
export const explainMissingCode = async (error: unknown, usual: string): Promise<string> =>
  isNotFetched(error) && (await ownFiles.areReplaced()) ? REPLACED : usual;
