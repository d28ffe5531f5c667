import type { Books } from '../books';
import type { StockIn } from './StockIn';

/** Somebody has got money for these goods. */
export const isPaid = ({ supplierPayments }: Books, { uuid }: StockIn): boolean =>
  supplierPayments.some(({ parts }) => parts.some((part) => part.uuid === uuid));
