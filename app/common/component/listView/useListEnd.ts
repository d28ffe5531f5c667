import { useEffect, useMemo } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useLatest } from '@/core/useLatest';

/** How near the end must be, in heights of the visible part. */
const NEAR = 0.3;
/** Time for the list to lay out new rows before its height counts. */
const SETTLE = 100;

/**
 * Calls `onNear` while the end of a list is in sight. The list's own event comes once for each height of the
 * content: after a refresh that brings as many rows as before it stays away, and paging would stop.
 */
export function useListEnd(onNear: (hasScrolled: boolean) => void, content: unknown) {
  const latest = useLatest(onNear);

  const watch = useMemo(() => {
    let offset = 0;
    let visible = 0;
    let height = 0;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const check = (hasScrolled: boolean) => {
      if (visible > 0 && height - offset - visible < visible * NEAR) latest.current(hasScrolled);
    };
    const checkLater = () => {
      clearTimeout(timer);
      timer = setTimeout(check, SETTLE, false);
    };
    return {
      checkLater,
      stop: () => clearTimeout(timer),
      events: {
        onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
          offset = nativeEvent.contentOffset.y;
          visible = nativeEvent.layoutMeasurement.height;
          height = nativeEvent.contentSize.height;
          check(true);
        },
        onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
          visible = nativeEvent.layout.height;
          checkLater();
        },
        onContentSizeChange: (_width: number, newHeight: number) => {
          height = newHeight;
          checkLater();
        },
      },
    };
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: new content is the reason to look again
  useEffect(() => {
    watch.checkLater();
    return watch.stop;
  }, [watch, content]);

  return watch.events;
}
