import { SalePrintTypeKey } from '../core/constants';
import { isPrinterOff } from '../login/printerSwitch';
import { UserInfoManager } from '../login/UserInfoManager';
import { notes } from '../platform/notes';
import type { PageTypeKey } from '../platform/printers/types';

// What a person, or a stall, has set up for printing on this device. Every call reads or writes the device's entry, so
// a change counts from the next receipt on. What a count means is up to each kind of printer.

/** How many of each slip a memo order gets. */
export interface MemoPrintCounts {
  /** With unit prices and total. */
  memoPrintCount: number;
  /** With unit prices. */
  memoPricePrintCount: number;
  /** With the total. */
  memoTotalAmountCount: number;
  /** Goods alone. */
  memoGoodsPrintCount: number;
  /** For whoever hands the goods out. */
  memoGoodsDistributionPrintCount: number;
}

export const hasSlips = (counts: MemoPrintCounts): boolean =>
  Object.values({ ...counts }).some((count) => count > 0);

export interface SalePrintSettings {
  salePrintCount: number;
  salePrintType: keyof typeof SalePrintTypeKey;
}

const { wenBenDaYin, jianBanWenBenDaYin } = SalePrintTypeKey;

const noSlips: MemoPrintCounts = {
  memoPrintCount: 0,
  memoPricePrintCount: 0,
  memoTotalAmountCount: 0,
  memoGoodsPrintCount: 0,
  memoGoodsDistributionPrintCount: 0,
};

const personKey = (name: string): string => name + UserInfoManager.getInstance().getPersonId();
const pageTypeKey = (): string => `a4PageTypeKey-${UserInfoManager.getInstance().getStallId()}`;

/** The stored counts; a count that they lack is 0. */
function readCounts<Counts extends { [Name in keyof Counts]: number }>(
  name: string,
  initial: Counts,
): Counts {
  const stored = notes.getRecord<Partial<Record<string, unknown>>>(personKey(name));
  if (!stored) return initial;
  const counts = Object.keys(initial).map((field) => [field, Number(stored[field]) || 0]);
  // The fields are those of `initial`.
  return Object.fromEntries(counts) as Counts;
}

export const printSettings = {
  /** Whether this person has switched printing off. */
  getPrinterDisable: isPrinterOff,

  getMemoPrintConfig: (): MemoPrintCounts => readCounts('memoPrintConfig', { ...noSlips, memoPrintCount: 1 }),
  setMemoPrintConfig: (counts: MemoPrintCounts): void =>
    notes.setRecord(personKey('memoPrintConfig'), counts),

  /** Of the slips that follow the receipt of a sale. */
  getCashMemoPrintConfig: (): MemoPrintCounts => readCounts('cashMemoPrintConfig', noSlips),
  setCashMemoPrintConfig: (counts: MemoPrintCounts): void =>
    notes.setRecord(personKey('cashMemoPrintConfig'), counts),

  getSalePrintConfig(): SalePrintSettings {
    const stored = notes.getRecord<Partial<SalePrintSettings>>(personKey('salePrintConfig'));
    return {
      ...readCounts('salePrintConfig', { salePrintCount: 1 }),
      salePrintType: stored?.salePrintType === jianBanWenBenDaYin ? jianBanWenBenDaYin : wenBenDaYin,
    };
  },
  setSalePrintConfig: (settings: SalePrintSettings): void =>
    notes.setRecord(personKey('salePrintConfig'), settings),

  getRepayPrintConfig: () => readCounts('repayPrintConfig', { repayPrintCount: 1 }),
  setRepayPrintConfig: (counts: { repayPrintCount: number }): void =>
    notes.setRecord(personKey('repayPrintConfig'), counts),

  getBasketPrintConfig: () => readCounts('basketPrintConfig', { basketPrintCount: 1 }),
  setBasketPrintConfig: (counts: { basketPrintCount: number }): void =>
    notes.setRecord(personKey('basketPrintConfig'), counts),

  /** The paper of the stall's A4 printer. */
  getA4PageTypeKey(): PageTypeKey {
    const stored = notes.getText(pageTypeKey());
    return stored === 'A6' || stored === '4x6' ? stored : 'A5';
  },
  setA4PageTypeKey: (pageType: PageTypeKey): void => notes.setText(pageTypeKey(), pageType),
};
