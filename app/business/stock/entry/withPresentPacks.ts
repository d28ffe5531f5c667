import { requestGoodsDetail } from '@/business/goods/requests';
import { PACK_KIND } from '@/core/enums';
import type { ApiFailure, ApiResult } from '@/core/http/ApiResult';
import { answerInTime } from '@/core/http/answerInTime';
import { createNoAnswerResult } from '@/core/http/httpClient';
import { RefusalCode } from '@/core/http/RefusalCode';
import { tellOfFailure } from '@/core/http/tellOfFailure';
import { askOnPage } from '@/core/navigation/askOnPage';
import type { PageNavigation } from '@/core/navigation/pageProps';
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

/** The pack that each of the rows' goods has now, by its id, and whether all answers have come. */
async function loadPresentPacks(rows: readonly StockInGoodsItem[]) {
  // Of graded goods all levels come with their head.
  const heads = new Map(rows.map((row) => [Number(row.headId) || goodsIdOf(row), Number(row.headId) > 0]));
  const replies = await Promise.all(
    [...heads].map(([id = 0, existLevel]) => answerInTime(() => requestGoodsDetail({ id, existLevel }))),
  );
  const goods = replies.flatMap((reply) => (reply.code === 200 ? reply.data.productVOList : []));
  return {
    present: new Map<unknown, string>(goods.map((one) => [one.productId, packOf(one)])),
    areAllKnown: replies.every(({ code }) => code === 200),
  };
}

const refuse = (msg: string): ApiFailure => ({ code: RefusalCode.WITH_REASON, msg });

/**
 * Books goods that come in, unless some were given another pack since the form took them: 500 pounds would come in as no
 * boxes at all, and no request tells by which pack its figures were entered. If nobody knows, the user is asked, and
 * `goOn` is for who saves all the same.
 */
export async function withPresentPacks(
  rows: readonly StockInGoodsItem[],
  book: () => Promise<ApiResult<unknown>>,
  goOn: () => void,
  { isFocused }: Pick<PageNavigation, 'isFocused'>,
): Promise<ApiResult<unknown>> {
  const isSameLogin = takeLoginTicket();
  const { present, areAllKnown } = await loadPresentPacks(rows);
  // It would be booked in the name of whoever is logged in by now.
  if (!isSameLogin()) return createNoAnswerResult();
  const repacked = rows.filter((row) => (present.get(goodsIdOf(row)) ?? packOf(row)) !== packOf(row));
  if (repacked.length > 0) {
    const names = repacked.map(({ productName }) => productName).join('、');
    const refusal = refuse(`${names}的包装已变更，请删除该货品后重新添加`);
    tellOfFailure(refusal);
    return refusal;
  }
  if (areAllKnown) return book();
  const message = '未能核对货品包装是否已变更，仍要保存吗？';
  askOnPage({
    isOnShow: isFocused,
    undone: '入库还没有保存：未能核对货品包装是否已变更',
    message,
    confirmTitle: '保存',
    pressConfirm: goOn,
  });
  return refuse(message);
}
