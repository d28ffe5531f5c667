/*
 * Plays random sequences of cashier moves on a test counter, loses the answers to some requests,
 * and compares three counts of pieces at the end. `entered` follows what goes into the cart,
 * `told` what the cashier hears about, and the third is read from the orders and memo orders in
 * the backend's books. Each seed runs twice, with repeated tokens accepted or refused. The moves
 * share the cart, the token and the counts, so one is awaited before the next begins.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { CashType } from '@/core/CashType';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openTestPages } from '@/testing/openTestPages';
import { dice } from '../../../../backend/testing/testDice';
import { ShopAction } from '../cart/ShopAction';
import { CashAction } from './CashAction';
import { type CheckoutRecord, gatheringCashierRequest } from './checkoutRequests';
import { settledOrderOf } from './createCashOrder';
import { type OpenSale, openSale } from './openSale';

// Whatever answers get lost between the cart and the paid order, and however the cashier goes on after that: all goods
// that were entered are sold, or in a memo order, once.

jest.spyOn(Toast, 'show').mockImplementation();
const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
const ROUNDS = Number(process.env.ROUNDS ?? 10);

const countPieces = (records: { calculationItemList: { saleNumber?: unknown }[] }[]): number =>
  records
    .flatMap(({ calculationItemList }) => calculationItemList)
    .reduce((sum, { saleNumber }) => sum + Number(saleNumber), 0);

/** Some backends write an unpaid order anew when its token comes again, others only say that it exists. */
function refuseRepetitions({ backend, books }: Counter): void {
  // The books are searched before the request is passed on: a first submission isn't in them yet
  // and goes through, a second one with the same token gets code 1001. Earlier tokens count too.
  const answer = backend.fetch;
  backend.fetch = (request) => {
    const token = request.headers.get('idempotentToken') ?? '';
    const isRepeated = [...books.orders.values(), ...books.memos.values()].some(
      ({ idempotentToken, earlierTokens }) => [idempotentToken, ...earlierTokens].includes(token),
    );
    const isOrder = /order\/(memo\/)?add$/.test(request.url);
    return isOrder && isRepeated ? Response.json({ code: 1001, msg: '订单已存在' }) : answer(request);
  };
}

test.each(
  [...Array(ROUNDS).keys()].flatMap((seed) => [
    { seed, isStrict: false },
    { seed, isStrict: true },
  ]),
)('lost answers $seed, repetitions refused: $isStrict', async ({ seed, isStrict }) => {
  const roll = dice(seed + 1);
  let now = Date.now();
  const counter = await openCounter();
  // Each reading is a millisecond later than the one before, so no two are equal however fast the
  // moves run.
  jest.spyOn(Date, 'now').mockImplementation(() => ++now);
  if (isStrict) refuseRepetitions(counter);
  const steps: string[] = [];
  /** Pieces that went into the cart, and those that the cashier was told to be sold or in a memo order. */
  let [entered, told] = [0, 0];
  // Stays the same until a new cart screen or a restart, so a cart that has changed meanwhile may
  // be sent with a token already used.
  let token = await counter.token();

  const held = () => counter.lines().reduce((sum, { saleNumber }) => sum + Number(saleNumber), 0);
  const mayLose = (path: string) => {
    if (roll(3) > 0) return;
    steps.push('lose');
    counter.disturb(path, loseAnswer);
  };
  const finish = (record: CheckoutRecord, sale: OpenSale) => {
    // Counted before the success is dispatched, since the cart is emptied by it.
    told += held();
    const page = openTestPages('CashHome', 'ShopCar', 'Gathering').topProps({});
    counter.store.dispatch(CashAction.gatheringSuccess(record, CashType.cash, () => {}, page, sale));
  };
  // What the cart held at the last checkout that brought no success; the backend may have booked
  // it all the same.
  let paidUnheard = 0;
  /** The cashier hears that some of the goods were paid for, and takes everything out. */
  const clearPaid = () => {
    if (!String(tip.mock.lastCall?.[0].message).includes('移除已收银的货品')) return;
    // With 5 pieces paid unheard and 2 added since, `entered` is 7 and the cart holds 7: 7 + 5 - 7
    // leaves 5. The 2 are thrown out with the rest and must not be expected in the books.
    entered += paidUnheard - held();
    told += paidUnheard;
    counter.store.dispatch(ShopAction.cleanShop());
  };

  const pay = async () => {
    const { cash } = counter.store.getState();
    const sale = counter.store.dispatch(openSale());
    const amount = cash.orderDynamicShowAmount ?? 0;
    mayLose('order/v640/normalCashier');
    const params = {
      isCredit: false,
      orderNoList: cash.orderNoList ?? [],
      speechAmount: amount,
      buyerUid: 0,
      buyerName: '',
      discountAmount: 0,
      overchargeAmount: 0,
      basketVoList: [],
      payMethodAmountList: [{ payMethod: 1, amount }],
      replenishCreateTime: null,
    };
    await gatheringCashierRequest(params, '', cash.idempotentToken, (isPaid, record) => {
      if (isPaid) finish(record, sale);
      else paidUnheard = held();
    });
  };

  const moves = {
    add: async () => {
      const before = held();
      // The count grows by what the cart really gained, not by the number asked for.
      await counter.add(['苹果', '胡萝卜'][roll(2)], 1 + roll(3));
      entered += held() - before;
    },
    memo: async () => {
      // Read now, because `memoCreate` cleans the cart before it calls back.
      const pieces = held();
      mayLose('order/memo/add');
      const create = CashAction.memoCreate(token, (orderNo) => {
        if (orderNo) told += pieces;
        else clearPaid();
      });
      await counter.store.dispatch(create);
    },
    order: async () => {
      const sale = counter.store.dispatch(openSale());
      mayLose('order/add');
      let canPay = false;
      const create = CashAction.createCashOrder(token, (isReady, reply) => {
        // The reply may show that the order has been paid already; then the sale ends here without
        // another checkout.
        const settled = settledOrderOf(reply);
        if (settled) finish(settled, sale);
        else if (isReady) canPay = true;
        else clearPaid();
      });
      await counter.store.dispatch(create);
      // After a lost answer the cashier tries again, or goes back to the cart.
      while (canPay && held() > 0) {
        await pay();
        // Going back leaves the goods in the cart, maybe paid for, and later moves have to cope
        // with that.
        canPay = roll(2) > 0;
      }
    },
    newCartScreen: async () => {
      token = await counter.token();
    },
    restart: async () => {
      await counter.restart();
      token = await counter.token();
    },
  };
  const names = ['add', 'add', 'memo', 'order', 'order', 'newCartScreen', 'restart'] as const;
  // After 40 steps only orders follow, until the cart is empty: pieces left in it would be in
  // `entered` but not in the books.
  for (let step = 0; step < 40 || held() > 0; step += 1) {
    const name = held() > 0 ? (step < 40 ? names[roll(names.length)] : 'order') : 'add';
    steps.push(name);
    // Otherwise `clearPaid` could take the message of an earlier move for an answer to this one.
    tip.mockClear();
    await moves[name]();
  }

  const orders = [...counter.books.orders.values()];
  const pieces = countPieces([...orders, ...counter.books.memos.values()]);
  // The steps stand on both sides so that a failure prints the moves that led to it.
  expect({ steps, pieces, told, unpaid: orders.filter(({ checkout }) => !checkout) }).toEqual({
    steps,
    pieces: entered,
    told: entered,
    unpaid: [],
  });
});
