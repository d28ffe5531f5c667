/** Samples between -1 and 1, mono. */
export type Wave = Float64Array;

export const rate = 44100;

export const seconds = (time: number) => Math.round(time * rate);

/** A filter of second order, by its coefficients as the loudness standard names them. */
function filter(wave: Wave, b: readonly [number, number, number], a: readonly [number, number]): Wave {
  const out = new Float64Array(wave.length);
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  wave.forEach((x, i) => {
    const y = b[0] * x + b[1] * x1 + b[2] * x2 - a[0] * y1 - a[1] * y2;
    [x2, x1, y2, y1] = [x1, x, y1, y];
    out[i] = y;
  });
  return out;
}

/** Takes away what a phone's speaker can't play and would only rattle at. */
export function highPass(wave: Wave, frequency: number): Wave {
  const w = (2 * Math.PI * frequency) / rate;
  const alpha = Math.sin(w) / Math.SQRT2;
  const cos = Math.cos(w);
  const a0 = 1 + alpha;
  return filter(
    wave,
    [(1 + cos) / 2 / a0, -(1 + cos) / a0, (1 + cos) / 2 / a0],
    [(-2 * cos) / a0, (1 - alpha) / a0],
  );
}

/** Lifts or lowers the range around a frequency, which is where consonants live. */
export function lift(wave: Wave, frequency: number, decibels: number): Wave {
  const a = 10 ** (decibels / 40);
  const w = (2 * Math.PI * frequency) / rate;
  const alpha = Math.sin(w) / 1.6;
  const cos = Math.cos(w);
  const a0 = 1 + alpha / a;
  return filter(
    wave,
    [(1 + alpha * a) / a0, (-2 * cos) / a0, (1 - alpha * a) / a0],
    [(-2 * cos) / a0, (1 - alpha / a) / a0],
  );
}

/** How loud a clip sounds, in dB: weighted like the ear (ITU-R BS.1770) and taken over its louder part. */
export function loudness(wave: Wave): number {
  const heard = filter(
    filter(
      wave,
      [1.5308412300503478, -2.6509799951547297, 1.1690790799215869],
      [-1.6636551132560204, 0.7125954280732254],
    ),
    [1, -2, 1],
    [-1.9891696736297957, 0.9891990357870394],
  );
  const block = seconds(0.02);
  const powers: number[] = [];
  for (let start = 0; start + block <= heard.length; start += block) {
    powers.push(heard.subarray(start, start + block).reduce((sum, x) => sum + x * x, 0) / block);
  }
  const loudest = Math.max(...powers);
  const counted = powers.filter((power) => power > loudest / 10);
  return 10 * Math.log10(counted.reduce((sum, power) => sum + power, 0) / counted.length);
}

/** Brings a clip to a loudness; peaks that would clip are bent, not cut. */
export function level(wave: Wave, target: number): Wave {
  let out = wave;
  // Bending the peaks takes a little loudness away, so measure again.
  for (let turn = 0; turn < 4; turn++) {
    const gain = 10 ** ((target - loudness(out)) / 20);
    out = out.map((x) => bend(x * gain));
  }
  return out;
}

function bend(x: number): number {
  const free = 0.7;
  const size = Math.abs(x);
  if (size <= free) return x;
  return Math.sign(x) * (free + (0.9 - free) * Math.tanh((size - free) / (0.9 - free)));
}

/** The loudest sample of each stretch of `time` seconds. */
function peaksOf(wave: Wave, time: number): number[] {
  const block = seconds(time);
  return Array.from({ length: Math.ceil(wave.length / block) }, (_, i) =>
    wave.subarray(i * block, (i + 1) * block).reduce((peak, x) => Math.max(peak, Math.abs(x)), 0),
  );
}

/** Cuts off what is too faint to be heard at both ends; what is left starts with its first sound. */
export function trim(wave: Wave, below = -17): Wave {
  const block = seconds(0.005);
  // Two blocks at a time, so that a lone click isn't taken for the beginning.
  const powers = Array.from({ length: Math.floor(wave.length / block) - 1 }, (_, i) =>
    wave.subarray(i * block, (i + 2) * block).reduce((sum, x) => sum + x * x, 0),
  );
  const least = Math.max(...powers) * 10 ** (below / 10);
  const first = powers.findIndex((power) => power > least);
  const last = powers.findLastIndex((power) => power > least);
  return wave.slice(first * block, (last + 2) * block);
}

/** Raises the quiet parts towards the loud ones, so that consonants aren't lost beside their vowels. */
export function even(wave: Wave): Wave {
  const time = 0.008;
  const peaks = peaksOf(wave, time);
  const loudest = Math.max(...peaks);
  const gains = peaks.map((peak) => Math.min(5, (loudest / Math.max(peak, loudest / 100)) ** 0.5));
  const block = seconds(time);
  return wave.map((x, i) => {
    const place = i / block - 0.5;
    const before = Math.max(0, Math.floor(place));
    const share = Math.min(1, Math.max(0, place - before));
    const [from, to] = [gains[before] ?? 1, gains[before + 1] ?? gains[before] ?? 1];
    return x * (from + (to - from) * share);
  });
}

/** Lets a clip begin and end without a click. */
export function soften(wave: Wave, start: number, end: number): Wave {
  const [rise, fall] = [seconds(start), seconds(end)];
  return wave.map((x, i) => x * Math.min(1, i / rise, (wave.length - 1 - i) / fall));
}

/** Lays clips over one another, each from its own moment on. */
export function mix(parts: readonly (readonly [at: number, wave: Wave])[]): Wave {
  const length = Math.max(...parts.map(([at, wave]) => seconds(at) + wave.length));
  const out = new Float64Array(length);
  for (const [at, wave] of parts) {
    const start = seconds(at);
    wave.forEach((x, i) => {
      out[start + i] = (out[start + i] ?? 0) + x;
    });
  }
  return out;
}

/** A struck bell: its overtones fade faster the higher they are. */
export function bell(frequency: number, length: number, strength = 1): Wave {
  const overtones = [
    [1, 1, 1],
    [2.002, 0.45, 1.7],
    [3.01, 0.22, 2.6],
    [4.17, 0.12, 4],
    [5.43, 0.06, 6],
  ] as const;
  return Float64Array.from({ length: seconds(length) }, (_, i) => {
    const time = i / rate;
    const sound = overtones.reduce(
      (sum, [ratio, share, fade]) =>
        sum +
        share * Math.sin(2 * Math.PI * frequency * ratio * time) * Math.exp((-5 * fade * time) / length),
      0,
    );
    return sound * strength * Math.min(1, time / 0.002);
  });
}
