/*
 * Holds the memo order that is being completed, and the actions that edit it. Both are made once
 * and outlive redrawing, so the actions read the lines and modes through `current` when they are
 * called. An edit builds a new list and a new record instead of writing into the old ones.
 */
import { useState } from 'react';
import { showBatchSelectPopup } from '@/business/cashier/cartScreen/showBatchSelectPopup';
import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import {
  checkAndHiddenPopup,
  showNormalPopupWithContent,
} from '@/common/component/popup/showPopupWithContent';
import type { MemoReplenishItem } from '@/core/api/memoApi';
import { useLatest } from '@/core/useLatest';
import { onBatchChange } from './batches';
import { changeFigure, type FigureKey, type TypingModes } from './changeFigure';
import { LiveValue } from './LiveValue';
import { emptyDetail, getAllChecked } from './readDetail';
import { WeightEditPopup } from './WeightEditPopup';

/** What can be done to the lines of a memo order. The same functions at each drawing. */
export interface CompletionActions {
  onChangeInputValue: (text: string, row: number, key: FigureKey) => void;
  showWeightModal: (row: number) => void;
  showBatchModal: (row: number) => void;
  packStatusChecked: (row: number) => void;
  packAll: () => void;
}

/** The memo order that is being completed. */
export function useCompletion(modes: TypingModes) {
  // The actions are built at the first drawing; using modes directly would tie them to the
  // switches as they stood then.
  const latestModes = useLatest(modes);
  const [detail] = useState(() => new LiveValue(emptyDetail));

  const [actions] = useState<CompletionActions>(() => {
    const changeItem = (row: number, edit: (item: MemoReplenishItem) => MemoReplenishItem) =>
      detail.change((before) => {
        // A line is found by its place in the list, and the other lines stay the same objects. A
        // row outside the list changes nothing.
        const itemList = before.itemList.map((item, index) => (index === row ? edit(item) : item));
        return { ...before, itemList };
      });
    return {
      onChangeInputValue: (text, row, key) =>
        changeItem(row, (item) => changeFigure(item, key, text, latestModes.current)),
      showWeightModal: (row) =>
        showNormalPopupWithContent(
          <WeightEditPopup
            good={detail.current.itemList[row]}
            enableTrunk={latestModes.current.isTruckOn}
            enableNonFixedProductSupportPackWeight={latestModes.current.isAverageOn}
            onChange={(good) => {
              // What the popup hands back replaces the whole line, not just its weights.
              changeItem(row, () => good);
              checkAndHiddenPopup();
            }}
          />,
        ),
      // The batch goes into the line as it is when the batch is picked, not as it was when the
      // popup opened.
      showBatchModal: (row) =>
        showBatchSelectPopup(detail.current.itemList[row], (_, batch) =>
          changeItem(row, (item) => onBatchChange(item, batch)),
        ),
      packStatusChecked: (row) => {
        changeItem(row, (item) => ({ ...item, packStatus: !isOn(item.packStatus) }));
        // Has to follow the change of the line, because it counts the new tick.
        detail.change((before) => ({ ...before, packStatus: getAllChecked(before) }));
      },
      packAll: () =>
        detail.change((before) => {
          // With two of three lines packed, a tap packs all three; the next tap unpacks them all.
          const packStatus = !getAllChecked(before);
          const itemList = before.itemList.map((item) => ({ ...item, packStatus }));
          return { ...before, packStatus, itemList };
        }),
    };
  });

  return { detail, actions };
}
