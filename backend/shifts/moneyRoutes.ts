/*
 * Books an expense or other income that the app enters by hand. The request is checked against the
 * stall's fee items and batches, then handed to `bookMoney`, which enters it in the caller's
 * shift.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, type Routes } from '../call';
import { readAmount, readPayMethod, readTime } from '../orders/readSettlement';
import { declined } from '../protocol';
import { bookMoney } from './moneyEntries';

const INCOME_AND_EXPENSES = 'agentPayDict';

/** Expenses and other income. The item tells which of them it is. */
function addMoneyEntry(call: Call): void {
  const { body, idempotentToken } = call;
  const books = booksOf(call);
  const isKnown = [...books.moneyEntries.values()].some(
    (entry) => idempotentToken !== '' && entry.idempotentToken === idempotentToken,
  );
  // Comes before the checks, so a repeated request succeeds quietly even if its item was disabled
  // meanwhile. An empty token never counts as a repeat.
  if (isKnown) return;
  const item = books.feeItems.find(
    ({ id, dictTypeCode }) => id === Number(body.categoryId) && dictTypeCode === INCOME_AND_EXPENSES,
  );
  if (!item?.enable) throw declined('收支项不存在或已停用');
  const amount = readAmount(body, 'amount');
  if (amount === 0) throw declined('金额必须大于0');
  const batchId = Number(body.batchId ?? 0);
  // 0 means no truck and needs no lookup.
  if (batchId && !books.batches.some(({ id }) => id === batchId)) throw declined('关联的批次不存在');
  const { code } = JSON.parse(configuration(call).config.financeInComeCode);
  // The id is new, so `bookMoney` finds no earlier entry to replace. The fields are read before it
  // runs: if one is refused, nothing is booked.
  bookMoney(call, {
    id: ++books.issuedIds,
    isIncome: item.attribute === String(code),
    amount,
    payMethod: readPayMethod(call, body.method),
    name: item.value,
    time: readTime(call),
    batchId,
    remark: String(body.remark ?? ''),
    imgs: Array.isArray(body.imgs) ? body.imgs.map(String) : [],
    idempotentToken,
  });
}

export const moneyRoutes: Routes = {
  'POST saas agentPay/add': { right: Permission.PERMISSION_HOME_CASH, answer: addMoneyEntry },
};
