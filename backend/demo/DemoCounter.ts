/*
 * Fills a demo stall with sales, corrections and waiting memo orders by calling the endpoint
 * handlers directly. Remainders of the index pick the buyer, the goods, the cashier and the way of
 * paying. `sell` hands back the cart and pay method of a sale, and `correct` needs them, with the
 * same index, to void, change or return it. Goods, buyers and staff are read once in the
 * constructor, so the books must be filled before.
 */
import { num } from '@/core/num';
import { DAY } from '../common/days';
import { allGoods } from '../goods/findGoods';
import { memoRoutes } from '../memos/memoRoutes';
import { orderRoutes } from '../orders/orderRoutes';
import { paymentRoutes } from '../orders/paymentRoutes';
import { voidOrder } from '../orders/voiding';
import type { JsonRecord } from '../protocol';
import type { Buyer, Goods } from '../records';
import { shopOrdersOf } from '../shop/shop';
import { isOffered } from '../stock/stock';
import { createLine } from './cartLine';
import type { DemoStall } from './DemoStall';
import type { Person } from './people';
import { spread } from './spread';

const CASH = 1;
const WECHAT = 2;

const remarks = ['', '', '', '早上六点前送到', '', '', '老客户，挑好的', ''];

/**
 * The part of the answer that is used here. `ask` casts to it without a check.
 */
interface Submitted {
  orderNo: string;
  orderSaleAmount: number;
}

/**
 * What `correct` needs to repeat a sale with changes and settle it in the same way.
 */
interface Sale {
  orderNo: string;
  cart: JsonRecord & { calculationItemList: JsonRecord[] };
  payMethod: number;
}

/** Where a demo stall has sold. The number of a sale decides on who bought what, and how it was paid. */
export class DemoCounter {
  private readonly goods: readonly Goods[];
  private readonly buyers: readonly Buyer[];
  /** They write memo orders, which somebody at the counter settles. */
  private readonly sellers: readonly Person[];
  /**
   * May be empty: the cashier is then undefined, and the stall's owner acts by default.
   */
  private readonly cashiers: readonly Person[];
  private readonly weightUnit: string;
  /** Whoever has ordered in the small shop last still waits. */
  private readonly waiting: Buyer | undefined;

  constructor(private readonly stall: DemoStall) {
    const { books, state, stallId } = stall;
    // Demo goods with a limited stock have storage type 2 and are left out, so these sales don't
    // use up their small numbers.
    this.goods = allGoods(books).filter(
      (one) => isOffered(one) && one.grades.length === 0 && one.storageType === 1,
    );
    this.buyers = [...books.buyersById.values()];
    this.sellers = stall.peopleAs('stall_saler', 'stall_supplier');
    this.cashiers = stall.peopleAs('stall_owner', 'stall_cashier', 'stall_sellGoods');
    this.weightUnit = state.configurations.get(stallId)?.config.weight_unit ?? '斤';
    this.waiting = shopOrdersOf(books)[0]?.buyer;
  }

  /**
   * Has to hold before anything is sold: with no goods the place in the list is NaN, and there is
   * nothing to make a line from.
   */
  canSell(): boolean {
    return this.goods.length > 0 && this.buyers.length > 0;
  }

  sell(index: number, time: number): Sale {
    const { stall } = this;
    const buyer = index % 4 === 1 ? undefined : this.buyerAt(index * 7);
    const cart = this.cartOf(index, buyer);
    // They take turns, each with a few buyers.
    const cashier = this.cashiers[Math.floor(index / 3) % this.cashiers.length];
    // The memo is written and taken out before the order is submitted, because the order carries
    // its number.
    const memo = index % 4 === 3 && !stall.isMinimal ? this.submitMemo(time, cart) : undefined;
    if (memo) this.takeOut(memo.orderNo, time, cashier);
    const order = { ...cart, strategyEnum: 'ADD_ORDER', orderNo: memo?.orderNo };
    const { orderNo, orderSaleAmount } = this.submit(time, order, cashier);
    // Cuts the amount to a whole number: 128.5 gets a discount of 0.5 and leaves 128 due. These
    // indexes are multiples of three, so it happens only to sales in cash.
    const discountAmount = index % 6 === 3 ? num.minus(orderSaleAmount, Math.floor(orderSaleAmount)) : 0;
    const due = num.minus(orderSaleAmount, discountAmount);
    // Every fifth order is owed, and every tenth in part.
    const isOwed = buyer && index % 5 === 2;
    // Index 12 pays nothing. Index 7 pays half, rounded down: 85 of 171. Index 17 would be owed
    // too, but has no buyer and so pays in full.
    const paid = !isOwed ? due : index % 10 === 2 ? 0 : Math.floor(due / 2);
    const payMethod = index % 3 === 0 ? CASH : WECHAT;
    const payment = { orderNo, payMethodAmountList: [{ payMethod, amount: paid }], discountAmount };
    stall.ask(paymentRoutes['POST saas order/v640/normalCashier'], time, payment, cashier);
    return { orderNo, cart, payMethod };
  }

