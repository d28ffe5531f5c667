import { matchGoods } from './matchGoods';
import { parse } from './parseOrderText';

/** Turns an order as it is said or written into lines, and ties these to goods. */
export const audioOrderParser = { parse, matchGoods };
