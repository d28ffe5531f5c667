import type { Books } from '../books';
import { changesOfCount } from './changesOfCount';
import { changesOfReturn } from './changesOfReturn';
import { changesOfStockIn } from './changesOfStockIn';
import type { StockChange } from './StockChange';
import { changesOfOrder } from './soldStock';

/**
 * Everything that moves stock, by its documents. The stock of goods is the sum of all that is listed here, and
 * `watchBooks` holds it against that: whoever writes a new kind of document adds it.
 */
const stockMovers: readonly ((books: Books) => StockChange[])[] = [
  (books) => [...books.stockIns.values()].flatMap((stockIn) => changesOfStockIn(books, stockIn)),
  (books) => books.supplierReturns.flatMap((one) => changesOfReturn(books, one)),
  (books) => [...books.orders.values()].flatMap((order) => changesOfOrder(books, order)),
  (books) => [...books.stockCounts.values()].flatMap((count) => changesOfCount(books, count)),
];

export const allStockChanges = (books: Books): StockChange[] => stockMovers.flatMap((mover) => mover(books));
