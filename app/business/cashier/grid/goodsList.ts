import { pinyinInitial } from '../../../core/pinyin';
import type { CashGoods } from '../../goods/models';

/** Goods as the grid keeps them. */
export type GridGoods = Omit<CashGoods, 'productResultVOList'> & {
  /** The category, or without one the batch: the first key of the cart's lines. */
  mapId: number;
  /** First letters of the name's characters. */
  pinyinStr: string;
  productResultVOList?: GridGoods[] | null;
};

const PINNED_TO_TOP = 1;
const PINNED_TO_BOTTOM = 5;

type SortField = 'orderNumber' | 'createTime';
type SortKeys = Pick<CashGoods, SortField | 'orderNumberType'>;

/** The larger first; values that are no numbers count as equal. */
const descending = (field: SortField) => (a: SortKeys, b: SortKeys) =>
  Number(b[field]) - Number(a[field]) || 0;

function inShownOrder<Goods extends SortKeys>(list: readonly Goods[]): Goods[] {
  const top: Goods[] = [];
  const rest: Goods[] = [];
  const bottom: Goods[] = [];
  for (const goods of list) {
    const group =
      goods.orderNumberType === PINNED_TO_TOP
        ? top
        : goods.orderNumberType === PINNED_TO_BOTTOM
          ? bottom
          : rest;
    group.push(goods);
  }
  const byNumber = descending('orderNumber');
  return [
    ...top.sort(byNumber),
    ...rest.sort(descending('createTime')),
    ...bottom.sort((a, b) => byNumber(b, a)),
  ];
}

/** Goods that came from the backend, in the order in which they are shown. */
export function createGridGoods(list: readonly CashGoods[]): GridGoods[] {
  // Thousands of names share a few hundred characters.
  const letters = new Map<string, string>();
  const letterOf = (character: string): string => {
    let letter = letters.get(character);
    if (letter === undefined) {
      letter = pinyinInitial(character).toLowerCase();
      letters.set(character, letter);
    }
    return letter;
  };
  const lettersOf = (text = ''): string => {
    let joined = '';
    for (const character of text) joined += letterOf(character);
    return joined;
  };
  const withKeys = (goods: CashGoods, name: string | undefined): GridGoods => {
    const { categoryId, batchId, productResultVOList: levels } = goods;
    return {
      ...goods,
      mapId: categoryId || batchId || 0,
      pinyinStr: lettersOf(name),
      productResultVOList: levels?.map((level) => withKeys(level, level.level)),
    };
  };
  return inShownOrder(list).map((goods) => withKeys(goods, goods.productName));
}

/** The goods whose name, letters or levels contain the text; among all goods also those of a supplier. */
export function filterGoods(list: readonly GridGoods[], text: string, isAll: boolean): readonly GridGoods[] {
  if (!text) return list;
  const wanted = text.toLowerCase();
  const has = (value = '') => value.toLowerCase().includes(wanted);
  return list.filter(({ productName, pinyinStr, supplierName, productResultVOList: levels }) => {
    const isNamed = levels?.length
      ? levels.some((level) => has(productName + (level.level ?? '')) || has(pinyinStr + level.pinyinStr))
      : has(productName) || has(pinyinStr);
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

const MOST_KEYS = 28;

/** The characters that most names begin with. */
export function recommendedKeys(list: readonly GridGoods[]): string[] {
  const counts = new Map<string, number>();
  for (const { productName } of list) {
    const [first] = productName;
    if (first) counts.set(first, (counts.get(first) ?? 0) + 1);
  }
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .slice(0, MOST_KEYS)
    .map(([character]) => character);
}
