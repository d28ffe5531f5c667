import type { ImageSourcePropType } from 'react-native';

/** What a key does. The values are sent with every key. */
export const KeyType = {
  VAL: 'VAL',
  DEFAULT_DOT: 'DEFAULT_DOT',
  DEFAULT_CLEAN: 'DEFAULT_CLEAN',
  DEFAULT_BACK: 'DEFAULTBACK',
  DEFAULT_NEXT: 'DEFAULT_NEXT',
  DEFAULT_CREDIT: 'DEFAULT_CREDIT',
  DEFAULT_SURE: 'DEFAULT_SURE',
  DEFAULT_CASH: 'DEFAULT_CASH',
  DEFAULT_PRESTORE: 'DEFAULT_PRESTORE',
  DEFAULT_RETURN: 'DEFAULT_RETURN',
  DEFAULT_ADD: 'DEFAULT_ADD',
  DEFAULT_MULTIPLY: 'DEFAULT_MULTIPLY',
  DEFAULT_ACCUMULATION: 'DEFAULT_ACCUMULATION',
} as const;
export type KeyType = (typeof KeyType)[keyof typeof KeyType];

export const KeyBgType = { COLOR: 'COLOR', IMG: 'IMG' } as const;
export type KeyBgType = (typeof KeyBgType)[keyof typeof KeyBgType];

export interface KeyItem {
  /** The label; of a digit, the point and an operator also what is typed. */
  keyValue: string;
  keyType: KeyType;
  keyDefaultBgType: KeyBgType;
  keyDefaultBgValue: ImageSourcePropType;
  /** Lies over the key while it is pressed. */
  keyPressBgType: KeyBgType;
  keyPressBgValue: ImageSourcePropType;
  keyDisenableType?: KeyBgType;
  keyDisenableValue?: ImageSourcePropType;
  enable: boolean;
}

/** Names a field of a channel. A number is the same level as its decimal text. */
export type Level = string | number;

/** The level of no field. */
export const NO_LEVEL = '-1';

/** Moves the focus to the field of this level. */
export interface FocusPayload {
  touchLevel: string;
  keyboradTag: string;
}

/** A key for the field of this level. */
export interface KeyPayload extends FocusPayload {
  item: KeyItem;
}
