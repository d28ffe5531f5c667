import { ORDER_TYPE } from '@/core/constants';
import type { Memo } from '../records';

/** How the app tells a memo order that a buyer has booked by phone. */
export const orderTypeOf = ({ booking }: Pick<Memo, 'booking'>): number =>
  booking ? ORDER_TYPE.booking : ORDER_TYPE.memo;
