import type { CashGoods } from '@/core/api/cashierApi';
import type { Maybe } from '@/core/api/types';
import { isSameKey } from '@/login/config/roleGroup';
import type { ShopGoodsModel } from '../cart/state';

type Fees = Pick<CashGoods, 'tradeFee' | 'billFee' | 'packFee' | 'iceWeight'>;

interface CounterGoods extends Fees, Pick<CashGoods, 'headId' | 'batchItemId' | 'batchId'> {
  productResultVOList?: Maybe<readonly CounterGoods[]>;
}

/**
 * What the goods of a line ask for beside their price, each for one piece. The line itself doesn't know: its fees of these
 * names are those of all its pieces.
 */
export function ownFeesOf(
  { batchItemId, batchId }: ShopGoodsModel,
  goodsList: readonly CounterGoods[] = [],
): Fees {
  const own = goodsList
    .flatMap((goods) => (goods.headId ? (goods.productResultVOList ?? []) : [goods]))
    .find(
      (goods) => isSameKey(goods.batchItemId, batchItemId) && isSameKey(goods.batchId || 0, batchId || 0),
    );
  const { tradeFee = 0, billFee = 0, packFee = 0, iceWeight = 0 } = own ?? {};
  return { tradeFee, billFee, packFee, iceWeight };
}
