import type { Routes } from '../call';

/** How a person gives up an account. */
export const accountRoutes = (_log: (line: string) => void): Routes => ({});
