/*
 * Encodes bitmaps as PNG files, with a palette where one will do. encodePng counts the colours: up
 * to 256 go into an exact palette, more are reduced by makePalette, and if the result differs too
 * much encodeFull keeps four bytes per pixel. Both ways fill rows that begin with a filter byte
 * and hand them to file, which compresses them and joins the chunks in the order PNG requires.
 */
import { crc32, deflateSync } from 'node:zlib';
import { type Colour, colourOf, countColours, makePalette, packPixels } from './palette';
import type { Bitmap } from './render';

const signature = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);

/** Above this mean difference a palette of 256 colours would show; the picture keeps its full colours. */
const invisibleError = 0.8;

function chunk(type: string, data: Uint8Array): Buffer {
  // The checksum covers type and data but not the length, hence the separate body. An empty IEND
  // takes 12 bytes: 4 each for length, type and checksum.
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const frame = Buffer.alloc(body.length + 8);
  frame.writeUInt32BE(data.length, 0);
  body.copy(frame, 4);
  frame.writeUInt32BE(crc32(body), body.length + 4);
  return frame;
}

function file(bitmap: Bitmap, depth: number, colourType: number, extra: Buffer[], rows: Uint8Array): Buffer {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(bitmap.width, 0);
  header.writeUInt32BE(bitmap.height, 4);
  header.set([depth, colourType, 0, 0, 0], 8);
  const data = deflateSync(rows, { level: 9, memLevel: 9 });
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    ...extra,
    chunk('IDAT', data),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function encodeWithPalette(
  bitmap: Bitmap,
  packed: Uint32Array,
  colours: readonly Colour[],
  places: ReadonlyMap<number, number>,
): Buffer {
  // Colours that let something through come first: the file lists the alpha of those only.
  const order = colours
    .map((_, place) => place)
    .sort((a, b) => (colours[a]?.[3] ?? 0) - (colours[b]?.[3] ?? 0));
  // Leads from a colour's place in colours to its place after sorting. One byte is enough because
  // a palette holds at most 256 colours.
  const newPlaces = new Uint8Array(colours.length);
  order.forEach((old, place) => {
    newPlaces[old] = place;
  });
  const sorted = order.map((old) => colours[old] ?? [0, 0, 0, 0]);
  const translucent = sorted.filter((colour) => colour[3] < 255).map((colour) => colour[3]);
  // PNG has no depth of 3 bits, so 5 colours take 4 bits; 17 or more take 8.
  const depth = [1, 2, 4].find((bits) => colours.length <= 2 ** bits) ?? 8;
  const perByte = 8 / depth;
  // Each row starts with its filter byte, left at 0 for no filter, and is padded to a whole byte:
  // 5 pixels of 2 bits need 1 + 2 bytes.
  const rowLength = 1 + Math.ceil(bitmap.width / perByte);
  const rows = new Uint8Array(rowLength * bitmap.height);
  for (let y = 0; y < bitmap.height; y++) {
    for (let x = 0; x < bitmap.width; x++) {
      const place = newPlaces[places.get(packed[y * bitmap.width + x] ?? 0) ?? 0] ?? 0;
      const at = y * rowLength + 1 + Math.floor(x / perByte);
      // The leftmost pixel takes the highest bits. With a depth of 2, x 5 falls in the row's
      // second data byte and is shifted by 8 - 2 - 2 = 4.
      rows[at] = (rows[at] ?? 0) | (place << (8 - depth - (x % perByte) * depth));
    }
  }
  const extra = [chunk('PLTE', Buffer.from(sorted.flatMap((colour) => colour.slice(0, 3))))];
  if (translucent.length > 0) extra.push(chunk('tRNS', Buffer.from(translucent)));
  return file(bitmap, depth, 3, extra, rows);
}

/** Writes a picture with all its colours. Flat drawings pack best as they are, so the rows go unfiltered. */
export function encodeFull(bitmap: Bitmap): Buffer {
  const length = bitmap.width * 4;
  const rows = new Uint8Array((length + 1) * bitmap.height);
  for (let y = 0; y < bitmap.height; y++) {
    rows.set(bitmap.pixels.subarray(y * length, (y + 1) * length), y * (length + 1) + 1);
  }
  return file(bitmap, 8, 6, [], rows);
}

/** Writes a picture as PNG, with a palette wherever the eye can't tell the difference. */
export function encodePng(bitmap: Bitmap): Buffer {
  const packed = packPixels(bitmap.pixels);
  const counts = countColours(packed);
  if (counts.size <= 256) {
    // Sorting makes the order independent of where the colours first appear in the picture.
    const colours = [...counts.keys()].sort((a, b) => a - b);
    const places = new Map(colours.map((colour, place) => [colour, place]));
    return encodeWithPalette(bitmap, packed, colours.map(colourOf), places);
  }
  const palette = makePalette(counts, 256);
  if (palette.error > invisibleError) return encodeFull(bitmap);
  return encodeWithPalette(bitmap, packed, palette.colours, palette.places);
}
