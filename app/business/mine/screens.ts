import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const mineScreens = {} satisfies LazyScreens;
