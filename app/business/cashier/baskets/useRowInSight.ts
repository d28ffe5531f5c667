import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { BASKET_ROW } from '../gathering/panels/BasketRows';

/** Keeps the row in sight that is typed into, also when what stands below the list takes some of its room. */
export function useRowInSight() {
  const scroller = useRef<ScrollView>(null);
  const places = useRef({ above: 0, row: 0, height: Number.POSITIVE_INFINITY });

  const move = (place: Partial<typeof places.current>) => {
    Object.assign(places.current, place);
    const { above, row, height } = places.current;
    scroller.current?.scrollTo({ y: Math.max(above + row + BASKET_ROW - height, 0), animated: false });
  };

  return {
    scroller,
    onScrollerLayout: ({ nativeEvent }: LayoutChangeEvent) => move({ height: nativeEvent.layout.height }),
    /** Of what stands above the list. */
    onHeadLayout: ({ nativeEvent }: LayoutChangeEvent) => move({ above: nativeEvent.layout.height }),
    /** Gets the row's top within the list. */
    onFocus: (row: number) => move({ row }),
  };
}
