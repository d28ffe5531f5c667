import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const buyerScreens = {} satisfies LazyScreens;
