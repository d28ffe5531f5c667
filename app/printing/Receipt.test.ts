import { FONT_SIZE, PRINT_ALIGN } from '../platform/printers/textStyle';
import { Receipt } from './Receipt';

const { left, right } = PRINT_ALIGN;

test('a text carries its style, and the end of a row goes back to small letters', () => {
  const receipt = new Receipt().printText('赊欠凭证', FONT_SIZE.big, left, true).gotoNextLine();
  expect(receipt.calls).toEqual([
    ['setBold', true],
    ['setAlign', 0],
    ['setFont', 2],
    ['printText', '赊欠凭证'],
    ['setFont', 0],
    ['gotoNextLine', 1],
  ]);
});

test('a long cell goes on below, beside empty ones', () => {
  const { calls } = new Receipt().printTable(['上海青'.repeat(5), '小计:60'], [60, 40], [left, right]);
  expect(calls).toEqual([
    ['printText', '上海青上海青上海青上海青上海'],
    ['printText', `${' '.repeat(12)}小计:60`],
    ['gotoNextLine', 1],
    ['printText', `青${' '.repeat(26)}`],
    ['printText', ' '.repeat(19)],
  ]);
});
