import { OPERATOR, splitAtLastOccurrence } from '@/core/calculator';
import { type KeyItem, KeyType } from './types';

const operators = Object.values(OPERATOR);

export interface Typed {
  text: string;
  /** The next digit takes the place of the number. */
  replace: boolean;
}

export interface TypingRules {
  maxLength: number;
  /** The text is a sum, and digits go to its last number. */
  calculator: boolean;
}

/** What a key makes of a field's text. `report` tells whether the owner hears of it. */
export function applyKey(
  typed: Typed,
  { keyType, keyValue }: Pick<KeyItem, 'keyType' | 'keyValue'>,
  { maxLength, calculator }: TypingRules,
): Typed & { report: boolean } {
  const { text, replace } = typed;
  const [head, number] = calculator ? splitAtLastOccurrence(text, operators) : ['', text];

  switch (keyType) {
    case KeyType.VAL: {
      if (!replace && /\.\d\d/.test(number)) return { ...typed, report: false };
      const before = replace || number === '0' ? '' : number;
      const after = before.length < maxLength ? before + keyValue : before;
      return { text: head + after, replace: false, report: true };
    }
    case KeyType.DEFAULT_DOT:
      // The point of a number that is being replaced doesn't count: .7 over a price of 0.65 must not become 7.
      if (!replace && number.includes('.')) return { ...typed, report: true };
      return { text: `${head}${replace || !number ? '0' : number}.`, replace: false, report: true };
    case KeyType.DEFAULT_BACK:
      if (!text || text === '0') return { ...typed, report: true };
      return { text: text.slice(0, -1), replace: false, report: true };
    case KeyType.DEFAULT_CLEAN:
      return { text: '0', replace: false, report: true };
    case KeyType.DEFAULT_ADD:
    case KeyType.DEFAULT_MULTIPLY: {
      const canFollow = text && !operators.some((operator) => text.endsWith(operator));
      return { text: canFollow ? text + keyValue : text, replace, report: true };
    }
    case KeyType.DEFAULT_NEXT:
      return { text, replace: true, report: false };
    case KeyType.DEFAULT_SURE:
    case KeyType.DEFAULT_CASH:
    case KeyType.DEFAULT_ACCUMULATION:
      return { ...typed, report: false };
    default:
      return { ...typed, report: true };
  }
}
