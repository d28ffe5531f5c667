/*
 * Puts a stall's books together from the parts that the features make. Every part is spread into
 * one flat object, so routes reach all the records through a single `Books`. Buyers, goods, shifts
 * and suppliers are made from the opening; the other parts take nothing from it.
 */
import { type BuyerBooks, createBuyerBooks } from './buyers/buyerBooks';
import { type CreditBooks, createCreditBooks } from './credit/creditBooks';
import { createGoodsBooks, type GoodsBooks } from './goods/goodsBooks';
import { createMemoBooks, type MemoBooks } from './memos/memoBooks';
import { createMessageBooks, type MessageBooks } from './messages/messageBooks';
import { createOrderBooks, type OrderBooks } from './orders/orderBooks';
import type { StallOpening } from './StallOpening';
import { createShiftBooks, type ShiftBooks } from './shifts/shiftBooks';
import { createShopBooks, type ShopBooks } from './shop/shopBooks';
import { createFeeItemBooks, type FeeItemBooks } from './statistics/feeItemBooks';
import { createStockBooks, type StockBooks } from './stock/stockBooks';
import { createSupplierBooks, type SupplierBooks } from './suppliers/supplierBooks';

/** What one stall sells, to whom, and what it has sold: one part for each feature, made in the feature's own room. */
export interface Books
  extends BuyerBooks,
    CreditBooks,
    FeeItemBooks,
    GoodsBooks,
    MemoBooks,
    MessageBooks,
    OrderBooks,
    ShiftBooks,
    ShopBooks,
    StockBooks,
    SupplierBooks {}

/**
 * Member names must differ between the parts, as a later spread replaces an earlier member. The
 * spread copies each member once: a part that later assigns a new array to its own object would
 * not change these books.
 */
export const createBooks = (opening: StallOpening): Books => ({
  ...createBuyerBooks(opening),
  ...createCreditBooks(),
  ...createFeeItemBooks(),
  ...createGoodsBooks(opening),
  ...createMemoBooks(),
  ...createMessageBooks(),
  ...createOrderBooks(),
  ...createShiftBooks(opening),
  ...createShopBooks(),
  ...createStockBooks(),
  ...createSupplierBooks(opening),
});
