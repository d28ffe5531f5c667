import type { SaleLine } from '@/core/api/printRecords';
import type { Maybe } from '@/core/api/types';
import { appContext } from '@/core/context/appContext';
import type { Operand } from '@/core/num';
import type { Receipt } from '../Receipt';
import { formatTime } from '../recordParts';
import { printSmallRow } from './rows';
import { describeSalers, labelled } from './texts';

interface Issuer {
  cashierName: Maybe<string>;
  /** The lines whose sale managers are named. */
  lines?: readonly SaleLine[];
  printTime: Operand;
  /** The stall knows where it is. */
  isForBuyer?: boolean;
}

/** Who has written a receipt, when, and how to find the stall. */
export function printIssuer(
  receipt: Receipt,
  { cashierName, lines = [], printTime, isForBuyer = true }: Issuer,
): void {
  printSmallRow(receipt, labelled('收 银 员:', cashierName));
  printSmallRow(receipt, labelled('销售经理:', describeSalers(lines)));
  if (isForBuyer) {
    printSmallRow(receipt, labelled('商行地址:', appContext.stallInfo.address));
    printSmallRow(receipt, labelled('联系方式:', appContext.stallInfo.stallPhone));
  }
  printSmallRow(receipt, labelled('打印时间:', formatTime(printTime)));
}
