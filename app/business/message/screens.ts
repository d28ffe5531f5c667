/*
 * Loads the message page's module when its screen is asked for.
 */
import type { LazyScreens } from '@/core/navigation/LazyScreens';

export const messageScreens = {
  Message: async () => (await import('./Message')).Message,
} satisfies LazyScreens;
