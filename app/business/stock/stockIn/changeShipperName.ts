import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import { quietly, reasonOf } from '@/core/http/tellOfFailure';
import type { AppThunk } from '@/core/store/types';
import { takeLoginTicket } from '@/login/loginTicket';
import { ADD_BATCH, type AddBatchAction, type AddBatchState, INIT_ADD_BATCH } from './state';

interface ShipperChoice {
  /** The supplier's name and person id. */
  value: string;
  id: number;
  stallSaleMethod?: number;
  enableFillLastProducts?: boolean;
  enableFillLastStocks?: boolean;
  /** A stored batch keeps its number. */
  editBatchMode?: boolean;
}

/** As long as a request with its repetitions may take. */
const LONGEST_WAIT = 40_000;

/** Only the latest choice counts, and none once the form has gone. */
let latestChoice = {};

/** Makes somebody the supplier of the batch that is being entered, together with the number that his batch gets. */
export const changeShipperNameWithLastProducts =
  (choice: ShipperChoice): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { value, id, stallSaleMethod, editBatchMode = false } = choice;
    const { enableFillLastProducts = false, enableFillLastStocks = false } = choice;
    const data = { shipperName: value, stallSaleMethod, enableFillLastProducts, enableFillLastStocks };
    latestChoice = choice;
    if (value === '') dispatch({ type: ADD_BATCH, data: { ...data, batchNumber: -1 } });
    else if (!id) return;
    else if (editBatchMode) dispatch({ type: ADD_BATCH, data: { ...data, supplier_id: id } });
    else {
      const isSameLogin = takeLoginTicket();
      // Until then the form has the supplier before him: nothing may be booked for that one.
      const endWait = Loading.waiting(LONGEST_WAIT);
      const reply = await quietly(() => apiService.fetchBatchNumber({ supplier_id: id }));
      endWait();
      if (latestChoice !== choice || !isSameLogin()) return;
      if (reply.code === 200) {
        dispatch({ type: ADD_BATCH, data: { ...data, supplier_id: id, batchNumber: Number(reply.data) } });
        return;
      }
      // The picker has closed, and the form still has whoever was there before. That has to be read wherever the user is
      // by now: the truck would be booked for the wrong one.
      Modal.showConfirmModal({
        message: `货主“${value}”没有选上：${reasonOf(reply)}`,
        confirmTitle: '重试',
        pressConfirm: () => void dispatch(changeShipperNameWithLastProducts(choice)),
      });
    }
  };

/** The number that was proposed for a supplier's batch may be taken by now: there is a new one. */
export const renewBatchNumber =
  (supplierId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameLogin = takeLoginTicket();
    const reply = await quietly(() => apiService.fetchBatchNumber({ supplier_id: supplierId }));
    const isWanted = isSameLogin() && getState().addBatch.supplier_id === supplierId;
    if (isWanted && reply.code === 200) {
      dispatch({ type: ADD_BATCH, data: { batchNumber: Number(reply.data) } });
    }
  };

/** Makes somebody the supplier again whose batch was being entered. */
export const restoreShipper =
  (
    shipper: Pick<AddBatchState, 'shipperName' | 'supplier_id' | 'stallSaleMethod'>,
  ): AppThunk<Promise<void>> =>
  (dispatch) => {
    dispatch({ type: ADD_BATCH, data: shipper });
    return dispatch(renewBatchNumber(shipper.supplier_id));
  };

export function cleanBatchData(): AddBatchAction {
  latestChoice = {};
  return { type: INIT_ADD_BATCH };
}
