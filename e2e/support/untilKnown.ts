import type { RootState } from '@/core/store/types';
import type { AppUnderTest } from './app';

/** Waits until the app has learnt something that it shows only later. */
export const untilKnown = ({ page }: AppUnderTest, isKnown: (state: RootState) => boolean) =>
  page.waitForFunction(`globalThis.app?.appContext.dispatch?.((_, getState) => (${isKnown})(getState()))`);
