import type { LazyScreens } from '../core/navigation/LazyScreens';

export const printingScreens = {} satisfies LazyScreens;
