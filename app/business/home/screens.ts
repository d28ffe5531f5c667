import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const homeScreens = {} satisfies LazyScreens;
