import type { Letters, PaperRow, TextRow } from '../platform/printers/paper/Paper';
import { PAPER_COLUMNS } from '../platform/printers/textStyle';
import { columnsOf } from '../platform/printers/textWidth';

/** s 1 × 1, m 1 × 2, b 2 × 2, l 3 × 3; capitals are bold. */
function markOf({ width, height, isBold }: Letters): string {
  const mark = width === 1 ? 'sm'[height - 1] : 'bl'[width - 2];
  return isBold ? mark.toUpperCase() : mark;
}

function drawTexts({ texts }: TextRow): string {
  const marks = new Set(texts.filter(({ text }) => text.trim()).map(markOf));
  const line = texts.reduce((drawn, { column, text }) => {
    const blanks = Math.max(0, column - columnsOf(drawn));
    return drawn + ' '.repeat(blanks) + text;
  }, '');
  return `${[...marks].join('').padEnd(2)}|${line.trimEnd()}`;
}

/**
 * A printed piece as a reader sees it, for tests: before each row the letters that it holds, then its texts at their
 * columns. Large letters look like small ones here, with room behind them.
 */
export function drawPaper(piece: readonly PaperRow[]): string {
  const rows = piece.map((row) => {
    if ('texts' in row) return drawTexts(row);
    const code = `[${row.code} ${row.content}]`;
    return `  |${' '.repeat(Math.max(0, ((PAPER_COLUMNS - code.length) * row.align) >> 1))}${code}`;
  });
  return rows.join('\n');
}
