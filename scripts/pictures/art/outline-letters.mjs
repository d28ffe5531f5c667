// Writes glyphs.ts: the outlines of every character that the illustrations letter.
// Run by hand after a text changed:  node scripts/pictures/art/outline-letters.mjs FONT.ttc
// It needs the package "fontkit" (npm install --no-save fontkit) and Noto Sans CJK Bold.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const here = new URL('./', import.meta.url);
const fontkit = createRequire(`${process.cwd()}/`)('fontkit');
const font = fontkit.openSync(process.argv[2], 'NotoSansCJKsc-Bold');

const letters = new Set(' 0123456789¥%+-.!?');
for (const name of readdirSync(here)) {
  if (name.endsWith('.ts') && name !== 'glyphs.ts') {
    for (const letter of readFileSync(new URL(name, here), 'utf8')) {
      if (letter >= '\u3000') letters.add(letter);
    }
  }
}
for (const letter of 'VARNOBELQUIarnoelquin') letters.add(letter);

const rows = [...letters].sort().map((letter) => {
  const glyph = font.glyphForCodePoint(letter.codePointAt(0));
  const d = glyph.path.commands
    .map(({ command, args }) => {
      const mark = { moveTo: 'M', lineTo: 'L', bezierCurveTo: 'C', quadraticCurveTo: 'Q', closePath: 'Z' };
      return (
        mark[command] +
        args
          .map((value) => Math.round(value))
          .join(' ')
          .replaceAll(' -', '-')
      );
    })
    .join('');
  return `  ${/[\u3000-\uffffA-Za-z]/.test(letter) ? letter : `'${letter}'`}: '${Math.round(glyph.advanceWidth)} ${d}',`;
});
writeFileSync(
  new URL('glyphs.ts', here),
  `/** Noto Sans CJK SC Bold: the width of each letter in thousandths of its size, then its outline. Written by outline-letters.mjs. */
export const glyphs: Readonly<Record<string, string>> = {
${rows.join('\n')}
};
`,
);
