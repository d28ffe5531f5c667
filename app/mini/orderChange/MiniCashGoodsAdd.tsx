import { useState } from 'react';
import { fetchItemWithKey } from '@/business/cashier/cart/cells';
import type { EnteredGoods } from '@/business/cashier/cart/goodsInputItems';
import { ShopAction } from '@/business/cashier/cart/ShopAction';
import type { ShopGoodsModel } from '@/business/cashier/cart/state';
import { GoodsEntry, unitOf } from '@/business/cashier/goodsEntry/GoodsEntry';
import { GoodsEntryPage } from '@/business/cashier/goodsEntry/GoodsEntryPage';
import { bs } from '@/common/style/bs';
import type { Id, Maybe } from '@/core/api/types';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import { isSameKey } from '@/login/config/roleGroup';
import { notes } from '@/platform/notes';
import { getRuleKey } from '../goods/rememberedRule';

/** Goods of the picker, with the sale rule that was chosen for them last. */
interface PickedGoods extends EnteredGoods {
  calculationKey?: Maybe<Id>;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    MiniCashGoodsAdd: {
      /** A line of the cart is changed; goods of the picker are added. */
      goods: PickedGoods | ShopGoodsModel;
      /** The line is in the cart. */
      callBack?: () => void;
    };
  }
}

/** Keeps each sale rule that is chosen, for the next time. */
class RememberingEntry<Goods extends EnteredGoods> extends GoodsEntry<Goods> {
  override changeRule(ruleId: Id | undefined): void {
    notes.setText(getRuleKey(this.goods), String(ruleId));
    super.changeRule(ruleId);
  }
}

const isLine = (goods: PickedGoods | ShopGoodsModel): goods is ShopGoodsModel =>
  'productInputInfoList' in goods && goods.productInputInfoList !== undefined;

/** Without the weight of the truck, which nobody has asked for yet. */
function openLine(line: ShopGoodsModel) {
  const entry = new RememberingEntry({ ...line }, unitOf(line), {});
  entry.restore(line.productInputInfoList, line.calculationKey, {});
  // 累加 goes on from the sacks that were weighed.
  const { expression } = fetchItemWithKey(line.productInputInfoList, 'saleWeight');
  Object.assign(fetchItemWithKey(entry.cells, 'saleWeight'), { expression });
  return entry;
}

/** By the remembered rule. Without one, or if the stall has dropped it, goods are sold as everywhere else. */
function openGoods({ calculationKey, ...goods }: PickedGoods) {
  const isOffered = configManager
    .getRules(Number(goods.packKind))
    .some(({ id }) => isSameKey(id, calculationKey));
  return new RememberingEntry(isOffered ? { ...goods, calculateId: calculationKey } : goods, null, {});
}

/** Quantity, weight and price of one line of the order that is changed. */
export function MiniCashGoodsAdd(page: ScreenProps<'MiniCashGoodsAdd'>) {
  const { goods } = page.route.params;
  return isLine(goods) ? <LineEntry page={page} line={goods} /> : <NewEntry page={page} goods={goods} />;
}

interface EntryProps {
  page: ScreenProps<'MiniCashGoodsAdd'>;
}

const look = {
  /** The price already stands there: whoever sells by weight begins with the weight. */
  cellList: { clickItemByRule: true, hideBasket: true },
  style: bs.setPaddingTop(56),
};

function NewEntry({ page, goods }: EntryProps & { goods: PickedGoods }) {
  const dispatch = useAppDispatch();
  const [entry] = useState(() => openGoods(goods));
  return (
    <GoodsEntryPage
      page={page}
      entry={entry}
      {...look}
      commit={({ goods: copy, cells, ruleId }, onSuccess) =>
        dispatch(ShopAction.addGoods(copy, cells, ruleId, onSuccess))
      }
      picker="MiniCashProduct"
      onCommitted={page.route.params.callBack}
    />
  );
}

function LineEntry({ page, line }: EntryProps & { line: ShopGoodsModel }) {
  const dispatch = useAppDispatch();
  const [entry] = useState(() => openLine(line));
  return (
    <GoodsEntryPage
      page={page}
      entry={entry}
      {...look}
      commit={({ goods: copy, cells, ruleId }, onSuccess) =>
        dispatch(ShopAction.updateGoods(copy, cells, ruleId, onSuccess))
      }
      onCommitted={page.route.params.callBack}
    />
  );
}
