import { findFault as findGoodsFault } from '@/business/goods/fields/goodsChecks';
import type { ProductDetail, ProductLevelCmd, ProductSaveCmd, ProductVO } from '@/business/goods/models';
import { requestGoodsDetail } from '@/business/goods/requests';
import { checkNameWordRegularSpecialChat } from '@/common/component/form/validation/checkNameWordRegularSpecialChat';
import type { Id, Maybe } from '@/core/api/types';
import { PACK_KIND, STALL_SALE_METHOD } from '@/core/enums';
import type { ApiResult } from '@/core/http/ApiResult';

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

/** Whatever else another edition has kept of the goods stays. The price is that of the first level. */
export const changeProduct = (
  { existLevel, uniteStock, productVOList }: ProductDetail,
  { productName, unitPrice }: Entry,
): ProductSaveCmd => ({
  existLevel: existLevel === true,
  uniteStock: uniteStock === true,
  productLevelCmdList: productVOList.map((stored, index) => ({
    ...readLevel(stored),
    productName,
    ...(index === 0 && { unitPrice: unitPrice || 0 }),
  })),
});

/** Goods as the catalogue has them now; nothing for those that it doesn't know. */
export async function fetchProduct(id: Id, existLevel: boolean): Promise<ApiResult<ProductDetail | null>> {
  const reply = await requestGoodsDetail({ id, existLevel });
  return reply.code === 200 && reply.data.productVOList.length === 0 ? { ...reply, data: null } : reply;
}
