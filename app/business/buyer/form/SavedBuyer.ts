import type { BuyerRecord } from '@/core/api/buyerApi';
import type { Id } from '@/core/api/types';
import type { Operand } from '@/core/num';
import type { BuyerCategory } from '../state';

/** What the fields hold. */
export interface BuyerFormValues {
  buyerName: string;
  buyerPhone: string;
  plateNumber: string;
  creditAlarm: string;
  creditRemindTime: string;
  shareBillPermission: boolean;
  /** The switch 停用买家: on means disabled. */
  enable: boolean;
}

/** The buyer whom the form changes, as it was when the form opened. */
export interface SavedBuyer {
  buyerId: Id;
  category?: BuyerCategory;
  /** The buyer uses the mini program: another phone would cut him off from his bills. */
  warnsOfNewPhone: boolean;
  values: BuyerFormValues;
}

export const readCategory = ({
  categoryId,
  categoryName,
}: Pick<BuyerRecord, 'categoryId' | 'categoryName'>): BuyerCategory | undefined =>
  Number(categoryId) ? { id: Number(categoryId), categoryName: categoryName ?? '' } : undefined;

/** 0 stands for none. */
const typedAmount = (amount: Operand): string => (Number(amount) ? String(Number(amount)) : '');

export const readSavedBuyer = (buyer: BuyerRecord): SavedBuyer => ({
  buyerId: buyer.buyerId,
  category: readCategory(buyer),
  warnsOfNewPhone: buyer.bindProgram === true,
  values: {
    buyerName: buyer.buyerName ?? '',
    buyerPhone: buyer.phone ?? '',
    plateNumber: buyer.plateNumberList?.join(' ') ?? '',
    creditAlarm: typedAmount(buyer.creditAlarm),
    creditRemindTime: typedAmount(buyer.creditRemindTime),
    shareBillPermission: buyer.shareBillPermission === true,
    enable: buyer.status === false,
  },
});
