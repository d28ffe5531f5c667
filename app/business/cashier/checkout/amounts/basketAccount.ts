import type { CheckoutInputs } from './CheckoutInputs';
import { getCreditBasketListCountAmount } from './collectedBaskets';
import type { CreditBasketItem, OrderModel, PaymentAmounts } from './types';

type Entered = Pick<OrderModel, 'modifyBasketRecordVOS' | 'buyerCreditBasketList'>;

/** A buyer's baskets, with the counts and prices that were entered before they were loaded. */
export const mergeBaskets = (loaded: CreditBasketItem[], entered: Entered): CreditBasketItem[] =>
  loaded.map((basket) => {
    const isSame = ({ basketName }: CreditBasketItem) => basketName === basket.basketName;
    const record = entered.modifyBasketRecordVOS.find(isSame);
    const current = entered.buyerCreditBasketList.find(isSame);
    const { basketCount, basketUnitPrice } = record
      ? { basketCount: record.basketCount || '0', basketUnitPrice: record.basketUnitPrice || '0' }
      : basket;
    return {
      ...basket,
      basketCount: Number(current?.basketCount) > 0 ? current?.basketCount : basketCount,
      basketUnitPrice: Number(current?.basketUnitPrice) > 0 ? current?.basketUnitPrice : basketUnitPrice,
    };
  });

/**
 * Takes baskets that were loaded, not entered. Amounts change only if their value does: a late answer must not take
 * back what the cashier is typing.
 */
export const takeLoadedBaskets = <Model extends PaymentAmounts>(
  model: Model,
  baskets: CreditBasketItem[],
  inputs: CheckoutInputs,
  change: (model: Model, baskets: CreditBasketItem[], inputs: CheckoutInputs) => Model,
): Model =>
  getCreditBasketListCountAmount(baskets) === model.collectBasketAmount
    ? { ...model, buyerCreditBasketList: baskets }
    : change(model, baskets, inputs);
