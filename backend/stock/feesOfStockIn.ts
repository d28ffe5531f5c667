/*
 * Reads, checks, describes and books the fees that belong to a stock-in. On a submission, readFees
 * compares the sent list with the stored fees to tell new, changed and dropped ones, and throws
 * before any money entry is touched. bookExpenses comes after that and brings the money entries in
 * line with the fees that were accepted. A fee's id ties it all together: its money entry is
 * booked under it, and the hand-over is looked up by it. describeFees is the way back, from the
 * stored fees to the client.
 */
import { type BatchFeeEntry, FINANCE_TYPE } from '@/business/stock/models';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, hasPermission, payMethodName, requireRight } from '../call';
import { sumOf } from '../common/sumOf';
import { readAmount } from '../orders/readSettlement';
import { badInput, declined, type JsonRecord } from '../protocol';
import { handIdOf } from '../shifts/journal';
import { bookMoney, unbookMoney } from '../shifts/moneyEntries';
import type { Arrival } from './arrivalsOf';
import { isBatch } from './arrivedWith';
import { spreadFee } from './costsOf';
import { describeSupplier } from './describeSupplier';
import type { StockIn } from './StockIn';

const { PERMISSION_ADD_SETTLEMENT_FEE, PERMISSION_EDIT_SETTLEMENT_FEE, PERMISSION_DELETE_SETTLEMENT_FEE } =
  Permission;
const feeRights = [
  PERMISSION_ADD_SETTLEMENT_FEE,
  PERMISSION_EDIT_SETTLEMENT_FEE,
  PERMISSION_DELETE_SETTLEMENT_FEE,
] as const;
/**
 * One of the three rights is enough to take part at all. Which one a single change needs is
 * checked per fee in readFees, so whoever may only add fees still can't alter or drop one.
 */
const keepsFees = (call: Call) => feeRights.some((right) => hasPermission(call, right));

/** Who may neither keep fees nor know costs gets none. */
export function describeFees(call: Call, stockIn: StockIn, arrivals: readonly Arrival[]): JsonRecord {
  if (!keepsFees(call) && !hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS)) {
    return { financeList: [] };
  }
  const books = booksOf(call);
  const { fees } = stockIn;
  return {
    sumFinanceAmount: sumOf(fees, ({ amount }) => Number(amount)),
    financeList: fees.map((fee) => {
      // The supplier lists are taken out first because their shape depends on the stock-in: a
      // batch gets ids and names as stored, any other one gets a described supplier for each id.
      const { supplierPersonIdList, supplierNameList, ...fields } = fee;
      return {
        ...fields,
        handId: handIdOf(books, fee.id ?? 0),
        costFlag: spreadFee(stockIn, fee, arrivals).some((part) => part > 0),
        ...(isBatch(stockIn)
          ? { supplierPersonIdList, supplierNameList }
          : { supplierList: supplierPersonIdList.map((id) => describeSupplier(books, id)) }),
      };
    }),
  };
}

const texts = (value: unknown): string[] => (Array.isArray(value) ? value.map(String) : []);

/**
 * Both lists keep the same length and order, so a name belongs to the id at its place. Id 0 needs
 * no known supplier.
 */
function readSharing(call: Call, entry: JsonRecord) {
  const suppliers = texts(entry.supplierPersonIdList).map(Number);
  const { suppliers: all } = booksOf(call);
  if (suppliers.some((id) => id !== 0 && !all.has(id))) throw badInput('货主不存在');
  return {
    supplierPersonIdList: suppliers,
    supplierNameList: suppliers.map((id) => all.get(id)?.name ?? ''),
  };
}

function readFee(call: Call, entry: JsonRecord, known: BatchFeeEntry | undefined): BatchFeeEntry {
  const financeType = Object.values(FINANCE_TYPE).find((type) => type === Number(entry.financeType));
  if (!financeType) throw badInput('费用类型不存在');
  // The type has to stay because bookExpenses only unbooks fees whose id is gone. An expense
  // turned into an advance would keep its id and so leave its old money entry in place.
  if (known && known.financeType !== financeType) throw declined('费用类型无法修改，请删除后重新添加');
  const amount = readAmount(entry, 'amount');
  if (amount === 0) throw declined('请填写支出金额');
  const item = booksOf(call).feeItems.find(({ id }) => id === Number(entry.categoryId));
  // One that was deleted since stays with its fee.
  const { categoryId, value } = item ? { categoryId: item.id, value: item.value } : (known ?? {});
  if (!categoryId || !value) throw declined('请选择费用项');
  const method = Number(entry.method);
  // Only the stall's own expenses are booked as money, so only they need a pay method that has a
  // name. For other types the number is stored as it was sent.
  if (financeType === FINANCE_TYPE.stallExpense && payMethodName(call, method) === '其他') {
    throw declined('收款方式不存在');
  }
  // A known fee keeps its id and its creator: the id holds its money entry, the creator decides
  // who may change it later. A new one takes the next number, 42 if issuedIds stood at 41.
  return {
    id: known?.id ?? ++booksOf(call).issuedIds,
    amount,
    method,
    financeType,
    categoryId,
    value,
    ...readSharing(call, entry),
    imgs: texts(entry.imgs),
    remark: String(entry.remark ?? ''),
    createUid: known?.createUid ?? call.session.personId,
    sendBack: financeType === FINANCE_TYPE.supplierAdvance,
  };
}

