import type { LazyScreens } from '../core/navigation/LazyScreens';

export const webScreens = {} satisfies LazyScreens;
