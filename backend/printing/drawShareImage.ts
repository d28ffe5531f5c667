import { renderAsync } from '@resvg/resvg-js';
import { html } from 'hono/html';
import { fitRow } from './fitRow';
import type { PlainRow, TextRow } from './PlainRow';

const WIDTH = 750;
const MARGIN = 40;
const FONT = 26;
const LINE = 42;
/** Cuts with bold Chinese letters, as each system has them. */
const FAMILY = "'Noto Sans CJK SC', 'PingFang SC', 'Microsoft YaHei', sans-serif";
const COLUMNS = Math.floor((WIDTH - 2 * MARGIN) / (FONT / 2));

interface Line extends TextRow {
  y: number;
}

/** Codes lead to printed papers; a picture in a chat needs none. */
function toLines(rows: readonly PlainRow[]): Line[] {
  const texts = rows.flatMap((row) => ('text' in row ? fitRow(row, COLUMNS) : []));
  return texts.map((line, index) => ({ ...line, y: MARGIN + (index + 1) * LINE }));
}

function drawLine({ text, end, look, y }: Line) {
  if (look === 'rule') {
    const middle = y - LINE / 4;
    return html`<path d="M${MARGIN} ${middle}H${WIDTH - MARGIN}" stroke="#ccc" stroke-width="2" />`;
  }
  const isCentered = look === 'title' || look === 'centered';
  const x = isCentered ? WIDTH / 2 : MARGIN;
  const anchor = isCentered ? 'middle' : 'start';
  return html`<g font-weight="${look ? 'bold' : 'normal'}" font-size="${look === 'title' ? 34 : FONT}">
    <text x="${x}" y="${y}" text-anchor="${anchor}" xml:space="preserve">${text}</text>
    <text x="${WIDTH - MARGIN}" y="${y}" text-anchor="end">${end ?? ''}</text>
  </g>`;
}

/** A document as a picture for a chat: a PNG as Base64 text. */
export async function drawShareImage(rows: readonly PlainRow[]): Promise<string> {
  const lines = toLines(rows);
  const height = 2 * MARGIN + (lines.length + 1) * LINE;
  const svg = await html`<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${height}">
    <rect width="100%" height="100%" fill="#fff" />
    <rect width="100%" height="12" fill="#01b755" />
    <g font-family="${FAMILY}" fill="#181818">${lines.map(drawLine)}</g>
  </svg>`;
  // Beside the other requests: it looks through all fonts of the system first.
  return (await renderAsync(String(svg))).asPng().toString('base64');
}
