import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const orderScreens = {} satisfies LazyScreens;
