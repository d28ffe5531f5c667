import dayjs from 'dayjs';
import type { SalePrintData } from '../../core/api/printRecords';
import { DeliveryTimeShowFormat } from '../../core/constants';
import type { Operand } from '../../core/num';

/** A missing time has no text: a receipt must not invent when it was paid. */
const inForm =
  (form: string) =>
  (time: Operand): string | undefined =>
    time ? dayjs(Number(time)).format(form) : undefined;

export const toDay = inForm(DeliveryTimeShowFormat);
export const toMinute = inForm('YYYY-MM-DD HH:mm');
export const toSecond = inForm('YYYY-MM-DD HH:mm:ss');

export const printTimeOf = ({ printerTime, printTime }: Pick<SalePrintData, 'printerTime' | 'printTime'>) =>
  toSecond(printerTime || printTime || Date.now());
