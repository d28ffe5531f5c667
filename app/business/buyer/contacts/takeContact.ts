import { changeShipperName } from '@/business/stock/stockIn/changeShipperName';
import { choiceContactSupplier } from '@/business/stock/supplier/choiceContactSupplier';
import { STALL_SALE_METHOD } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { AppThunk } from '@/core/store/types';
import { BuyerAction } from '../actions/BuyerAction';
import { type AskingPage, type ChosenBuyer, handOverBuyer } from '../actions/handOverBuyer';

/** The picker of suppliers, with the page below it that asks for one. */
export interface AskingSupplierPicker {
  tag: 'NewBatchAddSupplier';
  /** A `STALL_SALE_METHOD`. */
  routeSaleType: number;
  /** A storage receipt asks. */
  addFromGoodPutStock?: boolean;
  /** A new batch asks. */
  isSaleBatch?: boolean;
}

export type ContactAskingPage = AskingPage | AskingSupplierPicker;

/** The contacts, or the picker below them, which is done with as well. */
export type ClosedWithContact = 'AddContact' | 'AddBuyer' | 'addBatchShipper';

/** Gives the supplier to whom he is for. */
const handOverSupplier =
  ({ personId, name }: ChosenBuyer, page: AskingSupplierPicker): AppThunk<ClosedWithContact> =>
  (dispatch) => {
    const { routeSaleType, addFromGoodPutStock, isSaleBatch } = page;
    const supplier = { name, personId };
    if (addFromGoodPutStock) {
      navigatorTool.setPageNeedRefreshWithRouteName('GoodsPutStock', supplier);
    } else if (isSaleBatch) {
      void dispatch(changeShipperName(name, personId, routeSaleType));
    } else if (routeSaleType === STALL_SALE_METHOD.self_support) {
      // The picker itself takes him.
      navigatorTool.setPageNeedRefreshWithRouteName('addBatchShipper', {
        type: 'SaleGoodAdd',
        data: supplier,
      });
      return 'AddContact';
    }
    return 'addBatchShipper';
  };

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
        if (!hasLeft()) leave(dispatch(handOverSupplier({ personId, name }, page)));
      };
      return dispatch(choiceContactSupplier(name, phone, page.routeSaleType, add));
    }
    const choose = (personId: number) => {
      if (!hasLeft()) dispatch(handOverBuyer({ personId, name }, page, () => leave('AddBuyer')));
    };
    return dispatch(BuyerAction.choiceContactBuyer(name, phone, choose));
  };
