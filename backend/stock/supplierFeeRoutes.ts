/*
 * Adds and changes the fees of a supplier on a stock-in. Each route first finds the place, a
 * stock-in and one of its suppliers, through placeOf, which also refuses a batch that is settled.
 * write then checks item and amount, gives the amount its sign and stores the fee.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, type Routes } from '../call';
import { readAmount } from '../orders/readSettlement';
import { badInput, declined } from '../protocol';
import type { StockIn } from './StockIn';
import type { SupplierFee } from './SupplierFee';

const ACCOUNTS = 'accountsAct';

type Place = Pick<SupplierFee, 'uuid' | 'supplierId'>;

function placeOf(call: Call, stockIn: StockIn | undefined, supplierId: number): Place {
  // The supplier must have brought at least one line of this stock-in, else the fee would hang on
  // somebody who has no part in it.
  const isItsOwn = stockIn?.lines.some((line) => line.supplierId === supplierId);
  if (!stockIn || !isItsOwn) throw badInput('入库单或货主不存在');
  if (booksOf(call).batchSettlements.get(stockIn.batchId)?.settledAt) {
    throw declined('批次已结算，无法修改费用');
  }
  return { uuid: stockIn.uuid, supplierId };
}

function placeInBatch(call: Call): Place {
  const { batches, stockIns } = booksOf(call);
  const batch = batches.find(({ id }) => id === Number(call.body.batchId));
  if (!batch) throw badInput('批次不存在');
  // A batch and its stock-in share one uuid, and the supplier is the batch's own, not one named by
  // the request.
  return placeOf(call, stockIns.get(batch.uuid), batch.supplierId);
}

const placeInReceipt = (call: Call): Place =>
  placeOf(call, booksOf(call).stockIns.get(String(call.body.uuid)), Number(call.body.supplierPersonId));

/** Writes a fee, in the place of the known one. The item tells whether the supplier gets more or less. */
function write(call: Call, place: Place, known: SupplierFee | undefined): void {
  const { body, session, idempotentToken: token } = call;
  const books = booksOf(call);
  const item = books.feeItems.find((one) => one.dictTypeCode === ACCOUNTS && one.code === String(body.code));
  // A stored fee keeps an item that was switched off since.
  if (!item || !(item.enable || item.code === known?.code)) throw declined('费用项不存在或已停用');
  const amount = readAmount(body, 'amount');
  if (amount === 0) throw declined('请填写金额');
  // The configuration holds the income code as JSON text. An item whose attribute equals it keeps
  // its sign, any other is turned: 50 is stored as 50 or as -50.
  const { code } = JSON.parse(configuration(call).config.financeInComeCode);
  // A known fee keeps its id, so the set below replaces it. It also keeps its creator and its
  // token, by which a repetition still finds it.
  const id = known?.id ?? ++books.issuedIds;
  books.supplierFees.set(id, {
    ...place,
    id,
    code: item.code,
    value: item.value,
    attribute: item.attribute,
    amount: item.attribute === String(code) ? amount : -amount,
    remark: String(body.remark ?? ''),
    imgs: Array.isArray(body.imgs) ? body.imgs.map(String) : [],
    createUid: known?.createUid ?? session.personId,
    token: known?.token ?? token,
  });
}

const add = (findPlace: (call: Call) => Place) => ({
  right: Permission.PERMISSION_ADD_SETTLEMENT_FEE,
  answer: (call: Call) => {
    const { idempotentToken } = call;
    // A request sent twice finds the fee that its token made and writes over it, instead of adding
    // a second one.
    const repeated = [...booksOf(call).supplierFees.values()].find(
      ({ token }) => idempotentToken !== '' && token === idempotentToken,
    );
    write(call, findPlace(call), repeated);
  },
});

export const supplierFeeRoutes: Routes = {
  'POST saas batchFinance/add': add(placeInBatch),
  'POST saas batchFinance/addStorageFinance': add(placeInReceipt),
  'PUT saas batchFinance/update': {
    right: Permission.PERMISSION_EDIT_SETTLEMENT_FEE,
    answer: (call) => {
      const { supplierFees, stockIns } = booksOf(call);
      const known = supplierFees.get(Number(call.body.id));
      if (!known) throw declined('费用已被删除');
      // The place comes from the stored fee, so a change can't move it to another supplier, and
      // the check for a settled batch runs again.
      write(call, placeOf(call, stockIns.get(known.uuid), known.supplierId), known);
    },
  },
};
