import { ORDER_TYPE } from '@/core/constants';
import { groupBy } from '@/core/groupBy';
import { booksOf, type Call } from '../call';
import { sumOf } from '../common/sumOf';
import { findGoods } from '../goods/findGoods';
import { linesToPrint } from '../printing/cartToPrint';

/** Lists come as texts; one that is missing or empty asks for everything. */
const isAsked = (list: string | undefined, id: unknown): boolean =>
  !list || list.split(',').includes(String(id));

/** What stands in the open memo orders that the query asks for, goods by goods. */
export function sumMemos(call: Call) {
  const { buyerUid, buyerUidList, productIdList, categoryIdList, orderType } = call.query;
  const books = booksOf(call);
  const isMemo = !orderType || Number(orderType) === ORDER_TYPE.memo;
  const memos = [...books.memos.values()].filter(
    (memo) => isMemo && isAsked(buyerUid, memo.buyerUid) && isAsked(buyerUidList, memo.buyerUid),
  );
  const lines = memos.flatMap((memo) => {
    const calculationItemList = memo.calculationItemList.filter((line) => {
      const goods = findGoods(books, line);
      return isAsked(productIdList, goods?.productId) && isAsked(categoryIdList, goods?.categoryId);
    });
    return linesToPrint(call, { ...memo, calculationItemList });
  });
  return {
    memos,
    goods: [...groupBy(lines, ({ goodsAttrName }) => goodsAttrName)].map(([name, same]) => {
      const [{ numberUnit, productWeightUnit }] = same;
      const count = sumOf(same, ({ saleNumber }) => Number(saleNumber));
      const weight = sumOf(same, ({ saleWeight }) => Number(saleWeight));
      return {
        name,
        // Loose goods have no pieces, and what is still to be weighed has no weight.
        count: count && `${count}${numberUnit}`,
        weight: weight && `${weight}${productWeightUnit}`,
        amount: sumOf(same, ({ goodsAmount }) => Number(goodsAmount)),
      };
    }),
    amount: sumOf(lines, ({ goodsAmount }) => Number(goodsAmount)),
  };
}
