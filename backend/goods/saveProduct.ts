/*
 * Stores a product that readProduct has read, as a new one or over a known one, then carries it to
 * the shelf, documents and stock. The known product is the one opened, or the one that an earlier
 * try under the same token saved, so a repeated request doesn't add a second. Its levels are
 * completed and compared with the old ones before the stored object is touched, because afterwards
 * the old state is gone.
 */
import { PACK_KIND } from '@/core/enums';
import { Permission } from '@/login/permissions/permissionKeys';
import type { Books } from '../books';
import { booksOf, type Call, requireRight, stallRecord } from '../call';
import { badInput, declined, doneAlready } from '../protocol';
import type { GoodsTerms } from '../records';
import { renameStock } from '../stock/renameStock';
import { findGoods } from './findGoods';
import type { SavedProduct } from './goodsBooks';
import type { Product, ProductLevel } from './Product';
import type { ReadLevel, ReadProduct } from './readProduct';
import { sellFlags } from './sellFlags';
import { nameOnSale, publish } from './shelf';

/** Documents name their goods as the stall does now. */
function renameInDocuments(books: Books, productIds: readonly number[]): void {
  for (const { calculationItemList } of [...books.orders.values(), ...books.memos.values()]) {
    for (const line of calculationItemList) {
      // The name comes from the goods on the shelf, so publish has to run before this.
      const goods = findGoods(books, line);
      if (goods && productIds.includes(goods.productId)) line.productName = goods.productName;
    }
  }
}

/** Gives new levels their ids: those that an earlier try under the same token has given already. */
function completeLevels(
  call: Call,
  levels: readonly ReadLevel[],
  known: Product | undefined,
  earlier: SavedProduct | undefined,
): { levels: ProductLevel[]; newLevels: number[] } {
  const books = booksOf(call);
  // A copy, since shift would otherwise empty the list remembered under the token.
  const given = [...(earlier?.newLevels ?? [])];
  const newLevels: number[] = [];
  const completed = levels.map(({ productId, enabled, ...level }): ProductLevel => {
    if (productId === undefined) {
      // Ids are reused in order: if the earlier try gave 41 and 42, three new levels get 41, 42
      // and the next number of the counter.
      const id = given.shift() ?? ++books.issuedProducts;
      newLevels.push(id);
      return { ...level, productId: id, enabled: enabled ?? true };
    }
    const before = known?.levels.find((one) => one.productId === productId);
    if (!before) throw declined('货品等级不存在，请重新打开货品');
    // The right is needed only for a real change of status; a level sent without one keeps what it
    // had.
    if (enabled !== undefined && enabled !== before.enabled) {
      requireRight(call, Permission.PERMISSION_GOODS_ENABLE);
    }
    return { ...level, productId, enabled: enabled ?? before.enabled };
  });
  return { levels: completed, newLevels };
}

function refuseLostLevels(call: Call, known: Product, levels: readonly ProductLevel[]): void {
  const flagOf = sellFlags(booksOf(call));
  const isLost = ({ productId }: ProductLevel) => !levels.some((level) => level.productId === productId);
  // Only levels found in orders or memos must stay. One that merely had stock, flag 1, can be
  // dropped.
  if (known.levels.some((level) => isLost(level) && flagOf(level) === 2)) {
    throw declined('该货品等级已产生数据,无法删除');
  }
}

/** What is in the stock and in documents was counted by it: prices, names of units and average weights can change. */
function packOf({ packKind, packWeight, unitList }: GoodsTerms): string {
  // The order of the units counts too, as the result is compared as text.
  const units = unitList.map(({ key, factor }) => [key, factor]);
  return JSON.stringify([packKind, packKind === PACK_KIND.ding_zhuang ? packWeight : 0, units]);
}

function refuseOtherPacks(call: Call, known: Product, levels: readonly ProductLevel[]): void {
  const flagOf = sellFlags(booksOf(call));
  for (const before of known.levels) {
    const level = levels.find(({ productId }) => productId === before.productId);
    // Stricter than for lost levels: stock alone, flag 1, already fixes the pack. Levels that are
    // gone are left to refuseLostLevels.
    if (level && packOf(level) !== packOf(before) && flagOf(before) > 0) {
      throw declined(
        `${nameOnSale(known, before)}已入库或售卖，包装类型和规格不能再改。请改回后保存，其他包装请另建货品`,
      );
    }
  }
}

/** Creates goods, or puts them in the place of those that were opened. */
export function saveProduct(call: Call, read: ReadProduct, opened?: Product): SavedProduct {
  const books = booksOf(call);
  const { idempotentToken: token } = call;
  const earlier = token ? books.savedProducts.get(token) : undefined;
  const known = opened ?? earlier?.product;
  // Compares by identity, which works because saving over a product keeps its object.
  if (known && !books.products.includes(known)) {
    throw opened ? declined('货品已删除') : doneAlready('此前已保存，后来被删除。如需再次新增，请重新提交');
  }
  if (read.categoryId !== 0 && !books.categories.some(({ categoryId }) => categoryId === read.categoryId)) {
    throw badInput('货品分类不存在');
  }
  const { levels, newLevels } = completeLevels(call, read.levels, known, earlier);
  if (known) {
    refuseLostLevels(call, known, levels);
    refuseOtherPacks(call, known, levels);
  }

  // Both the old ids and the old head must be read before Object.assign replaces them.
  const before = known?.levels.map(({ productId }) => productId) ?? [];
  const headBefore = known?.isGraded ? known.id : undefined;
  // Goods that become graded get a new head id. Without grades the product goes by the id of its
  // only level.
  const headId = headBefore ?? ++books.issuedProducts;
  const pictures = read.pictures.map((address) => address.replace(`${call.origin}/`, '/'));
  const values: Product = { ...read, pictures, levels, id: read.isGraded ? headId : levels[0].productId };
  const product = known ? Object.assign(known, values) : values;
  if (!known) books.products.unshift(product);
  if (product.isGraded) books.lastUniteStock = product.uniteStock;
  publish(books, product, { stall: stallRecord(call, call.session.stallId), now: call.now }, before);
  // For new goods `before` is empty, so no document changes.
  renameInDocuments(books, before);
  if (known) renameStock(books, product, headBefore);

  const saved = { product, newLevels };
  if (token) books.savedProducts.set(token, saved);
  return saved;
}
