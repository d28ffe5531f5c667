import type { PricedCart } from './orders/pricing';

// What a stall's books hold. Amounts are yuan; weights are in the stall's own weight unit.

/** Pieces and weight in stock. Graded goods with one stock for all grades share the record. */
export interface Stock {
  /** For split packs: pieces of the smallest unit. */
  number: number;
  weight: number;
}

/** A unit that split packs are sold by. */
export interface SplitPackUnit {
  key: string;
  unitName: string;
  price: number;
  /** 1 counts, 3 weighs. */
  type: number;
  level: number;
  /** How many of this unit are in one of the unit above. */
  factor: number;
}

/** What the stall has settled for goods in its catalogue. Goods on sale take it over with each save. */
export interface GoodsTerms {
  packKind: number;
  packWeight: number;
  numberUnit: string;
  unitList: SplitPackUnit[];
  /** For split packs: that of the main unit. */
  unitPrice: number;
  tradeFee: number;
  billFee: number;
  packFee: number;
  iceWeight: number;
  isIncludeTrade: boolean;
  basketType: number;
  /** 2: no more may be sold than there is. */
  storageType: number;
  warningNum: number;
  /** The sale rule that a line starts with; empty for the first one of the pack kind. */
  calculateId: string;
}

export interface Goods extends GoodsTerms {
  /** Identifies the goods on sale: in the cart, in orders and when it is pinned. */
  batchItemId: number;
  /** The same as `batchItemId` for goods that are kept by category. */
  productId: number;
  productName: string;
  /** 1 on consignment, 2 the stall's own. */
  saleType: number;
  /** 0 for goods that are kept by category; only they have a `categoryId`. */
  batchId: number;
  categoryId: number;
  stock: Stock;
  createTime: number;
  /** 1 pinned to the top, 5 to the bottom, 0 not pinned. */
  orderNumberType: number;
  orderNumber: number;
  /** Sold out and closed: only returns still see the goods. */
  closed: boolean;
  /** Disabled in the catalogue, or gone from there: here, too, only returns go on. */
  disabled: boolean;
  /** Its sale is stopped in this batch: only returns go on. */
  stopped?: boolean;
  /** The head of graded goods has its grades here and isn't sold itself. */
  grades: Goods[];
  headId: number;
  level: string;
  uniteStock: boolean;
}

/** Goods that came with one truck of a supplier. */
export interface Batch {
  id: number;
  uuid: string;
  supplierId: number;
  supplierName: string;
  supplierNameFirstSpell: string;
  /** The running number of the supplier's trucks. */
  carNo: number;
  plateNumber: string;
  saleType: number;
  createTime: number;
  orderNumberType: number;
  orderNumber: number;
  closed: boolean;
  /** When it was sold out. */
  closedAt?: number;
  /** Who may sell from it, besides the owner; missing for everybody. */
  invoicers?: number[];
}

/** What the stall keeps of a supplier's batch. */
export interface BatchSettlement {
  /** Percent of the sales. */
  commission: number;
  /** For each piece. */
  unloadingFee: number;
  /** Missing until the supplier has been paid. */
  settledAt?: number;
  /** What the settlement has taken off the counter, if the batch was still on sale. */
  tookOff?: readonly Goods[];
}

export interface Category {
  categoryId: number;
  categoryName: string;
}

export interface BasketKind {
  basketName: string;
  /** 0: sold without a basket. */
  basketType: number;
  basketUnitPrice: number;
}

export interface Buyer {
  personId: number;
  name: string;
  phone: string;
  /** What the buyer owes the stall: the sum of `debts`. */
  creditAmount: number;
  prestoreAmount: number;
  /** The oldest first. */
  debts: Debt[];
  /** How many baskets the buyer holds, by their type. Below 0 when more came back than the stall had counted. */
  baskets: Record<number, number>;
  /** The most that the buyer may owe; 0 for no limit. */
  creditAlarm: number;
  /** After how many days a debt is due; 0 for no reminder. */
  creditRemindTime: number;
  firstCreditTime?: number;
  lastPurchaseTime?: number;
  /** When somebody last sent the buyer a bill. */
  sharedAt?: number;
  /** false: disabled. Pickers don't list it. */
  enable: boolean;
  /** Uses the buyers' own mini program. */
  bindProgram: boolean;
  /** May see the bills there. */
  shareBillPermission: boolean;
  /** 0 for none. */
  categoryId: number;
  plateNumberList: string[];
  /** People who buy for this buyer; each is in the books as a buyer too. */
  alias: Buyer[];
}

