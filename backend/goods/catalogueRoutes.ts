/*
 * Answers requests about the catalogue: listing and viewing goods, saving, deleting and enabling
 * them, and adding some while an order is taken. Reading goes through `findProducts` or
 * `findProduct` to the function that `describeLevels` returns, which writes one level as a row. A
 * save passes `readProduct` and then `saveProduct`, which gets the existing product too when it is
 * an update. Deletion and status changes do their checks first, then alter the books themselves
 * and call `updateShelf`, because the catalogue and the goods on sale are kept apart.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, type Routes } from '../call';
import { basketKinds } from '../demo/buyers';
import { units } from '../demo/units';
import { badInput, declined, type JsonRecord, whole } from '../protocol';
import { type Product, type ProductLevel, termsOf } from './Product';
import { readFreeProduct, readProduct, unitKeyOf } from './readProduct';
import { saveProduct } from './saveProduct';
import { sellFlags } from './sellFlags';
import { nameOnSale, updateShelf } from './shelf';

const statusOf = (isEnabled: boolean) => (isEnabled ? 1 : 0);
/**
 * Goods count as enabled as long as one of their levels is; they are disabled only when all levels
 * are.
 */
const isEnabled = ({ levels }: Product) => levels.some(({ enabled }) => enabled);

/** Writes levels as the app gets them. What a request needs of the whole books is looked up once. */
function describeLevels(call: Call): (product: Product, level: ProductLevel) => JsonRecord {
  const books = booksOf(call);
  const flagOf = sellFlags(books);
  // Category 0, for none, usually has no entry here, so its name is written as an empty string.
  const categoryNames = new Map(
    books.categories.map(({ categoryId, categoryName }) => [categoryId, categoryName]),
  );
  const weightUnit = configuration(call).config.weight_unit;
  // `mainStock` compares objects, so the level must come from `product.levels` itself; a copy
  // would never be the main one. A picture's address without a host is completed with the origin
  // of the call, while a full address keeps its own host.
  return (product, level) => ({
    ...termsOf(level),
    productId: level.productId,
    headId: product.isGraded ? product.id : 0,
    existLevel: product.isGraded,
    uniteStock: product.uniteStock,
    mainStock: product.uniteStock && level === product.levels[0],
    level: level.level,
    productName: product.productName,
    categoryId: product.categoryId,
    categoryName: categoryNames.get(product.categoryId) ?? '',
    saleType: product.saleType,
    productStatus: statusOf(level.enabled),
    numberUnitKey: unitKeyOf(level),
    weightUnit,
    basketName: basketKinds.find(({ basketType }) => level.basketType > 0 && basketType === level.basketType)
      ?.basketName,
    showStore: product.showStore,
    goodsImgList: product.pictures.map((address) => new URL(address, call.origin).href),
    remark: product.remark,
    sellFlag: flagOf(level),
  });
}

/**
 * A condition that the query lacks lets everything through, and those given must all hold. Query
 * values are text, hence the conversions. `categoryId=0` finds the goods without a category.
 */
function findProducts(call: Call): Product[] {
  const { categoryId, productName, productNameEqual, saleType } = call.query;
  return booksOf(call).products.filter(
    (product) =>
      (categoryId === undefined || product.categoryId === Number(categoryId)) &&
      (saleType === undefined || product.saleType === Number(saleType)) &&
      (productName === undefined || product.productName.includes(productName)) &&
      (productNameEqual === undefined || product.productName === productNameEqual),
  );
}

const hasStatus = ({ query }: Call, isEnabled: boolean): boolean =>
  query.productStatus === undefined || Number(query.productStatus) === statusOf(isEnabled);

function listProducts(call: Call) {
  const describe = describeLevels(call);
  // Only the text 'false' hides disabled goods; a missing setting shows them. When they are
  // hidden, asking for `productStatus=0` gives an empty list.
  const showsDisabled = configuration(call).config.SHOW_DISABLED_PRODUCT_FALSE !== 'false';
  return findProducts(call)
    .filter((product) => hasStatus(call, isEnabled(product)) && (isEnabled(product) || showsDisabled))
    .map((product) => {
      // The first level stands for the whole goods, but its id and status would mislead. With the
      // first level disabled and the second enabled, the row gets the head's id and status 1.
      const { productId, ...row } = describe(product, product.levels[0]);
      return { ...row, id: product.id, productStatus: statusOf(isEnabled(product)) };
    });
}

/** Without levels, the id is that of the goods on sale. */
const freeRow = (product: Product) => ({
  id: product.id,
  productName: product.productName,
  productStatus: statusOf(isEnabled(product)),
  existLevel: product.isGraded,
});

/** What can be stocked: each level, but one heap once. */
function listStocked(call: Call) {
  // For goods with one heap the other levels are cut off before the status is looked at, so the
  // status of the first decides alone. The row then bears the name without a level, since the heap
  // belongs to all of them.
  const describe = describeLevels(call);
  return findProducts(call).flatMap((product) =>
    (product.uniteStock ? product.levels.slice(0, 1) : product.levels)
      .filter((level) => hasStatus(call, level.enabled))
      .map((level) => ({
        ...describe(product, level),
        productName: product.uniteStock ? product.productName : nameOnSale(product, level),
        stockModifyFlag: false,
      })),
  );
}

