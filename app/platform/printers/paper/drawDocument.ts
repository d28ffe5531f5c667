import { fillInPaperSize } from '../paperSize';
import type { PrintableDocument } from '../types';
import { PAPER_WIDTH, type Piece } from './Piece';

/** The pages' pixels: few enough to be read on paper as narrow as that of receipts. */
const A5 = { width: 440, height: 624 };
const A6 = { width: 320, height: 453 };

/** A sheet with the page that the server has laid out. */
export function drawDocument(printed: PrintableDocument): Piece {
  const { width, height } = printed.pageTypeKey === 'A5' ? A5 : A6;
  const scale = PAPER_WIDTH / width;
  const element = document.createElement('div');
  Object.assign(element.style, {
    width: `${PAPER_WIDTH}px`,
    height: `${height * scale}px`,
    overflow: 'hidden',
    background: '#fff',
  });
  const page = document.createElement('iframe');
  page.title = '打印的单据';
  // The address holds the login.
  page.referrerPolicy = 'no-referrer';
  page.src = fillInPaperSize(printed);
  Object.assign(page.style, {
    width: `${width}px`,
    height: `${height}px`,
    border: '0',
    transformOrigin: '0 0',
    transform: `scale(${scale})`,
  });
  element.append(page);
  return { element, height: height * scale };
}
