import type { PayMethodAmount } from '@/core/api/orderApi';
import { num } from '@/core/num';
import type { Books } from '../../../../backend/books';
import { sumOf } from '../../../../backend/common/sumOf';
import { openDebt } from '../../../../backend/credit/accounts';
import type { Checkout, Order } from '../../../../backend/records';
import { type OrderModel, PRESTORE_PAY_METHOD } from '../checkout/amounts/types';

interface Money {
  paid: readonly PayMethodAmount[];
  discount: unknown;
  extra: unknown;
  baskets: number;
  /** What the baskets were worth beyond the order: paid out, or kept for the buyer. */
  refund: number;
  kept: number;
  owed: number;
}

const describe = ({ paid, ...others }: Money): string => {
  const amounts = [
    ...paid.map(({ payMethod, amount }) => [`method ${payMethod}`, amount] as const),
    ...Object.entries(others),
  ];
  const known = amounts.filter(([, amount]) => Number(amount) !== 0);
  return known
    .map(([name, amount]) => `${name}: ${Number(amount)}`)
    .sort()
    .join(', ');
};

/** What the pay screen shows when one of its keys is pressed. */
function describeEntered(model: OrderModel, isCash: boolean, isPlainChange: boolean): string {
  const { amount, prestoreAmountDeduct } = model;
  const common = {
    discount: model.discountAmount,
    extra: model.overchargeAmount,
    baskets: model.collectBasketAmount,
  };
  if (isPlainChange) return describe({ ...common, paid: [], refund: 0, kept: 0, owed: model.oweAmount });
  const deducted = { payMethod: PRESTORE_PAY_METHOD, amount: prestoreAmountDeduct };
  const surplus = Math.max(-amount, 0);
  return describe({
    ...common,
    paid: [...(isCash && surplus === 0 ? model.payMethodAmountList : []), deducted],
    refund: isCash ? surplus : 0,
    kept: isCash ? 0 : surplus,
    owed: isCash ? model.oweAmount : Math.max(amount, 0),
  });
}

function describeBooked(books: Books, order: Order, checkout: Checkout): string {
  // Payments that stay hold what was taken off or added then; the pay screen asks for more of it.
  const kept = order.keepsPayments ? books.orders.get(order.originOrderNo)?.checkout : undefined;
  const common = {
    discount: num.minus(checkout.discountAmount, kept?.discountAmount),
    extra: num.minus(checkout.overchargeAmount, kept?.overchargeAmount),
    baskets: sumOf(checkout.basketVoList, ({ basketAmount }) => basketAmount),
  };
  if (order.keepsPayments) {
    return describe({ ...common, paid: [], refund: 0, kept: 0, owed: openDebt(books, order) });
  }
  return describe({
    ...common,
    paid: checkout.payMethodAmountList,
    refund: checkout.refundAmount,
    kept: checkout.prestoreAmount,
    owed: checkout.creditAmount,
  });
}

/** What was entered at the pay screen, to be held against the books. */
export class Till {
  private readonly entered = new Map<string, string[]>();
  private readonly paid = new Set<string>();

  constructor(private readonly books: Books) {}

  /** `isPlainChange`: the order keeps its payments, and only what is owed for it changes. */
  enter(orderNo: string, model: OrderModel, isCash: boolean, isPlainChange: boolean): void {
    const earlier = this.entered.get(orderNo) ?? [];
    this.entered.set(orderNo, [...earlier, describeEntered(model, isCash, isPlainChange)]);
  }

  /** The cashier is told that the order was paid. */
  tell(orderNo: unknown): void {
    this.paid.add(String(orderNo));
  }

  /** `isDoubted`: the cashier was asked to check the payment, so that it may be an earlier one of the same order. */
  findFaults(isDoubted: boolean): string[] {
    const faults = [...this.paid].flatMap((orderNo) => {
      const order = this.books.orders.get(orderNo);
      const entered = this.entered.get(orderNo);
      if (!order?.checkout || !entered) return [];
      const booked = describeBooked(this.books, order, order.checkout);
      const isRight = isDoubted ? entered.includes(booked) : entered.at(-1) === booked;
      return isRight ? [] : `${orderNo}: entered "${entered.at(-1)}", is "${booked}"`;
    });
    this.paid.clear();
    return faults;
  }
}
