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

/** The buyer whom the form changes. What the backend hasn't told of him is missing, and stays away from what is saved. */
export interface SavedBuyer {
  buyerId: Id;
  /** null for none. */
  category?: BuyerCategory | null;
  /** The buyer uses the mini program: another phone would cut him off from his bills. */
  warnsOfNewPhone: boolean;
  values: Partial<BuyerFormValues>;
}

export const readCategory = ({
  categoryId,
  categoryName,
}: Pick<BuyerRecord, 'categoryId' | 'categoryName'>): BuyerCategory | undefined =>
  Number(categoryId) ? { id: Number(categoryId), categoryName: categoryName ?? '' } : undefined;

/** 0 stands for none. */
const typedAmount = (amount: Operand): string => (Number(amount) ? String(Number(amount)) : '');

/** `read` for what was told, also where that is nothing. */
const told = <Told, Value>(value: Told | undefined, read: (value: Told) => Value): Value | undefined =>
  value === undefined ? undefined : read(value);

export const readSavedBuyer = (buyer: BuyerRecord): SavedBuyer => ({
  buyerId: buyer.buyerId,
  category: told(buyer.categoryId, () => readCategory(buyer) ?? null),
  warnsOfNewPhone: buyer.bindProgram === true,
  values: {
    buyerName: told(buyer.buyerName, (name) => name ?? ''),
    buyerPhone: told(buyer.phone, (phone) => phone ?? ''),
    plateNumber: told(buyer.plateNumberList, (plates) => plates?.join(' ') ?? ''),
    creditAlarm: told(buyer.creditAlarm, typedAmount),
    creditRemindTime: told(buyer.creditRemindTime, typedAmount),
    shareBillPermission: told(buyer.shareBillPermission, (isOn) => isOn === true),
    enable: told(buyer.status, (isEnabled) => isEnabled === false),
  },
});
