/*
 * Prints four kinds of receipt from records, once for each form that the backend's replies can
 * take, and compares the rows. For every document, a print without a form is the reference: the
 * full forms must match it row for row, while the bare forms need only match one another and hold
 * no garbage. Each job is laid out for Bluetooth and also turned into cloud jobs, so one
 * comparison covers both ways of printing.
 */
import { openCounter } from '../testing/openCounter';
import { paidOrderOf } from '../testing/pageParams';
import { draw } from '../testing/receipts';
import { bareForms, fullForms, isGarbage, type ReplyForm, reshapeReplies } from '../testing/replyForms';
import { layOutReceipts } from './bluetooth/layOutReceipts';
import { createCloudPrintJobs } from './cloud/createCloudPrintJobs';
import { createPrinterData } from './cloud/createPrinterData';
import { printFromRecord } from './jobs/printFromRecord';
import { PrinterType } from './PrinterType';
import type { PrintJobOptions } from './PrintRequest';

// Each printer prints the same in whichever form the backend sends the document.

/** It counts up from copy to copy. */
const isOfDocument = (row: string) => !/第\d+次打印|"printerCount"/.test(row);

/** The cloud service takes a number as a text, too, and prints nothing for null and an empty text. */
const asPrinted = (_name: string, value: unknown): unknown => {
  // `JSON.stringify` leaves out a property for which this gives undefined, so null, an empty text
  // and an absent field yield the same rows.
  if (value === null || value === '') return undefined;
  // The text '12.50' becomes 12.5 and equals the number 12.5; a text such as '1e3' does not match
  // and stays a text.
  return typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(value) ? Number(value) : value;
};

test('receipts of all kinds', async () => {
  // The clock stands at a fixed time, so dates on the receipts cannot differ between prints. The
  // three exceptions stay real, because awaited work may depend on them.
  jest.useFakeTimers({
    now: new Date(2027, 0, 4, 6),
    doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'],
  });
  const { books } = await openCounter({ orders: 60 });
  const sendAs = reshapeReplies();
  const { orderNo } = paidOrderOf(books);
  const [{ uuid }] = books.repayments.values();
  const documents: [PrinterType, string, PrintJobOptions?][] = [
    [PrinterType.major_cash, orderNo],
    [PrinterType.major_order_again, orderNo],
    [PrinterType.major_repayment_again, '', { uuid }],
    [PrinterType.memoAgain, [...books.memos.keys()][0]],
  ];
  for (const [printerType, orderNo, options = {}] of documents) {
    const print = async (form?: ReplyForm): Promise<string[]> => {
      sendAs(form);
      const rows: string[] = [];
      await printFromRecord({ printerType, orderNo, options, force: true } as never, async (job, force) => {
        for (const receipt of layOutReceipts(job, force)) rows.push(...(await draw(receipt)).split('\n'));
        const jobs = createCloudPrintJobs(createPrinterData(job));
        // The indent of 1 puts each property on a row of its own, so the filter below can drop the
        // count without losing its neighbours.
        rows.push(...JSON.stringify(jobs, asPrinted, 1).split('\n'));
      });
      return rows.filter(isOfDocument);
    };
    const good = await print();
    // Two empty lists would be equal as well, so the reference must first prove that something was
    // printed.
    expect(good.length).toBeGreaterThan(10);
    for (const form of fullForms) expect(await print(form)).toEqual(good);
    const [first, ...others] = bareForms;
    const bare = await print(first);
    expect(bare.filter(isGarbage)).toEqual([]);
    for (const form of others) expect(await print(form)).toEqual(bare);
  }
});
