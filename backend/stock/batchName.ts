import { num } from '@/core/num';

/** What pages call a batch: its supplier and the number of his truck. */
export const batchName = ({
  supplierName,
  carNo,
}: {
  supplierName: string;
  carNo?: number | string;
}): string => `${supplierName} ${num.fillAtLeast4Number(carNo)}`;
