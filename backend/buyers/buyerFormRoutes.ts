/*
 * Serves the buyer's form with names, one buyer's record and the categories to choose from, and
 * lets the categories be added, renamed, sorted and deleted. Buyers point to a category by
 * `categoryId`, with 0 for none. The category routes look up ids through `requireCategory` and
 * check names through `newName`, both of which throw before anything is changed.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, findBuyer, type Routes, seesBuyers } from '../call';
import { badInput, declined, text } from '../protocol';
import type { BuyerCategory } from '../records';
import { buyerRecord } from './buyerRecord';

function requireCategory(call: Call, id: unknown): BuyerCategory {
  const category = booksOf(call).buyerCategories.find((known) => known.id === Number(id));
  if (!category) throw declined('买家分类不存在');
  return category;
}

/** A name that no other category has. */
function newName(call: Call, own?: BuyerCategory): string {
  // Trimming comes first, so blanks neither count towards the eight characters nor make a taken
  // name look new. `own` lets a category keep its name.
  const name = text(call.body, 'categoryName').trim();
  if (name === '' || name.length > 8) throw declined('分类名称应为1至8个字');
  const isTaken = booksOf(call).buyerCategories.some(
    (category) => category !== own && category.categoryName === name,
  );
  if (isTaken) throw declined('分类名称已存在');
  return name;
}

const membersOf = (call: Call, { id }: BuyerCategory) =>
  booksOf(call).buyers.filter(({ categoryId }) => categoryId === id);

export const buyerFormRoutes: Routes = {
  'GET saas customer/getAllCustomerName': {
    right: seesBuyers,
    answer: (call) => booksOf(call).buyers.map(({ name }) => name),
  },
  'GET main vrnUser/custom/getBuyerInfo/*': {
    right: seesBuyers,
    answer: (call) => {
      const buyer = findBuyer(call, call.segments[0]);
      if (!buyer) throw badInput('买家不存在');
      return buyerRecord(buyer, booksOf(call).buyerCategories);
    },
  },
  'POST saas customerCategory/add': {
    right: Permission.PERMISSION_BUYER_MANAGER,
    answer: (call) => {
      const { buyerCategories } = booksOf(call);
      // Ids 1, 2 and 4 give 5. The leading 0 makes the first id 1, as `Math.max` of nothing is
      // -Infinity.
      const id = Math.max(0, ...buyerCategories.map((category) => category.id)) + 1;
      buyerCategories.push({ id, categoryName: newName(call) });
      return id;
    },
  },
  'PUT saas customerCategory/update': {
    right: Permission.PERMISSION_BUYER_MANAGER,
    answer: (call) => {
      const category = requireCategory(call, call.body.id);
      category.categoryName = newName(call, category);
    },
  },
  'GET saas customerCategory/existRelation/*': {
    right: Permission.PERMISSION_BUYER_MANAGER,
    answer: (call) => membersOf(call, requireCategory(call, call.segments[0])).length > 0,
  },
  'DELETE saas customerCategory/delete/*': {
    right: Permission.PERMISSION_BUYER_MANAGER,
    answer: (call) => {
      const category = requireCategory(call, call.segments[0]);
      // The members must be set to 0 while the category still tells who they are; otherwise they
      // would keep an id that no category has.
      for (const buyer of membersOf(call, category)) buyer.categoryId = 0;
      const books = booksOf(call);
      books.buyerCategories = books.buyerCategories.filter((other) => other !== category);
    },
  },
  'PUT saas customerCategory/order/update': {
    right: Permission.PERMISSION_BUYER_MANAGER,
    answer: (call) => {
      const { idList } = call.body;
      const books = booksOf(call);
      const sorted = Array.isArray(idList) ? idList.map((id) => requireCategory(call, id)) : [];
      // Counting distinct categories keeps a repeated id from covering for a missing one: of three
      // categories, [3, 1, 1] yields two and is refused.
      if (new Set(sorted).size !== books.buyerCategories.length) throw badInput('分类顺序不完整');
      books.buyerCategories = sorted;
    },
  },
};
