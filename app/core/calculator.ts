/** What the calculator keys of the number keyboard type. */
export const OPERATOR = { ADD_STRING: '+', MULTIPLY_STRING: '×' } as const;

/** Cuts behind the right-most operator: "12+3×4.5" gives "12+3×" and "4.5". */
export const splitAtLastOccurrence = (text: string, operators: readonly string[]): [string, string] => {
  const ends = operators.map((operator) => {
    const start = text.lastIndexOf(operator);
    return start < 0 ? 0 : start + operator.length;
  });
  const cut = Math.max(0, ...ends);
  return [text.slice(0, cut), text.slice(cut)];
};

/** "12+3×4" gives "12", "+", "3", "×", "4". */
export const splitWithOperators = (text: string, operators: readonly string[]): string[] => {
  const literal = operators.map((operator) => operator.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  const pieces = literal.length ? text.split(new RegExp(`(${literal.join('|')})`)) : [text];
  return pieces.filter(Boolean);
};

const NUMBER = '(?:\\d+\\.?\\d*|\\.\\d+)';
const EXPRESSION = new RegExp(`^${NUMBER}(?:[-+*/]${NUMBER})*$`);

/** A product or quotient of numbers, worked from left to right. */
const term = (text: string): number =>
  text
    .split(/(?=[*/])/)
    .map((factor) => ({ divide: factor.startsWith('/'), value: Number(factor.replace(/^[*/]/, '')) }))
    .reduce((result, { divide, value }) => (divide ? result / value : result * value), 1);

/**
 * Value of what was typed into the calculator: 0 for nothing, null for what is no sum. One operator at the end
 * is overlooked, since the next number is still to come.
 */
export const calculateWithCustomOperators = (expression?: string | number | null): number | null => {
  const typed = String(expression ?? '')
    .replace(/\s/g, '')
    .split(OPERATOR.MULTIPLY_STRING)
    .join('*');
  if (!typed) return 0;
  const sum = typed.replace(/[-+*/]$/, '');
  if (!EXPRESSION.test(sum)) {
    console.warn(`Not a calculation: ${typed}`);
    return null;
  }
  return sum
    .split(/(?=[-+])/)
    .map((part) => (part.startsWith('-') ? -term(part.slice(1)) : term(part.replace('+', ''))))
    .reduce((total, value) => total + value, 0);
};
