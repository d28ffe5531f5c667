import type { LazyScreens } from '../core/navigation/LazyScreens';

export const miniScreens = {} satisfies LazyScreens;
