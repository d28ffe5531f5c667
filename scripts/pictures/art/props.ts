/*
 * Draws bills, devices, stalls and small signs as strings of SVG markup, painted from back to
 * front. Some props take markup from the caller and place it at a fixed depth: `scale` and `stall`
 * put it behind their front parts, `phone` on top of its screen. Characters go through `text`,
 * which throws for one without an outline, so a new day or word may first need its glyphs. `truck`
 * carries vegetables from the produce, and `stall` hangs an `awning`.
 */
import { at, box, c, dot, line, oval, path, times } from './kit';
import { text } from './lettering';
import { cabbage, corn, pumpkin, tomato } from './produce';

/* Things of the counter. Each is drawn around the origin. */

/** A printed bill, 64 wide and 92 high, its lower edge torn off. */
export function bill(paper: string = c.white, mark: string = c.green): string {
  // The torn edge alternates between y = 42 and 36 every 8 units, so eight strokes cover the width
  // of 64. The three printed rows start at -20, -9 and 2 and end above the dashed line at 14.
  return [
    path('M-32-42Q-32-46-28-46H28Q32-46 32-42V42L24 36L16 42L8 36L0 42L-8 36L-16 42L-24 36L-32 42Z', paper),
    box(-20, -34, 26, 6, 3, mark),
    times(3, (i) => box(-20, -20 + i * 11, 24, 4, 2, '#D5DDD8') + box(10, -20 + i * 11, 12, 4, 2, '#D5DDD8')),
    line('M-21 14H21', '#D5DDD8', 2, 'stroke-dasharray="1 5"'),
    box(-20, 21, 12, 5, 2.5, '#AAB8B0'),
    box(4, 20, 18, 7, 3, c.orange),
  ].join('');
}

export function coin(size = 1): string {
  return at(
    0,
    0,
    dot(1.5, 2.5, 20, '#E39A1B') +
      dot(0, 0, 20, c.amber) +
      dot(0, 0, 15, '#FFD878') +
      text(0, 8.5, 24, '¥', { fill: '#D9860B' }),
    size,
  );
}

/** A phone, 64 × 116, with whatever the screen shows around its centre. */
export function phone(screen: string, back: string = c.white): string {
  // The screen's content comes last and is not clipped. It has to stay within 29.5 to either side
  // and 55 up and down, and it covers the notch if it goes above y = -50.
  return [
    box(-34, -60, 68, 120, 12, '#2E3A35'),
    box(-29.5, -55, 59, 110, 8, back),
    box(-9, -55, 18, 5, 2.5, '#2E3A35'),
    screen,
  ].join('');
}

/** The counter's scale with its round dial; 110 wide, foot at y = 50. */
export function scale(load = ''): string {
  // The load is painted before the pan, so whatever hangs below y = -8 disappears behind it. The
  // seven marks of the dial turn from -105 to 105 degrees in steps of 35, with the fourth pointing
  // straight up.
  return [
    load,
    path('M-56-8H56Q52 6 40 6H-40Q-52 6-56-8Z', '#DCE6E0'),
    path('M-56-8H56Q55-4 53-1H-53Q-55-4-56-8Z', '#F5F9F6'),
    box(-7, 4, 14, 10, 0, '#B4C3BA'),
    path('M-34 12H34L42 46Q43 50 38 50H-38Q-43 50-42 46Z', c.green),
    path('M20 12H34L42 46Q43 50 38 50H24Z', c.deep),
    dot(0, 31, 14, '#fff'),
    times(7, (i) => line('M0-11V-9', c.grey, 1.6, `transform="translate(0 31) rotate(${-105 + i * 35})"`)),
    line('M0 31L6 23', c.red, 2.6),
    dot(0, 31, 2.4, c.ink),
  ].join('');
}

export function calendar(day: string): string {
  return [
    box(-40, -36, 80, 80, 9, '#fff'),
    path('M-40-14V-27Q-40-36-31-36H31Q40-36 40-27V-14Z', c.tomato),
    line('M-20-43V-30M20-43V-30', '#7C8A82', 5),
    text(0, 32, 48, day, { fill: c.ink }),
  ].join('');
}

