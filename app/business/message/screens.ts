import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const messageScreens = {} satisfies LazyScreens;
