import { tellField } from '@/common/component/form/tellField';
import type { Clash } from '@/core/mergeChanges';
import type { BuyerPayload } from '../actions/addBuyerOperation';
import type { BuyerFormValues, SavedBuyer } from './SavedBuyer';

/** What goes out of a buyer who is changed. Fields that nobody knows stay away: 0 or off would be a change. */
export function createBuyerChange({ buyerId, category, values }: SavedBuyer): BuyerPayload {
  const { buyerName, creditAlarm, creditRemindTime, enable } = values;
  return {
    buyerUid: buyerId,
    buyerName,
    name: buyerName,
    phone: values.buyerPhone,
    plateNumber: values.plateNumber,
    shareBillPermission: values.shareBillPermission,
    creditAlarm: creditAlarm === '' ? 0 : creditAlarm,
    creditRemindTime: creditRemindTime === '' ? 0 : creditRemindTime,
    enable: enable === undefined ? undefined : !enable,
    categoryId: category === undefined ? undefined : (category?.id ?? 0),
  };
}

const fields: { readonly [Field in keyof BuyerFormValues]: readonly [title: string, unit?: string] } = {
  buyerName: ['买家姓名'],
  buyerPhone: ['电话'],
  plateNumber: ['备注'],
  creditAlarm: ['赊欠限额', '元'],
  creditRemindTime: ['赊欠账期', '天'],
  shareBillPermission: ['防乱传'],
  enable: ['停用买家'],
};

/** What somebody else has made of a buyer, in the words of the form. */
export function tellBuyerChange(
  { path: [part, field] }: Clash,
  { category, values }: SavedBuyer,
): string | undefined {
  if (part === 'category') {
    // Another name of the same category changes nothing for the buyer.
    return field === 'categoryName' ? undefined : tellField('分类', category?.categoryName);
  }
  if (part !== 'values') return undefined;
  const name = field as keyof BuyerFormValues;
  const [title, unit] = fields[name];
  return tellField(title, values[name], unit);
}
