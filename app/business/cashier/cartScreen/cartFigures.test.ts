import { bs } from '@/common/style/bs';
import { figureFontOf } from './cartFigures';

// Price, amount and fee, as wide as a phone has them.
it.each([
  [['12.35', '15171.98', '0'], 26],
  [['599.99', '113998.19', '95'], 22],
  [['1.15', '276.58', '0'], 28],
  [['0', '123456789.12', '0'], 20],
])('%j have room at %s', (texts, font) => {
  const widths = [100, 100, 80];
  expect(figureFontOf(texts.map((text, index) => ({ text, width: widths[index] })))).toEqual(
    bs.setFont(font),
  );
});
