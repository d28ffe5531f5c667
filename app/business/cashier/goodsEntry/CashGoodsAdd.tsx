/*
 * Builds one goods entry from the route's parameters, hands it to the entry page for editing and
 * adds it to the cart on commit. On a truck scale the lines form a chain: the gross weight kept
 * after one line becomes the tare of the next. The buyer's last price is looked up separately, in
 * prepare, and written into the same cells that the page edits.
 */
import { useState } from 'react';
import type { CashGoodsUnit } from '@/core/api/cashierApi';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { fetchGoodsArrayWithGoods } from '../cart/contentMap';
import {
  fetchGrossWeightValueWithItemList,
  fetchItemWithKey,
  setTareWeightValueWithItemList,
} from '../cart/goodsEditItemUtil';
import { type EnteredGoods, getLastGoodsGrossWeight, setLastGoodsGrossWeight } from '../cart/goodsInputItems';
import { ShopAction } from '../cart/ShopAction';
import { getLastBuyerPriceFromStorage } from '../checkout/lastPrice';
import { type EntryChoices, GoodsEntry } from './GoodsEntry';
import { GoodsEntryPage } from './GoodsEntryPage';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    CashGoodsAdd: CashGoodsAddParams;
  }
}

export interface CashGoodsAddParams extends EntryChoices {
  goods: EnteredGoods;
  /** The unit that split packs were tapped in. */
  unit?: CashGoodsUnit | null;
  /** Runs once the line is in the cart. */
  callBack?: () => void;
}

/** Takes one goods line at the counter. */
export function CashGoodsAdd(props: ScreenProps<'CashGoodsAdd'>) {
  const { goods, unit = null, callBack, ...choices } = props.route.params;
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { isEmpty, cashType } = useAppSelector(({ shop }) => shop);
  const buyerId = useAppSelector(({ cash }) => cash.buyer.buyerId ?? 0);
  const isTruckWeighed = configManager.getEnableTruckWeight(Number(goods.packKind));

  // The initializer runs once, so the entry survives redraws and is changed in place. Later
  // changes of the cart or the sale type don't rebuild it.
  const [entry] = useState(() => {
    // The unit name goes onto a copy, so that the goods object in the route's parameters stays as
    // it was.
    const copy = { ...goods, ...(unit ? { unitName: unit.unitName } : undefined) };
    const created = new GoodsEntry(copy, unit, choices, cashType);
    // What the truck weighed with the last goods is what it weighs without these.
    if (!isEmpty && isTruckWeighed) setTareWeightValueWithItemList(created.cells, getLastGoodsGrossWeight());
    return created;
  });

  /** The price that the buyer paid last. */
  const prepare = async (): Promise<boolean> => {
    // False means that no price was written: the setting is off, it is a return, no buyer is
    // chosen, or no price is known.
    if (!configManager.getAutoSetBuyerLastPrice() || entry.isReturn || !(buyerId > 0)) return false;
    const { batchItemId, extend3 } = entry.goods;
    const price = await getLastBuyerPriceFromStorage({ batchItemId, extend3, unitKey: unit?.key }, buyerId);
    if (price === null) return false;
    // Null was sorted out above, so a stored price of 0 is a known price and is written as 0.
    fetchItemWithKey(entry.cells, 'unitPrice').value = price || 0;
    return true;
  };

  // With a gross weight of 5000 on this line, the next one weighed on the truck starts with a tare
  // of 5000. A line without a gross weight keeps the earlier figure, and goods that aren't weighed
  // on the truck reset it to 0.
  const keepGrossWeight = () => {
    if (!isTruckWeighed) setLastGoodsGrossWeight(0);
    else {
      setLastGoodsGrossWeight(fetchGrossWeightValueWithItemList(entry.cells) || getLastGoodsGrossWeight());
    }
  };

  return (
    <GoodsEntryPage
      page={props}
      entry={entry}
      prepare={prepare}
      commit={({ goods: copy, cells, ruleId }, onSuccess) => {
        // Reads the cart through getState at the time of the call, since values captured at
        // drawing would predate the addition. onSuccess runs whether or not the line is found
        // there.
        const onAdded = () => {
          // What was refused isn't on the truck, also if the cashier has gone on without it.
          if (fetchGoodsArrayWithGoods(getState().shop.contentMap, copy)) keepGrossWeight();
          onSuccess();
        };
        void dispatch(ShopAction.addGoods(copy, cells, ruleId, onAdded));
      }}
      onCommitted={callBack}
    />
  );
}
