import type { Id, Maybe } from '@/core/api/types';
import { num } from '@/core/num';

interface NamedBatch {
  supplierName?: Maybe<string>;
  carNo?: Maybe<Id>;
}

/** What a batch is called: its supplier and the number of his truck. */
export const batchName = ({ supplierName, carNo }: NamedBatch, gap = ' '): string =>
  `${supplierName ?? ''}${gap}${Number(carNo) ? num.fillAtLeast4Number(carNo) : ''}`;
