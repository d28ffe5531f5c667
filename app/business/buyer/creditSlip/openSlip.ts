import {
  addTile,
  type PictureItem,
  type PictureList,
  uploadedPictures,
} from '@/common/component/form/pictures/PictureItem';
import type { Id, Maybe } from '@/core/api/types';
import { TimeHourFormat } from '@/core/constants';
import { FormManager } from '@/core/form/FormManager';
import type { Operand } from '@/core/num';
import { readTime } from '@/core/readTime';
import type { AppThunk } from '@/core/store/types';
import { UserInfoManager } from '@/login/UserInfoManager';
import { getCreditInputTime } from './creditInputTime';
import { initBTData, refreshCreditBuyer, type SlipBuyer } from './slipBuyer';

/** A new slip, perhaps for a buyer who is known already, or the changes to a booked one. */
export interface CreditSlipParams {
  buyerId?: Id;
  buyerName?: string;
  mainBuyerName?: string;
  /** What the booked slip is about; of a new slip, what the buyer owes already. */
  creditAmount?: Operand;
  /** Goes back to the page below instead of the home page. */
  back2Parent?: boolean;
  /** Callers name themselves here; it makes no difference. */
  tag?: string;
  // Only of a booked slip.
  orderNo?: string;
  createTime?: Maybe<Id>;
  /** Where its photos lie. */
  imageList?: Maybe<readonly string[]>;
  remark?: Maybe<string>;
  /** 2: something was repaid, so the buyer stays. */
  btModifyFlag?: number;
}

/** What the fields of the form hold. Those without a value hold an empty text. */
export interface SlipValues {
  buyerName: SlipBuyer | '';
  creditTime: string;
  creditAmount: string;
  imageList: PictureList | '';
  remark: string;
}

/**
 * Each person has a draft in each stall, and one for each buyer from whose page he begins: what was entered for one buyer
 * must not stand under the name of another.
 */
export function slipFormName({ orderNo, buyerId }: CreditSlipParams): string {
  const user = UserInfoManager.getInstance();
  const name = `CreditImportFormPage1${orderNo ? 'NetEdit' : ''}${user.getPersonId()}${user.getStallId()}`;
  return buyerId && !orderNo ? `${name}for${buyerId}` : name;
}

const bookedPhotos = ({ imageList }: CreditSlipParams): PictureItem[] => {
  const now = Date.now();
  return (imageList ?? []).map((path, index) => ({ type: 'image', timestamp: now + index, path, uri: path }));
};

function givenBuyer(params: CreditSlipParams): SlipBuyer | undefined {
  const { orderNo, buyerId, buyerName = '', mainBuyerName, creditAmount } = params;
  if (!buyerId) return undefined;
  return { buyerId, buyerName, mainBuyerName, creditAmount: orderNo ? undefined : Number(creditAmount ?? 0) };
}

/** Puts buyer and photos into the store, and gives the other values that the form starts with. */
export const openSlip =
  (params: CreditSlipParams, page: string): AppThunk<Partial<SlipValues>> =>
  (dispatch) => {
    const { orderNo, creditAmount, createTime, remark } = params;
    const draft = orderNo ? {} : FormManager.getData<Partial<SlipValues>>(slipFormName(params)).values;
    const given = givenBuyer(params);
    const buyer = given ?? (draft.buyerName || undefined);
    const photos = orderNo ? bookedPhotos(params) : uploadedPictures(draft.imageList || []);
    dispatch(initBTData({ ...buyer, page, imageList: [...photos, addTile] }));
    // Whoever opens a new slip for a buyer has just learned what he owes.
    if (buyer && (orderNo || !given)) void dispatch(refreshCreditBuyer(buyer.buyerId));
    if (!orderNo) {
      const hasDraft = draft.creditAmount || draft.remark || photos.length > 0 || (!given && draft.buyerName);
      // A draft has its own: another slip may have been dated since.
      return { creditTime: hasDraft ? draft.creditTime : getCreditInputTime() };
    }
    return {
      creditAmount: String(creditAmount ?? 0),
      creditTime: readTime(createTime)?.format(TimeHourFormat),
      remark: remark ?? '',
    };
  };
