import { AUDIO_ORDER_KEYBOARD_TYPE } from '@/core/constants';

export { AUDIO_ORDER_KEYBOARD_TYPE };
export const GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE = 'goodsInputAccumulation';
export const MINI_ORDER_KEYBOARD_TYPE = 'MINI_ORDER_KEYBOARD_TYPE';
export const CALUTOR_KEYBOARD_TYPE = 'CALUTOR_KEYBOARD_TYPE';

/** The keyboards with a right column of their own. Any other name gives the column of the checkout. */
export type KeyboardType =
  | 'goodsInput'
  | typeof GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE
  | 'goodsStockInput'
  | 'orderEditReturnGood'
  | 'changeChargeOrderFree'
  | 'normal'
  | 'orderChange'
  | 'basketOverCollect'
  | 'collectBasketInput'
  | typeof AUDIO_ORDER_KEYBOARD_TYPE
  | typeof MINI_ORDER_KEYBOARD_TYPE
  | typeof CALUTOR_KEYBOARD_TYPE
  | 'cash';
