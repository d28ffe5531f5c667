/*
 * Answers requests to print with paper from the network printer in the state of the backend. An
 * endpoint reads the document and the machine code from the path or the query, lays out one list
 * of rows for each copy, and hands them all to `print`. The layouts are built before `print` looks
 * at the printer, so a missing document is refused first, and nothing is printed by then.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import { type Call, configuration, type Endpoint, type Right, type Routes } from '../call';
import type { StallPrinter } from '../demo/stallConfiguration';
import { declined, type JsonRecord } from '../protocol';
import { layOutBaskets, layOutRepayment, layOutSale, layOutSlip } from './documents';
import { layOutStatistics } from './layOutStatistics';
import type { PlainRow } from './PlainRow';
import { printRows } from './printRows';

// What the app has the server print, on printers that only the server reaches.

const CLOUD = 3;
/**
 * These numbers are compared with the `type` of the printers in the stall's configuration.
 */
const HUANG_SHENG = 7;
const JIA_BO = 8;

/**
 * Bounds what one count in a query can use up; a request with several counts can reach it for
 * each.
 */
const MOST_COPIES = 9;

/**
 * Type and code must both match one printer of the stall, so a code sent over the wrong route is
 * refused. Both checks come before the loop, so a refusal leaves no half-printed set.
 */
function print(
  call: Call,
  type: StallPrinter['type'],
  machineCode: string | undefined,
  pieces: PlainRow[][],
) {
  const { netPrinter } = call.state;
  const isKnown = configuration(call).stallPrinterVOS.some(
    (printer) => printer.type === type && printer.machineCode === machineCode,
  );
  if (!isKnown) throw declined('打印机不存在');
  if (!netPrinter.isOn) throw declined('打印机离线');
  for (const rows of pieces) printRows(netPrinter.printer, rows);
}

/** So many copies of a document as the query asks for. */
const copies = (query: JsonRecord, name: string, layOut: () => PlainRow[]): PlainRow[][] => {
  // A missing or unreadable count gives 0 and thus no copy, and '12' gives 9. A negative one gives
  // an empty array.
  const count = Math.min(Number(query[name]) || 0, MOST_COPIES);
  return Array.from({ length: count }, layOut);
};

/**
 * `printNum` is only a figure on the receipt. How many come out depends on the two counts below: 1
 * and 1 give two papers, the buyer's first.
 */
function printSale(call: Call) {
  const { topic, orderNo, printNum, reprintFlag } = call.query;
  const layOut = (billName: string) => () =>
    layOutSale(call, orderNo, {
      billName,
      printerCount: Number(printNum),
      isReprint: reprintFlag === 'true',
    });
  print(call, HUANG_SHENG, topic, [
    ...copies(call.query, 'buyerPrintNum', layOut('买家联')),
    ...copies(call.query, 'stallPrintNum', layOut('留存联')),
  ]);
}

/**
 * Each count asks for its own mix of prices and total, and the slips come out in the order below.
 * With `printPriceNum` 2 and `printDeliverNum` 1, two priced slips precede the one for delivery.
 */
function printSlips(call: Call) {
  const { segments, query } = call;
  const [orderNo, topic] = segments;
  const layOut = (hasPrices: boolean, hasTotal: boolean, name?: string) => () =>
    layOutSlip(call, orderNo, { hasPrices, hasTotal, name }, query.orderPrintFlag === 'true');
  print(call, HUANG_SHENG, topic, [
    ...copies(query, 'printPriceAndTotalNum', layOut(true, true)),
    ...copies(query, 'printPriceNum', layOut(true, false)),
    ...copies(query, 'printTotalNum', layOut(false, true)),
    ...copies(query, 'printWithoutPriceAndTotalNum', layOut(false, false, '货品联')),
    ...copies(query, 'printDeliverNum', layOut(false, false, '配货联')),
  ]);
}

/** The one slip that the cloud service has no template for. */
function printDistributionSlip(call: Call) {
  const { memoOrderNo, orderPrintFlag, sn } = call.query;
  const kind = { hasPrices: false, hasTotal: false, name: '配货联' };
  const layOut = () => layOutSlip(call, memoOrderNo, kind, orderPrintFlag === 'true');
  print(call, CLOUD, sn, copies(call.query, 'printNum', layOut));
}

/**
 * Serves the sums by buyer and by product alike, and prints one paper, as it reads no count.
 */
const statistics: Endpoint = {
  right: Permission.PERMISSION_MEMO_LIST,
  answer: (call: Call) => print(call, HUANG_SHENG, call.query.topic, [layOutStatistics(call)]),
};
/** Receipts that are named by what they tell of. `counter` says how many are wanted. */
const onHuangSheng = (counter: string, layOut: (call: Call, uuid: string) => PlainRow[]): Endpoint => ({
  right: 'everybody',
  // The path ends in the receipt and then the printer. Though the route is open to everybody,
  // `findRepayment` asks for the right to see buyers.
  answer: (call: Call) => {
    const [uuid, topic] = call.segments;
    print(
      call,
      HUANG_SHENG,
      topic,
      copies(call.query, counter, () => layOut(call, uuid)),
    );
  },
});
/** Its forms have one copy for everybody. */
const onJiaBo = (layOut: (call: Call) => PlainRow[], right: Right = 'everybody'): Endpoint => ({
  right,
  answer: (call: Call) => print(call, JIA_BO, call.query.deviceId, [layOut(call)]),
});

export const netPrintingRoutes: Routes = {
  'GET saas tavoCloud/print/printMemoDeliver': { right: 'everybody', answer: printDistributionSlip },

  'GET saas mqtt/print/v640/order': { right: 'everybody', answer: printSale },
  'GET saas mqtt/print/memo/*': { right: 'everybody', answer: printSlips },
  'GET saas mqtt/print/v640/repay/*': onHuangSheng('printRepayNum', layOutRepayment),
  'GET saas mqtt/print/v640/basket/*': onHuangSheng('printNum', layOutBaskets),
  'GET saas mqtt/print/memo/stat/buyer/sum': statistics,
  'GET saas mqtt/print/memo/stat/product/sum': statistics,

  'GET saas poscom/print/v640/order': onJiaBo((call) =>
    layOutSale(call, call.query.orderNo, { isReprint: call.query.reprintFlag === 'true' }),
  ),
  'GET saas poscom/print/memo': onJiaBo((call) =>
    layOutSlip(call, call.query.orderNo, { hasPrices: true, hasTotal: true }),
  ),
  'GET saas poscom/print/v640/repay': onJiaBo((call) => layOutRepayment(call, call.query.uuid)),
  'GET saas poscom/print/v640/basket': onJiaBo((call) => layOutBaskets(call, call.query.uuid)),
  'GET saas poscom/print/memo/stat/buyer/sum': onJiaBo(layOutStatistics, Permission.PERMISSION_MEMO_LIST),
  'GET saas poscom/print/memo/stat/product/sum': onJiaBo(layOutStatistics, Permission.PERMISSION_MEMO_LIST),
};
