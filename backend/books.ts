import { createSlip } from './credit/creditSlips';
import { createBuyerCategories, createBuyers } from './demo/buyers';
import { createGoodsBooks, SMALL_STALL_GOODS } from './demo/goods';
import { fillMessages } from './demo/messages';
import type { Message } from './messages/messages';
import { Refusal } from './protocol';
import type {
  Batch,
  Buyer,
  BuyerCategory,
  Category,
  CreditSlip,
  Goods,
  Memo,
  Order,
  Repayment,
} from './records';
import type { BackendState } from './state';
import type { BatchSettlement } from './stock/batchSettlement';

/** What one stall sells, to whom, and what it has sold. */
export interface Books {
  categories: Category[];
  batches: Batch[];
  goods: Goods[];
  /** Everything that a cart line can name: the grades of graded goods too. */
  goodsById: Map<number, Goods>;
  buyers: Buyer[];
  /** The buyers' own people too. */
  buyersById: Map<number, Buyer>;
  /** In the stall's own order. */
  buyerCategories: BuyerCategory[];
  orders: Map<string, Order>;
  memos: Map<string, Memo>;
  /** By their numbers, which no order has. */
  slips: Map<string, CreditSlip>;
  /** Collections of baskets too. By their `uuid`, which receipts ask for. */
  repayments: Map<string, Repayment>;
  /** Those that were taken back. */
  undoneRepayments: Map<string, Repayment>;
  /** The newest first. */
  messages: Message[];
  /** Those under which all messages were marked as read. */
  readTokens: Set<string>;
  /** What the stall agreed with suppliers, by the id of their batch. */
  batchSettlements: Map<number, BatchSettlement>;
  /** Where the photo of the online shop lies. */
  shopPhoto?: string;
  /** When the last shift's accounts were closed: nothing can be booked before. */
  lastHandOver: number;
  /** Only grows, so that the latest pin lies outermost at either end. */
  pins: number;
  /** For ids of priced lines and numbers of orders. */
  issuedIds: number;
  issuedMemoNos: number;
  /** Orders of the latest day that had any. */
  tickets: { day: string; issued: number };
  /** How often an order's receipt was printed, by its number. */
  printCounts: Map<string, number>;
}

export interface StallSize {
  goods?: number;
  buyers?: number;
  /** What the stall has sold before; none unless somebody asks for them. */
  orders?: number;
}

export const FEW_BUYERS = 30;
/** The demo stalls have closed their accounts after yesterday's market. */
const HAND_OVER_AGO = 12 * 3_600_000;

/** Every debt has its document. */
function writeDebtsDown({ buyersById, slips }: Books): void {
  for (const buyer of buyersById.values()) {
    for (const { orderNo, time, amount } of buyer.debts) {
      slips.set(orderNo, createSlip(buyer, { orderNo, amount, createTime: time, enteredAt: time }));
    }
  }
}

function createBooks(state: BackendState, stallId: number, now: number): Books {
  const stall = state.stalls.find(({ id }) => id === stallId);
  if (!stall) throw new Refusal(10004, '商行不存在');
  const { goods: goodsCount = SMALL_STALL_GOODS, buyers: buyerCount = FEW_BUYERS } = state.stallSize;
  const { categories, batches, goods } = createGoodsBooks(stall, goodsCount, now);
  const buyers = createBuyers(buyerCount, now);
  const books: Books = {
    categories,
    batches,
    goods,
    goodsById: new Map(goods.flatMap((head) => [head, ...head.grades]).map((one) => [one.batchItemId, one])),
    buyers,
    buyersById: new Map(buyers.flatMap((buyer) => [buyer, ...buyer.alias]).map((one) => [one.personId, one])),
    buyerCategories: createBuyerCategories(),
    orders: new Map(),
    memos: new Map(),
    slips: new Map(),
    repayments: new Map(),
    undoneRepayments: new Map(),
    messages: [],
    readTokens: new Set(),
    batchSettlements: new Map(),
    lastHandOver: now - HAND_OVER_AGO,
    pins: 0,
    issuedIds: 0,
    issuedMemoNos: 0,
    tickets: { day: '', issued: 0 },
    printCounts: new Map(),
  };
  writeDebtsDown(books);
  fillMessages(books, now);
  return books;
}

/** A stall's books are filled when somebody first looks into them: a start doesn't wait for large stalls. */
export function openBooks(state: BackendState, stallId: number, now = Date.now()): Books {
  const known = state.books.get(stallId);
  if (known) return known;
  const books = createBooks(state, stallId, now);
  state.books.set(stallId, books);
  state.onNewBooks(stallId, now);
  return books;
}
