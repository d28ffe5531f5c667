import { stuffProductList } from '@/business/stock/requests';
import { apiService } from '@/core/api/apiService';
import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import type { Books } from '../../../../backend/books';

const sum = (amounts: readonly number[]): number => num.sum([...amounts]);

/** Whoever sells from a truck that is sold out already. Goods of a memo order left it before. */
const findLateSales = ({ batches, orders }: Books): string[] =>
  [...orders.values()]
    .filter(({ isReturn, originOrderNo, memoOrderNo }) => !isReturn && !originOrderNo && !memoOrderNo)
    .flatMap(({ orderNo, createTime, calculationItemList }) =>
      calculationItemList
        .filter(({ batchId }) => {
          const closedAt = batches.find(({ id }) => id === Number(batchId))?.closedAt;
          return closedAt !== undefined && closedAt < createTime;
        })
        .map(
          ({ productName, batchId }) => `${orderNo} sells ${productName} of ${batchId}, which is sold out`,
        ),
    );

/** What the counter still offers of such a truck. */
async function findLateOffers({ batches }: Books): Promise<string[]> {
  const query = { stockZoreUnShow: false, isMine: true, showSaleOut: false };
  const list = await apiService.fetchSaleAllProductList(query);
  if (list.code !== 200) return [`The counter's goods: ${list.msg}`];
  const closed = new Set(batches.filter((batch) => batch.closed).map(({ id }) => id));
  return (list.data?.pageList ?? [])
    .filter(({ batchId }) => closed.has(Number(batchId)))
    .map(({ productName, batchId }) => `${productName} of ${batchId} is offered`);
}

/** What is left of a truck, as its page shows it: what came in, less what was sold, lost and given back. */
async function findStockFaults(books: Books, batchId: number, uuid: string): Promise<string[]> {
  const detail = await stuffProductList(uuid);
  if (detail.code !== 200 || !detail.data) return [`The page of ${batchId}: ${detail.msg}`];
  const movedBy = (
    documents: Iterable<{ batchId: number; batchItemId: number; number: number }>,
    id: unknown,
  ) =>
    sum(
      [...documents]
        .filter((one) => one.batchId === batchId && one.batchItemId === Number(id))
        .map(({ number }) => number),
    );
  return (
    detail.data.productList
      // The units of split packs are told as texts.
      .filter(({ packKind }) => packKind !== PACK_KIND.chai_bao)
      .flatMap(({ id, productName, purchaseNumber, saleNumber, stockNumber }) => {
        const counted = movedBy(books.stockCounts.values(), id);
        const left = num.minus(
          num.plus(purchaseNumber, counted),
          Number(saleNumber ?? 0),
          movedBy(books.supplierReturns, id),
        );
        return left === Number(stockNumber ?? 0)
          ? []
          : [`${productName} of ${batchId}: ${stockNumber} left, not ${left}`];
      })
  );
}

/** In the evening, when every answer comes: how the trucks stand there. */
export const findTruckFaults = async (books: Books): Promise<string[]> => [
  ...findLateSales(books),
  ...(await findLateOffers(books)),
  ...(await Promise.all(books.batches.map(({ id, uuid }) => findStockFaults(books, id, uuid)))).flat(),
];
