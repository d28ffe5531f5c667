import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const goodsScreens = {} satisfies LazyScreens;
