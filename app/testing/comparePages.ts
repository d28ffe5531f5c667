import { UNKNOWN } from '../core/figure';

/** The text says the same as one of a good page, though a figure in it or behind it may not have come. */
const isTrue = (text: string, good: string): boolean =>
  text === good || (/\D$/.test(text) && good.startsWith(text.split(UNKNOWN)[0]));

/**
 * Holds the texts of a page against those of the same page on a good network: `wrong` are those that aren't there, or
 * not in this order; `isLess` tells that the good page has more to say.
 */
export function comparePages(texts: readonly string[], good: readonly string[]) {
  // How many texts from here on find a partner in the good page from there on.
  const found = Array.from({ length: texts.length + 1 }, () => Array<number>(good.length + 1).fill(0));
  for (let here = texts.length - 1; here >= 0; here--) {
    for (let there = good.length - 1; there >= 0; there--) {
      const pair = isTrue(texts[here], good[there]) ? found[here + 1][there + 1] + 1 : 0;
      found[here][there] = Math.max(pair, found[here + 1][there], found[here][there + 1]);
    }
  }
  const wrong: string[] = [];
  let there = 0;
  for (const [here, text] of texts.entries()) {
    if (found[here][there] === found[here + 1][there]) {
      wrong.push(text);
      continue;
    }
    while (found[here][there] === found[here][there + 1]) there += 1;
    there += 1;
  }
  return { wrong, isLess: found[0][0] < good.length };
}
