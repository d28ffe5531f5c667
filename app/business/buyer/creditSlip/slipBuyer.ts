import { addTile } from '@/common/component/form/pictures/PictureItem';
import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { quietly } from '@/core/http/tellOfFailure';
import type { AppThunk } from '@/core/store/types';
import { BUYER_ACTION_TYPES } from '../state';
import type { CreditBuyerState } from './state';

// The credit slip that is being entered has its buyer and its photos in the slice `creditBuyer`.

/** Who owes the slip. */
export type SlipBuyer = Omit<CreditBuyerState, 'imageList' | 'page'>;

const { BUYER_BT_SELECT } = BUYER_ACTION_TYPES;

const unknownDebt = { creditAmount: undefined, isDebtMissing: false };

const emptySlip: CreditBuyerState = {
  buyerId: '',
  buyerName: '',
  mainBuyerName: '',
  ...unknownDebt,
  imageList: [addTile],
};

/** Begins a slip with what is known of it. Nothing of an earlier one stays. */
export const initBTData = (slip?: Partial<CreditBuyerState>) => ({
  type: BUYER_BT_SELECT,
  data: { ...emptySlip, ...slip },
});

/** Takes what has been found out about the buyer, unless another one was chosen meanwhile. */
const updateCreditBuyer =
  (buyerId: Id, found: Partial<SlipBuyer>): AppThunk =>
  (dispatch, getState) => {
    if (getState().creditBuyer.buyerId === buyerId) dispatch({ type: BUYER_BT_SELECT, data: found });
  };

/** Makes the buyer the one of the slip. What he owes already follows when it has come. */
export const creditBTBuyer =
  (buyerName: string, buyerId: number, mainBuyerName?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: BUYER_BT_SELECT, data: { buyerId, buyerName, mainBuyerName, ...unknownDebt } });
    const reply = await quietly(() => apiService.fetchBuyerCreditAmount(buyerId));
    dispatch(
      updateCreditBuyer(
        buyerId,
        reply.code === 200
          ? { creditAmount: Number(reply.data?.creditAmount ?? 0) }
          : { isDebtMissing: true },
      ),
    );
  };

/** Looks up the buyer of an earlier entry: his name and what he owes may have changed. */
export const refreshCreditBuyer =
  (buyerId: Id): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updateCreditBuyer(buyerId, unknownDebt));
    const reply = await quietly(() => apiService.fetchBuyerDetail(buyerId));
    if (reply.code !== 200 || !reply.data?.buyerName) {
      dispatch(updateCreditBuyer(buyerId, { isDebtMissing: true }));
      return;
    }
    const { buyerName, mainBuyerName, creditAmount } = reply.data;
    dispatch(
      updateCreditBuyer(buyerId, {
        buyerName,
        mainBuyerName: mainBuyerName ?? '',
        creditAmount: Number(creditAmount ?? 0),
      }),
    );
  };
