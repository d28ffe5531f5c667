import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { clamp } from '@/core/clamp';
import { useLatest } from '@/core/useLatest';

/** Points in a millisecond, at the very edge. */
const SPEED = 0.6;

/** Scrolls a list while something that is dragged stays near its upper or lower edge. */
export function useEdgeScroll(contentHeight: number) {
  const list = useRef<ScrollView>(null);
  const content = useLatest(contentHeight);
  const [place] = useState({ scrolled: 0, height: 0 });

  const [edge] = useState(() => {
    let frame: number | undefined;
    let speed = 0;
    let onScroll = () => {};

    const stop = () => {
      if (frame !== undefined) cancelAnimationFrame(frame);
      frame = undefined;
    };
    const goOn = (last: number) => {
      frame = requestAnimationFrame((now) => {
        const furthest = Math.max(0, content.current - place.height);
        // A frame may have begun before the finger moved, and after a hitch the list goes on where it was.
        const elapsed = clamp(now - last, 0, 50);
        const next = clamp(place.scrolled + speed * elapsed, 0, furthest);
        if (elapsed > 0 && next === place.scrolled) {
          stop();
          return;
        }
        place.scrolled = next;
        list.current?.scrollTo({ y: next, animated: false });
        goOn(now);
        onScroll();
      });
    };
    return {
      stop,
      scrolled: () => place.scrolled,
      isScrolling: () => frame !== undefined,
      /** `top` and `bottom` are those of what is dragged, `dy` is the way of the finger. */
      near(top: number, bottom: number, dy: number, follow: () => void) {
        const zone = bottom - top;
        const above = place.scrolled + zone / 2 - top;
        const below = bottom - (place.scrolled + place.height - zone / 2);
        let share = 0;
        if (place.height === 0) return;
        if (dy < 0 && above > 0) share = -above / zone;
        else if (dy > 0 && below > 0) share = below / zone;
        speed = clamp(share, -1, 1) * SPEED;
        onScroll = follow;
        if (speed === 0) stop();
        else if (frame === undefined) goOn(performance.now());
      },
    };
  });
  useEffect(() => edge.stop, [edge]);

  return {
    near: edge.near,
    stop: edge.stop,
    // Rows that are drawn already take it as a property.
    scrolled: edge.scrolled,
    scrollProps: {
      ref: list,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        // Phones tell late where the list was.
        if (!edge.isScrolling()) place.scrolled = nativeEvent.contentOffset.y;
      },
      onLayout: ({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) => {
        place.height = nativeEvent.layout.height;
      },
    },
  };
}
