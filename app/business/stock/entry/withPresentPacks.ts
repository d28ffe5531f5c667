import { requestGoodsDetail } from '@/business/goods/requests';
import { PACK_KIND } from '@/core/enums';
import type { ApiFailure, ApiResult } from '@/core/http/ApiResult';
import { answerInTime } from '@/core/http/answerInTime';
import { createNoAnswerResult } from '@/core/http/httpClient';
import { RefusalCode } from '@/core/http/RefusalCode';
import { tellOfFailure } from '@/core/http/tellOfFailure';
import { takeLoginTicket } from '@/login/loginTicket';
import type { StockInGoodsItem } from '../models';
import { goodsIdOf } from '../stockIn/stockInRows';

type Packed = Pick<StockInGoodsItem, 'packKind' | 'packWeight'> & {
  unitList?: readonly { key: string; factor?: unknown }[] | null;
};

/** What quantities are counted by. */
const packOf = ({ packKind, packWeight, unitList }: Packed): string =>
  JSON.stringify([
    Number(packKind),
    packKind === PACK_KIND.ding_zhuang && Number(packWeight || 0),
    packKind === PACK_KIND.chai_bao &&
      unitList?.map(({ key, factor }) => `${key}=${Number(factor || 1)}`).sort(),
  ]);

/** The pack that each of the rows' goods has now, by its id, as far as it can be learned. */
async function loadPresentPacks(rows: readonly StockInGoodsItem[]): Promise<ReadonlyMap<unknown, string>> {
  // Of graded goods all levels come with their head.
  const heads = new Map(rows.map((row) => [Number(row.headId) || goodsIdOf(row), Number(row.headId) > 0]));
  const replies = await Promise.all(
    [...heads].map(([id = 0, existLevel]) => answerInTime(() => requestGoodsDetail({ id, existLevel }))),
  );
  const goods = replies.flatMap((reply) => (reply.code === 200 ? reply.data.productVOList : []));
  return new Map(goods.map((one) => [one.productId, packOf(one)]));
}

/**
 * Books goods that come in, unless some were given another pack since the form took them: 500 pounds would come in as no
 * boxes at all, and no request tells by which pack its figures were entered. If nobody knows, they are booked.
 */
export async function withPresentPacks(
  rows: readonly StockInGoodsItem[],
  book: () => Promise<ApiResult<unknown>>,
): Promise<ApiResult<unknown>> {
  const isSameLogin = takeLoginTicket();
  const present = await loadPresentPacks(rows);
  // It would be booked in the name of whoever is logged in by now.
  if (!isSameLogin()) return createNoAnswerResult();
  const repacked = rows.filter((row) => (present.get(goodsIdOf(row)) ?? packOf(row)) !== packOf(row));
  if (repacked.length === 0) return book();
  const names = repacked.map(({ productName }) => productName).join('、');
  const refusal: ApiFailure = {
    code: RefusalCode.WITH_REASON,
    msg: `${names}的包装已变更，请删除该货品后重新添加`,
  };
  tellOfFailure(refusal);
  return refusal;
}