/**
 * The marks turn about the origin, so the face has to stay centred there. Every third one is dark:
 * 12, 3, 6 and 9. Both hands are one line through the centre, showing about four o'clock.
 */
export function clock(): string {
  return [
    line('M-24 36L-31 46M24 36L31 46', '#7A3B2E', 7),
    dot(-27, -33, 13, c.amber),
    dot(27, -33, 13, c.amber),
    dot(0, 0, 42, c.tomato),
    dot(0, 0, 33, '#fff'),
    times(12, (i) => line('M0-28V-25', i % 3 === 0 ? c.ink : c.pale, 2.6, `transform="rotate(${i * 30})"`)),
    line('M0-20V0L13 9', c.ink, 4.5),
    dot(0, 0, 3.4, c.tomato),
  ].join('');
}

export function tea(): string {
  return [
    line('M-8-34q-6-7 0-14q6-7 0-14M10-34q-6-7 0-14q6-7 0-14', '#fff', 4, 'opacity=".8"'),
    line('M28-12q16 0 14 12q-2 10-18 10', c.white, 7),
    path('M-32-22H32C32 12 22 26 0 26C-22 26-32 12-32-22Z', '#fff'),
    path('M14-22H32C32 12 22 26 0 26C14 18 16 0 14-22Z', '#E3EBE6'),
    oval(0, -22, 32, 6, '#DDE7E1'),
    oval(0, -21, 27, 4, '#C98A3C'),
    path('M-6-2C-16 2-16 12-8 16C0 14 2 4-6-2Z', c.green2),
    oval(0, 29, 38, 5, '#E3EBE6'),
  ].join('');
}

export function lantern(word = ''): string {
  return [
    line('M0-60V-38M0 38V48', '#B71C1C', 3),
    line('M-5 48V64M0 48V68M5 48V64', c.amber, 3),
    oval(0, 0, 46, 36, '#E53935'),
    oval(0, 0, 28, 36, '#EF5350'),
    oval(0, 0, 11, 36, '#F2726F'),
    box(-18, -41, 36, 8, 3, c.amber),
    box(-18, 33, 36, 8, 3, c.amber),
    word === '' ? '' : text(0, 14, 38, word, { fill: '#FFE9A8' }),
  ].join('');
}

/**
 * The flap's curve is lowest at y = -6, halfway between its ends at -18 and its control point at
 * 6. The seal at -5 sits on that tip.
 */
export function redEnvelope(): string {
  return [
    box(-30, -42, 60, 84, 7, '#E53935'),
    path('M-30-35Q-30-42-23-42H23Q30-42 30-35V-18Q0 6-30-18Z', '#C62828'),
    dot(0, -5, 12, c.amber),
    text(0, 0, 15, '¥', { fill: '#C46A00' }),
  ].join('');
}

/**
 * The hem is six scallops of 22 units each. The middle panel repeats the two from -22 to 22, so a
 * change to the hem has to be made in both paths.
 */
export function umbrella(one: string, two: string): string {
  return [
    line('M0-40V40q0 10 10 10q9 0 9-9', '#7A5A3C', 5),
    path(
      'M-66 4C-62-34-34-54 0-54C34-54 62-34 66 4Q55-8 44 4Q33-8 22 4Q11-8 0 4Q-11-8-22 4Q-33-8-44 4Q-55-8-66 4Z',
      one,
    ),
    path('M-22 4C-20-30-10-48 0-54C10-48 20-30 22 4Q11-8 0 4Q-11-8-22 4Z', two),
    line('M0-54V-60', '#7A5A3C', 5),
  ].join('');
}

/** A stall's awning of `count` stripes, each 30 wide, hanging down 44. */
export function awning(count: number, one: string, two: string = c.white): string {
  // Half the total width, which centres the stripes: 8 of them start at -120 and end at 120. With
  // an even count the two outer stripes differ in colour.
  const left = -count * 15;
  return times(count, (i) => {
    const x = left + i * 30;
    return path(`M${x} 0H${x + 30}V30Q${x + 30} 44 ${x + 15} 44Q${x} 44 ${x} 30Z`, i % 2 === 0 ? one : two);
  });
}

