import type { Routes } from '../call';

/** The people of a stall, their roles and their logins. */
export const employeeRoutes: Routes = {};
