/*
 * Draws vegetables, faces, limbs and crates as strings of SVG markup, put together from the
 * helpers of the kit. SVG paints in document order, so each list of shapes runs from back to
 * front, and moving an entry changes what is covered. Faces, legs and arms are separate pieces
 * that the caller places on or behind a body. `crate` takes finished markup as its filling, and
 * `mixedCrate` hands it scaled vegetables from here.
 */
import { at, box, c, dot, line, mirrored, oval, path, times } from './kit';

/* The market's produce. Each is drawn around the origin and about 100 units high. */

export function cabbage(): string {
  return [
    path(
      'M-24 44C-44 30-50 0-42-18C-50-30-38-46-26-42C-24-56-6-60 0-50C8-60 26-56 27-42C40-46 50-30 42-17C50 2 44 30 24 44C10 53-10 53-24 44Z',
      c.green2,
    ),
    path(
      'M-17 46C-34 34-38 6-31-12C-36-24-24-34-15-29C-12-40 10-41 14-29C24-34 36-24 31-12C38 8 34 34 17 46C7 52-7 52-17 46Z',
      c.leaf,
    ),
    path(
      'M-15 47C-27 34-25 8-13-5C-9-12-4-18 0-24C4-18 9-12 13-5C25 8 27 34 15 47C6 52-6 52-15 47Z',
      '#F7FBE8',
    ),
    line('M0-12V10M-9 4C-9 10-8 14-6 18M9 4C9 10 8 14 6 18', '#CFE8C2', 3),
    line('M-30-24C-26-20-24-14-24-8M30-24C26-20 24-14 24-8', c.deep, 2.5, 'opacity=".35"'),
  ].join('');
}

/**
 * The shade repeats the body's lower right curve, from 46 6 to 0 43, number for number. Reshape
 * one and the other has to follow, or the shade no longer meets the edge.
 */
export function tomato(): string {
  return [
    path('M0-32C30-46 50-22 46 6C42 34 22 44 0 43C-22 44-42 34-46 6C-50-22-30-46 0-32Z', c.tomato),
    path('M46 6C42 34 22 44 0 43C-14 43-27 40-35 30C-8 38 30 30 42-20C46-12 47-3 46 6Z', '#DC3D2A'),
    path('M-36-12C-34-20-28-25-21-26C-25-20-30-14-31-6C-32 0-37-4-36-12Z', '#FF9A86'),
    path(
      'M0-34C-8-42-18-42-26-36C-20-34-16-30-14-24C-8-28-4-28 0-22C4-28 8-28 14-24C16-30 20-34 26-36C18-42 8-42 0-34Z',
      c.deep,
    ),
    line('M0-34C0-40 2-45 6-49', c.deep, 5),
  ].join('');
}

export function carrot(): string {
  return [
    line('M-2-30C-8-42-16-46-24-46M0-30C0-42 0-50 2-58M3-30C9-42 17-45 25-44', c.green2, 8),
    path(
      'M0-33C16-35 27-29 24-15C20 8 12 32 3 48C1 52-3 52-5 48C-14 32-21 8-24-15C-27-29-14-33 0-33Z',
      c.orange,
    ),
    path('M24-15C20 8 12 32 3 48C1 52-3 52-5 48L-7 44C6 24 12-6 11-33C21-32 26-26 24-15Z', '#E8702A'),
    line('M-22-8H-10M-17 12H-8M20 0H10M12 24H5', '#D45F1C', 3.5),
  ].join('');
}

/**
 * The last shape is black at 7 percent instead of a colour of its own, since it crosses both the
 * white root and the pink crown and has to darken each.
 */
