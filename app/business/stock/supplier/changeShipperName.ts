import { apiService } from '../../../core/api/apiService';
import type { AppThunk } from '../../../core/store/types';
import { ADD_BATCH } from '../stockIn/state';

/** Makes somebody the supplier of the batch that is being entered, together with the number that his batch gets. */
export const changeShipperName =
  (shipperName: string, supplierId: number, stallSaleMethod?: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await apiService.fetchBatchNumber({ supplier_id: supplierId });
    if (reply.code !== 200) return;
    dispatch({
      type: ADD_BATCH,
      data: {
        ...{ shipperName, stallSaleMethod, supplier_id: supplierId, batchNumber: Number(reply.data) },
        ...{ enableFillLastProducts: false, enableFillLastStocks: false },
      },
    });
  };
