import { asNumbers, type WithNumbers } from '@/core/api/asNumbers';
import type { CashGoods } from '@/core/api/cashierApi';
import type { Maybe } from '@/core/api/types';
import { createSearch } from '@/core/createSearch';
import { pinyinInitial } from '@/core/pinyin';

/** Fields by which goods are compared. */
const COMPARED_FIELDS = [
  'batchItemId',
  'batchId',
  'categoryId',
  'saleType',
  'packKind',
  'basketType',
  'headId',
  'orderNumberType',
] as const;

/** Goods as the grid keeps them. */
export interface GridGoods
  extends Omit<
    WithNumbers<CashGoods, (typeof COMPARED_FIELDS)[number]>,
    'productName' | 'productResultVOList'
  > {
  productName: string;
  /** The category, or without one the batch: the first key of the cart's lines. */
  mapId: number;
  /** First letters of the name's characters, once somebody has searched by them. */
  pinyinStr?: string;
  productResultVOList?: Maybe<GridGoods[]>;
}

const PINNED_TO_TOP = 1;
const PINNED_TO_BOTTOM = 5;

// The larger first; values that are no numbers count as equal.
const byNumber = (a: GridGoods, b: GridGoods) => Number(b.orderNumber) - Number(a.orderNumber) || 0;
const byTime = (a: GridGoods, b: GridGoods) => Number(b.createTime) - Number(a.createTime) || 0;

function inShownOrder(list: readonly GridGoods[]): GridGoods[] {
  const top: GridGoods[] = [];
  const rest: GridGoods[] = [];
  const bottom: GridGoods[] = [];
  for (const goods of list) {
    const group =
      goods.orderNumberType === PINNED_TO_TOP
        ? top
        : goods.orderNumberType === PINNED_TO_BOTTOM
          ? bottom
          : rest;
    group.push(goods);
  }
  return [...top.sort(byNumber), ...rest.sort(byTime), ...bottom.sort((a, b) => byNumber(b, a))];
}

function toGridGoods(record: CashGoods): GridGoods {
  const goods = asNumbers(record, COMPARED_FIELDS);
  return Object.assign(goods, {
    mapId: goods.categoryId || goods.batchId || 0,
    productName: goods.productName ?? '',
    productResultVOList: goods.productResultVOList?.map(toGridGoods),
  });
}

/** The goods of a reply, in the order in which they are shown. The records themselves get their keys. */
export const createGridGoods = (list: readonly CashGoods[]): GridGoods[] =>
  inShownOrder(list.map(toGridGoods));

// Thousands of names share a few hundred characters.
const letters = new Map<string, string>();

function letterOf(character: string): string {
  let letter = letters.get(character);
  if (letter === undefined) {
    letter = pinyinInitial(character).toLowerCase();
    letters.set(character, letter);
  }
  return letter;
}

function lettersOf(goods: GridGoods): string {
  if (goods.pinyinStr === undefined) {
    // A level has a name of its own, beside that of the goods.
    const name = goods.level || goods.productName;
    let joined = '';
    for (const character of name) joined += letterOf(character);
    goods.pinyinStr = joined;
  }
  return goods.pinyinStr;
}

/** Goods that get their letters at a time: few enough for a slow phone to do it between two frames. */
const AT_A_TIME = 200;

/** Finds the letters before anybody searches by them. Returns the function that stops it. */
export function prepareLetters(list: readonly GridGoods[]): () => void {
  let done = 0;
  let timer: ReturnType<typeof setTimeout>;
  const go = () => {
    const end = Math.min(done + AT_A_TIME, list.length);
    for (; done < end; done++) lettersOf(list[done]);
    if (done < list.length) timer = setTimeout(go, 16);
  };
  timer = setTimeout(go, 500);
  return () => clearTimeout(timer);
}

/** The goods whose name, letters or levels contain the text; among all goods also those of a supplier. */
export function filterGoods(list: readonly GridGoods[], text: string, isAll: boolean): readonly GridGoods[] {
  if (!text) return list;
  const isFound = createSearch(text);
  const has = (value: Maybe<string>) => isFound(value?.toLowerCase() ?? '');
  return list.filter((goods) => {
    const { productName, supplierName, productResultVOList: levels } = goods;
    const isNamed = levels?.length
      ? levels.some(
          (level) => has(productName + (level.level ?? '')) || has(lettersOf(goods) + lettersOf(level)),
        )
      : has(productName) || has(lettersOf(goods));
    return isNamed || (isAll && has(supplierName));
  });
}

/** The goods that share characters with the text, those that share most first. */
export function rankGoods(list: readonly GridGoods[], text: string): readonly GridGoods[] {
  if (!text) return list;
  const wanted = [...text.toLowerCase()];
  const ranked: { goods: GridGoods; matchCount: number }[] = [];
  for (const goods of list) {
    const name = goods.productName.toLowerCase();
    const matchCount = wanted.filter((character) => name.includes(character)).length;
    if (matchCount > 0) ranked.push({ goods, matchCount });
  }
  return ranked.sort((a, b) => b.matchCount - a.matchCount).map(({ goods }) => goods);
}
