/*
 * Checks the pricing of carts with four sample lines, one for each way of packing, under the sale
 * rules of a demo stall. The table prices them singly and with variations, and the later tests
 * cover a whole cart, the fields that come back and the refusal of negative figures. Texts among
 * the figures are intended, as the app sends what was typed.
 */
import { stalls } from '../demo/people';
import { createStallConfiguration } from '../demo/stallConfiguration';
import { saleTypeOfRule } from './cartChecks';
import { priceCart } from './pricing';

const ruleSaleType = saleTypeOfRule(createStallConfiguration(stalls[0]));
/**
 * Wraps loose lines into a request body without a fee on the whole order.
 */
const price = (...calculationItemList: object[]) => priceCart({ calculationItemList }, ruleSaleType);

/**
 * Sold by count: 3 × 85.5 = 256.5, with a trade fee of 3 × 0.5 = 1.5. The weight follows from the
 * packs, 3 × 20 = 60.
 */
const apples = {
  packKind: 1,
  calculationKey: '101',
  packWeight: 20,
  saleNumber: '3',
  unitPrice: '85.5',
  unitTradeFee: 0.5,
  basketCount: 3,
  basketType: '1',
  basketUnitPrice: 15,
};
/**
 * Ice is deducted per pack: 455.5 − 10 × 0.5 = 450.5. Times 2.35 that is 1058.675, rounded to
 * 1058.68. The pack fee goes by count, 10 × 1.
 */
const cucumbers = {
  packKind: 2,
  calculationKey: '201',
  saleNumber: 10,
  saleWeight: '455.5',
  unitPrice: 2.35,
  ice_exclude: 0.5,
  unitPackPrice: 1,
};
/**
 * 240.5 × 1.15 = 276.575 tests the rounding up to 276.58, and the empty fee has to count as 0.
 */
const potatoes = { packKind: 3, calculationKey: '301', saleWeight: 240.5, unitPrice: 1.15, unitTradeFee: '' };
/**
 * The price is text broken off after the point; it has to read as 8.
 */
const mushrooms = { packKind: 7, calculationKey: '701', saleNumber: 2, unitPrice: '8.', unitKey: 'U2' };

// Too much ice means 10 × 60 = 600 against 455.5, where the weight stops at 0 instead of turning
// negative.
test.each([
  [
    'fixed packs by count, with baskets',
    apples,
    { originSaleWeight: 60, saleWeight: 60, goodsAmount: 256.5, tradeFee: 1.5, basketType: 1 },
  ],
  [
    'other packs by weight, without the ice',
    cucumbers,
    { originSaleWeight: 455.5, saleWeight: 450.5, goodsAmount: 1058.68, packFee: 10 },
  ],
  ['loose goods by weight', potatoes, { saleWeight: 240.5, goodsAmount: 276.58, tradeFee: 0 }],
  ['split packs by unit', mushrooms, { goodsAmount: 16, unitKey: 'U2', unitPrice: 8 }],
  [
    'packs sold by count although they were weighed',
    { ...cucumbers, calculationKey: '202' },
    { goodsAmount: 23.5 },
  ],
  [
    'an unknown rule, by its price unit',
    { ...potatoes, calculationKey: '9', extend3: '元/斤' },
    { goodsAmount: 276.58 },
  ],
  ['more ice than goods', { ...cucumbers, ice_exclude: 60 }, { saleWeight: 0, goodsAmount: 0 }],
  [
    'a fee that the price includes',
    { ...apples, isIncludeTrade: true },
    { tradeFee: 0, isIncludeTrade: true },
  ],
  ['nothing typed yet', { packKind: 3, saleWeight: '', unitPrice: '' }, { saleWeight: 0, goodsAmount: 0 }],
])('%s', (_, line, expected) => {
  // Compares only the fields named in each row, so a row needs to list just what it is about.
  expect(price(line).calculationItemList).toEqual([expect.objectContaining(expected)]);
});

test('a whole cart, to the cent', () => {
  const calculationItemList = [apples, cucumbers, potatoes, mushrooms];
  const cart = priceCart(
    { calculationItemList, chargeOrderFee: 15, chargeOrderFeeRemark: '送货' },
    ruleSaleType,
  );
  // Goods: 256.5 + 1058.68 + 276.58 + 16 = 1607.76. Adding 1.5 trade fee, 10 pack fee, 45 for
  // three baskets at 15 and 15 order fee gives 1679.26.
  expect(cart).toMatchObject({
    orderGoodsAmount: 1607.76,
    orderTradeFee: 1.5,
    orderPackFee: 10,
    orderDepositAmount: 45,
    chargeOrderFee: 15,
    chargeOrderFeeRemark: '送货',
    orderSaleAmount: 1679.26,
  });
});

test('a line comes back with what it was sent with, and nothing that keeps equal lines apart', () => {
  const sent = { ...mushrooms, batchItemId: 5, isIncludeTrade: false, calculationKey: '701' };
  const [line] = price(sent).calculationItemList;
  expect(line).toMatchObject({ ...sent, unitPrice: 8 });
  // Passes only if no key matches. Figures that weren't sent must stay absent rather than come
  // back as 0.
  expect(Object.keys(line)).not.toEqual(
    expect.arrayContaining([
      expect.stringMatching(/^(batchId|grossWeight|tareWeight|basketCount|realPackWeight)$/),
    ]),
  );
});

test('nobody sells less than nothing', () => {
  // The call sits in a function so that expect can catch what it throws.
  expect(() => price({ ...potatoes, saleWeight: -1 })).toThrow('不能小于 0');
});
