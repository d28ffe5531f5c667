// The figures of the quick repayment list.

export const CREDIT_CLEAN_LIST = 'CREDIT_CLEAN_LIST';

export interface CreditListState {
  searchName: string;
  creditList: unknown[];
  totalCreditAmount: number;
  creditCount: number;
  buyerCount: number;
}

export type CreditListAction = { type: typeof CREDIT_CLEAN_LIST };

export const initialCreditListState: CreditListState = {
  searchName: '',
  creditList: [],
  totalCreditAmount: 0,
  creditCount: 0,
  buyerCount: 0,
};

export function creditListReducer(
  state: CreditListState = initialCreditListState,
  action: CreditListAction,
): CreditListState {
  return action.type === CREDIT_CLEAN_LIST ? { ...initialCreditListState } : state;
}
