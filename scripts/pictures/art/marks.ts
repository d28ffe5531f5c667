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

/** The body: rows of a bill, each `width` wide at `y`, cut into item and amount. */
function rows(entries: readonly (readonly [y: number, half: number])[], fill: string): string {
  return entries
    .map(([y, half]) => {
      const amount = half * 0.46;
      return (
        box(-half, y, half * 2 - amount - 6.5, 6, 3, fill) + box(half - amount, y, amount, 6, 3, fill)
      );
    })
    .join('');
}

export function mark(brand: Brand, { body, rows: ink, leaf, leafDark }: MarkColours): string {
  if (brand === 'bellquin') {
    return [
      line('M0-26C-1-36 3-43 12-45', leafDark, 8),
      path(
        'M0-22C6-29 22-31 32-24C45-15 44 7 38 24C33 39 21 48 11 43C5 47-5 47-11 43C-21 48-33 39-38 24C-44 7-45-15-32-24C-22-31-6-29 0-22Z',
        body,
      ),
      path('M-23-26C-15-37 15-37 23-26C17-16 9-19 0-12C-9-19-17-16-23-26Z', leaf),
      rows(
        [
          [-5, 26],
          [8, 26],
          [21, 22],
        ],
        ink,
      ),
    ].join('');
  }
  return [
    path('M-3-22C-20-24-30-34-31-47C-17-48-5-40-1-26Z', leaf),
    path('M3-22C20-24 30-34 31-47C17-48 5-40 1-26Z', leaf),
    path('M0-20C-10-30-10-44 0-54C10-44 10-30 0-20Z', leafDark),
    path('M-27-22H27C38-22 42-13 38-4L9 44C5 51-5 51-9 44L-38-4C-42-13-38-22-27-22Z', body),
    rows(
      [
        [-11, 27],
        [2, 20],
        [15, 12.5],
      ],
      ink,
    ),
  ].join('');
}

const onColour: Record<Brand, { tile: string; shade: string; colours: MarkColours }> = {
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
