/** A colour as red, green, blue and alpha, 0 to 255 each. */
export type Colour = readonly [number, number, number, number];

interface Sample {
  /** Red, green and blue multiplied by alpha, and alpha: near colours look near also when they are faint. */
  at: readonly [number, number, number, number];
  colour: number;
  count: number;
}

interface Box {
  samples: Sample[];
  axis: number;
  middle: number;
  spread: number;
}

export interface Palette {
  colours: Colour[];
  /** Place in `colours` of each colour of the picture, by the colour's 32-bit form. */
  places: Map<number, number>;
  /** Root of the mean squared difference from the picture, in steps of 0 to 255. */
  error: number;
}

const channels = [0, 1, 2, 3] as const;

export function colourOf(packed: number): Colour {
  return [packed & 255, (packed >>> 8) & 255, (packed >>> 16) & 255, packed >>> 24];
}

/** The picture's pixels, one 32-bit number each. */
export function packPixels(pixels: Uint8Array): Uint32Array {
  const packed = new Uint32Array(pixels.length / 4);
  for (let i = 0; i < packed.length; i++) {
    const at = i * 4;
    packed[i] =
      ((pixels[at] ?? 0) |
        ((pixels[at + 1] ?? 0) << 8) |
        ((pixels[at + 2] ?? 0) << 16) |
        ((pixels[at + 3] ?? 0) << 24)) >>>
      0;
  }
  return packed;
}

export function countColours(packed: Uint32Array): Map<number, number> {
  const counts = new Map<number, number>();
  for (const colour of packed) counts.set(colour, (counts.get(colour) ?? 0) + 1);
  return counts;
}

function makeBox(samples: Sample[]): Box {
  let axis = 0;
  let middle = 0;
  let spread = -1;
  for (const channel of channels) {
    let count = 0;
    let sum = 0;
    let squares = 0;
    for (const sample of samples) {
      const value = sample.at[channel];
      count += sample.count;
      sum += value * sample.count;
      squares += value * value * sample.count;
    }
    const variance = squares - (sum * sum) / count;
    if (variance > spread) {
      spread = variance;
      axis = channel;
      middle = sum / count;
    }
  }
  return { samples, axis, middle, spread: samples.length > 1 ? spread : 0 };
}

function meanColour(samples: readonly Sample[]): Colour {
  const sums = [0, 0, 0, 0];
  let count = 0;
  for (const sample of samples) {
    count += sample.count;
    for (const channel of channels) sums[channel] = (sums[channel] ?? 0) + sample.at[channel] * sample.count;
  }
  const [red = 0, green = 0, blue = 0, alpha = 0] = sums.map((sum) => sum / count);
  const visible = alpha > 0.5;
  const plain = (value: number) => (visible ? Math.min(255, Math.round((value * 255) / alpha)) : 0);
  return [plain(red), plain(green), plain(blue), Math.round(alpha)];
}

function multiplied([red, green, blue, alpha]: Colour): [number, number, number, number] {
  return [(red * alpha) / 255, (green * alpha) / 255, (blue * alpha) / 255, alpha];
}

/** Finds the colours that stand best for all colours of a picture, by cutting their space where they spread most. */
export function makePalette(counts: ReadonlyMap<number, number>, size: number): Palette {
  const samples = [...counts]
    .sort(([a], [b]) => a - b)
    .map(([colour, count]): Sample => ({ at: multiplied(colourOf(colour)), colour, count }));
  const boxes = [makeBox(samples)];
  while (boxes.length < size) {
    const widest = boxes.reduce((best, box) => (box.spread > best.spread ? box : best));
    if (widest.spread <= 0) break;
    const isLow = (sample: Sample) => (sample.at[widest.axis] ?? 0) <= widest.middle;
    const low = widest.samples.filter(isLow);
    const high = widest.samples.filter((sample) => !isLow(sample));
    if (low.length === 0 || high.length === 0) {
      widest.spread = 0;
      continue;
    }
    boxes.splice(boxes.indexOf(widest), 1, makeBox(low), makeBox(high));
  }
  const colours: Colour[] = [];
  const places = new Map<number, number>();
  let squares = 0;
  let total = 0;
  boxes.forEach((box, place) => {
    const colour = meanColour(box.samples);
    colours.push(colour);
    const mean = multiplied(colour);
    for (const sample of box.samples) {
      places.set(sample.colour, place);
      total += sample.count;
      for (const channel of channels) squares += (sample.at[channel] - mean[channel]) ** 2 * sample.count;
    }
  });
  return { colours, places, error: Math.sqrt(squares / (4 * total)) };
}
