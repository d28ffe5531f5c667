/*
 * Lists, adds, changes, disables and deletes the suppliers in the stall's books, with a right
 * required for each route. Adding and changing share `readEntry`, which checks the whole form
 * before anything is written, so a refused request leaves the books as they were. Deleting only
 * sets a flag, and the lookups here pass over whoever has it. Amounts owed come from `readDues`,
 * the same source that the supplier pages use.
 */
import { STALL_SALE_METHOD, STALL_SALE_TYPE } from '@/core/enums';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, type Routes, stallRecord } from '../call';
import { firstLetters } from '../common/firstLetters';
import { badInput, declined, type JsonRecord, text, whole } from '../protocol';
import type { Supplier } from './Supplier';
import { openAmount, readDues } from './supplierAccount';

const LONGEST_NAME = 9;
const LONGEST_TEXT = 40;

/**
 * Ids arrive as text from paths and queries, while the map is keyed by numbers. An unreadable id
 * becomes NaN, finds nobody and is declined like a deleted supplier.
 */
export function findSupplier(call: Call, id: unknown): Supplier {
  const supplier = booksOf(call).suppliers.get(Number(id));
  if (!supplier || supplier.isDeleted) throw declined('货主不存在');
  return supplier;
}

/**
 * Filters by the query's `saleType` unless told otherwise. Callers that must see both types pass
 * `{}`, or a `saleType` in the query would narrow their check.
 */
const suppliersOf = (call: Call, { saleType }: Call['query'] = call.query): Supplier[] =>
  [...booksOf(call).suppliers.values()].filter(
    (supplier) => !supplier.isDeleted && (saleType === undefined || supplier.saleType === Number(saleType)),
  );

/** As the suppliers' form reads and writes it. */
const accountRecord = ({ personId, name, ...supplier }: Supplier) => ({
  supplierPersonId: personId,
  supplierName: name,
  phone: supplier.phone,
  address: supplier.address,
  remark: supplier.remark,
  showSupplier: supplier.showSupplier,
  saleType: supplier.saleType,
  transferGoods: supplier.transferGoods,
});

function listSuppliers(call: Call) {
  // Disabled suppliers are hidden only if the setting is the string 'false'. While it is unset
  // they are shown.
  const showsDisabled = configuration(call).config.SHOW_DISABLED_SUPPLIER_FALSE !== 'false';
  const dues = readDues(booksOf(call));
  const supplierList = suppliersOf(call)
    .filter(({ enable }) => enable || showsDisabled)
    .map(({ personId, name, phone, enable, saleType }) => ({
      personId,
      name,
      phone,
      enable,
      saleType,
      noPaidAmount: openAmount(dues.get(personId)),
    }));
  // The total covers just the suppliers in the list, so it matches the rows. Hiding a disabled
  // supplier also takes his amount out of it.
  const shown = supplierList.flatMap(({ personId }) => dues.get(personId) ?? []);
  return { supplierList, noPaidAmount: openAmount(shown) };
}

type Entry = Omit<Supplier, 'personId' | 'saleType' | 'enable' | 'isDeleted'>;

function optionalText(body: JsonRecord, name: string): string {
  // The body is spread over the empty default, so a field that is missing counts as empty, and one
  // that is there is still read by `text`.
  const value = text({ [name]: '', ...body }, name).trim();
  // Spreading counts code points, so a character that takes two UTF-16 units counts once.
  if ([...value].length > LONGEST_TEXT) throw declined('不得超过40个字');
  return value;
}

/**
 * `own` is the supplier being changed. It keeps him from clashing with himself and supplies the
 * old `transferGoods`; when adding, there is none.
 */
function readEntry(call: Call, saleType: number, own?: Supplier): Entry {
  const { body } = call;
  const name = text(body, 'supplierName').trim();
  if (name === '' || [...name].length > LONGEST_NAME) throw declined('货主姓名应为1至9个字');
  const phone = optionalText(body, 'phone');
  if (phone !== '' && !/^1[3-9]\d{9}$/.test(phone)) throw declined('您输入电话号码有误，请重新输入');
  const showSupplier = body.showSupplier === true;
  if (showSupplier && phone === '') throw declined('请先填写货主登录手机号');
  const others = suppliersOf(call, {}).filter((supplier) => supplier !== own);
  // A name is taken only within the same `saleType` and only by somebody enabled. That is why
  // `setEnabled` has to look for a namesake again.
  if (others.some((other) => other.enable && other.saleType === saleType && other.name === name)) {
    throw declined(`货主【${name}】已存在`);
  }
  // The login phone is stricter than the name: it must be unique across both types, and a disabled
  // supplier still holds his.
  if (showSupplier && others.some((other) => other.showSupplier && other.phone === phone)) {
    throw declined('该手机号已是其他货主的登录手机号');
  }
  // Only suppliers of own stock can have `transferGoods`. A change that does not mention it keeps
  // the old value, and a new supplier starts with false.
  const isOwnStock = saleType === STALL_SALE_METHOD.self_support;
  return {
    name,
    phone,
    showSupplier,
    address: optionalText(body, 'address'),
    remark: optionalText(body, 'remark'),
    transferGoods:
      isOwnStock && (body.transferGoods === undefined ? !!own?.transferGoods : body.transferGoods === true),
  };
}

