import { asNumbers, withNumbers } from '@/core/api/asNumbers';
import type { Id, Maybe, Page } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { getRemovedEmptyKey, httpRequest } from '@/core/http/httpRequest';
import type {
  GoodsCategoryModel,
  ProductDetail,
  ProductRow,
  ProductSaveCmd,
  ProductVO,
  SavedProduct,
  StallUnit,
} from './models';

export const ALL_GOODS: GoodsCategoryModel = { categoryId: -1, categoryName: '全部货品' };

/** Updating goods with many levels takes the backend long. */
const LONGEST_UPDATE = 90_000;

type CategoryPage = Page<GoodsCategoryModel>;

/** What a list of goods is asked for. Category 0 holds the goods without one. */
export interface GoodsFilter {
  categoryId?: Id;
  productName?: string;
  /** Only goods of exactly this name. */
  productNameEqual?: string;
  saleType?: Id;
  /** 1 enabled ones only, 0 disabled ones only. */
  productStatus?: number;
}

const withGoodsNumbers = (answer: ApiResult<Maybe<ProductRow[]>>): ApiResult<ProductVO[]> =>
  withNumbers(answer, [
    'id',
    'productId',
    'headId',
    'categoryId',
    'packKind',
    'saleType',
    'productStatus',
    'sellFlag',
  ]);

const pageOf = (answer: ApiResult<Maybe<CategoryPage>>): ApiResult<GoodsCategoryModel[]> =>
  answer.code === 200 ? withNumbers({ ...answer, data: answer.data?.pageList }, ['categoryId']) : answer;

// Lists.

/** The characters that names of goods begin with. */
export const requestGoodsRecommendCharList = (filter: Pick<GoodsFilter, 'categoryId' | 'saleType'>) =>
  httpRequest.sassParamGet<Maybe<string[]>>('product/firstChar/list', getRemovedEmptyKey(filter));

/** All goods at once, one row each; the row of graded goods stands for all their levels. */
export async function requestGoodsListData(filter: GoodsFilter): Promise<ApiResult<ProductVO[]>> {
  const answer = withGoodsNumbers(
    await httpRequest.sassParamGet('product/productList', getRemovedEmptyKey(filter)),
  );
  if (answer.code === 200) for (const row of answer.data) row.productId = row.id;
  return answer;
}

/** All goods at once, one row for each level; levels that share a stock have one row. */
export const requestStorageGoodsListData = async (filter: GoodsFilter): Promise<ApiResult<ProductVO[]>> =>
  withGoodsNumbers(await httpRequest.sassParamGet('storage/v720/productList', getRemovedEmptyKey(filter)));

/** The filter of a chosen category, where -1 stands for all goods, and of what is searched for. */
export const createGoodsFilter = (
  categoryId: number,
  productName: string,
  productStatus?: number,
  saleType?: Id,
): GoodsFilter => ({
  ...(categoryId === ALL_GOODS.categoryId ? undefined : { categoryId }),
  ...(productName ? { productName } : undefined),
  saleType,
  productStatus,
});

export const requestGoodsClassList = async (withNone: boolean): Promise<ApiResult<GoodsCategoryModel[]>> =>
  pageOf(await httpRequest.sassParamGet('category/list', { withNone }));

/** Old units may lack a name. */
type UnitRow = Omit<StallUnit, 'unitName'> & { unitName?: Maybe<string> };

export async function requestGoodsUnitList(): Promise<ApiResult<StallUnit[]>> {
  const answer = await httpRequest.getWithHideError<Maybe<Page<UnitRow>>>('vrnConfig/stallUnitLibrary');
  if (answer.code !== 200) return answer;
  const units = answer.data?.pageList?.map((unit) => ({ ...unit, unitName: unit.unitName ?? '' }));
  return withNumbers({ ...answer, data: units }, ['unitType']);
}

// One goods. `id` is that of the head for goods with levels.

interface GoodsRef {
  id: Id;
  existLevel: boolean;
}

