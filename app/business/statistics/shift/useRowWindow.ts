import { useSyncExternalStore } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { bs } from '@/common/style/bs';
import { screenMetrics } from '@/common/style/screenMetrics';
import { clamp } from '@/core/clamp';

/** In whole points: between them, browsers leave out some of the thin lines. */
export const ROW_HEIGHT = Math.round(bs.setHeight(120).height);

/** How far a page is scrolled into the table that stands at its end. */
export function createTableScroll() {
  let offset = 0;
  // Until it is measured the table counts as being below the screen.
  let heightAbove = screenMetrics.height;
  const listeners = new Set<() => void>();
  const tell = () => {
    for (const listener of listeners) listener();
  };
  return {
    getDepth: () => offset - heightAbove,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset = nativeEvent.contentOffset.y;
      tell();
    },
    /** For what stands above the table. */
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      heightAbove = nativeEvent.layout.height;
      tell();
    },
  };
}
export type TableScroll = ReturnType<typeof createTableScroll>;

const ON_SCREEN = Math.ceil(screenMetrics.height / ROW_HEIGHT);
/** So many rows come at once as the user scrolls. */
const STEP = 4;
/** Drawn above and below those on the screen. */
const SPARE = 8;

/** The rows of a long table that are worth drawing: merged weeks have hundreds, and all of them are sorted at a tap. */
export function useRowWindow(count: number, { subscribe, getDepth }: TableScroll) {
  const getTop = () => Math.floor(getDepth() / ROW_HEIGHT / STEP) * STEP;
  const top = useSyncExternalStore(subscribe, getTop, getTop);
  const first = clamp(top - SPARE, 0, count);
  return { first, end: clamp(top + ON_SCREEN + STEP + SPARE, first, count) };
}