const isHandedOver = (call: Call, { id = 0 }: BatchFeeEntry): boolean => handIdOf(booksOf(call), id) > 0;

/**
 * Having added the fee doesn't help once it is handed over, as that is checked before the creator.
 */
function refuseChange(call: Call, fee: BatchFeeEntry): void {
  requireRight(call, PERMISSION_EDIT_SETTLEMENT_FEE);
  if (isHandedOver(call, fee)) throw declined('已交帐的费用无法修改');
  if (fee.createUid !== call.session.personId) throw declined('他人添加的费用无法修改');
}

/**
 * Unlike a change, a deletion isn't stopped by the hand-over. The creator only matters as long as
 * the fee isn't handed over.
 */
function refuseDeletion(call: Call, fee: BatchFeeEntry): void {
  requireRight(call, PERMISSION_DELETE_SETTLEMENT_FEE);
  if (fee.createUid !== call.session.personId && !isHandedOver(call, fee)) {
    throw declined('他人添加的费用无法删除');
  }
}

/** The fees that a submission brings. Of a stored stock-in, whoever may not keep fees leaves them as they are. */
export function readFees(call: Call, earlier: StockIn | undefined): BatchFeeEntry[] {
  const { financeList = [] } = call.body;
  if (!Array.isArray(financeList)) throw badInput('参数 financeList 不是列表');
  const stored = earlier?.fees ?? [];
  if (!keepsFees(call)) return stored;
  const fees = (financeList as JsonRecord[]).map((entry) => {
    // An entry without an id becomes NaN here, which equals nothing, so it counts as new.
    const known = stored.find(({ id }) => id === Number(entry.id));
    if (Number(entry.id) > 0 && !known) throw declined('费用已被删除，请重新打开入库单');
    // Without the flag only its suppliers may have changed.
    if (known && entry.updateFlag !== true) return { ...known, ...readSharing(call, entry) };
    // This stands after the return for unflagged entries, so that a form can send back the fees of
    // others untouched without being refused.
    if (known) refuseChange(call, known);
    else requireRight(call, PERMISSION_ADD_SETTLEMENT_FEE);
    return readFee(call, entry, known);
  });
  // A repetition brings new fees as new ones again: they take the place of those that it has written before.
  const isRepetition = call.idempotentToken !== '' && earlier?.token === call.idempotentToken;
  // With 5 and 6 stored and only 5 sent, 6 has to pass refuseDeletion. In a repetition the stored
  // fees are missing from the list without anybody having deleted them, so they need no right.
  for (const fee of isRepetition ? [] : stored) {
    if (!fees.some(({ id }) => id === fee.id)) refuseDeletion(call, fee);
  }
  return fees;
}

/** What the stall has paid itself leaves the till. Call it once nothing can refuse the stock-in any more. */
export function bookExpenses(call: Call, { fees, batchId }: StockIn, earlier: StockIn | undefined): void {
  // Compares by id, so the fees that a repetition replaces lose their money entries here before
  // the new ones are booked.
  for (const { id = 0 } of earlier?.fees ?? []) {
    if (!fees.some((fee) => fee.id === id)) unbookMoney(call, id);
  }
  for (const { id = 0, amount, method, value, financeType, remark = '', imgs } of fees) {
    // Advances and other types never reach the till. Kept expenses are booked again under their
    // old id, with their present amount and method.
    if (financeType !== FINANCE_TYPE.stallExpense) continue;
    bookMoney(call, {
      id,
      batchId,
      remark,
      imgs,
      isIncome: false,
      idempotentToken: '',
      amount: Number(amount),
      payMethod: Number(method),
      name: value ?? '',
    });
  }
}
