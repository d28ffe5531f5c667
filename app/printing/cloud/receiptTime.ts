import type { PrintTimes } from '@/core/api/printRecords';
import { formatTime } from '../recordParts';

export const MINUTES = 'YYYY-MM-DD HH:mm';

/** When the receipt is printed; now, if the backend doesn't say. */
export const printTimeOf = ({ printerTime, printTime }: PrintTimes): string =>
  formatTime(printerTime || printTime || Date.now());
