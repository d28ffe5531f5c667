/** Small helpers that every illustration is drawn with. */

/** Colours of the illustrations: the app's own ones and the produce around them. */
export const c = {
  green: '#01B755',
  green2: '#2DBE60',
  deep: '#0B8F48',
  leaf: '#7ED89C',
  mint: '#DDF5E4',
  red: '#F21717',
  tomato: '#F4553D',
  orange: '#F98940',
  amber: '#FFC145',
  cream: '#FFF6E0',
  blue: '#158FEE',
  sky: '#D9EEFC',
  wood: '#D9A066',
  wood2: '#B97F47',
  ink: '#333',
  text: '#666',
  grey: '#999',
  pale: '#C5C5C5',
  mist: '#EDF1EE',
  white: '#fff',
} as const;

/** A whole SVG document of `width` × `height` points. */
export function svg(width: number, height: number, body: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
}

/** Places something that was drawn around the origin. */
export function at(x: number, y: number, body: string, scale = 1, turn = 0): string {
  const rotate = turn === 0 ? '' : ` rotate(${turn})`;
  const size = scale === 1 ? '' : ` scale(${scale})`;
  return `<g transform="translate(${x} ${y})${rotate}${size}">${body}</g>`;
}

/** The same, mirrored left to right. */
export function mirrored(x: number, y: number, body: string, scale = 1, turn = 0): string {
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${-scale} ${scale})">${body}</g>`;
}

export function path(d: string, fill: string, more = ''): string {
  return `<path d="${d}" fill="${fill}"${more === '' ? '' : ` ${more}`}/>`;
}

/** A line with round ends and no filling. */
export function line(d: string, stroke: string, width: number, more = ''): string {
  return `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${more === '' ? '' : ` ${more}`}/>`;
}

export function dot(x: number, y: number, r: number, fill: string, more = ''): string {
  return `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${more === '' ? '' : ` ${more}`}/>`;
}

export function oval(x: number, y: number, rx: number, ry: number, fill: string, more = ''): string {
  return `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${more === '' ? '' : ` ${more}`}/>`;
}

export function box(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: string,
  more = '',
): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"${more === '' ? '' : ` ${more}`}/>`;
}

/** Repeats a drawing `count` times. */
export function times(count: number, draw: (index: number) => string): string {
  return Array.from({ length: count }, (_, index) => draw(index)).join('');
}
