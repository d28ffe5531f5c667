import type { CreditBasketItem } from '@/business/cashier/checkout/amounts/types';

// How baskets that come back are entered, at the pay screen and at the collection of baskets.

const HIGHEST_PRICE = 999.99;
const COUNT_DIGITS = 3;

export const BASKET_KEYBOARD = 'collectBasket';

export type BasketList = readonly CreditBasketItem[];

export const countLevel = (index: number): string => `${BASKET_KEYBOARD}_${index}-0`;
export const priceLevel = (index: number): string => `${BASKET_KEYBOARD}_${index}-1`;

/** The fields of the keyboard: count and price of each kind in turn. */
export const getBasketLevels = (list: BasketList): string[] =>
  list.flatMap((_, index) => [countLevel(index), priceLevel(index)]);

/** Whole baskets only, and never more than three digits of them. */
export const cutCount = (typed: string): string => typed.split('.')[0].slice(0, COUNT_DIGITS);

export const isTooDear = ({ basketUnitPrice }: CreditBasketItem): boolean =>
  Number(basketUnitPrice) > HIGHEST_PRICE;

/** What the cashier is told of the first kind that is too dear. */
export function findPriceFault(list: BasketList): string | undefined {
  const tooDear = list.find(isTooDear);
  return tooDear && `${tooDear.basketName} 单价不能大于${HIGHEST_PRICE}`;
}
