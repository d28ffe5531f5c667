/*
 * Lays out receipts on the two paper printers and compares each piece, drawn as text, with the
 * expected rows. The receipt printer hands over a piece at each cut, the phone printer by itself a
 * little later. The paper is 48 columns wide, and a Chinese letter takes two of them at single
 * width.
 */
import { drawPaper } from '@/testing/drawPaper';
import { FONT_SIZE, PRINT_ALIGN } from '../textStyle';
import { PaperPhonePrinter } from './PaperPhonePrinter';
import { PaperReceiptPrinter } from './PaperReceiptPrinter';

const { small, middle, big, large } = FONT_SIZE;
const { left, center, right } = PRINT_ALIGN;

function print(layOut: (printer: PaperReceiptPrinter) => void): string[] {
  const pieces: string[] = [];
  const printer = new PaperReceiptPrinter((piece) => pieces.push(drawPaper(piece)));
  layOut(printer);
  return pieces;
}

test('texts share a row until it ends, and its first text aligns it', () => {
  const [piece] = print((printer) => {
    printer.setBold(true);
    printer.setFont(big);
    printer.printText('赊欠凭证');
    printer.printText(' '.repeat(10));
    printer.setFont(middle);
    printer.printText('票号：0007');
    printer.setFont(small);
    printer.gotoNextLine(1);
    printer.setBold(false);
    // The row has already ended, so this one stays empty.
    printer.gotoNextLine(1);
    printer.setAlign(center);
    printer.setFont(middle);
    printer.printText('江北农产品');
    // Too late for the row that has begun: its 18 columns stay centred behind 15 of the 30 free
    // ones. `12.5` is the first text to stand at the right.
    printer.setAlign(right);
    printer.printText('批发市场');
    printer.gotoNextLine(2);
    printer.printText('12.5');
    printer.cutPager();
  });
  expect(piece).toBe(
    [
      'BM|赊欠凭证                            票号：0007',
      '  |',
      'm |               江北农产品批发市场',
      '  |',
      'm |                                            12.5',
    ].join('\n'),
  );
});

test('what finds no room goes on below, whole letters at a time', () => {
  const [piece] = print((printer) => {
    printer.printText('-'.repeat(48));
    printer.gotoNextLine(1);
    // Large letters are three times as wide, six columns for each Chinese one: eight fill the row
    // and the last two go below.
    printer.setFont(large);
    printer.printText('青禾蔬菜商行批发零售');
    // The large `1` ends at column 3, and the tab fills five more, so that `2` starts at column 8.
    printer.printText('\n1\t2');
    printer.cutPager();
  });
  expect(piece).toBe([`s |${'-'.repeat(48)}`, 'l |青禾蔬菜商行批发', 'l |零售', 'l |1       2'].join('\n'));
});

test('codes have rows of their own, and each cut ends a piece', () => {
  const pieces = print((printer) => {
    printer.printText('扫码');
    printer.printQrCode(center, 'https://bill');
    printer.printBarCode(left, '0007');
    printer.cutPager();
    // Nothing was printed since the last cut, so this one hands over no piece.
    printer.cutPager();
    printer.printText('配货联');
    printer.cutPager();
  });
  expect(pieces).toEqual(['s |扫码\n  |             [qrCode https://bill]\n  |[barCode 0007]', 's |配货联']);
});

test('an SPRT printer ends its rows by itself, and its paper is torn off behind the last one', async () => {
  const pieces: string[] = [];
  const printer = new PaperPhonePrinter((piece) => pieces.push(drawPaper(piece)));
  printer.printText1('青禾蔬菜商行', 3, 30, true);
  printer.setFont(30, false);
  // The widths add up to 48. The first text needs 16 columns and has 14, so its last letter goes
  // below; `12件` takes four of its 14 and is centred behind five.
  printer.printColumnsString(['苹果红富士八十果', '12件', '9.5', '114'], [14, 14, 8, 12], [0, 1, 2, 1]);
  printer.gotoNextLine(1);
  printer.printText1('谢谢', 1, 50, false);
  // No cut is asked for here, so the piece arrives only once the running code has ended.
  await new Promise((resolve) => setTimeout(resolve));
  expect(pieces).toEqual([
    [
      'S |                  青禾蔬菜商行',
      's |苹果红富士八十     12件          9.5    114',
      's |果',
      '  |',
      'l |                                    谢谢',
    ].join('\n'),
  ]);
});
