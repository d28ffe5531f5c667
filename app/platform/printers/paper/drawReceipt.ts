/*
 * Draws rows from top to bottom into one SVG, measured in printer dots that the `viewBox` shrinks
 * to half as many pixels. Each row is drawn at the current `top` and reports the height it used,
 * which places the next one. The sheet's outline needs the final sum, so it is made last but goes
 * beneath the print. Codes are drawn by a function passed in, which spares receipts without codes
 * the barcode library.
 */
import { PAPER_COLUMNS, PRINT_ALIGN } from '../textStyle';
import { columnsOf } from '../textWidth';
import type { CodeRow, PaperRow, PrintedText, TextRow } from './Paper';
import { PAPER_WIDTH, type Piece } from './Piece';

// The printer's dots, two of which make a pixel.
const WIDTH = 2 * PAPER_WIDTH;
const COLUMN = 12;
const ROW = 24;
const ROW_GAP = 6;
/**
 * 48 columns of 12 dots make 576, which leaves a margin of 32 on either side of the 640.
 */
const PRINT_WIDTH = PAPER_COLUMNS * COLUMN;
const MARGIN = (WIDTH - PRINT_WIDTH) / 2;
const EDGE = 32;
/**
 * Must divide `WIDTH` into an even number of strokes, here 80, or the outline would not meet the
 * corners.
 */
const TOOTH = 8;
const BAR_HEIGHT = 88;

const namespace = 'http://www.w3.org/2000/svg';

function make<Name extends keyof SVGElementTagNameMap>(
  name: Name,
  attributes: Readonly<Record<string, string | number>>,
): SVGElementTagNameMap[Name] {
  const element = document.createElementNS(namespace, name);
  for (const [key, value] of Object.entries(attributes)) element.setAttribute(key, String(value));
  return element;
}

/** Every letter stands in the middle of its columns: the widths of a font would bend the tables. */
function drawText({ text, column, width, height, isBold }: PrintedText, bottom: number): SVGElement {
  // The scale below multiplies every x by `width`, so the start is divided by it first:
  // double-width text at column 10 starts at 60, which is drawn at 120.
  let left = (column * COLUMN) / width;
  // Gives the middle of each letter: for "A中" from column 0 the rooms are 12 and 24 dots, and the
  // middles 6 and 24.
  const places = [...text].flatMap((letter) => {
    const room = columnsOf(letter) * COLUMN;
    left += room;
    // Letters outside the basic plane count twice.
    return Array<number>(letter.length).fill(left - room / 2);
  });
  const element = make('text', {
    x: places.join(' '),
    y: 0,
    transform: `translate(${MARGIN} ${bottom - 4 * height}) scale(${width} ${height})`,
    'font-weight': isBold ? 700 : 400,
  });
  // Blanks keep their columns.
  element.style.whiteSpace = 'pre';
  element.textContent = text;
  return element;
}

function drawTexts({ texts, height }: TextRow, top: number): { shapes: SVGElement[]; height: number } {
  // Texts of different heights in one row share its lower edge, not its upper one.
  const bottom = top + height * ROW;
  return { shapes: texts.map((text) => drawText(text, bottom)), height: height * ROW + ROW_GAP };
}

function drawCodeRow(
  row: CodeRow,
  top: number,
  drawCode: DrawCode,
): { shapes: SVGElement[]; height: number } {
  const picture = drawCode(row);
  // A code that can't be drawn takes no room, and the rest of the receipt is still shown.
  if (!picture) return { shapes: [], height: 0 };
  const { width: units, height: unitsHigh } = picture.viewBox.baseVal;
  // Whole dots for each bar, or scanners misread it.
  const dots = Math.min(4, Math.floor(PRINT_WIDTH / units));
  // A code 200 units wide gets floor(576 / 200) = 2 dots a unit and becomes 400 wide; one of 100
  // units stops at 4.
  const width = units * dots;
  // Bars may be stretched to a fixed height, since only their widths carry the content; a QR code
  // must keep its proportions.
  const height = row.code === 'qrCode' ? unitsHigh * dots : BAR_HEIGHT;
  // The share of the blank width that goes to the left: a centred code of 400 dots starts at 32 +
  // 88 = 120.
  const free = { [PRINT_ALIGN.left]: 0, [PRINT_ALIGN.center]: 0.5, [PRINT_ALIGN.right]: 1 }[row.align];
  const attributes = {
    x: MARGIN + Math.round((PRINT_WIDTH - width) * free),
    y: top + ROW_GAP,
    width,
    height,
    preserveAspectRatio: 'none',
    role: 'img',
    'aria-label': row.content,
  };
  for (const [key, value] of Object.entries(attributes)) picture.setAttribute(key, String(value));
  return { shapes: [picture], height: height + 3 * ROW_GAP };
}

/** Torn along a row of teeth, above and below. */
function drawSheet(height: number): SVGElement {
  // The upper edge runs rightwards and the lower one back leftwards, so that together they close
  // one shape.
  const teeth = Array.from({ length: WIDTH / TOOTH }, (_, index) => index);
  const above = teeth.map((index) => `L${(index + 1) * TOOTH} ${index % 2 ? TOOTH : 0}`);
  const below = teeth.map((index) => `L${WIDTH - (index + 1) * TOOTH} ${height - (index % 2 ? 0 : TOOTH)}`);
  return make('path', {
    d: `M0 ${TOOTH}${above.join('')}L${WIDTH} ${height}${below.join('')}Z`,
    fill: '#fff',
  });
}

export type DrawCode = (row: CodeRow) => SVGSVGElement | undefined;

/** A printed piece as real text, which can be read out, found and copied row by row. */
export function drawReceipt(rows: readonly PaperRow[], drawCode: DrawCode): Piece {
  const print = make('g', {
    'font-family': "ui-monospace, Menlo, Consolas, 'DejaVu Sans Mono', monospace",
    'font-size': 22,
    'text-anchor': 'middle',
    fill: '#111',
  });
  let top = EDGE;
  for (const row of rows) {
    const { shapes, height } = 'texts' in row ? drawTexts(row, top) : drawCodeRow(row, top, drawCode);
    print.append(...shapes, '\n');
    top += height;
  }
  // Rounded up to whole pixels and doubled again for the `viewBox`, so two dots stay exactly one
  // pixel.
  const height = Math.ceil((top + EDGE) / 2);
  const element = make('svg', {
    role: 'article',
    'aria-label': '小票',
    width: PAPER_WIDTH,
    height,
    viewBox: `0 0 ${WIDTH} ${2 * height}`,
  });
  element.append(drawSheet(2 * height), print);
  return { element, height };
}