export function radish(): string {
  return [
    path(
      'M-2-22C-14-32-26-40-32-54C-20-54-8-48-2-34C-4-44 0-54 6-60C12-52 10-42 6-32C12-44 24-50 34-48C28-36 18-28 4-22Z',
      c.green2,
    ),
    path(
      'M0-26C28-28 38-12 35 6C32 24 14 33 5 44C2 50-2 50-5 44C-14 33-32 24-35 6C-38-12-28-28 0-26Z',
      '#fff',
    ),
    path('M0-26C28-28 38-12 36 2C24-8-24-8-36 2C-38-12-28-28 0-26Z', '#F48FB1'),
    path('M35 6C32 24 14 33 5 44C2 50-2 50-5 44C10 34 24 20 26-10C32-8 36-2 35 6Z', '#000', 'opacity=".07"'),
  ].join('');
}

export function eggplant(): string {
  return [
    path('M16-30C30-18 38 6 30 26C22 46-4 52-20 42C-38 30-36 4-22-8C-10-18-4-26 0-36Z', '#7E57C2'),
    path('M16-30C30-18 38 6 30 26C22 46-4 52-20 42C2 44 20 26 16-30Z', '#6A43AF'),
    path('M-25 8C-27 16-26 24-22 29', 'none', 'stroke="#B39DDB" stroke-width="5" stroke-linecap="round"'),
    path(
      'M-6-36C2-46 16-44 22-32C26-24 24-16 20-12C18-20 14-22 10-18C8-24 2-24-4-18C-8-24-10-30-6-36Z',
      c.green2,
    ),
    line('M9-40C10-48 15-53 21-55', c.deep, 6),
  ].join('');
}

export function corn(): string {
  return [
    path('M0-54C18-50 26-26 24 0C23 24 14 44 0 48C-14 44-23 24-24 0C-26-26-18-50 0-54Z', c.amber),
    line(
      'M-8-48C-12-20-12 16-8 44M8-48C12-20 12 16 8 44M-18-34H18M-22-20H22M-23-6H23M-23 8H23M-20 22H20',
      '#EFA21F',
      2.5,
    ),
    path('M0 50C-30 46-40 16-36-14C-20-4-6 16 0 50Z', c.green2),
    path('M0 50C30 46 40 16 36-14C20-4 6 16 0 50Z', c.deep),
  ].join('');
}

/**
 * The stalk comes first because its foot at y = -26 lies below the top of the middle oval, 8 - 36
 * = -28, which then hides it.
 */
export function pumpkin(): string {
  return [
    line('M2-26C2-36 6-42 14-45', c.deep, 9),
    oval(-26, 8, 24, 32, '#E8702A'),
    oval(26, 8, 24, 32, '#E8702A'),
    oval(-14, 8, 22, 35, c.orange),
    oval(14, 8, 22, 35, c.orange),
    oval(0, 8, 17, 36, '#FFA45F'),
  ].join('');
}

/**
 * The light dots take x and y from two lists read by the same index: i = 1 gives -10 and -30. Both
 * lists need as many entries as `times` counts, because `?? 0` would quietly move a dot with a
 * missing value.
 */
export function broccoli(): string {
  return [
    path('M-16 4H16C14 18 16 34 20 46H-20C-16 34-14 18-16 4Z', c.leaf),
    path('M4 4H16C14 18 16 34 20 46H4Z', '#62C884'),
    dot(-28, -6, 18, c.deep),
    dot(28, -6, 18, c.deep),
    dot(-16, -24, 19, c.green2),
    dot(17, -24, 19, c.green2),
    dot(0, -12, 22, c.green2),
    dot(0, -34, 15, c.green2),
    times(6, (i) =>
      dot([-26, -10, 8, 24, 0, 14][i] ?? 0, [-14, -30, -20, -14, -40, -34][i] ?? 0, 2.6, c.leaf),
    ),
  ].join('');
}

export function potato(): string {
  return [
    path('M-36 4C-40-20-18-40 6-36C32-34 44-12 40 10C36 34 12 42-8 38C-26 36-34 22-36 4Z', '#DDB070'),
    path('M40 10C36 34 12 42-8 38C-18 37-25 32-30 25C-4 34 32 20 32-24C39-14 42-2 40 10Z', '#C79552'),
    dot(-16, -16, 2.5, '#B07C3A'),
    dot(20, 10, 2.5, '#B07C3A'),
    dot(14, -22, 2.5, '#B07C3A'),
  ].join('');
}

