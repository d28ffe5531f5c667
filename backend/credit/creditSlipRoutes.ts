/*
 * Enters credit slips, which are debts written down without a sale, and corrects them. Both routes
 * end in `writeSlip`, which builds the slip anew and replaces the old one under the same number,
 * then adjusts the buyer's debt and the shift journal. Tokens of earlier requests stay on the
 * slip, so that a late repeat can be told from a new entry.
 */
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, findBuyer, type Routes } from '../call';
import { repaidAmount } from '../orders/changes';
import { readAmount } from '../orders/readSettlement';
import { findByToken, newOrderNo } from '../orders/submission';
import { declined, doneAlready } from '../protocol';
import type { CreditSlip } from '../records';
import { book, unbook } from '../shifts/journal';
import { setDebt } from './accounts';
import { createSlip } from './creditSlips';

/** Now, or the earlier time that the cashier has chosen. */
function readCreditTime({ body, now }: Call): number {
  // A missing, empty or zero time means now. Text that is no number becomes NaN, which fails the
  // negated test below, whereas `time <= 0` would let it through.
  const time = Number(body.creditTime || now);
  if (!(time > 0)) throw declined('请选择赊欠时间');
  if (time > now) throw declined('赊欠时间不能晚于当前时间');
  return time;
}

/** Writes what a request tells into the books, in the place of what stood there under the number. */
function writeSlip(call: Call, earlier?: CreditSlip): string {
  const { body, now, session, idempotentToken } = call;
  const books = booksOf(call);
  const buyer = findBuyer(call, body.buyerUid);
  if (!buyer) throw declined('请选择买家');
  const amount = readAmount(body, 'creditAmount');
  if (amount === 0) throw declined('赊欠金额必须大于0');
  if (earlier?.cancelTime) throw declined('该笔赊欠已作废');

  // What was already repaid stays valid: with 200 repaid on a slip of 500, a change to 450 leaves
  // a debt of 250, and a change to 150 is refused.
  const repaid = earlier ? repaidAmount(books, earlier) : 0;
  if (repaid > amount) throw declined('赊欠金额不能小于已还款金额');
  if (repaid > 0 && earlier?.buyerUid !== buyer.personId) throw declined('订单存在付款记录，无法修改买家');

  // The number, the first entry time and the creator survive a correction, while the date of the
  // debt is read from the request again.
  const slip = createSlip(buyer, {
    orderNo: earlier?.orderNo ?? newOrderNo(call),
    amount,
    createTime: readCreditTime(call),
    enteredAt: earlier?.checkout.time ?? now,
    createUid: earlier?.createUid ?? session.personId,
    remark: String(body.remark ?? ''),
    imgs: Array.isArray(body.imgs) ? body.imgs : [],
    idempotentToken,
    earlierTokens: earlier ? [...earlier.earlierTokens, earlier.idempotentToken] : [],
  });
  const { orderNo, createTime: time } = slip;
  const earlierBuyer = earlier && books.buyersById.get(earlier.buyerUid);
  // The old debt is cleared first. With an unchanged buyer, the reverse order would wipe out the
  // new amount; with a changed one, the earlier buyer would go on owing. The checks have all
  // passed by now, so a refusal leaves the debts untouched.
  if (earlierBuyer) setDebt(earlierBuyer, { orderNo, time, amount: 0 });
  setDebt(buyer, { orderNo, time, amount: num.minus(amount, repaid) });
  books.slips.set(orderNo, slip);
  // Arguments are evaluated first, so the old entry is unbooked before the new one is booked.
  book(call, slip, earlier && unbook(call, earlier));
  return orderNo;
}

export const creditSlipRoutes: Routes = {
  'POST saas order/bt/add': {
    right: Permission.PERMISSION_INPUT_CREDIT_ORDER,
    // Whoever has missed the answer submits again, perhaps with something corrected: it is still the same slip.
    answer: (call) => {
      const earlier = findByToken(booksOf(call).slips, call.idempotentToken);
      if (earlier?.cancelTime) throw doneAlready('此前已录入，后来被作废。如需再次录入，请重新提交');
      // Somebody has changed it since: what is repeated late mustn't undo that.
      if (earlier && earlier.idempotentToken !== call.idempotentToken) return { orderNo: earlier.orderNo };
      // With no slip found this creates one; with the same latest token it rewrites that slip
      // under its number.
      return { orderNo: writeSlip(call, earlier) };
    },
  },
  'POST saas order/bt/modify': {
    right: Permission.PERMISSION_INPUT_CREDIT_ORDER,
    answer: (call) => {
      const slip = booksOf(call).slips.get(String(call.body.orderNo));
      if (!slip) throw declined('该笔赊欠不存在');
      return writeSlip(call, slip);
    },
  },
};
