import { ORDER_TYPE } from '../../app/core/constants';
import { booksOf, type Call } from '../call';
import { sumOf } from '../common/sumOf';
import { findGoods } from '../goods/findGoods';
import { linesToPrint } from './cartToPrint';
import type { PlainRow } from './PlainRow';

/** Lists come as texts; one that is missing or empty asks for everything. */
const isAsked = (list: string | undefined, id: unknown): boolean =>
  !list || list.split(',').includes(String(id));

/** What stands in the open memo orders that the query asks for, goods by goods. */
export function layOutStatistics(call: Call): PlainRow[] {
  const { buyerUid, buyerUidList, productIdList, categoryIdList, orderType } = call.query;
  const books = booksOf(call);
  const isMemo = !orderType || Number(orderType) === ORDER_TYPE.memo;
  const asked = [...books.memos.values()].filter(
    (memo) => isMemo && isAsked(buyerUid, memo.buyerUid) && isAsked(buyerUidList, memo.buyerUid),
  );
  const lines = asked.flatMap((memo) => {
    const calculationItemList = memo.calculationItemList.filter((line) => {
      const goods = findGoods(books, line);
      return isAsked(productIdList, goods?.productId) && isAsked(categoryIdList, goods?.categoryId);
    });
    return linesToPrint(call, { ...memo, calculationItemList });
  });
  const names = [...new Set(lines.map(({ goodsAttrName }) => goodsAttrName))];
  const buyers = [...new Set(asked.map(({ buyerName }) => buyerName))];
  return [
    { text: '码单统计', look: 'title' },
    { text: `买家：${buyers.join('、')}` },
    { text: '', look: 'rule' },
    ...names.map((name): PlainRow => {
      const same = lines.filter(({ goodsAttrName }) => goodsAttrName === name);
      const [{ numberUnit, productWeightUnit }] = same;
      const count = sumOf(same, ({ saleNumber }) => Number(saleNumber));
      const weight = sumOf(same, ({ saleWeight }) => Number(saleWeight));
      const amount = sumOf(same, ({ goodsAmount }) => Number(goodsAmount));
      return { text: `${name}  ${count}${numberUnit}  ${weight}${productWeightUnit}`, end: `${amount}元` };
    }),
    { text: '', look: 'rule' },
    { text: `码单：${asked.length}张`, end: `${sumOf(lines, ({ goodsAmount }) => Number(goodsAmount))}元` },
  ];
}