type DetailReply = Omit<ProductDetail, 'productVOList' | 'productStatus'> & {
  productStatus?: Maybe<Id>;
  productVOList?: Maybe<ProductRow[]>;
};

export async function requestGoodsDetail({ id, existLevel }: GoodsRef): Promise<ApiResult<ProductDetail>> {
  const answer = await httpRequest.sassParamGet<Maybe<DetailReply>>(`product/productView/${id}`, {
    existLevel,
  });
  if (answer.code !== 200) return answer;
  const levels = withGoodsNumbers({ ...answer, data: answer.data?.productVOList });
  if (levels.code !== 200) return levels;
  return {
    ...answer,
    data: { ...asNumbers({ ...answer.data }, ['productStatus']), productVOList: levels.data },
  };
}

/** Whether the levels of the goods that were saved last share a stock. */
export const requestLastUniteStock = () =>
  httpRequest.sassGet<Maybe<{ uniteStock?: Maybe<boolean> }>>('product/lastUniteStock');

/** The token keeps a repetition from creating the goods again. */
export const requestAddGoods = (goods: ProductSaveCmd, idempotentToken?: string) =>
  httpRequest.sassPost<Maybe<SavedProduct>>('product/addProduct', goods, false, {
    tokenCheck: idempotentToken,
  });

/** The token keeps a repetition from creating new levels again. */
export const requestUpdateGoods = (goods: ProductSaveCmd & { id: Id }, idempotentToken?: string) =>
  httpRequest.sassPut<unknown>('product/updateProduct', goods, false, {
    connectTimeout: LONGEST_UPDATE,
    tokenCheck: idempotentToken,
  });

export const requestDeleGoods = (id: Id, existLevel: boolean) =>
  httpRequest.sassDeleteParam<unknown>(`product/delete/${id}`, { existLevel });

export const requestUpdateGoodsUseStatus = (body: GoodsRef & { productStatus: 0 | 1 }) =>
  httpRequest.sassPut<unknown>('product/productStatus/update', body);

/** Goods by their name alone, as they come up while an order is taken; silent. */
export const requestAddFreeProducts = (body: {
  freeStallProductCmdList: { productName: string; unitPrice: number; numberUnitKey: string }[];
}) =>
  httpRequest.sassPost<Maybe<{ productName: string; batchItemId: Id }[]>>(
    'product/free/stall/add',
    body,
    true,
  );

// Categories.

/** With the number of goods in each. */
export const requestGoodsCategoryList = async (): Promise<ApiResult<GoodsCategoryModel[]>> =>
  pageOf(await httpRequest.sassGet('category/stat'));

export const requestAddGoodsCategory = (categoryName: string) =>
  httpRequest.sassPost<unknown>('category/add', { categoryName });

export const requestUpdateGoodsCategory = (category: GoodsCategoryModel) =>
  httpRequest.sassPut<unknown>('category/update', category);

export const requestDeleteGoodsCategory = (categoryId: number) =>
  httpRequest.sassDelete<unknown>(`category/delete/${categoryId}`);

// For callers to whom a failed load is an empty list. Lists on show take the requests above and say why nothing came.

const listOf = <Row>(answer: ApiResult<Maybe<Row[]>>): Row[] =>
  answer.code === 200 ? (answer.data ?? []) : [];

export const fetchGoodsManageSearchData = async (categoryId: number, saleType?: Id): Promise<string[]> =>
  listOf(
    await requestGoodsRecommendCharList({
      ...(categoryId === ALL_GOODS.categoryId ? undefined : { categoryId }),
      saleType,
    }),
  );

/** The stall's categories, after the entry for all goods if that is wanted; none when they can't be had. */
export async function fetchGoodsClassListData(
  withAll: boolean,
  withNone: boolean,
): Promise<GoodsCategoryModel[]> {
  const result = await requestGoodsClassList(withNone);
  if (result.code !== 200) return [];
  return withAll ? [ALL_GOODS, ...result.data] : result.data;
}
