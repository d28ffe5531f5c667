import { useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { bs } from '@/common/style/bs';
import { useLatest } from '@/core/useLatest';
import { isPad } from '@/platform/flags';

/** Below the end, in points, so that nothing looks cut off. */
const MARGIN = bs.setHeight(12).height;

/**
 * Keeps the end of what stands first in a scrolling area in view, until the person scrolls. Low screens don't show all
 * of it: `onCut` learns whether its beginning is out of sight then.
 */
export function useKeptInView(onCut: (isCut: boolean) => void) {
  const ref = useRef<ScrollView>(null);
  const tell = useLatest(onCut);
  const [handlers] = useState(() => {
    let room = 0;
    let end = 0;
    let isFollowing = true;
    const align = () => {
      if (room === 0 || end === 0) return;
      tell.current(end > room);
      if (isFollowing) ref.current?.scrollTo({ y: Math.max(end - room, 0), animated: false });
    };
    const stopFollowing = () => {
      isFollowing = false;
    };
    return {
      area: {
        onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
          room = nativeEvent.layout.height;
          align();
        },
        onScrollBeginDrag: stopFollowing,
        // A pad shows so little that a warning would push the field out of sight that is typed into.
        onTouchStart: isPad ? stopFollowing : undefined,
      },
      shown: {
        onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
          end = nativeEvent.layout.height + MARGIN;
          align();
        },
      },
    };
  });
  return { area: { ref, ...handlers.area }, shown: handlers.shown };
}
