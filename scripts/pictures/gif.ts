import { GIFEncoder } from 'gifenc';
import { countColours, makePalette, packPixels } from './palette';
import type { Bitmap } from './render';

const clearBeforeNextFrame = 2;
const forEver = 0;

/** GIF knows no half-transparent pixels: the faint ones go, the others are laid on white. */
function flatten(pixels: Uint8Array): Uint8Array {
  const flat = new Uint8Array(pixels.length);
  for (let i = 0; i < pixels.length; i += 4) {
    const alpha = pixels[i + 3] ?? 0;
    if (alpha < 96) continue;
    for (let channel = i; channel < i + 3; channel++) {
      flat[channel] = Math.round(((pixels[channel] ?? 0) * alpha + 255 * (255 - alpha)) / 255);
    }
    flat[i + 3] = 255;
  }
  return flat;
}

/** Writes frames as a GIF that loops for ever, all in one palette so that colours don't flicker. */
export function encodeGif(frames: readonly Bitmap[], delay: number): Uint8Array {
  const packed = frames.map((frame) => packPixels(flatten(frame.pixels)));
  const counts = new Map<number, number>();
  for (const frame of packed) {
    for (const [colour, count] of countColours(frame)) counts.set(colour, (counts.get(colour) ?? 0) + count);
  }
  const transparent = counts.delete(0);
  const palette = makePalette(counts, 255);
  // The last place stands for "nothing here".
  const nothing = palette.colours.length;
  const colours = [...palette.colours.map(([red, green, blue]) => [red, green, blue]), [255, 255, 255]];
  const encoder = GIFEncoder();
  frames.forEach((frame, place) => {
    const indexed = new Uint8Array(frame.width * frame.height);
    packed[place]?.forEach((colour, at) => {
      indexed[at] = colour === 0 ? nothing : (palette.places.get(colour) ?? 0);
    });
    encoder.writeFrame(indexed, frame.width, frame.height, {
      ...(place === 0 ? { palette: colours, repeat: forEver } : {}),
      delay,
      transparent,
      transparentIndex: nothing,
      ...(transparent ? { dispose: clearBeforeNextFrame } : {}),
    });
  });
  encoder.finish();
  return encoder.bytes();
}
