import { useState } from 'react';
import { num } from '@/core/num';
import type { StoredBatch } from './routeParams';

/** The batch number as it was typed, and what counts while nothing is. */
export function useBatchNumber(stored: StoredBatch | undefined, supplierId: number, nextNumber: number) {
  const [digits, type] = useState<string>();
  const [owner, setOwner] = useState(supplierId);
  // What was typed belongs to the supplier: the next one gets the number that is proposed for him.
  if (owner !== supplierId) {
    setOwner(supplierId);
    if (!stored) type(undefined);
  }
  const proposed = stored ? (digits === undefined ? num.plus(stored.carNo, 0) : 0) : nextNumber;
  return { digits, proposed, carNo: Number(digits) || proposed, type };
}
