/*
 * Exports a table of routes that has no entries.
 */
import type { Routes } from '../call';

export const completionRoutes: Routes = {};