  /** Some late sales are made void or changed soon after, and of some the first goods come back. */
  correct(index: number, time: number, { orderNo, cart, payMethod }: Sale): void {
    const { stall } = this;
    const order = stall.books.orders.get(orderNo);
    // Places 8, 13 and 18 of each twenty are 3 above a multiple of five, so none of the sales
    // corrected here was left owing.
    if (order && index % 20 === 18) voidOrder(stall.callAt(time), order);
    const [first, ...others] = cart.calculationItemList;
    const isReturn = index % 20 === 13 && !stall.isMinimal;
    if (!isReturn && index % 20 !== 8) return;
    // A return sends back the first line alone. A change sends the whole cart again, with the
    // first price raised by 1.
    const corrected = this.submit(time, {
      ...cart,
      calculationItemList: isReturn
        ? [first]
        : [{ ...first, unitPrice: num.plus(Number(first.unitPrice), 1) }, ...others],
      strategyEnum: isReturn ? 'RETURN_ORDER' : 'MODIFY_ORDER',
      originOrderNo: orderNo,
    });
    const pay = paymentRoutes[`POST saas order/${isReturn ? 'v650/returnCashier' : 'v640/modifyCashier'}`];
    stall.ask(pay, time, {
      orderNo: corrected.orderNo,
      payMethodAmountList: [{ payMethod, amount: corrected.orderSaleAmount }],
    });
  }

  /** A memo order that still waits. */
  writeMemo(index: number, time: number): void {
    const cart = this.cartOf(index, this.buyerAt(index * 3));
    // Some goods are weighed, or priced, later.
    const [first] = cart.calculationItemList;
    // Done before the memo is submitted, so that its amount is worked out without the missing
    // weight or price.
    if (index % 3 === 0) Object.assign(first, { saleWeight: 0, saleNumber: 0 });
    if (index % 3 === 1) first.unitPrice = 0;
    const { orderNo } = this.submitMemo(time, cart);
    const memo = this.stall.books.memos.get(orderNo);
    if (!memo) return;
    // Set on the stored memo itself, after the endpoint has created it.
    memo.isPacked = index % 4 === 2;
    if (index !== 1) return;
    memo.booking = { reserverPersonName: '赵经理', reserverPersonPhone: '13912345678', reserverTime: time };
    memo.deliveryTime = this.stall.now + DAY;
    // Whoever booked it has named the goods, and not the truck that they come with.
    const last = memo.calculationItemList.at(-1);
    if (last) Object.assign(last, { batchId: 0, supplierName: undefined, carNo: undefined });
  }

  private buyerAt(place: number): Buyer {
    // Moves on to the next buyer if this one still waits. A stall with a single buyer comes round
    // to the same one.
    const buyer = this.buyers[place % this.buyers.length];
    return buyer === this.waiting ? this.buyers[(place + 1) % this.buyers.length] : buyer;
  }

  private cartOf(index: number, buyer: Buyer | undefined): Sale['cart'] {
    const { stall, goods, sellers, weightUnit } = this;
    return {
      buyerUid: buyer?.personId ?? 0,
      calculationItemList: Array.from({ length: spread(index, 1, 4) }, (_, position) => {
        // Index 2 starts at place 10 and goes on to 21, 32 and 43, round the end of the list. In a
        // list of 11 goods the lines would all name the same.
        const sold = goods[(index * 5 + position * 11) % goods.length];
        // Goods kept by category have batch 0 and find none here; their line then names no
        // supplier or truck.
        const batch = stall.books.batches.find(({ id }) => id === sold.batchId);
        return createLine(sold, batch, index + position, weightUnit);
      }),
      chargeOrderFee: index % 9 === 4 && !this.stall.isMinimal ? 5 : 0,
      remark: remarks[index % remarks.length],
      saleId: index % 2 === 1 ? sellers[(index >> 2) % sellers.length]?.personId : undefined,
    };
  }

  private submit(time: number, cart: JsonRecord, cashier?: Person): Submitted {
    return this.stall.ask(orderRoutes['POST saas order/add'], time, cart, cashier);
  }

  private submitMemo(time: number, cart: JsonRecord): Submitted {
    // No person is passed, so the owner asks; the seller is known by the `saleId` of the cart
    // alone.
    return this.stall.ask(memoRoutes['POST saas order/memo/add'], time, cart);
  }

  private takeOut(orderNo: string, time: number, cashier: Person): void {
    // `ask` leaves the query empty, and this endpoint is given its order number there, so the call
    // is put together by hand.
    const call = this.stall.callAt(time, {}, cashier);
    memoRoutes['GET saas cartMemo/takeOutMemo'].answer({ ...call, query: { orderNo } });
  }
}
