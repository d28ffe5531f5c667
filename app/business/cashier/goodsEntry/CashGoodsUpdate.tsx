import { useState } from 'react';
import type { CashType } from '@/core/CashType';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ShopAction } from '../cart/ShopAction';
import type { ShopGoodsModel } from '../cart/state';
import { type EntryChoices, GoodsEntry, unitOf } from './GoodsEntry';
import { GoodsEntryPage } from './GoodsEntryPage';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    CashGoodsUpdate: CashGoodsUpdateParams;
  }
}

export interface CashGoodsUpdateParams extends EntryChoices {
  /** The line as the cart holds it. */
  goods: ShopGoodsModel;
  callBack?: () => void;
}

function openLine(line: ShopGoodsModel, choices: EntryChoices, cashType?: CashType) {
  const entry = new GoodsEntry({ ...line }, unitOf(line), choices, cashType);
  const { productInputInfoList = [], calculationKey } = line;
  if (productInputInfoList.length > 0) {
    entry.restore(productInputInfoList, calculationKey, {
      costUnitPrice: line.returnPurchaseUnitPrice,
      purchaseUnitType: line.returnPurchaseUnitType,
      unitKey: line.returnUnitKey,
    });
  }
  return entry;
}

/** Corrects one line of the cart. The cart keeps its own until the backend has priced the new one. */
export function CashGoodsUpdate(props: ScreenProps<'CashGoodsUpdate'>) {
  const { goods, callBack, ...choices } = props.route.params;
  const dispatch = useAppDispatch();
  const cashType = useAppSelector(({ shop }) => shop.cashType);
  const [entry] = useState(() => openLine(goods, choices, cashType));
  return (
    <GoodsEntryPage
      page={props}
      entry={entry}
      commit={({ goods: line, cells, ruleId }, onSuccess) =>
        dispatch(ShopAction.updateGoods(line, cells, ruleId, onSuccess))
      }
      onCommitted={callBack}
    />
  );
}
