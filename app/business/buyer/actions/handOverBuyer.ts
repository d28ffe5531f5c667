import { CashAction } from '@/business/cashier/checkout/CashAction';
import type { OrderCallback } from '@/business/cashier/checkout/createCashOrder';
import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';
import { creditBTBuyer } from '../creditSlip/slipBuyer';

/** Which page asks for a buyer, and how it gets one. Picker, form and contacts hand this on to each other. */
export type AskingPage =
  | { tag: 'CashBuyer' }
  | { tag: 'Gathering'; reCashier: true; type: CashType; callback?: OrderCallback }
  | {
      tag: 'ReturnBasket';
      reCashier: false;
      changeBuyer: (buyerId: number, buyerName: string, mainBuyerName?: string) => void;
    }
  | { tag: 'HistoryEnterContent'; reCashier: false };

export interface ChosenBuyer {
  /** 0 for the temporary buyer. */
  personId: number;
  name: string;
  /** Whose buyer this one is; only for sub-buyers. */
  mainBuyerName?: string;
}

const changeCartBuyer = (
  { personId, name, mainBuyerName }: ChosenBuyer,
  page: Extract<AskingPage, { tag: 'CashBuyer' | 'Gathering' }>,
) => {
  if (page.tag === 'CashBuyer') {
    return CashAction.changeBuyer(name, personId, CashType.cash, mainBuyerName);
  }
  return page.type === CashType.cashMemo
    ? CashAction.changeBuyer(name, personId, CashType.changeBuyerMemoCash, mainBuyerName)
    : CashAction.changeBuyer(name, personId, CashType.changeBuyerCash, mainBuyerName, page.callback);
};

/**
 * Gives the buyer to the page that asked. `leave` closes the screens above that page; it isn't called when another
 * parked cart holds the buyer.
 */
export const handOverBuyer =
  (buyer: ChosenBuyer, page: AskingPage, leave: () => void): AppThunk =>
  (dispatch) => {
    const { personId, name, mainBuyerName } = buyer;
    switch (page.tag) {
      case 'HistoryEnterContent':
        void dispatch(creditBTBuyer(name, personId, mainBuyerName));
        leave();
        break;
      case 'ReturnBasket':
        page.changeBuyer(personId, name, mainBuyerName);
        leave();
        break;
      default: {
        const proceed = () => {
          leave();
          void dispatch(changeCartBuyer(buyer, page));
        };
        dispatch(CashAction.canChangeBuyer(personId, proceed));
      }
    }
  };
