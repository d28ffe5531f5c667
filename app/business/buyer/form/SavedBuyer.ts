import type { BuyerRecord } from '@/core/api/buyerApi';
import type { Id } from '@/core/api/types';
import type { Operand } from '@/core/num';
import type { BuyerCategory } from '../state';
import type { ModifiedBuyerInfo } from './AddBuyerFormParams';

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
}: Pick<ModifiedBuyerInfo, 'categoryId' | 'categoryName'>): BuyerCategory | undefined =>
  Number(categoryId) ? { id: Number(categoryId), categoryName: categoryName ?? '' } : undefined;

/** 0 stands for none. */
const typedAmount = (amount: Operand): string => (Number(amount) ? String(Number(amount)) : '');

export const readBuyerInfo = (info: ModifiedBuyerInfo): SavedBuyer => ({
  buyerId: info.buyerId,
  category: readCategory(info),
  warnsOfNewPhone: info.isBindProgram === true,
  values: {
    buyerName: info.name,
    buyerPhone: info.phone ?? '',
    plateNumber: info.plateNumber ?? '',
    creditAlarm: typedAmount(info.creditAlarm),
    creditRemindTime: typedAmount(info.creditRemindTime),
    shareBillPermission: info.shareBillPermission === true,
    enable: info.enable === false,
  },
});

/** The stall was asked for this buyer's phone, so a new one needs no warning. */
export const readBuyerRecord = ({ buyerName, plateNumberList, status, ...record }: BuyerRecord): SavedBuyer =>
  readBuyerInfo({
    ...record,
    name: buyerName ?? '',
    plateNumber: plateNumberList?.join(' '),
    enable: status,
    isBindProgram: false,
  });
