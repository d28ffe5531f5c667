import type { OwnFiles } from './types';

/** A phone has them all. */
export const ownFiles: OwnFiles = { areReplaced: async () => false, reload: () => undefined };
