import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import type { AppThunk } from '@/core/store/types';
import { addBuyerOperation } from './addBuyerOperation';
import { cashRepaymentOnPress } from './repayments';

const deleteBuyer =
  (buyerId: Id, onDone?: () => void): AppThunk<Promise<void>> =>
  async () => {
    const reply = await apiService.deleteBuyer(buyerId);
    if (reply.code === 200) onDone?.();
  };

/** Hands over the id of the buyer who is known by this phone or name, or who was created for the contact. */
const choiceContactBuyer =
  (name: string, phone: string, onChosen: (buyerId: number) => void): AppThunk<Promise<void>> =>
  async () => {
    const reply = await apiService.choiceContactBuyer(name, phone);
    if (reply.code === 200 && reply.data && name) onChosen(Number(reply.data));
  };

/** What screens do to a buyer. */
export const BuyerAction = {
  addBuyerOperation,
  deleteBuyer,
  cashRepaymentOnPress,
  choiceContactBuyer,
};
