/*
 * Sorts a list of goods by a sorter the user picks in a popup, and remembers the pick in the notes
 * under a key made of list, person and stall. A pick goes into the state, which sorts anew, and
 * into the notes, which the next mount reads.
 */
import { useMemo, useState } from 'react';
import { showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { goodsSorterArray } from '@/core/constants';
import { getOwner } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import { UnitSelectPopup } from '../goods/units/UnitSelectPopup';
import { type GoodsSorter, type StockedGoods, sortByStock } from './sortByStock';

const keyOf = (list: string): string => {
  const { personId, stallId } = getOwner();
  return `${list}_${personId}_${stallId}`;
};

/**
 * A stored text counts only if `goodsSorterArray` lists it. Anything else becomes '', which means
 * unsorted.
 */
const readSorter = (key: string): GoodsSorter =>
  goodsSorterArray.find(({ unitKey }) => unitKey === notes.getText(key))?.unitKey ?? '';

/** The order in which goods are looked at: each person has one for each list. */
export function useGoodsOrder<Row extends StockedGoods>(list: string, goods: readonly Row[]) {
  const key = keyOf(list);
  // Read on the first render only: another `list` on the same mounted component changes the key
  // but keeps the sorter.
  const [sorter, setSorter] = useState(() => readSorter(key));
  // Sorts again when `goods` is another array, so callers should pass the same one while nothing
  // has changed.
  const shown = useMemo(() => sortByStock(goods, sorter), [goods, sorter]);
  const choose = () =>
    showPopupWithContent(
      <UnitSelectPopup
        title="货品排序"
        data={goodsSorterArray}
        value={{ unitKey: sorter }}
        onClick={({ unitKey }) => {
          setSorter(unitKey);
          notes.setText(key, unitKey);
        }}
      />,
    );
  return { shown, isSorted: sorter !== '', choose };
}
