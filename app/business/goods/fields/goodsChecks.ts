import { validateFactory } from '@/common/component/form/validation/validateFactory';
import { FormValidateType as Kind } from '@/core/form/FormValidateType';
import type { Operand } from '@/core/num';

export type GoodsCheck =
  | 'name'
  | 'level'
  | 'price'
  | 'packWeight'
  | 'averageWeight'
  | 'factor'
  | 'mainUnitPrice'
  | 'splitPrice'
  | 'fee'
  | 'warning';

interface Check {
  kind: Kind;
  isRequired?: boolean;
  /** While the user types, it tells only what he can't mean; the rest waits until he saves. */
  isPatient?: boolean;
  /** An untouched field tells of it as soon as it is left. */
  tellsWhenLeft?: boolean;
}

const checks: Readonly<Record<GoodsCheck, Check>> = {
  name: { kind: Kind.productName, isRequired: true, isPatient: true },
  level: { kind: Kind.productLevelName, isRequired: true, isPatient: true, tellsWhenLeft: true },
  price: { kind: Kind.moneyPrice },
  packWeight: { kind: Kind.moneySpecs, isRequired: true, isPatient: true },
  averageWeight: { kind: Kind.averageWeight },
  factor: { kind: Kind.unitFactor, isRequired: true, isPatient: true },
  mainUnitPrice: { kind: Kind.money },
  splitPrice: { kind: Kind.unitFactorPrice },
  fee: { kind: Kind.additionFee },
  warning: { kind: Kind.stockWarningNum },
};

/** What a field shows: nothing for a figure of 0, which is how the catalogue has empty ones. */
export const toText = (value: Operand): string => (value ? String(value) : '');

/** What is wrong with the text; empty when nothing is. */
export function findFault(name: GoodsCheck, text: string, isTyping = true): string {
  const { kind, isRequired, isPatient } = checks[name];
  const { isValid, message } = validateFactory(text, kind, isRequired, isTyping && isPatient);
  return isValid ? '' : message;
}

/** The same where the catalogue has a value already: what nobody has touched is valid. */
export const findNewFault = (name: GoodsCheck, text: string, stored: Operand, isTyping?: boolean): string =>
  text !== '' && text === toText(stored) ? '' : findFault(name, text, isTyping);

export const tellsWhenLeft = (name: GoodsCheck): boolean => checks[name].tellsWhenLeft === true;
