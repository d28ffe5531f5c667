import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { replenishCreateTimeFormat } from '@/core/constants';

dayjs.extend(customParseFormat);

/** The milliseconds of a back-dated time such as 24年05月06日13时; nothing for any other text. */
export function readCashierTime(text: string | null | undefined): number | undefined {
  const time = dayjs(text || null, replenishCreateTimeFormat, true);
  return time.isValid() ? time.valueOf() : undefined;
}
