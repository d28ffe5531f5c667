/*
 * Answers what one buyer owes, together with the name of the main buyer.
 */
import { booksOf, findBuyer, type Routes } from '../call';
import { badInput } from '../protocol';

export const buyerAccountRoutes: Routes = {
  'GET saas customer/view/*': {
    answer: (call) => {
      const buyer = findBuyer(call, call.segments[0]);
      if (!buyer) throw badInput('买家不存在');
      // Aliases are compared as objects, so `findBuyer` has to return the very object that the
      // books hold.
      const main = booksOf(call).buyers.find(({ alias }) => alias.includes(buyer));
      return {
        buyerId: buyer.personId,
        buyerName: buyer.name,
        mainBuyerName: main?.name ?? '',
        creditAmount: buyer.creditAmount,
      };
    },
  },
};
