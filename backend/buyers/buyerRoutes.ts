/*
 * Answers the lists in which buyers are looked up, along with one buyer's balance, the baskets
 * held and the stall's staff. The lists start from `books.buyers`, so a linked buyer appears only
 * inside its main buyer's row; `isFoundBy` narrows them and a row function shapes them for the
 * screen that asks. The balance and basket answers fall back to zeros when no buyer is given.
 */
import { booksOf, configuration, findBuyer, type Routes, seesBuyers } from '../call';
import { firstLetters } from '../common/firstLetters';
import { creditOf, debtsOf } from '../credit/debtors';
import { basketKinds } from '../demo/buyers';
import type { BasketKind, Buyer } from '../records';

/**
 * An empty search lets everybody through. The search goes on into `alias`, so looking for a linked
 * buyer's name or phone brings up the row of the main buyer. Matching is by part and minds upper
 * and lower case.
 */
const isFoundBy =
  (searched: unknown) =>
  (buyer: Buyer): boolean =>
    !searched ||
    buyer.name.includes(String(searched)) ||
    buyer.phone.includes(String(searched)) ||
    buyer.alias.some(isFoundBy(searched));

/**
 * Passes on only what is needed for choosing, without debts or prepayments.
 */
const pickerRow = ({ personId, name, phone, categoryId, alias }: Buyer) => ({
  personId,
  name,
  phone,
  categoryId,
  alias: alias.map((person) => ({ personId: person.personId, name: person.name, phone: person.phone })),
});

const managementRow = (buyer: Buyer) => ({
  buyerId: buyer.personId,
  buyerName: buyer.name,
  buyerPhone: buyer.phone,
  enable: buyer.enable,
  bindProgram: buyer.bindProgram,
  creditAmount: creditOf(buyer),
  prestoreAmount: buyer.prestoreAmount,
  lastPurchaseTime: buyer.lastPurchaseTime,
  categoryId: buyer.categoryId,
  allFirstSpell: firstLetters(buyer.name),
  nicknameVOList: buyer.alias.map((person) => ({
    name: person.name,
    allFirstSpell: firstLetters(person.name),
  })),
});

/** With or without debt. */
const freeRow = (buyer: Buyer) => ({
  buyerUid: buyer.personId,
  buyerName: buyer.name,
  buyerPhone: buyer.phone,
  allFirstSpell: firstLetters(buyer.name),
  creditAmount: creditOf(buyer),
  mergeCustomList: buyer.alias.map(({ name }) => ({ buyerName: name, allFirstSpell: firstLetters(name) })),
});

/** Every kind of the stall, as whoever holds none may still hand some back. */
const basketRow = (buyer: Buyer | undefined, { basketName, basketType, basketUnitPrice }: BasketKind) => ({
  basketName,
  basketType,
  basketUnitPrice,
  creditCount: Math.max(buyer?.baskets[basketType] ?? 0, 0),
});

export const buyerRoutes: Routes = {
  'GET saas customer/cashier/list': {
    right: seesBuyers,
    answer: (call) => ({
      pageList: booksOf(call)
        .buyers.filter(({ enable }) => enable)
        .filter(isFoundBy(call.query.searchName))
        .map(pickerRow),
    }),
  },
  'GET saas customer/free/stall/list': {
    right: seesBuyers,
    // Disabled buyers stay in this list, unlike in the cashier's list above.
    answer: (call) => ({
      freeStallCustomerItemVOList: booksOf(call)
        .buyers.filter(isFoundBy(call.query.buyerNameOrPhone))
        .map(freeRow),
    }),
  },
  'POST saas customer/list': {
    right: seesBuyers,
    answer: (call) => {
      // Only the text 'false' hides disabled buyers; with the setting absent they are shown.
      const showsDisabled = configuration(call).config.SHOW_DISABLED_CUSTOMER_FALSE !== 'false';
      const pageList = booksOf(call)
        .buyers.filter(({ enable }) => enable || showsDisabled)
        .filter(isFoundBy(call.body.buyerNameOrPhone))
        .map(managementRow);
      // The whole result goes out at once, so the total is simply the length of the list.
      return { pageList, totalSize: pageList.length };
    },
  },
  'GET main vrnUser/custom/buyer/purchase/*': {
    right: seesBuyers,
    answer: (call) => {
      const buyer = findBuyer(call, call.segments[0]);
      // For id 0 the amounts are 0 and there is no first credit time; an unknown id has already
      // thrown in `findBuyer`.
      return {
        creditAmount: buyer ? creditOf(buyer) : 0,
        prestoreAmount: buyer?.prestoreAmount ?? 0,
        creditAlarm: buyer?.creditAlarm ?? 0,
        firstCreditTime: buyer && debtsOf(buyer)[0]?.time,
      };
    },
  },
  'GET main vrnUser/custom/v401/creditBasketInfo': {
    right: seesBuyers,
    answer: (call) => {
      const buyer = findBuyer(call, call.query.buyerUid);
      // Kinds whose type is 0 or less are left out; the others appear even when the buyer holds
      // none of them.
      const kinds = basketKinds.filter(({ basketType }) => basketType > 0);
      return { pageList: kinds.map((kind) => basketRow(buyer, kind)) };
    },
  },
  'GET saas employ/choose': {
    right: 'everybody',
    answer: ({ state, session, query }) => {
      // Splitting an empty text gives one empty string, which would count as a role nobody has.
      // Filtered out, it leaves no roles, and that means everybody.
      const roles = (query.roleName ?? '').split(',').filter((role) => role !== '');
      // The name comes from the membership, as a person may go by another one in each stall.
      // Cancelled people, disabled memberships and other stalls drop out; of several roles asked
      // for, one is enough.
      return state.people.flatMap(({ personId, cancelled, memberships }) =>
        memberships
          .filter(({ stallId, enable }) => !cancelled && enable && stallId === session.stallId)
          .filter((one) => roles.length === 0 || one.roles.some((role) => roles.includes(role)))
          .map(({ name }) => ({ personId, name })),
      );
    },
  },
};
