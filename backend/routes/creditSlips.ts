import type { Routes } from '../call';

/** Credit without goods, entered for the past. */
export const creditSlipRoutes: Routes = {};
