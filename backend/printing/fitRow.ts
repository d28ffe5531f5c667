import { breakText, columnsOf } from '@/platform/printers/textWidth';
import type { TextRow } from './PlainRow';

/** Figures in a row have two blanks between them. A row is broken there, so that none of them is cut. */
function breakAtBlanks(text: string, columns: number): string[] {
  const rows: string[] = [];
  for (const part of text.split(/(?<=\S) {2}(?=\S)/)) {
    const joined = `${rows.at(-1)}  ${part}`;
    if (rows.length && columnsOf(joined) <= columns) rows.splice(-1, 1, joined);
    else rows.push(...breakText(part, columns));
  }
  return rows;
}

/** The rows that one takes where there are so many columns. What finds no room at its end stands at the end below. */
export function fitRow(row: TextRow, columns: number): TextRow[] {
  const { text, end = '', look } = row;
  if (columnsOf(text) + columnsOf(end) < columns || (!end && columnsOf(text) === columns)) return [row];
  const rows = breakAtBlanks(text, columns);
  if (end && columnsOf(rows.at(-1) ?? '') + columnsOf(end) >= columns) rows.push('');
  return rows.map((piece, index) => ({ text: piece, end: index === rows.length - 1 ? end : '', look }));
}
