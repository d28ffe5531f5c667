/*
 * Checks the text for a sold quantity across the kinds of packs, with counts, weights and units
 * given as numbers, strings or not at all.
 */
import { configManager } from '../login/config/configManager';
import { getSaleDesc } from './getSaleDesc';

const sold = { saleNumber: 3, saleWeight: '25.5', numberUnit: '件' };
const byNumber = { ...sold, goodsSaleType: 2 };

test.each([
  ['fixed packs by count', { ...byNumber, packKind: 1 }, '3件'],
  ['fixed packs by weight', { ...sold, packKind: '1', goodsSaleType: '1' }, '3件(25.5斤)'],
  ['non-fixed packs by count', { ...byNumber, packKind: 2 }, '3件(25.5斤)'],
  ['split packs', { ...sold, packKind: 7 }, '3件'],
  [
    'bulk with a count',
    { ...sold, packKind: 3, productNumberUnit: '袋', productWeightUnit: '公斤' },
    '3袋(25.5公斤)',
  ],
  ['bulk', { ...sold, packKind: 3, saleNumber: null }, '25.5斤'],
  [
    'suburban greens without a weight',
    { packKind: 5, saleNumber: '2', numberUnit: '把', saleWeight: 0 },
    '2把',
  ],
])('the quantity of %s', (_goods, line, text) => {
  // With this setting off, fixed packs sold by count give "3件" alone. Non-fixed packs still show
  // 25.5, as they follow a setting of their own.
  configManager.init({ config: { enable_print_goods_weight: 'false' } });
  expect(getSaleDesc(line)).toBe(text);
});
