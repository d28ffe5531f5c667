import { memo, useEffect, useState } from 'react';
import { CashSearchBar, type CashSearchBarProps } from './CashSearchBar';
import { GridButtons } from './GridButtons';
import type { GridGoods } from './goodsList';
import { recommendedKeys } from './recommendedKeys';

export interface GridSearchBarProps
  extends Pick<CashSearchBarProps, 'defaultValue' | 'placeholder' | 'onSearch' | 'cancel'> {
  /** All goods of the grid. Without them the bar has no keys, and nothing stands beside it. */
  goods?: readonly GridGoods[];
}

/** The goods themselves come first. */
const KEYS_DELAY = 200;

/** The search field of the goods, with keys for the names that are there. */
export const GridSearchBar = memo(function GridSearchBar({ goods, ...bar }: GridSearchBarProps) {
  const [keys, setKeys] = useState<string[]>();
  useEffect(() => {
    if (!goods) return;
    const timer = setTimeout(
      () => setKeys(recommendedKeys(goods.map(({ productName }) => productName))),
      KEYS_DELAY,
    );
    return () => clearTimeout(timer);
  }, [goods]);
  return <CashSearchBar {...bar} data={keys} rightItem={goods && <GridButtons />} />;
});
