/*
 * Books what somebody counted, or reported as lost, as a difference to the stock. countStock finds
 * the goods, reads the quantities in the way their kind of pack asks for, and stores the
 * difference under the request's token. changesOfCount turns that stored difference into a stock
 * change, both to apply it and to take it back.
 */
import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import type { Books } from '../books';
import { booksOf, type Call } from '../call';
import { sumOf } from '../common/sumOf';
import { findGoods } from '../goods/findGoods';
import { idOnSale } from '../goods/idOnSale';
import { badInput, declined, type JsonRecord } from '../protocol';
import type { Goods, Stock } from '../records';
import { changesOfCount } from './changesOfCount';
import { changeStock, reversed } from './StockChange';
import type { StockCount } from './StockCount';
import { smallestIn } from './stock';

/** Levels with one heap are counted together: the head alone names them. */
function findCounted(books: Books, { batchItemId, batchId, headId }: JsonRecord): Goods {
  const id = batchItemId ?? idOnSale(Number(headId), Number(batchId) || 0);
  const goods = findGoods(books, { batchItemId: id, batchId });
  // A head with grades can be counted when its grades share one stock; otherwise each grade has to
  // be counted for itself.
  const isHead = goods !== undefined && goods.grades.length > 0;
  if (!goods || (isHead && !goods.uniteStock)) throw declined('货品不存在');
  return goods;
}

/** What was typed may be a text, such as "5.". */
function readQuantity(value: unknown): number {
  // A missing quantity counts as 0. Text that is no number, infinite values and negative ones are
  // refused.
  const quantity = Number(value ?? 0);
  if (!Number.isFinite(quantity) || quantity < 0) throw badInput('数量或重量不正确');
  return quantity;
}

function readQuantities({ packKind, packWeight, unitList }: Goods, item: JsonRecord): Stock {
  const number = readQuantity(item.number);
  switch (packKind) {
    case PACK_KIND.ding_zhuang:
      // Packs of fixed weight get their weight from the number, and a typed one is ignored: 3
      // packs of 12.5 weigh 37.5.
      return { number, weight: num.times(number, packWeight) };
    case PACK_KIND.chai_bao: {
      const units = Array.isArray(item.unitChangeVOS) ? item.unitChangeVOS : [];
      // Adds all units up in the smallest one. If a box holds 20 of it, 2 boxes and 5 singles make
      // 45.
      const pieces = sumOf(units, (entry: JsonRecord) => {
        const unit = unitList.find(({ level }) => level === Number(entry.level));
        if (!unit) throw badInput('货品单位不存在');
        return num.times(readQuantity(entry.number), smallestIn(unitList, unit));
      });
      return { number: pieces, weight: 0 };
    }
    default:
      return { number, weight: readQuantity(item.weight) };
  }
}

/**
 * Books a count, which sets the stock, or a loss, which lowers it. Under a known token the same again changes nothing, as
 * goods may have been sold since; anything else takes the earlier one's place.
 */
export function countStock(call: Call, kind: StockCount['kind']): void {
  const { body, idempotentToken: token, now, session } = call;
  const books = booksOf(call);
  const [item] = Array.isArray(body.productList) ? (body.productList as JsonRecord[]) : [];
  if (!token || !item) throw badInput('缺少盘点内容');
  // The kind is part of the content, so a loss after a count with the same figures isn't taken for
  // a repetition.
  const content = JSON.stringify([kind, item]);
  const earlier = books.stockCounts.get(token);
  if (earlier?.content === content) return;
  const goods = findCounted(books, item);
  const counted = readQuantities(goods, item);
  const isLoss = kind === 'lostStock';
  if (isLoss && counted.number === 0 && counted.weight === 0) throw declined('请先输入重量或数量！');

  // Must come before the stock is read below. Say 10 were in stock and a count of 8 stored -2: a
  // corrected count of 9 first restores the 10 and then stores -1. Without this step it would
  // store +1, and undoing that later would miss the 10.
  if (earlier) changeStock(reversed(changesOfCount(books, earlier)));
  const { number, weight } = isLoss
    ? { number: -counted.number, weight: -counted.weight }
    : {
        number: num.minus(counted.number, goods.stock.number),
        // Split packs have a weight that nobody counts.
        weight: goods.packKind === PACK_KIND.chai_bao ? 0 : num.minus(counted.weight, goods.stock.weight),
      };
  const { batchItemId, batchId } = goods;
  const remark = String(item.remark ?? '');
  const { personId: createUid } = session;
  const count = { kind, createTime: now, createUid, remark, batchItemId, batchId, number, weight, content };
  books.stockCounts.set(token, count);
  changeStock(changesOfCount(books, count));
}