/** A stall with its roof, counter and produce; 240 wide, foot at y = 100. */
export function stall(goods: string, one: string = c.green): string {
  // The goods stand between the posts and the counter in depth. The counter hides them from y = 34
  // down, and the awning, hanging from -96 to -52, hides them at the top, which leaves 86 units in
  // view.
  return [
    box(-104, -70, 8, 170, 0, c.wood2),
    box(96, -70, 8, 170, 0, c.wood2),
    goods,
    box(-112, 40, 224, 60, 6, c.wood),
    box(-112, 58, 224, 4, 0, c.wood2),
    box(-112, 78, 224, 4, 0, c.wood2),
    box(-118, 34, 236, 12, 6, '#E9B980'),
    at(0, -96, awning(8, one)),
    box(-124, -102, 248, 12, 6, c.deep),
  ].join('');
}

/** A delivery truck full of vegetables, 220 wide, its wheels standing at y = 50; it drives to the right. */
export function truck(): string {
  const wheel = (x: number) => dot(x, 34, 17, '#37423C') + dot(x, 34, 8, '#C9D4CE');
  // The load comes before the wooden side, whose top edge at y = -16 cuts off the lower part of
  // each vegetable. The wheels come last to lie over the chassis.
  return [
    at(-84, -32, cabbage(), 0.62),
    at(-46, -36, pumpkin(), 0.62),
    at(-8, -34, corn(), 0.62, 10),
    at(-66, -28, tomato(), 0.4),
    at(14, -30, tomato(), 0.4),
    box(-112, -16, 146, 46, 5, c.wood),
    times(2, (i) => box(-112, -3 + i * 14, 146, 3.5, 0, c.wood2)),
    path('M40 30V-34Q40-42 48-42H74Q82-42 86-34L100-6Q108-4 108 6V30Z', c.green),
    path('M54-32H70Q75-32 78-27L88-6H54Z', '#D9F1FF'),
    box(-114, 26, 224, 8, 3, '#4B5A52'),
    oval(104, 14, 4, 6, c.amber),
    wheel(-74),
    wheel(66),
  ].join('');
}

export function magnifier(): string {
  return [
    line('M22 22L44 44', '#6D7F75', 12),
    line('M30 30L44 44', c.green, 12),
    dot(0, 0, 31, '#6D7F75'),
    dot(0, 0, 24, '#EAF7F0'),
    path('M-15-4C-14-12-8-17 0-17', 'none', 'stroke="#fff" stroke-width="5" stroke-linecap="round"'),
  ].join('');
}

export function abacus(): string {
  return [
    box(-58, -34, 116, 68, 7, '#9A5B2E'),
    box(-50, -27, 100, 54, 3, '#FFF3DC'),
    times(6, (i) => {
      const x = -40 + i * 16;
      // How far the two lower beads slide down, in quarters of a unit. With 8 the three beads sit
      // at y = -2, 9 and 18, with 0 at -2, 7 and 16; the first one stays put below the bar.
      const low = [8, 0, 8, 4, 0, 8][i] ?? 0;
      return (
        line(`M${x}-27V27`, '#B97F47', 2.4) +
        oval(x, i % 2 === 0 ? -21 : -15, 7, 4.5, c.tomato) +
        times(3, (k) => oval(x, -2 + k * 9 + (k > 0 ? low / 4 : 0), 7, 4.2, c.orange))
      );
    }),
    box(-50, -11, 100, 4, 0, '#9A5B2E'),
  ].join('');
}

/** A tick in a round badge. */
export function tick(fill: string = c.green): string {
  return dot(0, 0, 20, fill) + line('M-9 0L-2 7L10-6', '#fff', 5);
}

export function cloud(fill = '#fff'): string {
  return path('M-40 14C-54 14-54-6-38-7C-36-24-12-28-4-14C6-22 24-16 24-4C40-8 48 14 32 14Z', fill);
}

/** A four-pointed sparkle. */
export function sparkle(fill: string = c.amber): string {
  // The control points at 2 pull the sides inwards: halfway between two tips the edge is at 4, -4,
  // where a straight side would pass 6, -6.
  return path('M0-12Q2-2 12 0Q2 2 0 12Q-2 2-12 0Q-2-2 0-12Z', fill);
}
