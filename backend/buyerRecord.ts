import type { Buyer, BuyerCategory } from './records';

/** A buyer as the buyer's own page and form get it. */
export const buyerRecord = (
  { personId, name, enable, ...buyer }: Buyer,
  categories: readonly BuyerCategory[],
) => ({
  buyerId: personId,
  buyerName: name,
  phone: buyer.phone,
  plateNumberList: buyer.plateNumberList,
  bindProgram: buyer.bindProgram,
  shareBillPermission: buyer.shareBillPermission,
  creditAlarm: buyer.creditAlarm,
  creditRemindTime: buyer.creditRemindTime,
  creditAmount: buyer.creditAmount,
  firstCreditTime: buyer.firstCreditTime,
  status: enable,
  categoryId: buyer.categoryId,
  categoryName: categories.find(({ id }) => id === buyer.categoryId)?.categoryName,
});