export interface BuyerCategory {
  id: number;
  categoryName: string;
}

/** What is still open of an order that was put on credit, or of a credit slip. */
export interface Debt {
  orderNo: string;
  time: number;
  amount: number;
}

export interface PayMethodAmount {
  payMethod: number;
  amount: number;
}

/** Baskets of one kind that a buyer hands back. */
export interface CollectedBasket extends BasketKind {
  basketCount: number;
  basketAmount: number;
}

/** What a buyer gives to settle what he owes. What is worth more than that goes back to him. */
export interface Settlement {
  time: number;
  /** The deduction from the prepaid balance is among them. */
  payMethodAmountList: PayMethodAmount[];
  discountAmount: number;
  basketVoList: CollectedBasket[];
  /** Paid out. */
  refundAmount: number;
  refundPayMethod: number;
  /** Kept for the buyer. */
  prestoreAmount: number;
  /** The earlier debts that it lowers. */
  settled: SettledDebt[];
  /** Who has taken it in. */
  createUid: number;
}

/** What went into one debt. Baskets and returned goods count as payments. */
export interface SettledDebt {
  orderNo: string;
  discountAmount: number;
  payMethodAmountList: PayMethodAmount[];
}

export interface Checkout extends Settlement {
  /** When it was entered, whatever time it was dated back to. A change keeps it. */
  bookedAt?: number;
  overchargeAmount: number;
  /** What it left open. Repayments don't change it. */
  creditAmount: number;
}

/** A payment that lowers earlier debts, or baskets that do. */
export interface Repayment extends Settlement {
  uuid: string;
  buyerUid: number;
  remark: string;
  idempotentToken: string;
  /** The debts that it lowers, as they were before it. */
  debts: Debt[];
  /** What the buyer owed before, and had prepaid after it. */
  beforeCreditAmount: number;
  remainPrestoreAmount: number;
}

/** What the cart sends for orders and memo orders alike. */
export interface CartRecord extends PricedCart {
  orderNo: string;
  buyerUid: number;
  buyerName: string;
  createTime: number;
  createUid: number;
  /** Who sold the goods. */
  salerUid: number;
  remark: string;
  imgs: unknown[];
  deliveryTime?: number;
  /** Tells the carts of one person apart. */
  cartId: string;
  /** The token that it was submitted under last. */
  idempotentToken: string;
  /** Those before it: a late repetition of any of them is known. */
  earlierTokens: string[];
}

export interface Order extends CartRecord {
  /** Counts the orders of a day. */
  todayNo: number;
  isReturn: boolean;
  /** The order that this one changes or takes goods back from. */
  originOrderNo: string;
  /** A change that leaves the earlier payments as they are, as others depend on them. */
  keepsPayments: boolean;
  /** The memo order that this order settles. */
  memoOrderNo: string;
  /** The memo order that it was before, even if it has been changed since. */
  memo?: Memo;
  /** Missing until the order is paid or put on credit. */
  checkout?: Checkout;
  /** When it was made void, or replaced: since then it has moved neither goods nor money. */
  cancelTime?: number;
  /** The order that a change has put in the place of this one. */
  replacedBy?: string;
  /** Somebody has sent it to the buyer. */
  isShared?: boolean;
  /** It is a `CreditSlip`. */
  isSlip?: true;
}

/** An order that somebody has paid or put on credit. */
export interface SettledOrder extends Order {
  checkout: Checkout;
}

/**
 * Credit without goods: what a buyer owed before the stall kept these books. Its `createTime` is when the debt was made,
 * and the time of its checkout when somebody entered it.
 */
export interface CreditSlip extends SettledOrder {
  isSlip: true;
}

/** Who has ordered from the stall's small shop. */
export interface Booking {
  reserverPersonName: string;
  reserverPersonPhone: string;
  reserverTime: number;
}

/** Something that happened to a memo order. */
export interface MemoEvent {
  time: number;
  personId: number;
  what: string;
}

export interface Memo extends CartRecord {
  /** Counts the memo orders of the stall. */
  memoNo: number;
  /** Who has taken the memo order out; nobody else can until it is given back. */
  takenOutBy?: number;
  /** Missing for one that was written at the counter. */
  booking?: Booking;
  /** The goods are packed for the buyer. */
  isPacked: boolean;
  /** The oldest first. */
  events: MemoEvent[];
}
