import { glyphs } from './glyphs';

export interface Lettering {
  fill: string;
  /** Where x lies in the line. */
  anchor?: 'start' | 'middle' | 'end';
  /** Widens the strokes and rounds their corners, in thousandths of the size. */
  soft?: number;
  /** Extra room between the letters, in thousandths of the size. */
  spacing?: number;
  /** A broad outline behind the letters. */
  halo?: string;
}

/** Width of a line of text at `size`. */
export function textWidth(text: string, size: number, spacing = 0): number {
  const letters = Array.from(text);
  const sum = letters.reduce((width, letter) => width + outlineOf(letter).advance + spacing, 0);
  return ((sum - (letters.length > 0 ? spacing : 0)) * size) / 1000;
}

/**
 * Text as outlines, so that a picture never depends on the fonts of the machine that draws it.
 * `y` is the baseline. Outlines of new characters are added by outline-letters.mjs.
 */
export function text(x: number, y: number, size: number, content: string, look: Lettering): string {
  const { fill, anchor = 'middle', soft = 0, spacing = 0, halo } = look;
  const width = (textWidth(content, size, spacing) * 1000) / size;
  let pen = anchor === 'start' ? 0 : anchor === 'middle' ? -width / 2 : -width;
  let body = '';
  for (const letter of Array.from(content)) {
    const { advance, d } = outlineOf(letter);
    if (d !== '') body += `<path transform="translate(${Math.round(pen)} 0)" d="${d}"/>`;
    pen += advance + spacing;
  }
  const scale = Number((size / 1000).toFixed(4));
  const stroke = soft > 0 ? ` stroke="${fill}" stroke-width="${soft}" stroke-linejoin="round"` : '';
  const place = `transform="translate(${x} ${y}) scale(${scale} ${-scale})"`;
  const behind =
    halo === undefined
      ? ''
      : `<g ${place} fill="${halo}" stroke="${halo}" stroke-width="${soft + 190}" stroke-linejoin="round">${body}</g>`;
  return `${behind}<g ${place} fill="${fill}"${stroke}>${body}</g>`;
}

function outlineOf(letter: string): { advance: number; d: string } {
  const glyph = glyphs[letter];
  if (glyph === undefined) throw new Error(`No outline for "${letter}": run outline-letters.mjs`);
  const space = glyph.indexOf(' ');
  return { advance: Number(glyph.slice(0, space)), d: glyph.slice(space + 1) };
}
