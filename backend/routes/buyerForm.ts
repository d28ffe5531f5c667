/*
 * Holds an empty table of routes, so it answers nothing.
 */
import type { Routes } from '../call';

export const buyerFormRoutes: Routes = {};
