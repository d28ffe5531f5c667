/*
 * Turns a table of editions into badge pictures, each a pill with a gradient and the edition's
 * name in the middle. The edition's number becomes part of both key and file name.
 */
import { text } from '../shapes';
import type { Picture } from '../types';
import { svg } from './kit';

const WIDTH = 98;
const HEIGHT = 64;
/**
 * Built into the size itself: the picture is 196 × 128 with a single density, and the `scale`
 * group lets the drawing keep its 98 × 64 coordinates.
 */
const DENSITY = 2;

/** The badges that the stand-in backend names to the app, by the edition's number. The smallest has its own in the app. */
const editions: Readonly<Record<number, { name: string; light: string; dark: string; ink: string }>> = {
  2: { name: '专业版', light: '#FFE7B8', dark: '#F6C56B', ink: '#6B4510' },
  5: { name: '基础版', light: '#DDE6F2', dark: '#A9BCD6', ink: '#2E4462' },
  6: { name: '旗舰版', light: '#FFD3C4', dark: '#F58E6C', ink: '#6B2210' },
  7: { name: '标准版', light: '#CFF5DF', dark: '#7FD9A6', ink: '#0D5530' },
  8: { name: '便捷版', light: '#D6ECFF', dark: '#8CC4F4', ink: '#124A77' },
};

/**
 * The pill spans y = 14 to 50, so its middle is 32, the height given to the text. The gradient's
 * id is the same in each badge, which works only while each stays a document of its own.
 */
export const editionBadges: readonly Picture[] = Object.entries(editions).map(
  ([type, { name, light, dark, ink }]) => ({
    key: `edition-${type}`,
    file: `backend/pages/editions/${type}.png`,
    width: WIDTH * DENSITY,
    height: HEIGHT * DENSITY,
    densities: [1],
    svg: svg(
      WIDTH * DENSITY,
      HEIGHT * DENSITY,
      `<g transform="scale(${DENSITY})"><defs><linearGradient id="face" x2="1" y2="0"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs><rect y="14" width="${WIDTH}" height="36" rx="18" fill="url(#face)"/>${text(name, ink, 24, WIDTH / 2, 32)}</g>`,
    ),
    table: 'other',
  }),
);
