import { box, c, line, path, times } from './kit';
import { text, textWidth } from './lettering';

/** One poster: its size in design units, the width of its file in pixels, and what it shows. */
export interface Poster {
  place: number;
  width: number;
  height: number;
  pixels: number;
  body: string;
}

/** A plain background. */
export function paper(width: number, height: number, fill: string): string {
  return `<rect width="${width}" height="${height}" fill="${fill}"/>`;
}

/** Rays around a point, over the whole poster. */
export function rays(x: number, y: number, reach: number, fill: string, count = 14): string {
  const half = Math.PI / count / 2;
  return times(count, (i) => {
    const turn = (i * 2 * Math.PI) / count;
    const corner = (angle: number) =>
      `${Math.round(x + reach * Math.cos(angle))} ${Math.round(y + reach * Math.sin(angle))}`;
    return path(`M${x} ${y}L${corner(turn - half)}L${corner(turn + half)}Z`, fill);
  });
}

/** Ground with a softly curved edge. */
export function ground(width: number, height: number, top: number, fill: string, rise = 26): string {
  return path(`M0 ${top + rise}Q${width / 2} ${top - rise} ${width} ${top + rise}V${height}H0Z`, fill);
}

/** The large words of a poster, one entry a line. */
export function title(
  x: number,
  y: number,
  size: number,
  lines: readonly string[],
  fill: string,
  halo?: string,
): string {
  return lines
    .map((words, i) =>
      text(x, y + i * size * 1.22, size, words, {
        fill,
        soft: 34,
        spacing: 40,
        ...(halo === undefined ? {} : { halo }),
      }),
    )
    .join('');
}

/** A short line in a pill. */
export function pill(x: number, y: number, size: number, words: string, fill: string, ink: string): string {
  const width = Math.round(textWidth(words, size, 60) + size * 1.8);
  return (
    box(x - width / 2, y - size * 0.95, width, size * 1.9, size * 0.95, fill) +
    text(x, y + size * 0.36, size, words, { fill: ink, spacing: 60 })
  );
}

/** Flags on a string across the top. */
export function bunting(width: number, y: number, fills: readonly string[], count = 11): string {
  const step = width / count;
  const sag = (x: number) => y + 46 * (1 - ((2 * x) / width - 1) ** 2);
  return (
    line(`M0 ${y}Q${width / 2} ${y + 92} ${width} ${y}`, c.wood2, 4) +
    times(count, (i) => {
      const left = i * step + step * 0.14;
      const right = (i + 1) * step - step * 0.14;
      const low = (sag(left) + sag(right)) / 2 + step * 0.8;
      return path(
        `M${left.toFixed(1)} ${sag(left).toFixed(1)}L${right.toFixed(1)} ${sag(right).toFixed(1)}L${((left + right) / 2).toFixed(1)} ${low.toFixed(1)}Z`,
        fills[i % fills.length] ?? c.green,
      );
    })
  );
}

/** The soft shadow that something stands on. */
export function shade(x: number, y: number, reach: number, strength = 0.12): string {
  return `<ellipse cx="${x}" cy="${y}" rx="${reach}" ry="${Math.round(reach * 0.14)}" fill="#000" opacity="${strength}"/>`;
}
