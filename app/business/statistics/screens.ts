import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const statisticsScreens = {} satisfies LazyScreens;
