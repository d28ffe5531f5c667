/*
 * Lists the memo orders that `sumMemos` picks for a call: buyers on top, a row for each sum of
 * goods, and the overall total last.
 */
import type { Call } from '../call';
import { sumMemos } from '../memos/sumMemos';
import type { PlainRow } from './PlainRow';

export function layOutStatistics(call: Call): PlainRow[] {
  const { memos, goods, amount } = sumMemos(call);
  // A buyer with several memos is named once.
  const buyers = [...new Set(memos.map(({ buyerName }) => buyerName))];
  return [
    { text: '码单统计', look: 'title' },
    { text: `买家：${buyers.join('、')}` },
    { text: '', look: 'rule' },
    ...goods.map(
      ({ name, count, weight, amount: sum }): PlainRow => ({
        text: [name, count, weight].filter(Boolean).join('  '),
        end: `${sum}元`,
      }),
    ),
    { text: '', look: 'rule' },
    { text: `码单：${memos.length}张`, end: `${amount}元` },
  ];
}
