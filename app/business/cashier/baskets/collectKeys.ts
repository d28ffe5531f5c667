import type { KeyboardType } from '@/base/common/components/VRNKeyboard2.0/keyboardTypes';
import { KeyType } from '@/base/common/components/VRNKeyboard2.0/types';
import { getCollectedBaskets, getValuedBaskets } from '../checkout/amounts/collectedBaskets';
import type { CreditBasketItem } from '../checkout/amounts/types';
import { findPriceFault } from '../gathering/panels/basketEntry';
import type { BasketAccount, BasketBuyer } from './BasketAccount';
import { type BasketAmounts, getBasketAmounts } from './basketAmounts';

// The keys that end a collection. What goes back to the buyer is paid out (退款) or kept for him (转预存).

export const TOO_FEW_ORDERS = '已选赊欠小于收筐金额，请选择更多赊欠后重试';

export const getKeyboardType = ({ excess }: BasketAmounts): KeyboardType =>
  excess > 0 ? 'collectBasketInput' : 'goodsInput';

export function getDisabledKeys({ isShort, excess }: BasketAmounts, buyer?: BasketBuyer): KeyType[] {
  if (isShort) return [KeyType.DEFAULT_SURE];
  return excess > 0 && buyer?.buyerId === 0 ? [KeyType.DEFAULT_CREDIT] : [];
}

/** What the screen knows beside the account. */
export interface CollectionChoices {
  /** By which a refund is paid. */
  payMethod: number;
  /** Milliseconds; null for now. */
  replenishCreateTime: number | null;
  /** The orders whose credit is lowered, if some were chosen. */
  orderNoList?: string[];
}

/** The body of a collection. */
export interface CollectionParams {
  buyerUid: number;
  creditAmount: number;
  totalBasketAmount: number;
  basketVoList: (CreditBasketItem & { basketAmount: number })[];
  orderNoList?: string[];
  refundAmount?: number;
  refundPayMethod?: number;
  prestoreAmount?: number;
  replenishCreateTime?: number;
}

/** What one of the keys leads to. */
export type Outcome =
  | { kind: 'message'; text: string }
  | { kind: 'chooseBuyer' }
  | { kind: 'collection'; buyer: BasketBuyer; params: CollectionParams };

const message = (text: string): Outcome => ({ kind: 'message', text });

export function pressCollectKey(key: KeyType, account: BasketAccount, choices: CollectionChoices): Outcome {
  const { buyer, baskets } = account;
  if (getCollectedBaskets(baskets).length === 0) return message('收筐数不能为0');
  const priceFault = findPriceFault(baskets);
  if (priceFault) return message(priceFault);
  if (!buyer) return { kind: 'chooseBuyer' };
  const amounts = getBasketAmounts(account);
  if (amounts.isShort) return message(TOO_FEW_ORDERS);
  // The press may come before the keyboard shows the keys for an excess.
  const isOffered = (key === KeyType.DEFAULT_SURE) === (amounts.excess === 0);
  if (!isOffered || getDisabledKeys(amounts, buyer).includes(key)) return message('请核对金额');
  return { kind: 'collection', buyer, params: createParams(key, buyer, baskets, amounts, choices) };
}

function createParams(
  key: KeyType,
  { buyerId }: BasketBuyer,
  baskets: CreditBasketItem[],
  { total, deduction, excess }: BasketAmounts,
  { payMethod, replenishCreateTime, orderNoList }: CollectionChoices,
): CollectionParams {
  return {
    buyerUid: buyerId,
    creditAmount: deduction,
    totalBasketAmount: total,
    basketVoList: getValuedBaskets(baskets),
    ...(orderNoList?.length ? { orderNoList } : undefined),
    ...(key === KeyType.DEFAULT_CASH ? { refundAmount: excess, refundPayMethod: payMethod } : undefined),
    ...(key === KeyType.DEFAULT_CREDIT ? { prestoreAmount: excess } : undefined),
    ...(replenishCreateTime ? { replenishCreateTime } : undefined),
  };
}
