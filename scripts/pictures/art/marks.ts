import { at, box, c, line, path } from './kit';

/*
 * The marks of the two sister brands: a vegetable that is a bill as well. Its rings are the printed rows,
 * an item at the left and its amount at the right. Varno's is a root in the shape of a V, Bellquin's a bell
 * pepper. Both fit a square of 100 around the origin.
 */

export type Brand = 'varno' | 'bellquin';

export interface MarkColours {
  body: string;
  rows: string;
  leaf: string;
  leafDark: string;
}

/** The printed rows, each `half` wide to either side of the middle, cut into item and amount. */
function rows(entries: readonly (readonly [y: number, half: number])[], fill: string): string {
  return entries
    .map(([y, half]) => {
      const amount = half * 0.46;
      return box(-half, y, half * 2 - amount - 6.5, 6, 3, fill) + box(half - amount, y, amount, 6, 3, fill);
    })
    .join('');
}

interface Shape {
  body: string;
  /** Where rows may be printed when they move. */
  printed: string;
  rows: readonly (readonly [y: number, half: number])[];
}

const shapes: Record<Brand, Shape> = {
  varno: {
    body: 'M-27-22H27C38-22 42-13 38-4L9 44C5 51-5 51-9 44L-38-4C-42-13-38-22-27-22Z',
    printed: 'M-26-15H26C31-15 33-11 31-7L5 34C3 38-3 38-5 34L-31-7C-33-11-31-15-26-15Z',
    rows: [
      [-11, 27],
      [2, 20],
      [15, 12.5],
    ],
  },
  bellquin: {
    body: 'M0-22C6-29 22-31 32-24C45-15 44 7 38 24C33 39 21 48 11 43C5 47-5 47-11 43C-21 48-33 39-38 24C-44 7-45-15-32-24C-22-31-6-29 0-22Z',
    printed: 'M-27-8H27Q31-8 31-4V24Q31 34 22 34H-22Q-31 34-31 24V-4Q-31-8-27-8Z',
    rows: [
      [-5, 26],
      [8, 26],
      [21, 22],
    ],
  },
};

/**
 * The mark. With `turn` (0 to 1) its rows run upwards like a bill from the printer and its leaves sway;
 * turn 1 looks like turn 0 again.
 */
export function mark(brand: Brand, { body, rows: ink, leaf, leafDark }: MarkColours, turn?: number): string {
  const shape = shapes[brand];
  const sway = turn === undefined ? 0 : Number((Math.sin(turn * 2 * Math.PI) * 5).toFixed(2));
  const printed = turn === undefined ? rows(shape.rows, ink) : running(shape.printed, ink, turn);
  if (brand === 'bellquin') {
    return [
      `<g transform="rotate(${sway} 0 -26)">${line('M0-26C-1-36 3-43 12-45', leafDark, 8)}</g>`,
      path(shape.body, body),
      path('M-23-26C-15-37 15-37 23-26C17-16 9-19 0-12C-9-19-17-16-23-26Z', leaf),
      printed,
    ].join('');
  }
  return [
    `<g transform="translate(0 3) rotate(${sway} 0 -22)">`,
    path('M-3-22C-20-24-30-34-31-47C-17-48-5-40-1-26Z', leaf),
    path('M3-22C20-24 30-34 31-47C17-48 5-40 1-26Z', leaf),
    path('M0-20C-10-30-10-44 0-54C10-44 10-30 0-20Z', leafDark),
    '</g>',
    path(shape.body, body),
    printed,
  ].join('');
}

/** Three different rows that follow each other without end. */
function running(area: string, fill: string, turn: number): string {
  const step = 13;
  const splits = [6, 12, 1];
  const shift = turn * step * splits.length;
  const lines = Array.from({ length: 9 }, (_, i) => {
    const y = (i - 3) * step - 11 - shift + step * splits.length;
    const split = splits[i % splits.length] ?? 0;
    return box(-34, y, 34 + split, 6, 3, fill) + box(split + 6, y, 34 - split, 6, 3, fill);
  });
  return `<clipPath id="printed"><path d="${area}"/></clipPath><g clip-path="url(#printed)">${lines.join('')}</g>`;
}

/** The colours of the mark on its own ground. */
export const onColour: Record<Brand, { tile: string; shade: string; colours: MarkColours }> = {
  varno: {
    tile: c.green,
    shade: '#06A54F',
    colours: { body: '#fff', rows: c.green, leaf: '#BDF0CD', leafDark: '#E9FBEE' },
  },
  bellquin: {
    tile: '#FF9A3D',
    shade: '#F5872A',
    colours: { body: '#fff', rows: '#FF9A3D', leaf: '#0FA851', leafDark: '#0FA851' },
  },
};

/** The mark on its coloured ground, `size` wide and high; `fill` is how much of it the mark takes. */
export function tile(brand: Brand, size: number, radius: number, fill: number): string {
  const { tile: ground, shade, colours } = onColour[brand];
  const id = `tile-${brand}`;
  return [
    `<clipPath id="${id}">${box(0, 0, size, size, radius, '#000')}</clipPath>`,
    `<g clip-path="url(#${id})">`,
    box(0, 0, size, size, 0, ground),
    path(`M0 ${size * 0.78}Q${size / 2} ${size * 0.6} ${size} ${size * 0.78}V${size}H0Z`, shade),
    '</g>',
    at(size / 2, size / 2 + size * fill * 0.02, mark(brand, colours), (size * fill) / 100),
  ].join('');
}
