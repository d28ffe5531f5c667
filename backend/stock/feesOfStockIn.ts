import { type BatchFeeEntry, FINANCE_TYPE } from '../../app/business/stock/models';
import { Permission } from '../../app/login/permissions/permissionKeys';
import { booksOf, type Call, hasPermission, payMethodName, requireRight } from '../call';
import { sumOf } from '../common/sumOf';
import { readAmount } from '../orders/readSettlement';
import { badInput, declined, type JsonRecord } from '../protocol';
import { isBatch } from './arrivedWith';
import { describeSupplier } from './describeSupplier';
import type { StockIn } from './StockIn';

const { PERMISSION_ADD_SETTLEMENT_FEE, PERMISSION_EDIT_SETTLEMENT_FEE, PERMISSION_DELETE_SETTLEMENT_FEE } =
  Permission;
const feeRights = [
  PERMISSION_ADD_SETTLEMENT_FEE,
  PERMISSION_EDIT_SETTLEMENT_FEE,
  PERMISSION_DELETE_SETTLEMENT_FEE,
] as const;
const keepsFees = (call: Call) => feeRights.some((right) => hasPermission(call, right));

/** Who may neither keep fees nor know costs gets none. */
export function describeFees(call: Call, stockIn: StockIn): JsonRecord {
  if (!keepsFees(call) && !hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS)) {
    return { financeList: [] };
  }
  const { fees, capitationWay } = stockIn;
  return {
    sumFinanceAmount: sumOf(fees, ({ amount }) => Number(amount)),
    financeList: fees.map(({ supplierPersonIdList, supplierNameList, ...fee }) => ({
      ...fee,
      costFlag: capitationWay !== 4,
      ...(isBatch(stockIn)
        ? { supplierPersonIdList, supplierNameList }
        : { supplierList: supplierPersonIdList.map((id) => describeSupplier(booksOf(call), id)) }),
    })),
  };
}

const texts = (value: unknown): string[] => (Array.isArray(value) ? value.map(String) : []);

function readFee(call: Call, entry: JsonRecord, known: BatchFeeEntry | undefined): BatchFeeEntry {
  const financeType = Object.values(FINANCE_TYPE).find((type) => type === Number(entry.financeType));
  if (!financeType) throw badInput('费用类型不存在');
  if (known && known.financeType !== financeType) throw declined('费用类型无法修改，请删除后重新添加');
  const amount = readAmount(entry, 'amount');
  if (amount === 0) throw declined('请填写支出金额');
  const item = booksOf(call).feeItems.find(({ id }) => id === Number(entry.categoryId));
  // One that was deleted since stays with its fee.
  const { categoryId, value } = item ? { categoryId: item.id, value: item.value } : (known ?? {});
  if (!categoryId || !value) throw declined('请选择费用项');
  const method = Number(entry.method);
  if (financeType === FINANCE_TYPE.stallExpense && payMethodName(call, method) === '其他') {
    throw declined('收款方式不存在');
  }
  const suppliers = texts(entry.supplierPersonIdList).map(Number);
  const { suppliers: all } = booksOf(call);
  if (suppliers.some((id) => id !== 0 && !all.has(id))) throw badInput('货主不存在');
  return {
    ...{ id: known?.id ?? ++booksOf(call).issuedIds, amount, method, financeType },
    ...{ categoryId, value },
    supplierPersonIdList: suppliers,
    supplierNameList: suppliers.map((id) => all.get(id)?.name ?? ''),
    imgs: texts(entry.imgs),
    remark: String(entry.remark ?? ''),
    handId: known?.handId ?? 0,
    createUid: known?.createUid ?? call.session.personId,
    sendBack: financeType === FINANCE_TYPE.supplierAdvance,
  };
}

/** The fees that a submission brings. Of a stored stock-in, whoever may not keep fees leaves them as they are. */
export function readFees(call: Call, earlier: StockIn | undefined): BatchFeeEntry[] {
  const { financeList = [] } = call.body;
  if (!Array.isArray(financeList)) throw badInput('参数 financeList 不是列表');
  const stored = earlier?.fees ?? [];
  if (!keepsFees(call)) return stored;
  const fees = (financeList as JsonRecord[]).map((entry) => {
    const known = stored.find(({ id }) => id === Number(entry.id));
    if (Number(entry.id) > 0 && !known) throw declined('费用已被删除，请重新打开入库单');
    if (!known) requireRight(call, PERMISSION_ADD_SETTLEMENT_FEE);
    if (known && entry.updateFlag === true) requireRight(call, PERMISSION_EDIT_SETTLEMENT_FEE);
    return readFee(call, entry, known);
  });
  if (stored.some(({ id }) => !fees.some((fee) => fee.id === id))) {
    requireRight(call, PERMISSION_DELETE_SETTLEMENT_FEE);
  }
  return fees;
}
