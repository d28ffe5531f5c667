import { CashType } from '@/core/CashType';
import {
  AUDIO_ORDER_KEYBOARD_TYPE,
  CALUTOR_KEYBOARD_TYPE,
  GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE,
  MINI_ORDER_KEYBOARD_TYPE,
} from './keyboardTypes';
import {
  audioOrderInputKeyList,
  basketOverCollectInputKeyList,
  calculatorKeyList,
  cashInputKeyList,
  collectBasketInputKeyList,
  goodsInputAccumulationKeyList,
  goodsInputKeyList,
  goodsStockInputKeyList,
  miniOrderInputKeyList,
  normalInputKeyList,
  orderChangeInputKeyList,
  orderEditReturnGoodInputKeyList,
} from './keyLists';
import { type KeyItem, KeyType } from './types';

export interface ColumnOptions {
  keyboardType: string;
  /** Relabels the confirm key at goods entry and in spoken orders. */
  confirmText?: string;
  /** Relabels the confirm key of the column with 累加. */
  defaultSureText?: string;
  cashType?: CashType;
  /** Whether the stall pays money back. */
  refunds: boolean;
}

const relabel = (keys: readonly KeyItem[], type: KeyType, label?: string): readonly KeyItem[] =>
  label ? keys.map((key) => (key.keyType === type ? { ...key, keyValue: label } : key)) : keys;

export const isRepayment = (cashType?: CashType): boolean =>
  cashType === CashType.repayment ||
  cashType === CashType.orderRepayment ||
  cashType === CashType.quickRepayment;

/** The command keys of a keyboard, from top to bottom. */
export function rightColumn(options: ColumnOptions): readonly KeyItem[] {
  const { keyboardType, confirmText, defaultSureText, cashType, refunds } = options;
  switch (keyboardType) {
    case 'goodsInput':
      return relabel(goodsInputKeyList, KeyType.DEFAULT_SURE, confirmText);
    case AUDIO_ORDER_KEYBOARD_TYPE:
      return relabel(audioOrderInputKeyList, KeyType.DEFAULT_SURE, confirmText);
    case GOODS_INPUT_ACCUMULATION_KEYBOARD_TYPE:
      return relabel(goodsInputAccumulationKeyList, KeyType.DEFAULT_SURE, defaultSureText);
    case 'goodsStockInput':
      return goodsStockInputKeyList;
    case 'orderEditReturnGood':
      return orderEditReturnGoodInputKeyList;
    case 'normal':
      return normalInputKeyList;
    case 'orderChange':
      return orderChangeInputKeyList;
    case MINI_ORDER_KEYBOARD_TYPE:
      return miniOrderInputKeyList;
    case CALUTOR_KEYBOARD_TYPE:
      return calculatorKeyList;
    case 'changeChargeOrderFree':
      return [];
    case 'basketOverCollect':
      return relabel(basketOverCollectInputKeyList, KeyType.DEFAULT_CREDIT, refunds ? '整单赊账' : undefined);
    case 'collectBasketInput':
      return refunds
        ? collectBasketInputKeyList.filter((key) => key.keyType !== KeyType.DEFAULT_CREDIT)
        : collectBasketInputKeyList;
    default:
      return relabel(cashInputKeyList, KeyType.DEFAULT_CASH, isRepayment(cashType) ? '还款' : undefined);
  }
}

/**
 * How many rows of the digit pad each key of a column takes; together they take all four. The last key
 * commits and is the biggest.
 */
export function keyRows(column: readonly KeyItem[]): number[] {
  const last = column.length - 1;
  const commitRows = last === 1 && column[last]?.keyType === KeyType.DEFAULT_CASH ? 3 : 2;
  return column.map((_, index) => (index === last ? commitRows : (4 - commitRows) / last));
}
