import { shorten } from '../core/shorten';
import { FONT_SIZE, type FontSize, PRINT_ALIGN, type PrintAlign } from '../platform/printers/textStyle';
import { breakText, columnsOf } from '../platform/printers/textWidth';

// Texts on paper whose columns have one width.

type Text = string | null | undefined;

/** Big letters take twice the columns. */
const factorOf = (font: FontSize): number => (font === FONT_SIZE.big ? 2 : 1);

/** How many columns a text takes: two for Chinese characters and full-width signs. */
export function countStrLength(text: Text, font: FontSize = FONT_SIZE.middle): number {
  return columnsOf(text ?? '') * factorOf(font);
}

/** Pads a text to a width; a wider one stays as it is. */
export function fillingStrWithBlank(
  text: Text,
  width: number,
  align: PrintAlign = PRINT_ALIGN.left,
  font: FontSize = FONT_SIZE.middle,
): string {
  const missing = Math.ceil((width - countStrLength(text, font)) / factorOf(font));
  const blanks = ' '.repeat(Math.max(0, missing));
  return align === PRINT_ALIGN.right ? blanks + (text ?? '') : (text ?? '') + blanks;
}

/** Breaks a text into pieces of at most a width. */
export function spliceStrToArray(text: Text, width: number, font: FontSize = FONT_SIZE.middle): string[] {
  return breakText(text ?? '', Math.floor(width / factorOf(font)));
}

/** Shortens a text to its first `length` characters; 0 or less leaves it whole. */
export function cutOmit(value: unknown, length: number): string {
  const text = String(value ?? '');
  return length > 0 ? shorten(text, length) : text;
}