/**
 * The cap's lower edge dips to y = 10 in the middle while the stem starts at 2, so the cap,
 * painted later, hides the stem's flat top.
 */
export function mushroom(): string {
  return [
    path('M-15 2H15C12 16 16 30 18 38C12 46-12 46-18 38C-16 30-12 16-15 2Z', '#FFF3DC'),
    path('M4 2H15C12 16 16 30 18 38C14 43 8 44 4 44Z', '#F0DDBB'),
    path('M-44 4C-46-22-24-42 0-42C24-42 46-22 44 4C30 12-30 12-44 4Z', '#B5703C'),
    oval(-16, -18, 9, 6, '#E2B083', 'transform="rotate(-24 -16 -18)"'),
    oval(14, -24, 7, 5, '#E2B083'),
    oval(26, -6, 6, 4, '#E2B083'),
  ].join('');
}

export function pepper(): string {
  return [
    path(
      'M-22-28C-10-36-4-32 0-30C4-32 10-36 22-28C42-24 44 0 36 20C32 38 20 46 10 42C4 46-4 46-10 42C-20 46-32 38-36 20C-44 0-42-24-22-28Z',
      c.amber,
    ),
    path('M22-28C42-24 44 0 36 20C32 38 20 46 10 42C24 20 22-6 12-32C15-32 18-31 22-28Z', '#F2A62B'),
    line('M-12-18C-16 2-14 24-9 34', '#F2A62B', 3),
    path('M-30-20C-28-12-24-8-22-2', 'none', 'stroke="#FFE4A6" stroke-width="5" stroke-linecap="round"'),
    path('M-18-30C-12-38 12-38 18-30C12-24 6-26 0-22C-6-26-12-24-18-30Z', c.deep),
    line('M0-34C0-42 4-48 10-50', c.deep, 7),
  ].join('');
}

/**
 * The white strokes start at y = 40 and the green ones at 34, so the white has to come second to
 * cover the green ends.
 */
export function scallion(): string {
  return [
    line('M-5 34C-5 4-14-26-26-50M5 34C5 4 14-28 24-48M0 34C0 0 0-30 2-56', c.green2, 9),
    line('M-5 40C-5 24-7 10-9 0M5 40C5 24 7 10 9 0M0 40V4', '#F4FBEA', 8),
    line('M-6 46L-10 54M0 46V56M6 46L10 54', '#D9C9A0', 2.5),
  ].join('');
}

export function melon(): string {
  return [
    path('M-50-16H50C50 14 28 38 0 38C-28 38-50 14-50-16Z', c.green2),
    path('M-43-16H43C43 10 24 31 0 31C-24 31-43 10-43-16Z', '#F4FBEA'),
    path('M-38-16H38C38 7 21 26 0 26C-21 26-38 7-38-16Z', c.tomato),
    times(5, (i) => oval(-24 + i * 12, i % 2 === 0 ? -4 : 10, 2, 3.5, '#5B2A1E')),
  ].join('');
}

/**
 * A new mood needs an entry in both records of `face`, for eyes and for mouth; as they are keyed
 * by this type, the compiler reports a missing one.
 */
export type Mood = 'smile' | 'happy' | 'wink' | 'sleepy' | 'wow' | 'shy';

