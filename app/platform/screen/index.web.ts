import type { Screen } from './types';

// A browser shows no splash screen, and its window can't be turned.
export const keepSplash: Screen['keepSplash'] = () => undefined;
export const hideSplash: Screen['hideSplash'] = () => undefined;
export const lockPortrait: Screen['lockPortrait'] = () => undefined;
export const lockLandscape: Screen['lockLandscape'] = () => undefined;
