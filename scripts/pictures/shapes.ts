import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { white } from './colours';
import type { Picture, PictureTable } from './types';

// All shapes are drawn on the icon set's own grid: 24 by 24, lines 2 wide with round ends.

const iconFolder = join(dirname(require.resolve('@tabler/icons/package.json')), 'icons');

function readIcon(style: 'outline' | 'filled', name: string): string {
  const svg = readFileSync(join(iconFolder, style, `${name}.svg`), 'utf8');
  const body = svg.slice(svg.indexOf('>') + 1, svg.lastIndexOf('</svg>'));
  return body.replace(/<path stroke="none" d="M0 0h24v24H0z" fill="none" \/>/, '').replace(/\s+/g, ' ');
}

const dollarMark = /<path d="M(21 15h-2\.5|19 21v1)[^>]*>/g;
const yuanMark = '<path d="M16.5 14l2.5 3.5l2.5 -3.5M19 17.5v4.5M17 19.2h4"/>';

/** Anything drawn with the set's lines: an icon by its name, or path data of our own (it starts with "M"). */
function lines(shape: string): string {
  if (shape.startsWith('M')) return `<path d="${shape}"/>`;
  const icon = readIcon('outline', shape);
  // The set's small dollar signs become yuan signs.
  const withoutDollar = icon.replace(dollarMark, '');
  return withoutDollar === icon ? icon : withoutDollar + yuanMark;
}

export function line(shape: string, colour: string, width = 2): string {
  return `<g fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${lines(shape)}</g>`;
}

export function solid(name: string, colour: string): string {
  return `<g fill="${colour}">${readIcon('filled', name)}</g>`;
}

/** Scales a drawing about the middle of the grid, then moves it. */
export function scale(factor: number, body: string, x = 0, y = 0): string {
  const shift = 12 * (1 - factor);
  return `<g transform="translate(${shift + x} ${shift + y}) scale(${factor})">${body}</g>`;
}

export function turn(degrees: number, body: string): string {
  return `<g transform="rotate(${degrees} 12 12)">${body}</g>`;
}

export function circle(colour: string, radius = 10): string {
  return `<circle cx="12" cy="12" r="${radius}" fill="${colour}"/>`;
}

export function ring(colour: string, radius = 9, width = 2): string {
  return `<circle cx="12" cy="12" r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
}

/** A full circle with a small icon in it. */
export function disc(colour: string, shape: string, foreground = white, factor = 0.6, width = 2.6): string {
  return circle(colour) + scale(factor, line(shape, foreground, width));
}

/** A soft square with an icon in it, for menus and card titles. */
export function tile(background: string, shape: string, foreground: string): string {
  return `<rect x="1" y="1" width="22" height="22" rx="6.5" fill="${background}"/>${scale(0.64, line(shape, foreground, 2.2))}`;
}

/** Puts a small mark at the lower right of an icon and keeps a gap between the two. */
export function marked(body: string, mark: string, factor = 0.5): string {
  const radius = 12 * factor + 0.6;
  const at = 24 - 12 * factor;
  return `<mask id="gap"><rect width="24" height="24" fill="#fff"/><circle cx="${at}" cy="${at}" r="${radius}" fill="#000"/></mask><g mask="url(#gap)">${body}</g><g transform="translate(${at - 12 * factor} ${at - 12 * factor}) scale(${factor})">${mark}</g>`;
}

export function text(value: string, colour: string, size: number, x = 12, y = 12, weight = 700): string {
  // The typeface's characters sit with their middle 0.38 of the size above the base line.
  return `<text x="${x}" y="${y + size * 0.38}" font-family="Noto Sans CJK SC" font-size="${size}" font-weight="${weight}" fill="${colour}" text-anchor="middle">${value}</text>`;
}

/** A triangle with soft corners that points down; turn it for the other directions. */
export function triangle(colour: string): string {
  return `<path d="M6.5 9.5h11L12 15.5z" fill="${colour}" stroke="${colour}" stroke-width="2" stroke-linejoin="round"/>`;
}

interface Sheet {
  /** Folder from the repository's root. */
  folder: string;
  table?: PictureTable;
  /** Size in points; a square unless `height` says otherwise. */
  size?: number;
  height?: number;
  /** One file is enough for what the backend serves: it can't know the screen. */
  densities?: Picture['densities'];
  /** The drawing's own width and height, when it isn't the icon grid. */
  grid?: readonly [number, number];
  /** File names that are fixed; the others follow from the key. */
  files?: Readonly<Record<string, string>>;
}

export function fileName(key: string): string {
  const words = key.replace(/([a-z])([A-Z0-9])/g, '$1_$2').replace(/([0-9])([A-Z])/g, '$1_$2');
  return `${words.toLowerCase()}.png`;
}

/** Makes the rows of the picture table out of drawings by key. */
export function pictures(sheet: Sheet, drawings: Readonly<Record<string, string>>): Picture[] {
  const { folder, size = 24, height = size, grid = [24, 24], table = 'img', files = {} } = sheet;
  const { densities = [1, 2, 3] } = sheet;
  return Object.entries(drawings).map(([key, body]) => ({
    key,
    file: `${folder}/${files[key] ?? fileName(key)}`,
    width: size,
    height,
    densities,
    svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${grid[0]} ${grid[1]}">${body}</svg>`,
    table,
  }));
}

/** The folder of the pictures that have no folder of their own. */
export const common = 'app/common/resources/img';
