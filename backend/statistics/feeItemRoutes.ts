/*
 * Lists, adds, switches and deletes the fee items that a stall keeps in its books. An item belongs
 * to the group given by its `dictTypeCode` and `attribute`. Both the listing and the check for
 * duplicate names go through `itemsIn`, so the same name may stand in two groups. Switching and
 * deleting find their item by the id in the path.
 */
import { booksOf, type Call, type Routes } from '../call';
import { declined, text } from '../protocol';
import { type FeeItem, feeItemCode } from './feeItemBooks';

const itemsIn = (call: Call, record: Record<string, unknown>): FeeItem[] => {
  const [dictTypeCode, attribute] = [text(record, 'dictTypeCode'), text(record, 'attribute')];
  return booksOf(call).feeItems.filter(
    (item) => item.dictTypeCode === dictTypeCode && item.attribute === attribute,
  );
};

/**
 * The id is compared as a string, because path segments are strings; an unknown one ends the
 * request with a refusal.
 */
function requireItem(call: Call): FeeItem {
  const item = booksOf(call).feeItems.find(({ id }) => String(id) === call.segments[0]);
  if (!item) throw declined('该项不存在，可能已被删除');
  return item;
}

export const feeItemRoutes: Routes = {
  'GET saas dictionary/list': {
    right: 'everybody',
    // Without `enable` in the query, items that are switched off are listed too.
    answer: (call) =>
      itemsIn(call, call.query).filter(
        ({ enable }) => call.query.enable === undefined || String(enable) === call.query.enable,
      ),
  },
  'POST saas dictionary/add': {
    right: 'everybody',
    answer: (call) => {
      const value = text(call.body, 'value').trim();
      if (value === '' || value.length > 4) throw declined('名称应为1至4个字');
      if (itemsIn(call, call.body).some((item) => item.value === value)) throw declined('该名称已存在');
      const { feeItems } = booksOf(call);
      // With ids 101 to 105 the next is 106; an empty list gives 101.
      const id = Math.max(100, ...feeItems.map((item) => item.id)) + 1;
      const [dictTypeCode, attribute] = [text(call.body, 'dictTypeCode'), text(call.body, 'attribute')];
      feeItems.push({ id, code: feeItemCode(id), value, enable: true, dictTypeCode, attribute });
    },
  },
  'PUT saas dictionary/enable/*': {
    right: 'everybody',
    answer: (call) => {
      requireItem(call).enable = call.segments[1] === 'true';
    },
  },
  'DELETE saas dictionary/delete/*': {
    right: 'everybody',
    answer: (call) => {
      const books = booksOf(call);
      const deleted = requireItem(call);
      books.feeItems = books.feeItems.filter((item) => item !== deleted);
    },
  },
};
