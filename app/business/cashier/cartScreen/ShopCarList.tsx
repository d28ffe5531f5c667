/*
 * Draws the cart's goods as a header, a divider and one row for each line, or a notice when there
 * are none. Columns, row count and row texts are all taken from one deferred copy of the list, so
 * they agree with each other. Rows are mounted up to a limit, and a spacer stands for the rest. A
 * tap comes back as a place in the list, which is looked up in that same copy before the caller's
 * handler gets the line.
 */
import { useCallback, useDeferredValue, useMemo } from 'react';
import { View } from 'react-native';
import type { InSaleBatch } from '@/business/stock/models';
import { DividerLine } from '@/common/component/display/DividerLine';
import { useDrawnRows } from '@/common/component/listView/useDrawnRows';
import type { CashType } from '@/core/CashType';
import { useLatest } from '@/core/useLatest';
import type { ShopGoodsModel } from '../cart/state';
import { createCartColumns, LOWEST_ROW, showsTradeFee } from './cartColumns';
import { ShopCarListEmpty } from './ShopCarListEmpty';
import { ShopCarListHeader } from './ShopCarListHeader';
import { ShopCarListItemView } from './ShopCarListItemView';
import { showBatchSelectPopup } from './showBatchSelectPopup';

export interface ShopCarListProps {
  modelList: readonly ShopGoodsModel[];
  memoNo?: string;
  orderType?: number;
  cashType?: CashType;
  add: () => void;
  update: (line: ShopGoodsModel) => void;
  delete: (line: ShopGoodsModel) => void;
  onBatchChange: (line: ShopGoodsModel, batch: InSaleBatch) => void;
}

/** The goods in the cart. */
export function ShopCarList(props: ShopCarListProps) {
  const { memoNo, orderType, cashType, add } = props;
  // After a deletion every row below shows another line: a slow phone draws them while it answers to taps.
  const modelList = useDeferredValue(props.modelList);
  const hasTradeFee = showsTradeFee(modelList);
  // The rows compare this array by identity, so it is made anew only when the fee column comes or
  // goes; a new array on every render would redraw them all.
  const columns = useMemo(() => createCartColumns(hasTradeFee), [hasTradeFee]);
  const isEmpty = modelList.length === 0;
  // With 50 lines and 20 drawn, the spacer at the end is 30 times LOWEST_ROW high.
  const drawn = useDrawnRows(modelList.length);

  // A tap means the line that is on show.
  const latest = useLatest({ ...props, modelList });
  // Without dependencies these handlers keep one identity, which lets unchanged rows skip drawing.
  // They read the list and the caller's handlers through the ref at the time of the tap.
  const update = useCallback((index: number) => latest.current.update(latest.current.modelList[index]), []);
  const remove = useCallback((index: number) => latest.current.delete(latest.current.modelList[index]), []);
  const chooseBatch = useCallback(
    (index: number) =>
      showBatchSelectPopup(latest.current.modelList[index], (line, batch) =>
        latest.current.onBatchChange(line, batch),
      ),
    [],
  );

  return (
    <>
      <ShopCarListHeader columns={columns} isEmpty={isEmpty} memoNo={memoNo} onClick={add} />
      <DividerLine />
      {isEmpty && <ShopCarListEmpty onClick={add} />}
      {modelList.slice(0, drawn).map((line, index) => (
        <ShopCarListItemView
          // biome-ignore lint/suspicious/noArrayIndexKey: every pricing gives the lines new ids, their places stay
          key={index}
          columns={columns}
          model={line}
          index={index}
          orderType={orderType}
          cashType={cashType}
          update={update}
          remove={remove}
          chooseBatch={chooseBatch}
        />
      ))}
      {drawn < modelList.length && <View style={{ height: (modelList.length - drawn) * LOWEST_ROW }} />}
    </>
  );
}
