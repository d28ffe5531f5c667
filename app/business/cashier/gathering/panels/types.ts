import type { CheckoutInputs } from '@/business/cashier/checkout/amounts/CheckoutInputs';
import type { OrderModel, RepaymentModel, ReturnModel } from '@/business/cashier/checkout/amounts/types';

/**
 * Changes the amounts that the pay screen holds. The change runs on the amounts and inputs of that moment: answers
 * come late, and two keys may come before a redraw.
 */
export type ChangeModel<Model> = (change: (model: Model, inputs: CheckoutInputs) => Model) => void;

/** The channel that the pay screen's number keyboard shares with the fields of the panels. */
export const CASH_KEYBOARD = 'cashview';

/** The fields of the pay screen, in the order of the keyboard. */
export const CashField = {
  repayment: 'cash-0',
  repaymentDiscount: 'cash-1',
  orderDiscount: 'cash-2',
  order: 'cash-3',
  prestore: 'cash-4',
} as const;

export interface OrderAmountsPanelProps {
  model: OrderModel;
  inputs: CheckoutInputs;
  onChange: ChangeModel<OrderModel>;
  /** Asks once more what the buyer has prepaid. */
  reloadBuyer: () => void;
}

export interface RepaymentPanelProps {
  model: RepaymentModel;
  inputs: CheckoutInputs;
  onChange: ChangeModel<RepaymentModel>;
  reloadBuyer: () => void;
}

export interface ReturnPanelProps {
  model: ReturnModel;
}

/** Closes an open time picker. */
export type ClosePicker = () => void;

export interface SelectBuyerHeaderProps {
  userName: string;
  buyerId: number;
  /** All that the buyer owes; undefined until it has come. */
  creditAmount?: number;
  /** For a buyer whose figures were asked for in vain: asks once more. */
  reload?: () => void;
  /** Whether another buyer may be chosen here. */
  canClick: boolean;
  select: () => void;
  /** Whether the checkout may be dated back. */
  canSelectTime: boolean;
  isRepayment: boolean;
  /** Gets the chosen time, such as 24年05月06日13时, or null for now. */
  selectTime: (time: string | null) => void;
  /** Gets the way to close the picker while it is open, then null. */
  getAndroidPicker?: (close: ClosePicker | null) => void;
}
