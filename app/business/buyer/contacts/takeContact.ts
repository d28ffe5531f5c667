import { choiceContactSupplier } from '@/business/stock/supplier/choiceContactSupplier';
import type { AppThunk } from '@/core/store/types';
import { BuyerAction } from '../actions/BuyerAction';
import { type AskingPage, handOverBuyer } from '../actions/handOverBuyer';

/** The picker of suppliers, which goes on with whoever was added. */
interface AskingSupplierPicker {
  tag: 'NewBatchAddSupplier';
  /** A `STALL_SALE_METHOD`. */
  routeSaleType: number;
  onAdded: (supplier: { personId: number; name: string }) => void;
}

export type ContactAskingPage = AskingPage | AskingSupplierPicker;

/** The contacts, or the picker of buyers below them, which is done with as well. */
export type ClosedWithContact = 'AddContact' | 'AddBuyer';

/**
 * Makes a contact a buyer or a supplier for the page that asks for one. `leave` closes the contacts down to the page that
 * it gets; it isn't called when nothing came of it. An answer that comes after the screen has gone is for nobody.
 */
export const takeContact =
  (
    name: string,
    phone: string,
    page: ContactAskingPage,
    leave: (lowest: ClosedWithContact) => void,
    hasLeft: () => boolean,
  ): AppThunk<Promise<void>> =>
  (dispatch) => {
    if (page.tag === 'NewBatchAddSupplier') {
      const add = (personId: number) => {
        if (hasLeft()) return;
        page.onAdded({ personId, name });
        leave('AddContact');
      };
      return dispatch(choiceContactSupplier(name, phone, page.routeSaleType, add));
    }
    const choose = (personId: number) => {
      if (!hasLeft()) dispatch(handOverBuyer({ personId, name }, page, () => leave('AddBuyer')));
    };
    return dispatch(BuyerAction.choiceContactBuyer(name, phone, choose));
  };
