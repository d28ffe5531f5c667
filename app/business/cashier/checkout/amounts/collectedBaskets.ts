import { num } from '@/core/num';
import type { CreditBasketItem } from './types';

const basketValue = ({ basketCount, basketUnitPrice }: CreditBasketItem): number =>
  num.times(basketCount, basketUnitPrice);

/** The value of the baskets that are handed back, to the cent. */
export const getCreditBasketListCountAmount = (list: readonly CreditBasketItem[]): number =>
  num.round(
    list.reduce((sum, basket) => num.plus(sum, basketValue(basket)), 0),
    2,
  );

/** The kinds of which at least one basket is handed back. */
export const getCollectedBaskets = <Basket extends CreditBasketItem>(list: readonly Basket[]): Basket[] =>
  list.filter(({ basketCount }) => Number(basketCount) > 0);

/** The same with the value of each kind. */
export const getValuedBaskets = <Basket extends CreditBasketItem>(list: readonly Basket[]) =>
  getCollectedBaskets(list).map((basket) => ({ ...basket, basketAmount: num.round(basketValue(basket), 2) }));
