/*
 * Links buyers to a main buyer and releases them again. A main buyer stands in `books.buyers`;
 * linking moves a buyer from there into the main buyer's `alias`, and removing moves it back. The
 * id map is left alone by both, so a linked buyer can still be found by id. Links stay one level
 * deep.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, findBuyer, type Routes, seesBuyers } from '../call';
import { pageOf } from '../common/pageOf';
import { badInput, declined } from '../protocol';
import type { Buyer } from '../records';

// Buyers who buy for another buyer, their main buyer.

function mainBuyer(call: Call, id: unknown): Buyer {
  const buyer = findBuyer(call, id);
  if (!buyer) throw badInput('买家不存在');
  // The map knows linked buyers too, so only the list can tell whether somebody is a main buyer.
  if (!booksOf(call).buyers.includes(buyer)) throw declined(`买家【${buyer.name}】是子买家`);
  return buyer;
}

const linkRow = ({ personId, name }: Buyer) => ({ personID: personId, buyerName: name });

export const buyerManagementRoutes: Routes = {
  'GET saas customer/merger/list': {
    right: seesBuyers,
    answer: (call) => {
      // Who buys for somebody else has no people of his own.
      const main = findBuyer(call, call.query.buyerUid);
      if (!main) throw badInput('买家不存在');
      const withMain = call.query.containsMasterFlag === 'true' ? [main] : [];
      return { pageList: [...withMain, ...main.alias].map(linkRow) };
    },
  },
  'GET main buyerMerge/unMergerList/*': {
    right: seesBuyers,
    answer: (call) => {
      const [pageNo, pageSize] = call.segments;
      const { name = '' } = call.query;
      const found = booksOf(call).buyers.filter((buyer) => buyer.name.includes(name));
      return { pageList: pageOf(found, { pageNo, pageSize }).map(linkRow) };
    },
  },
  'POST saas customer/merge': {
    right: Permission.PERMISSION_BUYER_MODIFY,
    answer: (call) => {
      const main = mainBuyer(call, call.body.masterPersonID);
      const ids: unknown[] = Array.isArray(call.body.personIdList) ? call.body.personIdList : [];
      if (ids.length === 0) throw badInput('缺少参数 personIdList');
      // Every id is resolved and checked before the books change, so one bad id links nobody.
      // `mainBuyer` also refuses those who are already linked to someone.
      const linked = ids.map((id) => mainBuyer(call, id));
      if (linked.includes(main)) throw declined('买家不能关联自己');
      // A buyer with people of its own would bring a second level, which the lists and searches by
      // `alias` are not made for.
      const other = linked.find(({ alias }) => alias.length > 0);
      if (other) throw declined(`买家【${other.name}】已有子买家，不能关联`);
      const books = booksOf(call);
      books.buyers = books.buyers.filter((buyer) => !linked.includes(buyer));
      main.alias.push(...linked);
    },
  },
  'POST main buyerMerge/remove': {
    right: Permission.PERMISSION_BUYER_MODIFY,
    answer: (call) => {
      const main = mainBuyer(call, call.body.masterPersonID);
      const subBuyer = findBuyer(call, call.body.personID);
      if (!subBuyer || !main.alias.includes(subBuyer)) throw declined('该买家不是子买家');
      main.alias = main.alias.filter((buyer) => buyer !== subBuyer);
      // The released buyer goes to the end of the list, not to its former place.
      booksOf(call).buyers.push(subBuyer);
    },
  },
};
