import { booksOf, type Call } from '../call';
import { arrivalsOf } from './arrivalsOf';
import { describeGoods } from './goodsRecords';
import type { StockIn } from './StockIn';
import { isCounted, stockFields } from './stock';

/** What a supplier brought in this stock-in and may bring again; with what is left of it if the call asks for that. */
export function listLastGoods(call: Call, stockIn: StockIn, supplierId: number) {
  const fieldsOf = describeGoods(call);
  const withStock = call.query.bringStock === 'true';
  const left = (quantity: number) => (withStock ? Math.max(quantity, 0) : 0);
  return arrivalsOf(booksOf(call), stockIn)
    .filter(({ goods, line }) => line.supplierId === supplierId && !goods.disabled)
    .map(({ goods }) => {
      const { stockNumber, stockWeight, unitList } = stockFields(goods);
      return {
        ...fieldsOf(goods),
        purchaseNumber: 0,
        purchaseWeight: 0,
        // Pieces of loose goods are only told with a sale: none come in.
        stockNumber: isCounted(goods) ? left(stockNumber) : 0,
        stockWeight: left(stockWeight),
        ...(unitList && { unitList: unitList.map((unit) => ({ ...unit, stock: left(unit.stock) })) }),
      };
    });
}
