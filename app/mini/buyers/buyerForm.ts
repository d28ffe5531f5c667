import { tellField } from '@/common/component/form/tellField';
import { buyerNameReg, check } from '@/core/check';
import type { Clash } from '@/core/mergeChanges';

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

/** This edition knows a buyer by name and phone alone. */
export const createNewBuyer = ({ buyerName, phone }: Record<BuyerField, string>) => ({
  name: buyerName,
  phone,
  plateNumber: '',
  shareBillPermission: false,
  creditAlarm: 0,
  creditRemindTime: 0,
  enable: true,
  categoryId: 0,
});

const titles: { readonly [field: string]: string } = { buyerName: '姓名', phone: '电话' } satisfies Record<
  BuyerField,
  string
>;

/** What somebody else has made of a buyer, as far as the form has it. */
export const tellChange = ({ path: [field], stored }: Clash): string | undefined =>
  field in titles ? tellField(titles[field], String(stored ?? '')) : undefined;
