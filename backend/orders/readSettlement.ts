/*
 * Turns the body of a checkout request into a Settlement, or throws at the first thing that cannot
 * be accepted. readSettlement asks the smaller readers field by field: input that makes no sense
 * ends in badInput, a choice that the stall does not allow in declined. It leaves settled empty;
 * the return checkout, for one, fills in its own list.
 */
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, requireRight } from '../call';
import { basketKinds } from '../demo/buyers';
import { badInput, declined, type JsonRecord } from '../protocol';
import type { CollectedBasket, PayMethodAmount, Settlement } from '../records';
import { PRESTORE } from './settlement';

const MOST_BASKETS = 999;
const HIGHEST_BASKET_PRICE = 999.99;

/** An amount to the cent. One that was left out, or emptied by the cashier, is 0. */
export function readAmount(record: JsonRecord, name: string): number {
  const amount = Number(record[name] ?? 0);
  // Written as a negation so that NaN, which "abc" becomes, is refused along with negative
  // amounts. 12.345 is refused because rounding changes it.
  if (!(amount >= 0) || num.round(amount, 2) !== amount) throw badInput(`参数 ${name} 不是金额`);
  return amount;
}

export const readList = (body: JsonRecord, name: string): JsonRecord[] => {
  const list = body[name] ?? [];
  if (!Array.isArray(list)) throw badInput(`参数 ${name} 不是列表`);
  return list;
};

/** One that somebody at the counter may choose. */
export function readPayMethod(call: Call, code: unknown): number {
  const payMethod = Number(code);
  const known = configuration(call).payMethodConfigList.some(
    (method) => method.enable && method.payMethod === payMethod,
  );
  if (!known) throw declined('收款方式不存在或已停用');
  return payMethod;
}

/**
 * PRESTORE passes without being among the stall's configured methods. Returns turn it down later,
 * in checkOutReturn.
 */
const readPayment = (call: Call, entry: JsonRecord): PayMethodAmount => ({
  payMethod: Number(entry.payMethod) === PRESTORE ? PRESTORE : readPayMethod(call, entry.payMethod),
  amount: readAmount(entry, 'amount'),
});

function readBasket(entry: JsonRecord): CollectedBasket {
  // A basketType of null becomes 0, which must not match a kind.
  const kind = basketKinds.find(
    ({ basketType }) => basketType > 0 && basketType === Number(entry.basketType),
  );
  if (!kind) throw badInput('筐子不存在');
  const basketCount = Number(entry.basketCount ?? 0);
  const basketUnitPrice = readAmount(entry, 'basketUnitPrice');
  // 0 is let through here, since readSettlement drops such entries afterwards.
  if (!Number.isInteger(basketCount) || basketCount < 0 || basketCount > MOST_BASKETS) {
    throw badInput('收筐数量不对');
  }
  if (basketUnitPrice > HIGHEST_BASKET_PRICE) throw declined(`${kind.basketName} 单价不能大于999.99`);
  // Worked out here instead of being read from the request: 2 baskets at 15 make 30.
  const basketAmount = num.times(basketCount, basketUnitPrice);
  return { ...kind, basketUnitPrice, basketCount, basketAmount };
}

/** Now, or the earlier time that the cashier has chosen: none before the last hand-over, whose accounts are closed. */
export function readTime(call: Call): number {
  const { body, now } = call;
  // With || an empty text or 0 also means now, which requireTimeRight judges the same way.
  const time = Number(body.replenishCreateTime || now);
  if (!Number.isFinite(time)) throw badInput('参数 replenishCreateTime 不是时间');
  if (time < booksOf(call).lastHandOver) throw declined('所选时间早于上次交账时间，请重新选择');
  if (time > now) throw declined('所选时间晚于当前时间，请重新选择');
  return time;
}

/** Sales and repayments are back-dated by those who may. */
export function requireTimeRight(call: Call): void {
  if (call.body.replenishCreateTime) requireRight(call, Permission.PERMISSION_CREATE_ORDER_TIME);
}

/** What a request gives to settle something. */
export function readSettlement(call: Call): Settlement {
  const { body } = call;
  const refundAmount = readAmount(body, 'refundAmount');
  const basketVoList = readList(body, 'basketVoList')
    .map(readBasket)
    .filter(({ basketCount }) => basketCount > 0);
  // Asked after the filter, so a list of baskets with zero counts needs no right.
  if (basketVoList.length > 0) requireRight(call, Permission.PERMISSION_BASKET_RETURN);
  return {
    time: readTime(call),
    payMethodAmountList: readList(body, 'payMethodAmountList')
      .map((entry) => readPayment(call, entry))
      .filter(({ amount }) => amount > 0),
    discountAmount: readAmount(body, 'discountAmount'),
    basketVoList,
    refundAmount,
    refundPayMethod: refundAmount > 0 ? readPayMethod(call, body.refundPayMethod) : 0,
    prestoreAmount: readAmount(body, 'prestoreAmount'),
    settled: [],
    createUid: call.session.personId,
  };
}
