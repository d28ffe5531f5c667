import { booksOf, type Call, configuration } from '../call';
import type { JsonRecord } from '../protocol';
import type { Goods } from '../records';

/** Writes goods as the forms for stock-ins get them. What a request needs of the whole books is looked up once. */
export function describeGoods(call: Call): (goods: Goods) => JsonRecord {
  const weightUnit = configuration(call).config.weight_unit;
  const categories = new Map(
    booksOf(call).products.flatMap(({ categoryId, levels }) =>
      levels.map(({ productId }) => [productId, categoryId] as const),
    ),
  );
  return ({ headId, uniteStock, grades, ...goods }) => {
    const { productName, packKind, packWeight, numberUnit, basketType } = goods;
    // The catalogue names a common heap by its first level.
    const productId = uniteStock && grades.length > 0 ? grades[0].productId : goods.productId;
    return {
      productId,
      ...(headId > 0 ? { headId, uniteStock } : undefined),
      productName,
      packKind,
      packWeight,
      numberUnit,
      weightUnit,
      basketType,
      productStatus: goods.disabled ? 0 : 1,
      categoryId: categories.get(productId),
    };
  };
}
