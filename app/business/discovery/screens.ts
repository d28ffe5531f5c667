/*
 * An empty route map: it adds no lazily loaded screens.
 */
import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const discoveryScreens = {} satisfies LazyScreens;
