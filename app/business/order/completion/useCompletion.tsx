import { useState } from 'react';
import {
  checkAndHiddenPopup,
  showNormalPopupWithContent,
} from '../../../common/component/popup/showPopupWithContent';
import type { MemoReplenishItem } from '../../../core/api/memoApi';
import { useLatest } from '../../../core/useLatest';
import { showBatchSelectPopup } from '../../cashier/cartScreen/showBatchSelectPopup';
import { isOn } from '../rows/orderRowTexts';
import { onBatchChange } from './batches';
import type { RowActions } from './CompletionRow';
import { changeFigure, type TypingModes } from './changeFigure';
import { type CompletionDetail, emptyDetail, getAllChecked } from './readDetail';
import { useLiveState } from './useLiveState';
import { WeightEditPopup } from './WeightEditPopup';
import { getWeighingCells, type WeighingCells } from './weighing';

/** The memo order that is being completed, and what can be done to its lines. */
export function useCompletion(modes: TypingModes) {
  const [detail, change, live] = useLiveState(emptyDetail);
  const [cells, setCells] = useState<WeighingCells[]>([]);
  /** Something was typed into the table. */
  const [hasChange, setHasChange] = useState(false);
  const latestModes = useLatest(modes);

  const setDetail = (loaded: CompletionDetail) => {
    change(() => loaded);
    setCells(loaded.itemList.map(getWeighingCells));
  };

  const [actions] = useState<RowActions>(() => {
    const changeItem = (row: number, edit: (item: MemoReplenishItem) => MemoReplenishItem) =>
      change((before) => {
        const itemList = before.itemList.map((item, index) => (index === row ? edit(item) : item));
        return { ...before, itemList };
      });
    return {
      onChangeInputValue: (text, row, key) => {
        changeItem(row, (item) => changeFigure(item, key, text, latestModes.current));
        setHasChange(true);
      },
      showWeightModal: (row) =>
        showNormalPopupWithContent(
          <WeightEditPopup
            good={live.current.itemList[row]}
            enableTrunk={latestModes.current.isTruckOn}
            enableNonFixedProductSupportPackWeight={latestModes.current.isAverageOn}
            onChange={(good) => {
              changeItem(row, () => good);
              checkAndHiddenPopup();
            }}
          />,
        ),
      showBatchModal: (row) =>
        showBatchSelectPopup(live.current.itemList[row], (_, batch) =>
          changeItem(row, (item) => onBatchChange(item, batch)),
        ),
      packStatusChecked: (row) => {
        changeItem(row, (item) => ({ ...item, packStatus: !isOn(item.packStatus) }));
        change((before) => ({ ...before, packStatus: getAllChecked(before) }));
      },
    };
  });

  const packAll = () =>
    change((before) => {
      const packStatus = !getAllChecked(before);
      return { ...before, packStatus, itemList: before.itemList.map((item) => ({ ...item, packStatus })) };
    });

  return { detail, live, cells, hasChange, setDetail, actions, packAll };
}
