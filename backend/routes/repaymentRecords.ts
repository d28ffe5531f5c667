import type { Routes } from '../call';

/** Repayments that were taken: in lists, one by one, and undone. */
export const repaymentRecordRoutes: Routes = {};
