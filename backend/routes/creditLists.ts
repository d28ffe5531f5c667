import type { Routes } from '../call';

/** Who owes the stall, and the bills that go out. */
export const creditListRoutes: Routes = {};
