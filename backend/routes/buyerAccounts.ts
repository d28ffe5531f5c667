import type { Routes } from '../call';

export const buyerAccountRoutes: Routes = {};
