import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const stockScreens = {} satisfies LazyScreens;
