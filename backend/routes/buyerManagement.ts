/*
 * An empty table of routes; no request is answered from it.
 */
import type { Routes } from '../call';

export const buyerManagementRoutes: Routes = {};
