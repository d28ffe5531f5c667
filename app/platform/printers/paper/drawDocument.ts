import { fillInPaperSize } from '../paperSize';
import type { PrintableDocument } from '../types';
import { PAPER_WIDTH, type Piece } from './Piece';

/** Pixels of a page on screen. */
const A5 = { width: 559, height: 794 };
const A6 = { width: 397, height: 559 };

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
