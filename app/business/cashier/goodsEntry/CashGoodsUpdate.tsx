import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppStore } from '@/core/store/hooks';
import type { RootState } from '@/core/store/types';
import { ShopAction } from '../cart/ShopAction';
import type { ShopGoodsModel } from '../cart/state';
import { type EntryChoices, GoodsEntry, unitOf } from './GoodsEntry';
import { GoodsEntryPage } from './GoodsEntryPage';
import { ownFeesOf } from './ownFees';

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

function openLine(line: ShopGoodsModel, choices: EntryChoices, { shop, audioCash }: RootState) {
  const entry = new GoodsEntry({ ...line }, unitOf(line), choices, shop.cashType);
  const { productInputInfoList = [], calculationKey } = line;
  if (productInputInfoList.length > 0) {
    entry.restore(productInputInfoList, calculationKey, {
      costUnitPrice: line.returnPurchaseUnitPrice,
      purchaseUnitType: line.returnPurchaseUnitType,
      unitKey: line.returnUnitKey,
    });
  }
  // Another rule may ask for a fee that this line was sold without.
  Object.assign(entry.goods, ownFeesOf(line, audioCash.allGoodsList));
  return entry;
}

/** Corrects one line of the cart. The cart keeps its own until the backend has priced the new one. */
export function CashGoodsUpdate(props: ScreenProps<'CashGoodsUpdate'>) {
  const { goods, callBack, ...choices } = props.route.params;
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const [entry] = useState(() => openLine(goods, choices, getState()));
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
