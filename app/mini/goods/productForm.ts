import { findFault as findGoodsFault, toText } from '@/business/goods/fields/goodsChecks';
import type { ProductDetail, ProductLevelCmd, ProductSaveCmd, ProductVO } from '@/business/goods/models';
import { requestGoodsDetail } from '@/business/goods/requests';
import { tellField } from '@/common/component/form/tellField';
import { checkNameWordRegularSpecialChat } from '@/common/component/form/validation/checkNameWordRegularSpecialChat';
import type { Id, Maybe } from '@/core/api/types';
import { PACK_KIND, STALL_SALE_METHOD } from '@/core/enums';
import type { ApiResult } from '@/core/http/ApiResult';
import type { Clash } from '@/core/mergeChanges';

const LONGEST_NAME = 30;
const HIGHEST_PRICE = 9999.99;

export type ProductField = 'productName' | 'unitPrice';

/** What is wrong with a field of the form; empty when nothing is. */
export function findFault(field: ProductField, text: string): string {
  if (field === 'unitPrice') {
    if (Number(text) > HIGHEST_PRICE) return `销售单价不能超过${HIGHEST_PRICE}`;
    return findGoodsFault('price', text, false);
  }
  if (text === '') return '请输入货品名称';
  if (text.length > LONGEST_NAME) return '货品名称不能超过30个字';
  return checkNameWordRegularSpecialChat(text, true) ? '货品名称不能包含特殊字符' : '';
}

type Entry = Readonly<Record<ProductField, string>>;

/** New goods of this edition are the stall's own, without levels, and know nothing but their price and unit. */
export const createProduct = (
  { productName, unitPrice }: Entry,
  numberUnitKey?: Maybe<string>,
): ProductSaveCmd => ({
  existLevel: false,
  uniteStock: false,
  productLevelCmdList: [
    {
      packKind: PACK_KIND.fei_ding_zhuang,
      productName,
      saleType: STALL_SALE_METHOD.self_support,
      unitPrice: unitPrice || 0,
      ...(numberUnitKey && { numberUnitKey }),
    },
  ],
});

/** What the catalogue tells of a level besides what a save may change. */
type Derived = Exclude<keyof ProductVO, keyof ProductLevelCmd>;
const derived = new Set<string>([
  'id',
  'headId',
  'existLevel',
  'uniteStock',
  'numberUnit',
  'weightUnit',
  'basketName',
  'categoryName',
  'sellFlag',
  'mainStock',
  'stockModifyFlag',
] satisfies Derived[]);

const readLevel = (stored: ProductVO): ProductLevelCmd => {
  const fields = Object.entries(stored).filter(([name]) => !derived.has(name));
  return { ...(Object.fromEntries(fields) as ProductVO), packWeight: Number(stored.packWeight ?? 0) };
};

/** Split packs have a price for each unit. That of the goods is the one of the main unit, which comes first. */
const withPrice = (level: ProductVO, unitPrice: string | number): ProductVO => ({
  ...level,
  unitPrice,
  ...(level.unitList && {
    unitList: level.unitList.map((unit, index) => (index === 0 ? { ...unit, price: unitPrice } : unit)),
  }),
});

/** The goods with what was entered. The price is that of the first level. */
export const enterProduct = (detail: ProductDetail, { productName, unitPrice }: Entry): ProductDetail => ({
  ...detail,
  productVOList: detail.productVOList.map((level, index) => {
    const isPriced = index === 0 && unitPrice !== toText(level.unitPrice);
    return { ...(isPriced ? withPrice(level, unitPrice || 0) : level), productName };
  }),
});

/** What saves them. Whatever else another edition has kept of the goods stays. */
export const changeProduct = ({ existLevel, uniteStock, productVOList }: ProductDetail): ProductSaveCmd => ({
  existLevel: existLevel === true,
  uniteStock: uniteStock === true,
  // A level that somebody has added meanwhile gets the name, too.
  productLevelCmdList: productVOList.map((level) => ({
    ...readLevel(level),
    productName: productVOList[0].productName,
  })),
});

export const productKey = ({ productId, key }: Readonly<Record<string, unknown>>, list: string) => {
  if (list === 'productVOList') return String(productId);
  return list === 'unitList' ? String(key) : undefined;
};

/** What somebody else has made of the goods, in the words of the form. */
export function tellProductChange({ path, stored }: Clash): string | undefined {
  switch (path.at(-1)) {
    case 'productName':
      return tellField('货品名称', String(stored));
    case 'unitPrice':
    case 'price':
      return tellField('销售单价', String(stored || 0), '元');
    default:
      return '货品已修改';
  }
}

/** Goods as the catalogue has them now; nothing for those that it doesn't know. */
export async function fetchProduct(id: Id, existLevel: boolean): Promise<ApiResult<ProductDetail | null>> {
  const reply = await requestGoodsDetail({ id, existLevel });
  return reply.code === 200 && reply.data.productVOList.length === 0 ? { ...reply, data: null } : reply;
}
