import { useState } from 'react';
import { num } from '@/core/num';
import type { StoredBatch } from './routeParams';

/** The batch number as it was typed, and what counts while nothing is. */
export function useBatchNumber(stored: StoredBatch | undefined, supplierId: number, nextNumber: number) {
  const [typed, setTyped] = useState<{ supplierId: number; digits: string }>();
  // What was typed belongs to the supplier: the next one gets the number that is proposed for him.
  const digits = typed && (stored || typed.supplierId === supplierId) ? typed.digits : undefined;
  const proposed = stored ? (digits === undefined ? num.plus(stored.carNo, 0) : 0) : nextNumber;
  return {
    digits,
    proposed,
    carNo: Number(digits) || proposed,
    type: (text: string) => setTyped({ supplierId, digits: text }),
  };
}
