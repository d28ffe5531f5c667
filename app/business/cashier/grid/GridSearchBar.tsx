import { memo, useDeferredValue, useMemo } from 'react';
import { CashSearchBar, type CashSearchBarProps } from './CashSearchBar';
import { GridButtons } from './GridButtons';
import { type GridGoods, recommendedKeys } from './goodsList';

export interface GridSearchBarProps
  extends Pick<CashSearchBarProps, 'defaultValue' | 'placeholder' | 'onSearch' | 'cancel'> {
  /** All goods of the grid. Without them the bar has no keys, and nothing stands beside it. */
  goods?: readonly GridGoods[];
}

/** The search field of the goods, with keys for the names that are there. */
export const GridSearchBar = memo(function GridSearchBar({ goods, ...bar }: GridSearchBarProps) {
  // The goods themselves come first.
  const shown = useDeferredValue(goods);
  const keys = useMemo(() => shown && recommendedKeys(shown), [shown]);
  return <CashSearchBar {...bar} data={keys} rightItem={goods && <GridButtons />} />;
});
