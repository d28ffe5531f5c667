import Big from 'big.js';

/** A number, or a numeric text as it comes from an input or a server record. */
export type Operand = number | string | null | undefined;

const parse = (value: Operand): Big | undefined => {
  try {
    return new Big(typeof value === 'string' ? value.trim() : (value ?? Number.NaN));
  } catch {
    return undefined;
  }
};

/** An absent value and a half-typed text ("", "-", ".") count as 0: a screen must not break while one types. */
const decimal = (value: Operand): Big => parse(value) ?? new Big(0);

const removeZero = (value: Operand): string => parse(value)?.toFixed() ?? String(value ?? '');

/** Exact decimal arithmetic on money, weights and counts, and the number texts that screens show. */
export const num = {
  plus: (a: Operand, b: Operand): number => decimal(a).plus(decimal(b)).toNumber(),

  /** Of thousands of amounts. Most are whole cents, which binary numbers count without a fault, and much faster. */
  sum: (values: readonly Operand[]): number => {
    let cents = 0;
    let others = new Big(0);
    for (const value of values) {
      const own = typeof value === 'number' ? Math.round(value * 100) : Number.NaN;
      if (own / 100 === value && Number.isSafeInteger(cents + own)) cents += own;
      else others = others.plus(decimal(value));
    }
    return others.plus(new Big(cents).div(100)).toNumber();
  },

  minus: (a: Operand, ...rest: Operand[]): number =>
    rest.reduce<Big>((left, b) => left.minus(decimal(b)), decimal(a)).toNumber(),

  times: (a: Operand, b: Operand): number => decimal(a).times(decimal(b)).toNumber(),

  /** To 20 places; callers round. They test the divisor first: should one forget, nothing is shared out. */
  divide: (a: Operand, b: Operand): number => {
    const divisor = decimal(b);
    return divisor.eq(0) ? 0 : decimal(a).div(divisor).toNumber();
  },

  /** Halves go away from zero, as on a receipt. */
  round: (value: Operand, places: number): number => decimal(value).round(places, Big.roundHalfUp).toNumber(),

  isEqual: (a: Operand, b: Operand): boolean => decimal(a).eq(decimal(b)),

  lessOrEqualZero: (value: Operand): boolean => decimal(value).lte(0),

  isFloat: (value: Operand): boolean => {
    const x = decimal(value);
    return !x.eq(x.round(0, Big.roundDown));
  },

  removeZero,

  /** Groups the whole part only; a sign, decimals and a unit behind the number stay as they are. */
  thousands: (value: Operand): string => {
    const text = typeof value === 'number' ? removeZero(value) : value || '0';
    return text.replace(/^([+-]?)(\d+)/, (_, sign: string, whole: string) => {
      return sign + whole.replace(/\B(?=(\d{3})+$)/g, ',');
    });
  },

  fillAtLeast4Number: (value: Operand): string => String(value ?? '').padStart(4, '0'),
};
