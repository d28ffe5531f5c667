/*
 * Lets two other people of the stall book things while a day is played. Both log in once; each
 * call of `act` then rolls who goes and what gets booked, through the small helpers above it. They
 * draw from the dice of the day, so an added or moved roll changes everything that follows.
 */
import type { Books } from '../../../../backend/books';
import type { Backend } from '../../../../backend/createBackend';
import { logIn } from '../../../../backend/testing/testClient';
import { createOrderWriter, pay } from '../../../../backend/testing/testStall';

type Dice = (sides: number) => number;

/** Others of the stall, on phones of their own and with a good network. */
export async function callColleagues({ fetch, state }: Backend, books: Books, roll: Dice) {
  // `fetch` is taken from the backend at this call, so a `Network` that replaces `backend.fetch`
  // afterwards doesn't lose what colleagues send.
  const helpless = { personId: 4, ...(await logIn({ fetch, state }, '13800000004')) };
  const cashier = { personId: 28, ...(await logIn({ fetch, state }, '13800000028')) };
  const { order, line, goodsNamed } = createOrderWriter(books);
  let tokens = 0;
  const nextToken = () => `colleague ${++tokens}`;

  const sell = async ({ ask }: typeof cashier) => {
    const goods = line(['苹果', '黄瓜', '胡萝卜'][roll(3)], { saleNumber: 1 + roll(3) });
    const { code, data } = await ask('POST saas order/add', order([goods], { cartId: nextToken() }));
    // A refused order leaves nothing to pay for, so the sale ends here.
    if (code !== 200) return;
    const { orderNo, orderSaleAmount } = data;
    await ask('POST saas order/v640/normalCashier', pay(orderSaleAmount, orderNo));
  };
  const count = ({ ask }: typeof cashier) => {
    const { batchItemId, batchId } = goodsNamed(['苹果', '草莓'][roll(2)]);
    const productList = [{ batchItemId, batchId, number: 5 + roll(90), remark: '' }];
    return ask(`POST saas stock/v782/${roll(2) ? 'takeStock' : 'lostStock'}`, { productList }, nextToken());
  };
  const sellTruckOut = async ({ ask }: typeof cashier) => {
    const open = books.batches.filter(({ closed }) => !closed);
    if (open.length > 0) await ask(`PUT saas batch/status/update/${open[roll(open.length)].id}/0`);
  };

  return {
    helpless,
    /** One of them books something. */
    async act(): Promise<void> {
      const one = roll(2) ? helpless : cashier;
      // With even dice, 1/5 of the calls hand over a shift, 4/5 × 1/8 = 1/10 sell a truck out,
      // 7/15 sell and 7/30 count stock.
      if (roll(5) === 0) await cashier.ask('POST main vrnStat/data/duty/handAccRecOpera', {}, nextToken());
      else if (roll(8) === 0) await sellTruckOut(one);
      else if (roll(3)) await sell(one);
      else await count(one);
    },
  };
}