/** Whose goods the stall sells. */
function methodsOf(call: Call): readonly number[] {
  const { saleType } = stallRecord(call, call.session.stallId);
  const { consignment_sale, self_support } = STALL_SALE_METHOD;
  if (saleType === STALL_SALE_TYPE.consignment_sale_batch) return [consignment_sale];
  const isAllOwn =
    saleType === STALL_SALE_TYPE.self_support_goods || saleType === STALL_SALE_TYPE.self_support_batch;
  // Any other type of stall may have both kinds of supplier.
  return isAllOwn ? [self_support] : [consignment_sale, self_support];
}

function add(call: Call): number {
  const saleType = whole(call.body, 'saleType');
  if (!methodsOf(call).includes(saleType)) throw badInput('本商行没有此类货主');
  const { suppliers } = booksOf(call);
  // Ids start at 801 and go on from the highest one. Deleted suppliers stay in the map and count
  // here, so their ids are not given out again: with 805 deleted as the last, the next is 806.
  const personId = Math.max(800, ...suppliers.keys()) + 1;
  // `readEntry` runs while the record is being built, so if it throws, `set` is never reached.
  suppliers.set(personId, {
    personId,
    saleType,
    enable: true,
    isDeleted: false,
    ...readEntry(call, saleType),
  });
  return personId;
}

function update(call: Call): void {
  const supplier = findSupplier(call, call.body.supplierPersonId);
  // The type is taken from the record, not from the body: a change cannot move a supplier to the
  // other type.
  Object.assign(supplier, readEntry(call, supplier.saleType, supplier));
  // Batches carry their own copy of the name and its first letters, so a new name has to be
  // written to each of his, closed ones included.
  for (const batch of booksOf(call).batches) {
    if (batch.supplierId !== supplier.personId) continue;
    batch.supplierName = supplier.name;
    batch.supplierNameFirstSpell = firstLetters(supplier.name);
  }
}

function remove(call: Call): void {
  const books = booksOf(call);
  const supplier = findSupplier(call, call.segments[0]);
  const { personId } = supplier;
  if (books.batches.some((batch) => batch.supplierId === personId && !batch.closed)) {
    throw declined('该货主有在售批次，无法删除');
  }
  // Not zero rather than above zero: a supplier who got too much cannot be deleted either.
  if (openAmount(readDues(books).get(personId)) !== 0) throw declined('该货主有未结清的款项，无法删除');
  // The record stays so that his id remains taken.
  supplier.isDeleted = true;
}

/** Who is disabled gets no more goods in, and may be enabled again unless somebody else has the name by now. */
export function setEnabled(call: Call, supplier: Supplier, enable: boolean): void {
  const { name, saleType } = supplier;
  // Looked up across the whole stall, then compared by type, because the query of the page is not
  // about this.
  const hasNamesake = suppliersOf(call, {}).some(
    (other) => other !== supplier && other.enable && other.saleType === saleType && other.name === name,
  );
  if (enable && hasNamesake) throw declined(`货主【${name}】已存在`);
  supplier.enable = enable;
}

/** Whoever takes goods in has to say from whom. */
const seesNames = [
  Permission.PERMISSION_SUPPLIER_MANAGER,
  Permission.PERMISSION_BATCH_MANAGER,
  Permission.PERMISSION_BATCHMANGEMENT_ADD,
];

export const supplierRoutes: Routes = {
  'GET saas supplier/indexList': { right: Permission.PERMISSION_SUPPLIER_MANAGER, answer: listSuppliers },
  'GET saas supplier/v623/list': {
    right: Permission.PERMISSION_SUPPLIER_MANAGER,
    answer: (call) => ({ supplierList: suppliersOf(call).map(({ name, phone }) => ({ name, phone })) }),
  },
  'GET saas supplier/dropDown/list': {
    right: seesNames,
    // Disabled suppliers are left out here whatever the setting for the list says.
    answer: (call) =>
      suppliersOf(call)
        .filter(({ enable }) => enable)
        .map(({ personId: id, name }) => ({ id, name })),
  },
  'GET saas supplier/account/view/*': {
    right: Permission.PERMISSION_SUPPLIER_EDIT,
    answer: (call) => accountRecord(findSupplier(call, call.segments[0])),
  },
  'POST saas supplier/add': { right: Permission.PERMISSION_SUPPLIER_ADD, answer: add },
  'PUT saas supplier/update': { right: Permission.PERMISSION_SUPPLIER_EDIT, answer: update },
  'DELETE saas supplier/delete/*': { right: Permission.PERMISSION_SUPPLIER_DELETE, answer: remove },
};
