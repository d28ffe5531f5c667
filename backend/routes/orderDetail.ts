/*
 * The table of routes is empty, so nothing is answered.
 */
import type { Routes } from '../call';

export const orderDetailRoutes: Routes = {};
