import { useEffect, useState } from 'react';
import type { CashType } from '@/core/CashType';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppStore } from '@/core/store/hooks';
import { ShopAction } from '../cart/ShopAction';
import type { ShopGoodsModel } from '../cart/state';
import { refreshAllGoods } from '../grid/fetchGridGoods';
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
  const { getState } = useAppStore();
  const [entry] = useState(() => openLine(goods, choices, getState().shop.cashType));

  // Another rule may ask for a fee that this line was sold without.
  useEffect(() => {
    const allGoods = () => getState().audioCash.allGoodsList;
    const takeFees = () => void Object.assign(entry.goods, ownFeesOf(goods, allGoods()));
    takeFees();
    // Orders are changed without the counter, too, which loads all goods.
    if (!allGoods() && !entry.isReturn) void dispatch(refreshAllGoods()).then(takeFees);
  }, [dispatch, getState, entry, goods]);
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
