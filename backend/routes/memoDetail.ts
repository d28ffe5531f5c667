/*
 * Offers an empty table of routes and answers no request.
 */
import type { Routes } from '../call';

export const memoDetailRoutes: Routes = {};
