/*
 * Answers the requests that book, change and show stock-ins, and those that look up earlier ones:
 * the next car number, the last goods of a supplier and the last capitationWay. add and update
 * both end in bookStockIn, after findRepeated has told whether the request's token has booked
 * something already. The two view routes share view and differ only in which kind they accept.
 */
import { STALL_SALE_METHOD } from '@/core/enums';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, type Routes } from '../call';
import { badInput, declined, doneAlready } from '../protocol';
import { isBatch } from './arrivedWith';
import { nextCarNo } from './batchOfStockIn';
import { bookStockIn } from './bookStockIn';
import { listLastGoods } from './lastGoods';
import type { StockIn } from './StockIn';
import { describeStockIn } from './stockInDetails';

/** What this token has booked. Once that was changed under another one, a late repetition changes nothing. */
function findRepeated(call: Call): { stockIn: StockIn; isLate: boolean } | undefined {
  // An unknown token gives undefined. A known one whose stock-in is gone throws, so that a
  // repeated request does not bring deleted goods back. Booked with A and then changed under B, a
  // request with A again is late.
  const token = call.idempotentToken;
  const { stockIns, stockInTokens } = booksOf(call);
  const uuid = stockInTokens.get(token);
  if (uuid === undefined) return undefined;
  const stockIn = stockIns.get(uuid);
  if (!stockIn) throw doneAlready('此前已入库，后来被删除。如需再次入库，请重新提交');
  return { stockIn, isLate: stockIn.token !== token };
}

function add(call: Call): void {
  // Three ways: nothing known books anew, a plain repetition books over the same stock-in, a late
  // one does nothing.
  const repeated = findRepeated(call);
  if (!repeated?.isLate) bookStockIn(call, repeated?.stockIn);
}

function update(call: Call): void {
  const stockIn = booksOf(call).stockIns.get(String(call.body.uuid));
  if (!stockIn) throw declined('该入库单已被删除');
  if (!findRepeated(call)?.isLate) bookStockIn(call, stockIn);
}

function view(call: Call, isWanted: (stockIn: StockIn) => boolean) {
  // A stock-in of the other kind is answered just like a missing one.
  const stockIn = booksOf(call).stockIns.get(call.segments[0]);
  if (!stockIn || !isWanted(stockIn)) throw badInput('入库单不存在');
  return describeStockIn(call, stockIn);
}

/** By the kind that the path ends with. */
const latestOf = (call: Call, managerType: unknown, isWanted: (stockIn: StockIn) => boolean = () => true) =>
  [...booksOf(call).stockIns.values()]
    .filter((stockIn) => stockIn.managerType === Number(managerType) && isWanted(stockIn))
    .reverse()
    .sort((a, b) => b.createTime - a.createTime)
    .at(0);

/** Fees are spread over own goods alone: a truck on consignment tells nothing of the way. */
const hasOwnGoods = (call: Call, { batchId }: StockIn): boolean =>
  booksOf(call).batches.find(({ id }) => id === batchId)?.saleType !== STALL_SALE_METHOD.consignment_sale;

export const stockInRoutes: Routes = {
  'POST saas storage/v670/add': { right: Permission.PERMISSION_BATCHMANGEMENT_ADD, answer: add },
  'PUT saas storage/v622/update': { right: Permission.PERMISSION_BATCHMANGEMENT_EDIT, answer: update },
  'GET saas storage/stuff/view/*': {
    right: Permission.PERMISSION_BATCH_MANAGER,
    answer: (call) => view(call, isBatch),
  },
  'GET saas storage/personal/view/*': {
    right: Permission.PERMISSION_BATCH_MANAGER,
    answer: (call) => view(call, (stockIn) => !isBatch(stockIn)),
  },
  'GET saas batch/newCarNo/*': {
    right: Permission.PERMISSION_BATCHMANGEMENT_ADD,
    answer: (call) => nextCarNo(booksOf(call), Number(call.segments[0])),
  },
  'GET saas batch/last/batch/products/*': {
    right: Permission.PERMISSION_BATCHMANGEMENT_ADD,
    answer: (call) => {
      const supplierId = Number(call.segments[0]);
      // The path gives the supplier first, then the managerType. One line of his is enough for a
      // stock-in to count. Among equal times the one added last wins, as latestOf reverses before
      // its stable sort.
      const latest = latestOf(call, call.segments[1], ({ lines }) =>
        lines.some((line) => line.supplierId === supplierId),
      );
      return { productList: latest ? listLastGoods(call, latest, supplierId) : [] };
    },
  },
  'GET saas storage/last/batch/capitationWay/*': {
    right: Permission.PERMISSION_BATCHMANGEMENT_ADD,
    // Gives undefined when no stock-in of this kind fits.
    answer: (call) =>
      latestOf(call, call.segments[0], (stockIn) => hasOwnGoods(call, stockIn))?.capitationWay,
  },
};
