import { Toast } from '@/base/common/components/VRNToast/Toast';
import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import type { AppThunk } from '@/core/store/types';
import { createBuyer } from './createBuyer';
import { enableBuyer } from './enableBuyer';
import { type AskingPage, type ChosenBuyer, handOverBuyer } from './handOverBuyer';

/** What a buyer's form saves. Amounts and days go out as they were typed, or as 0. What a change leaves out stays. */
export interface BuyerPayload {
  /** Empty for a new buyer. */
  buyerUid: Id;
  buyerName?: string;
  /** The same name: the backend reads one for a new buyer and the other for a change. */
  name?: string;
  phone?: string;
  plateNumber?: string;
  shareBillPermission?: boolean;
  creditAlarm?: number | string;
  creditRemindTime?: number | string;
  /** Only in changes. */
  enable?: boolean;
  categoryId?: number;
}

export interface SavingForm {
  /** Closes the form, and the picker that has opened it. */
  goBack: (withPicker: boolean) => void;
  /** An answer that comes after the form has gone closes nothing and hands nothing over. */
  hasLeft: () => boolean;
  /** Over another page nobody is asked about the buyer. */
  isOnShow: () => boolean;
  /** The page that gets the new buyer. The management list asks for none. */
  askingPage?: AskingPage;
  /** Sends the name with a change, too. */
  keepName?: boolean;
}

type Saving = AppThunk<Promise<ApiResult<unknown>>>;

const handBack =
  (buyer: ChosenBuyer, { goBack, hasLeft, askingPage }: SavingForm): AppThunk =>
  (dispatch) => {
    if (hasLeft()) return;
    if (askingPage && !(buyer.personId && buyer.name)) {
      // Without a buyer to hand over, the page that asked keeps the one it has.
      goBack(true);
    } else if (askingPage) {
      dispatch(handOverBuyer(buyer, askingPage, () => goBack(true)));
    } else {
      goBack(false);
    }
  };

const create =
  (payload: BuyerPayload, form: SavingForm): Saving =>
  async (dispatch) => {
    const { name = '', phone = '', categoryId = 0 } = payload;
    const reply = await createBuyer({ ...payload, name, phone, categoryId });
    if (reply.code !== 200) return reply;
    const created = reply.data;
    const buyer = { personId: Number(created?.personId ?? 0), name: created?.name ?? '' };
    const finish = () => dispatch(handBack(buyer, form));
    if (created?.enable !== false) {
      Toast.show('已添加');
      finish();
    } else if (!form.hasLeft()) {
      enableBuyer(created, Boolean(form.askingPage), form.isOnShow, finish);
    }
    return reply;
  };

const update =
  ({ buyerName, ...payload }: BuyerPayload, { goBack, hasLeft, keepName }: SavingForm): Saving =>
  async () => {
    const reply = await apiService.updateBuyerNew(keepName ? { ...payload, buyerName } : payload);
    if (reply.code === 200 && !hasLeft()) goBack(false);
    return reply;
  };

/** Creates or changes a buyer. */
export const addBuyerOperation =
  (payload: BuyerPayload, isAdd: boolean, form: SavingForm): Saving =>
  (dispatch) =>
    dispatch(isAdd ? create(payload, form) : update(payload, form));
