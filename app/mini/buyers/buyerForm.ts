import type { BuyerRecord } from '@/core/api/buyerApi';
import { buyerNameReg, check } from '@/core/check';

export type BuyerField = 'buyerName' | 'phone';

/** Longer names can be typed, but not saved. */
export const LONGEST_NAME = 24;

/** What is wrong with what stands in a field; empty when nothing is. */
export function findFault(field: BuyerField, text: string): string {
  if (field === 'phone') {
    return text === '' || check.isPhoneNumber(text) ? '' : '您输入电话号码有误，请重新输入';
  }
  if (text === '') return '请输入买家姓名';
  if (text.length > LONGEST_NAME) return `买家姓名不得超过${LONGEST_NAME}个字`;
  if (buyerNameReg(text)) return '买家姓名不得包含特殊字符';
  return check.isSpecialBuyerName(text) ? `买家姓名不能为${text}！` : '';
}

/** This edition knows a buyer by name and phone alone. Whatever else another one has kept of him stays. */
export const createBuyerBody = ({ buyerName, phone }: Record<BuyerField, string>, stored?: BuyerRecord) => ({
  name: buyerName,
  phone,
  plateNumber: stored?.plateNumberList?.join(' ') ?? '',
  shareBillPermission: stored?.shareBillPermission === true,
  creditAlarm: stored?.creditAlarm || 0,
  creditRemindTime: stored?.creditRemindTime || 0,
  enable: stored?.status !== false,
  categoryId: stored?.categoryId || 0,
  ...(stored && { buyerUid: stored.buyerId, buyerName }),
});
