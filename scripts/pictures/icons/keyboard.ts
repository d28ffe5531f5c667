/*
 * Draws the key faces of the number keyboard for phone and pad. Two tables map a key to its file
 * name and its `Face`; `drawAll` walks a table for one `Device`, and `draw` works out the measures
 * and writes the SVG. Phones get both tables, pads only the shared one.
 */
import { white } from '../colours';
import { line } from '../shapes';
import type { Picture } from '../types';

// The keyboard writes the keys' labels in white over these faces, so the faces are dark and flat.
// A face that fills its key leaves a gap around itself; the right column's enabled faces are
// drawn smaller than their key by the keyboard and go up to the edge.

const digit = '#37445A';
const clean = '#66738B';
const next = '#1280D8';
const credit = '#E2691B';
const sure = '#01A84E';
const refund = '#E12D2D';
const accumulation = '#5663B0';
const disabled = '#B3BBC9';
const disabledCommit = '#9DBFAC';

/**
 * Width and height are those of one key in a single row, gaps included.
 */
interface Device {
  folder: string;
  width: number;
  height: number;
  radius: number;
}

const phone: Device = { folder: 'image', width: 89, height: 62, radius: 7 };
const pad: Device = { folder: 'image/pad', width: 167, height: 102, radius: 10 };

/**
 * The gaps apply on each side. A phone key of 89 by 62 thus shows a face of 81 by 57.
 */
const gapX = 4;
const gapY = 2.5;

interface Face {
  colour: string;
  /**
   * Takes effect on flat faces only.
   */
  opacity?: number;
  /** Height in key heights. */
  rows?: 1 | 2;
  /** Without the darker lower edge that invites to press. */
  flat?: boolean;
  /** Whether the face goes up to the picture's edge. */
  full?: boolean;
  sign?: 'point' | 'back';
}

/**
 * Takes each channel down to four fifths: '#37445A' becomes '#2c3648'. The colour has to have six
 * hex digits, as a short form leaves a channel empty and gives NaN. The padding keeps channels
 * below 16 two digits long.
 */
function darker(colour: string): string {
  const parts = [1, 3, 5].map((at) => Math.round(Number.parseInt(colour.slice(at, at + 2), 16) * 0.8));
  return `#${parts.map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}

function draw(device: Device, key: string, file: string, face: Face): Picture {
  const { colour, opacity = 1, rows = 1, full = false, flat = false, sign } = face;
  // A full face loses its gaps from the picture instead of from the face, so the face is equally
  // large either way: 81 by 57 on a phone. That lets a shade with gaps cover a full face exactly.
  const width = device.width - (full ? 2 * gapX : 0);
  const height = device.height * rows - (full ? 2 * gapY : 0);
  const x = full ? 0 : gapX;
  const y = full ? 0 : gapY;
  const size = `width="${width - 2 * x}" rx="${device.radius}"`;
  const tall = height - 2 * y;
  // A raised face is two rectangles: the darker one at full height and the coloured one 2 shorter
  // on top, which leaves a dark strip below.
  const body = flat
    ? `<rect x="${x}" y="${y}" ${size} height="${tall}" fill="${colour}" opacity="${opacity}"/>`
    : `<rect x="${x}" y="${y}" ${size} height="${tall}" fill="${darker(colour)}"/><rect x="${x}" y="${y}" ${size} height="${tall - 2}" fill="${colour}"/>`;
  // The signs are measured for the phone's height of 62; on the pad everything grows by 102 / 62,
  // about 1.65.
  const unit = device.height / 62;
  // The point sits 7 units below the middle. The back sign scales a grid of 24 to 40 units and
  // starts 20 units before the middle, at 24.5 and 11 on a phone.
  const signs = {
    point: `<circle cx="${width / 2}" cy="${height / 2 + 7 * unit}" r="${5.2 * unit}" fill="${white}"/>`,
    back: `<g transform="translate(${width / 2 - 20 * unit} ${height / 2 - 20 * unit}) scale(${(40 * unit) / 24})">${line('backspace', white, 2.1)}</g>`,
  };
  return {
    key,
    file: `app/base/common/components/VRNKeyboard2.0/${device.folder}/${file}.png`,
    width,
    height,
    densities: [1, 2, 3],
    svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}${sign ? signs[sign] : ''}</svg>`,
    table: 'keyboard',
  };
}

/** Laid over a key while it is pressed: a shade that lets face and label through. */
const shade: Face = { colour: '#000000', opacity: 0.3, flat: true };

/**
 * A pressed shade needs the same `rows` as the key it covers, so `surePressed` sets 2 like `sure`.
 */
const onBoth: Readonly<Record<string, readonly [string, Face]>> = {
  digit: ['bg_num_default', { colour: digit }],
  digitPressed: ['bg_num_press_default', shade],
  point: ['img_dot_default', { colour: digit, sign: 'point' }],
  pointPressed: ['img_dot_press_default', shade],
  back: ['img_back_default', { colour: clean, sign: 'back' }],
  backPressed: ['img_back_press_default', shade],
  disabled: ['bg_disenable_default', { colour: disabled, flat: true }],
  disabledCommit: ['bg_sure_disenable_default', { colour: disabledCommit, rows: 2, flat: true }],
  clean: ['bg_clean_default', { colour: clean, full: true }],
  cleanPressed: ['bg_clean_press_default', shade],
  credit: ['bg_credit_default', { colour: credit, full: true }],
  creditPressed: ['bg_credit_press_default', shade],
  next: ['bg_next_default', { colour: next, full: true }],
  nextPressed: ['bg_next_press_default', shade],
  sure: ['bg_sure_default', { colour: sure, rows: 2, full: true }],
  surePressed: ['bg_sure_press_default', { ...shade, rows: 2 }],
};

const onPhonesOnly: Readonly<Record<string, readonly [string, Face]>> = {
  nextBlue: ['bg_next_blue_default', { colour: next, full: true }],
  nextBig: ['bg_next_big_default', { colour: next, rows: 2, full: true }],
  nextBigPressed: ['bg_next_big_press_default', { ...shade, rows: 2 }],
  accumulation: ['bg_accumulation_default', { colour: accumulation, full: true }],
  prestore: ['bg_prestore', { colour: credit, full: true }],
  prestorePressed: ['bg_prestore_default', shade],
  return: ['bg_return', { colour: refund, rows: 2, full: true }],
  returnPressed: ['bg_return_default', { ...shade, rows: 2 }],
};

/**
 * Both tables have the same type, so it serves for either.
 */
function drawAll(device: Device, faces: typeof onBoth): Picture[] {
  return Object.entries(faces).map(([key, [file, face]]) => draw(device, key, file, face));
}

export const phoneKeys = [...drawAll(phone, onBoth), ...drawAll(phone, onPhonesOnly)];
export const padKeys = drawAll(pad, onBoth);
