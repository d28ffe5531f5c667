/*
 * No routes are listed here; the table is empty.
 */
import type { Routes } from '../call';

export const orderListRoutes: Routes = {};
