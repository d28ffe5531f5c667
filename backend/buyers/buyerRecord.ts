import { creditOf, debtsOf } from '../credit/debtors';
import type { Buyer, BuyerCategory } from '../records';

/** A buyer as the buyer's own page and form get it. */
export const buyerRecord = (buyer: Buyer, categories: readonly BuyerCategory[]) => ({
  buyerId: buyer.personId,
  buyerName: buyer.name,
  phone: buyer.phone,
  plateNumberList: buyer.plateNumberList,
  bindProgram: buyer.bindProgram,
  shareBillPermission: buyer.shareBillPermission,
  creditAlarm: buyer.creditAlarm,
  creditRemindTime: buyer.creditRemindTime,
  creditAmount: creditOf(buyer),
  firstCreditTime: debtsOf(buyer)[0]?.time,
  status: buyer.enable,
  categoryId: buyer.categoryId,
  categoryName: categories.find(({ id }) => id === buyer.categoryId)?.categoryName,
});
