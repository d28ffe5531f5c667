import { findFault as findGoodsFault } from '@/business/goods/fields/goodsChecks';
import type { ProductSaveCmd, ProductVO } from '@/business/goods/models';
import { requestGoodsDetail } from '@/business/goods/requests';
import { checkNameWordRegularSpecialChat } from '@/common/component/form/validation/checkNameWordRegularSpecialChat';
import type { FreeStallProduct } from '@/core/api/cashierApi';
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

interface ProductToSave {
  values: Readonly<Record<ProductField, string>>;
  numberUnitKey?: Maybe<string>;
  /** Without one the goods are new. */
  productId?: Id;
}

/** Goods of this edition are the stall's own, without levels, and know nothing but their price and unit. */
export const createProductBody = ({
  values: { productName, unitPrice },
  numberUnitKey,
  productId,
}: ProductToSave): ProductSaveCmd => ({
  existLevel: false,
  uniteStock: false,
  productLevelCmdList: [
    {
      packKind: PACK_KIND.fei_ding_zhuang,
      productName,
      saleType: STALL_SALE_METHOD.self_support,
      unitPrice: unitPrice || 0,
      ...(numberUnitKey && { numberUnitKey }),
      ...(productId !== undefined && { productId }),
    },
  ],
});

/** The goods as the catalogue has them now; nothing for new ones, and for those that it doesn't know. */
export async function fetchProduct(product?: FreeStallProduct): Promise<ApiResult<ProductVO | null>> {
  if (!product) return { code: 200, data: null };
  const reply = await requestGoodsDetail({ id: product.id, existLevel: product.existLevel === true });
  return reply.code === 200 ? { ...reply, data: reply.data.productVOList.at(0) ?? null } : reply;
}
