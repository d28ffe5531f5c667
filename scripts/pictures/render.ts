import { execFileSync } from 'node:child_process';
import { Resvg } from '@resvg/resvg-js';

/** A drawn picture: one byte each for red, green, blue and alpha, colours not multiplied by alpha. */
export interface Bitmap {
  width: number;
  height: number;
  pixels: Uint8Array;
}

const fontFamily = 'Noto Sans CJK SC';

let fontFiles: string[] | undefined;

/** The file of one cut of the typeface. Any other typeface would change the pictures. */
function findFontFile(cut: string): string {
  let answer = '';
  try {
    answer = execFileSync('fc-match', ['-f', '%{family}|%{file}', `${fontFamily}:${cut}`]).toString();
  } catch (cause) {
    throw new Error('Pictures with text need the program "fc-match" (package fontconfig)', { cause });
  }
  const [family, file] = answer.split('|');
  if (!file || !family?.includes(fontFamily)) {
    throw new Error(`Pictures with text need the font "${fontFamily}" (package fonts-noto-cjk)`);
  }
  return file;
}

/** Turns texts into outlines, so that the (large) font is read once for all densities of a picture. */
export function outlineText(svg: string): string {
  if (!svg.includes('<text')) return svg;
  fontFiles ??= ['regular', 'bold'].map(findFontFile);
  const font = {
    loadSystemFonts: false,
    fontFiles,
    defaultFontFamily: fontFamily,
    sansSerifFamily: fontFamily,
  };
  return new Resvg(svg, { font }).toString();
}

/** Draws an SVG without texts so that it fills the width. */
export function render(svg: string, width: number, height: number): Bitmap {
  const drawn = new Resvg(svg, {
    font: { loadSystemFonts: false },
    fitTo: { mode: 'width', value: width },
  }).render();
  if (drawn.width !== width || Math.abs(drawn.height - height) > 1) {
    throw new Error(
      `The drawing is ${drawn.width} x ${drawn.height}, not ${width} x ${height}: ${svg.slice(0, 200)}`,
    );
  }
  return { width: drawn.width, height: drawn.height, pixels: withoutPremultiplication(drawn.pixels) };
}

function withoutPremultiplication(source: Uint8Array): Uint8Array {
  const pixels = new Uint8Array(source.length);
  for (let i = 0; i < source.length; i += 4) {
    const alpha = source[i + 3] ?? 0;
    if (alpha === 0) continue;
    for (let channel = i; channel < i + 3; channel++) {
      pixels[channel] = Math.min(255, Math.round(((source[channel] ?? 0) * 255) / alpha));
    }
    pixels[i + 3] = alpha;
  }
  return pixels;
}