/** By the head's id, or by that of a level. */
function findProduct(call: Call, id: unknown): Product {
  // An id that is no number becomes NaN, which equals nothing, and so ends as unknown goods.
  const product = booksOf(call).products.find(
    (one) => one.id === Number(id) || one.levels.some(({ productId }) => productId === Number(id)),
  );
  if (!product) throw declined('货品不存在');
  return product;
}

function viewProduct(call: Call) {
  const product = findProduct(call, call.segments[0]);
  const describe = describeLevels(call);
  return {
    id: product.id,
    existLevel: product.isGraded,
    uniteStock: product.uniteStock,
    productStatus: statusOf(isEnabled(product)),
    productVOList: product.levels.map((level) => describe(product, level)),
  };
}

function deleteProduct(call: Call) {
  const product = findProduct(call, call.segments[0]);
  const books = booksOf(call);
  const flagOf = sellFlags(books);
  // A single level with sales keeps the whole goods from being deleted.
  if (product.levels.some((level) => flagOf(level) === 2)) throw declined('货品已产生销售数据，无法删除');
  books.products = books.products.filter((one) => one !== product);
  // The shelf gets a copy without levels and, separately, the ids of the levels that are to go.
  // The ids have to be named because the copy no longer tells them.
  updateShelf(
    books,
    { ...product, levels: [] },
    product.levels.map(({ productId }) => productId),
  );
}

function changeStatus(call: Call) {
  const { id, existLevel } = call.body;
  // 1 enables, and every other whole number disables.
  const enabled = whole(call.body, 'productStatus') === 1;
  const product = findProduct(call, id);
  // With `existLevel` the id stands for the goods and all levels change; otherwise only the level
  // with exactly this id does. The head's id without `existLevel` matches no level of graded goods
  // unless one shares it, and is then refused.
  const levels =
    existLevel === true ? product.levels : product.levels.filter((one) => one.productId === Number(id));
  if (levels.length === 0) throw badInput('货品等级不存在');
  // The common heap is that of the first level. Of three levels, the second may be changed alone
  // and all three together, but not the first by itself.
  if (product.uniteStock && levels.length < product.levels.length && levels.includes(product.levels[0])) {
    throw declined('共用库存货品的主等级不可单独启用、停用');
  }
  for (const level of levels) level.enabled = enabled;
  updateShelf(booksOf(call), product);
}

/** Goods that the stall has by this name already are not made again. */
function addFree(call: Call) {
  const { freeStallProductCmdList } = call.body;
  if (!Array.isArray(freeStallProductCmdList)) throw badInput('缺少参数 freeStallProductCmdList');
  // The first `map` finishes before the second starts, so all entries have been read before any is
  // saved.
  return freeStallProductCmdList.map(readFreeProduct).map((read) => {
    // Graded goods don't count as known: the answer gives one id to sell by, and theirs is that of
    // a head. Disabled ones don't either, as they couldn't be sold.
    const known = booksOf(call).products.find(
      (product) => product.productName === read.productName && !product.isGraded && isEnabled(product),
    );
    // The token is blanked because one request can save several goods, while a token stands for
    // one save. Repetitions are caught by the name above.
    const { productName, id } = known ?? saveProduct({ ...call, idempotentToken: '' }, read).product;
    return { productName, batchItemId: id };
  });
}

export const catalogueRoutes: Routes = {
  'GET saas product/productList': { right: 'everybody', answer: listProducts },
  'GET saas product/free/stall/productList': {
    right: 'everybody',
    // Takes no conditions from the query, so disabled goods are listed as well, with their status.
    answer: (call) => booksOf(call).products.map(freeRow),
  },
  'GET saas storage/v720/productList': { right: 'everybody', answer: listStocked },
  'GET saas product/firstChar/list': {
    right: 'everybody',
    // Spreading splits the name by code points, so a rare character that takes two UTF-16 units
    // stays whole. The set drops repeated characters and keeps the order of the goods.
    answer: (call) => [...new Set(findProducts(call).map(({ productName }) => [...productName][0]))],
  },
  'GET saas product/productView/*': { right: 'everybody', answer: viewProduct },
  'GET saas product/lastUniteStock': {
    right: 'everybody',
    answer: (call) => ({ uniteStock: booksOf(call).lastUniteStock }),
  },
  'GET main vrnConfig/stallUnitLibrary': { right: 'everybody', answer: () => ({ pageList: units }) },
  'POST saas product/addProduct': {
    right: Permission.PERMISSION_GOODS_ADD,
    answer: (call) => {
      // Answers with the ids of the new levels in their order, which lets the app match them to
      // the levels it sent.
      const { product, newLevels } = saveProduct(call, readProduct(call.body));
      return { categoryId: product.categoryId, productIdList: newLevels };
    },
  },
  'PUT saas product/updateProduct': {
    right: Permission.PERMISSION_GOODS_EDIT,
    answer: (call) => {
      // Arguments are evaluated from left to right: a bad body is refused first, then an unknown
      // id, and only then is anything saved.
      saveProduct(call, readProduct(call.body), findProduct(call, call.body.id));
    },
  },
  'DELETE saas product/delete/*': { right: Permission.PERMISSION_GOODS_DELETE, answer: deleteProduct },
  'PUT saas product/productStatus/update': {
    right: Permission.PERMISSION_GOODS_ENABLE,
    answer: changeStatus,
  },
  'POST saas product/free/stall/add': { right: Permission.PERMISSION_GOODS_ADD, answer: addFree },
};