/** A face for anything in this file; `gap` is half the distance of the eyes. */
export function face(mood: Mood, gap = 13): string {
  const ink = '#3B2A26';
  // Both highlights sit 1.4 to the right of the pupil's centre and as much above it, so the light
  // falls from one side: with a gap of 13 they lie at -11.6 and 14.4.
  const open =
    dot(-gap, 0, 4, ink) +
    dot(gap, 0, 4, ink) +
    dot(-gap + 1.4, -1.4, 1.3, '#fff') +
    dot(gap + 1.4, -1.4, 1.3, '#fff');
  const arcs = line(`M${-gap - 5} 1q5-7 10 0M${gap - 5} 1q5-7 10 0`, ink, 3);
  const eyes: Record<Mood, string> = {
    smile: open,
    happy: arcs,
    wink: dot(-gap, 0, 4, ink) + dot(-gap + 1.4, -1.4, 1.3, '#fff') + line(`M${gap - 5} 1q5-7 10 0`, ink, 3),
    sleepy: line(`M${-gap - 5}-1q5 5 10 0M${gap - 5}-1q5 5 10 0`, ink, 3),
    wow: open,
    shy: open,
  };
  const mouths: Record<Mood, string> = {
    smile: line('M-5 8q5 6 10 0', ink, 2.8),
    happy:
      path('M-7 6.5H7C7 17-7 17-7 6.5Z', '#8E2A22') +
      path('M-4.4 12.6q4.4-3.4 8.8 0q-4.4 3.6-8.8 0Z', '#FF8A7A'),
    wink: path('M-6 7H6C6 15-6 15-6 7Z', '#8E2A22'),
    sleepy: line('M-4 9q4 4 8 0', ink, 2.6),
    wow: oval(0, 11, 3.6, 4.6, '#8E2A22'),
    shy: line('M-4 10q2 2.4 4 0q2 2.4 4 0', ink, 2.4),
  };
  // The cheeks move with the eyes while the mouth stays put. Their inner edge is at gap + 3, so
  // with a gap below 4 they run under the happy mouth, which reaches 7 to either side.
  const cheeks =
    oval(-gap - 8, 8, 5, 3.2, '#FF7F6B', 'opacity=".45"') +
    oval(gap + 8, 8, 5, 3.2, '#FF7F6B', 'opacity=".45"');
  return cheeks + eyes[mood] + mouths[mood];
}

/** Legs with shoes, to be placed behind a body whose lower edge is at `top`. */
export function legs(top: number, spread = 11, ink = '#4A3A33'): string {
  // The shoes fill top + 10 to top + 17 and so cover the ends of the legs at top + 13. The figure
  // stands at top + 17.
  return (
    line(`M${-spread} ${top}v13M${spread} ${top}v13`, ink, 4.5) +
    path(`M${-spread - 9} ${top + 17}q0-7 8-7h4v7z`, ink) +
    path(`M${spread + 9} ${top + 17}q0-7-8-7h-4v7z`, ink)
  );
}

/** One arm from the shoulder by a bend to the hand. */
export function arm(
  x: number,
  y: number,
  bendX: number,
  bendY: number,
  handX: number,
  handY: number,
): string {
  const ink = '#4A3A33';
  // The bend is a control point that pulls the curve without lying on it: from 0 0 by 20 0 to 20
  // 20, the middle of the arm is at 15 5.
  return line(`M${x} ${y}Q${bendX} ${bendY} ${handX} ${handY}`, ink, 4.5) + dot(handX, handY, 4.6, ink);
}

/** A crate with the given produce looking out of it; about 130 wide, its foot at y = 50. */
export function crate(filling: string): string {
  // The filling goes first, so that the boards hide what hangs between y = 4 and 50. It is not
  // clipped: whatever is wider than the crate stays visible beside it.
  return [
    filling,
    box(-62, 4, 124, 46, 5, c.wood),
    box(-62, 19, 124, 3.5, 0, c.wood2),
    box(-62, 34, 124, 3.5, 0, c.wood2),
    box(-62, 4, 11, 46, 4, c.wood2),
    box(51, 4, 11, 46, 4, c.wood2),
  ].join('');
}

/** The usual mixed crate. */
export function mixedCrate(): string {
  // The tomatoes come last to stand in front of the rest. Centred at y = 2 with a scale of 0.42,
  // they reach down to about 20, so the crate's front hides their lower half.
  return crate(
    [
      at(-34, -14, carrot(), 0.62, -14),
      at(34, -12, eggplant(), 0.62, 12),
      at(0, -20, cabbage(), 0.78),
      at(-16, 2, tomato(), 0.42),
      mirrored(20, 2, tomato(), 0.42),
    ].join(''),
  );
}
