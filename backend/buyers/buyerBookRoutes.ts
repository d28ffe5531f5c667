/*
 * Lets the counter, the cashier and the buyer's form add, change, switch on or off and delete
 * buyers in the stall's books. Adding first looks for the same buyer by name or phone, and only
 * without a match does `takeIn` write a new one. A buyer stands in the list `buyers` and in the
 * map `buyersById`, so adding and deleting must touch both, while the map also holds the people in
 * a buyer's `alias`. The handlers read and check the input before they write, so a refused call
 * leaves the books as they were.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, findBuyer, type Routes, requireRight, seesBuyers } from '../call';
import { creditOf } from '../credit/debtors';
import { createBuyer } from '../demo/buyers';
import { badInput, declined, type JsonRecord, text } from '../protocol';
import type { Buyer } from '../records';

// How buyers come into the books, change and leave them.

// What the counter is told of a buyer whom it adds.
const KNOWN = 1;
const CREATED = 2;

/** Also those who buy for another one. */
const everybody = (call: Call): Buyer[] => [...booksOf(call).buyersById.values()];

/** The stall takes two buyers for the same when their names or phones are the same. Many have no phone. */
const findSame = (call: Call, name: string, phone: string): Buyer | undefined =>
  everybody(call).find((buyer) => buyer.name === name || (phone !== '' && buyer.phone === phone));

/** `fields` are those that the form has besides the name: what is wrong with them keeps the buyer out. */
function takeIn(call: Call, name: string, fields: Partial<Buyer>): Buyer {
  // A name of nothing but blanks is refused here, but an accepted name is stored untrimmed.
  if (name.trim() === '') throw declined('请输入买家姓名');
  const { buyers, buyersById } = booksOf(call);
  // The highest id is sought in the map, not the list, so that ids of people in an `alias` count
  // too: 1, 2 and 5 give 6, and empty books give 1.
  const latestId = [...buyersById.keys()].reduce((latest, id) => Math.max(latest, id), 0);
  const buyer = { ...createBuyer(latestId + 1, name), ...fields };
  buyers.push(buyer);
  buyersById.set(buyer.personId, buyer);
  return buyer;
}

const optionalText = (body: JsonRecord, name: string): string => String(body[name] ?? '');

/**
 * Missing, null and empty values count as 0. The negated comparison also catches NaN, so both "-5"
 * and "abc" are refused, while "12.5" becomes 12.5.
 */
function amount(body: JsonRecord, name: string): number {
  const value = Number(body[name] || 0);
  if (!(value >= 0)) throw badInput(`参数 ${name} 不是金额`);
  return value;
}

/**
 * Each field gets a default when the body lacks it, which suits a new buyer but would wipe an
 * existing one; the update route therefore drops the fields that were not sent. Category 0 stands
 * for none and needs no entry in the list.
 */
function readFields(call: Call): Partial<Buyer> {
  const { body } = call;
  const categoryId = Number(body.categoryId ?? 0);
  if (categoryId !== 0 && !booksOf(call).buyerCategories.some(({ id }) => id === categoryId)) {
    throw declined('买家分类不存在');
  }
  return {
    phone: optionalText(body, 'phone'),
    plateNumberList: optionalText(body, 'plateNumber').split(/\s+/).filter(Boolean),
    shareBillPermission: body.shareBillPermission === true,
    creditAlarm: amount(body, 'creditAlarm'),
    creditRemindTime: amount(body, 'creditRemindTime'),
    categoryId,
  };
}

/**
 * `plateNumberList` is the one field that comes under another name in the body.
 */
const sentAs = (field: string) => (field === 'plateNumberList' ? 'plateNumber' : field);

/**
 * An id of 0 or one that is no number gives undefined from `findBuyer`, which throws by itself for
 * an unknown id; here both end in the same refusal.
 */
function requireBuyer(call: Call, id: unknown): Buyer {
  const buyer = findBuyer(call, id);
  if (!buyer) throw badInput('买家不存在');
  return buyer;
}

