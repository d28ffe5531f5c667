import type { Maybe } from './api/types';
import { num, type Operand } from './num';

/** Stands where a figure belongs that hasn't come. */
export const UNKNOWN = '--';

/** Stands where a choice belongs that hasn't come. Whoever taps there asks for it once more. */
export const NOT_LOADED = '未加载，点击重试';

/**
 * A figure of an answer. While there is none, `answer` is undefined, and so is the figure: nobody knows it. What a good
 * answer leaves out is 0.
 */
export const readFigure = <Answer extends object>(
  answer: Maybe<Answer> | undefined,
  read: (answer: Answer) => Operand,
): Operand => {
  if (answer === undefined) return undefined;
  return (answer && read(answer)) || 0;
};

/** For a figure of `readFigure`. `show` words one that is known. */
export const showFigure = (figure: Operand, show: (figure: Operand) => string = num.thousands): string =>
  figure === undefined ? UNKNOWN : show(figure);

/** What a shown figure counts stands behind it, but not behind one that hasn't come. */
export const withUnit = (shown: string, unit: string): string =>
  shown === UNKNOWN ? shown : `${shown}${unit}`;

/** A count beside the caption of an amount. While nobody knows it the amount says so, once for both. */
export const countNote = (shown: string, unit: string): string =>
  shown === UNKNOWN ? '' : `(${shown}${unit})`;

/** For several figures of one answer, each as the backend has sent it. */
export const createFigureReader =
  <Answer extends object>(answer: Maybe<Answer> | undefined) =>
  (read: (answer: Answer) => Operand): string =>
    showFigure(readFigure(answer, read), String);
