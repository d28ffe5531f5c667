import { useMemo, useState } from 'react';
import { showPopupWithContent } from '../../../common/component/popup/showPopupWithContent';
import type { Id } from '../../../core/api/types';
import { goodsSorterArray } from '../../../core/constants';
import { appActionTypes } from '../../../login/appActionTypes';
import { getOwner } from '../../../login/getLocalStorageKey';
import { notes } from '../../../platform/notes';
import { UnitSelectPopup } from '../../goods/units/UnitSelectPopup';
import type { StorageDetailGoods } from '../models';
import { type GoodsSorter, sortByStock } from '../sortByStock';

const keyOf = (batchId: Id): string => {
  const { personId, stallId } = getOwner();
  return `${appActionTypes.SORT_BATCH_GOOS_KEY}_${batchId}_${personId}_${stallId}`;
};

const readSorter = (key: string): GoodsSorter =>
  goodsSorterArray.find(({ unitKey }) => unitKey === notes.getText(key))?.unitKey ?? '';

/** The order in which a batch's goods are looked at: each person has one for each batch. */
export function useGoodsOrder(batchId: Id, goods: readonly StorageDetailGoods[]) {
  const key = keyOf(batchId);
  const [sorter, setSorter] = useState(() => readSorter(key));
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
