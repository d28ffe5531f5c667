import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import type { Flag } from '@/core/api/orderLists';
import { membersOf, textOf } from '@/web/H5BridgeMessage';

/** The buyer as his page has reported him. The app has no other record of him. */
export interface BuyerDetailPageData {
  /** 0 is the temporary buyer. */
  buyerId: number;
  buyerName: string;
  phone: string;
  plateNumberList: string[];
  purchaseCount: number;
  /** Uses the buyers' mini program. */
  bindProgram: boolean;
  shareBillPermission: boolean;
  /** Only false means disabled. */
  status: boolean;
  categoryId: number;
  categoryName: string;
  /** The most that he may owe, and after how many days a debt is due; 0 for neither. */
  creditAlarm: number;
  creditRemindTime: number;
  creditAmount: number;
  firstCreditTime?: number;
}

const numberOf = (value: unknown): number => Number(textOf(value)) || 0;

/** Nothing as long as the page names no buyer. */
export function readBuyer(data: unknown): BuyerDetailPageData | undefined {
  const buyer = membersOf(data);
  if (textOf(buyer.buyerId) === '') return undefined;
  const status = buyer.status as Flag;
  const plates: unknown[] = Array.isArray(buyer.plateNumberList) ? buyer.plateNumberList : [];
  return {
    buyerId: numberOf(buyer.buyerId),
    buyerName: textOf(buyer.buyerName),
    phone: textOf(buyer.phone),
    plateNumberList: plates.map(textOf).filter(Boolean),
    purchaseCount: numberOf(buyer.purchaseCount),
    bindProgram: isOn(buyer.bindProgram as Flag),
    shareBillPermission: isOn(buyer.shareBillPermission as Flag),
    status: status === undefined || status === null || isOn(status),
    categoryId: numberOf(buyer.categoryId),
    categoryName: textOf(buyer.categoryName),
    creditAlarm: numberOf(buyer.creditAlarm),
    creditRemindTime: numberOf(buyer.creditRemindTime),
    creditAmount: numberOf(buyer.creditAmount),
    firstCreditTime: numberOf(buyer.firstCreditTime) || undefined,
  };
}