export const buyerBookRoutes: Routes = {
  'POST saas customer/add': {
    right: Permission.PERMISSION_BUYER_CREATE,
    answer: (call) => {
      const name = text(call.body, 'name');
      const phone = optionalText(call.body, 'phone');
      const known = findSame(call, name, phone);
      if (known?.enable) {
        throw declined(
          known.name === name ? `买家【${name}】已存在` : `该手机号已被买家【${known.name}】使用`,
        );
      }
      // A disabled match is neither enabled nor changed: the caller gets its id with `enable:
      // false`, and no second buyer arises.
      if (known) return { personId: known.personId, name: known.name, enable: false };
      const buyer = takeIn(call, name, readFields(call));
      return { personId: buyer.personId, name, enable: true };
    },
  },
  'POST saas customer/cashier/add': {
    right: Permission.PERMISSION_BUYER_CREATE,
    answer: (call) => {
      const name = text(call.body, 'name');
      const phone = optionalText(call.body, 'phone');
      const known = findSame(call, name, phone);
      // Unlike the route above, a match is no error here, whether enabled or not; `type` tells the
      // two outcomes apart.
      if (known) return { type: KNOWN, buyerUid: known.personId, buyerName: known.name };
      const buyer = takeIn(call, name, readFields(call));
      return { type: CREATED, buyerUid: buyer.personId, buyerName: name };
    },
  },
  'PUT saas customer/update': {
    right: Permission.PERMISSION_BUYER_MODIFY,
    answer: (call) => {
      const buyer = requireBuyer(call, call.body.buyerUid);
      const name = optionalText(call.body, 'buyerName') || buyer.name;
      const phone = optionalText(call.body, 'phone');
      // Sending the present state again is no switch, so the further right is needed only when
      // `enable` really changes.
      const isSwitched = typeof call.body.enable === 'boolean' && call.body.enable !== buyer.enable;
      if (isSwitched) requireRight(call, Permission.PERMISSION_BUYER_ENABLE);
      // The buyer itself is left out, or saving with an unchanged name would clash with its own
      // entry.
      const others = everybody(call).filter((other) => other !== buyer);
      if (others.some((other) => other.name === name)) throw declined(`买家【${name}】已存在`);
      if (phone && others.some((other) => other.phone === phone)) throw declined('该手机号已被其他买家使用');
      // What a change leaves out stays as it is.
      const changed = Object.entries(readFields(call)).filter(([field]) => sentAs(field) in call.body);
      // With only `buyerUid` and `phone` sent, `changed` holds just the phone, and the name falls
      // back to the old one.
      Object.assign(buyer, Object.fromEntries(changed), { name });
      if (isSwitched) buyer.enable = call.body.enable === true;
    },
  },
  'PUT saas customer/enable': {
    right: Permission.PERMISSION_BUYER_ENABLE,
    answer: (call) => {
      requireBuyer(call, call.body.buyerUid).enable = call.body.status === true;
    },
  },
  'DELETE main vrnUser/custom/buyers/*': {
    right: Permission.PERMISSION_BUYER_DELETE,
    answer: (call) => {
      const buyer = requireBuyer(call, call.segments[0]);
      if (creditOf(buyer) > 0) throw declined('买家还有赊欠，不能删除');
      if (buyer.prestoreAmount > 0) throw declined('买家还有预存，不能删除');
      if (Object.values(buyer.baskets).some((count) => count > 0)) throw declined('买家还有欠筐，不能删除');
      const books = booksOf(call);
      // Deleting a buyer takes the people in its `alias` out of the map as well, since they are
      // reached through it.
      books.buyers = books.buyers.filter((other) => other !== buyer);
      for (const { personId } of [buyer, ...buyer.alias]) books.buyersById.delete(personId);
    },
  },
  'POST main vrnUser/custom/buyer/choice': {
    right: Permission.PERMISSION_BUYER_CREATE,
    answer: (call) => {
      const name = text(call.body, 'name');
      const phone = optionalText(call.body, 'phone');
      const buyers = everybody(call);
      // The phone goes before the name: if one buyer has the phone and another the name, the first
      // is chosen. An empty phone is skipped, as it would match whoever has none.
      const known =
        (phone && buyers.find((buyer) => buyer.phone === phone)) ||
        buyers.find((buyer) => buyer.name === name);
      return (known || takeIn(call, name, { phone })).personId;
    },
  },
  'GET saas customerCategory/list': { right: seesBuyers, answer: (call) => booksOf(call).buyerCategories },
};
