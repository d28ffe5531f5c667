/*
 * Builds the key objects of the number pad and of the right columns, each with its label, kind and
 * pictures. The lists are made once when the module loads, and some keys stand in several of them
 * as the same object, so changing one in place would alter other keyboards too.
 */
import { keyImages } from './keyImages';
import { KeyBgType, type KeyItem, KeyType } from './types';

export { keyboardMetrics } from './keyboardMetrics';

type Face = keyof typeof keyImages;

/**
 * The label does more than show: applyKey appends it to the text for a digit, disenableVal is
 * matched against it, and it is the React key on the board, so it must differ from the others
 * drawn with it. Without a disabled face both disabled fields are left out, as for AC.
 */
function key(keyValue: string, keyType: KeyType, face: Face, pressed: Face, disabled?: Face): KeyItem {
  return {
    keyValue,
    keyType,
    keyDefaultBgType: KeyBgType.IMG,
    keyDefaultBgValue: keyImages[face],
    keyPressBgType: KeyBgType.IMG,
    keyPressBgValue: keyImages[pressed],
    ...(disabled && { keyDisenableType: KeyBgType.IMG, keyDisenableValue: keyImages[disabled] }),
    enable: true,
  };
}

const digit = (value: string) => key(value, KeyType.VAL, 'digit', 'digitPressed', 'disabled');
const sure = (label: string) => key(label, KeyType.DEFAULT_SURE, 'sure', 'surePressed', 'disabledCommit');
/**
 * Has the pictures of sure but another kind: on a cash keyboard the model reports DEFAULT_CASH to
 * the statistics, and never DEFAULT_SURE.
 */
const cash = (label: string) => key(label, KeyType.DEFAULT_CASH, 'sure', 'surePressed', 'disabledCommit');

const clean = key('AC', KeyType.DEFAULT_CLEAN, 'clean', 'cleanPressed');
const bigNext = key('下一项', KeyType.DEFAULT_NEXT, 'nextBig', 'nextBigPressed', 'disabledCommit');
/**
 * By their kinds this key and 退款 are commit keys, so the pause after a commit holds for them too.
 */
const prestore = key('转预存', KeyType.DEFAULT_CREDIT, 'prestore', 'prestorePressed', 'disabled');
const refund = key('退款', KeyType.DEFAULT_CASH, 'return', 'returnPressed', 'disabledCommit');

/** The digit pad, row by row. */
export const numKeyList: readonly KeyItem[] = [
  ...['7', '8', '9', '4', '5', '6', '1', '2', '3', '0'].map(digit),
  key('.', KeyType.DEFAULT_DOT, 'point', 'pointPressed', 'disabled'),
  key('回退', KeyType.DEFAULT_BACK, 'back', 'backPressed', 'disabled'),
];

// The right columns, from top to bottom.

export const goodsInputKeyList: readonly KeyItem[] = [bigNext, sure('确定')];

export const goodsStockInputKeyList: readonly KeyItem[] = [bigNext, sure('完成入库')];

export const orderEditReturnGoodInputKeyList: readonly KeyItem[] = goodsInputKeyList;

export const goodsInputAccumulationKeyList: readonly KeyItem[] = [
  key('累加', KeyType.DEFAULT_ACCUMULATION, 'accumulation', 'digitPressed', 'disabled'),
  key('下一项', KeyType.DEFAULT_NEXT, 'nextBlue', 'nextBigPressed', 'disabledCommit'),
  sure('确定'),
];

export const cashInputKeyList: readonly KeyItem[] = [
  clean,
  key('整单赊账', KeyType.DEFAULT_CREDIT, 'credit', 'creditPressed', 'disabled'),
  cash('收银'),
];

export const orderChangeInputKeyList: readonly KeyItem[] = [clean, cash('确认改单')];

export const basketOverCollectInputKeyList: readonly KeyItem[] = [clean, prestore, refund];

export const collectBasketInputKeyList: readonly KeyItem[] = [
  key('下一项', KeyType.DEFAULT_NEXT, 'clean', 'cleanPressed', 'disabledCommit'),
  prestore,
  refund,
];

export const audioOrderInputKeyList: readonly KeyItem[] = [bigNext, sure('继续加货')];

export const miniOrderInputKeyList: readonly KeyItem[] = [bigNext, sure('收起键盘')];

export const normalInputKeyList: readonly KeyItem[] = [
  clean,
  key('下一项', KeyType.DEFAULT_NEXT, 'next', 'nextPressed', 'disabledCommit'),
  sure('确定'),
];

/**
 * The label + is itself what gets typed into the sum; applyKey leaves it out when the text is
 * empty or already ends with an operator.
 */
export const calculatorKeyList: readonly KeyItem[] = [
  key('+', KeyType.DEFAULT_ADD, 'nextBig', 'nextBigPressed'),
  sure('确定'),
];
