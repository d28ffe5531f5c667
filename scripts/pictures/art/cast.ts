/*
 * Puts figures together from a body, a face, legs, arms and a shadow, each an SVG fragment in
 * coordinates around the body's origin. `who` looks up the measures of a vegetable in `builds` and
 * the arm offsets in `poses`, then joins the parts from back to front. `billFellow` does the same
 * for one fixed figure with its numbers written in place.
 */
import { at, box, c, oval, path, times } from './kit';
import * as produce from './produce';

/** Where face, feet and shoulders sit on each vegetable. */
interface Build {
  draw: () => string;
  face: readonly [x: number, y: number];
  gap: number;
  /**
   * Height handed to the legs; the shadow's centre lies 17 below it.
   */
  feet: number;
  spread: number;
  /**
   * The right shoulder; the left one is its mirror image, with x negated.
   */
  shoulder: readonly [x: number, y: number];
}

/**
 * `as const satisfies` checks each entry against `Build` yet keeps the exact keys, which `who`
 * takes as its list of permitted names.
 */
const builds = {
  cabbage: { draw: produce.cabbage, face: [0, 17], gap: 9, feet: 46, spread: 10, shoulder: [34, 14] },
  tomato: { draw: produce.tomato, face: [0, 3], gap: 13, feet: 40, spread: 12, shoulder: [42, 8] },
  carrot: { draw: produce.carrot, face: [0, -14], gap: 8, feet: 34, spread: 5, shoulder: [18, 2] },
  radish: { draw: produce.radish, face: [0, 6], gap: 11, feet: 32, spread: 8, shoulder: [32, 8] },
  eggplant: { draw: produce.eggplant, face: [2, 16], gap: 10, feet: 42, spread: 10, shoulder: [28, 12] },
  corn: { draw: produce.corn, face: [0, -18], gap: 8, feet: 44, spread: 8, shoulder: [28, 8] },
  pumpkin: { draw: produce.pumpkin, face: [0, 6], gap: 14, feet: 38, spread: 14, shoulder: [46, 10] },
  broccoli: { draw: produce.broccoli, face: [0, -12], gap: 12, feet: 42, spread: 9, shoulder: [14, 22] },
  potato: { draw: produce.potato, face: [2, 0], gap: 12, feet: 32, spread: 11, shoulder: [36, 6] },
  mushroom: { draw: produce.mushroom, face: [0, 17], gap: 7, feet: 36, spread: 8, shoulder: [13, 22] },
  pepper: { draw: produce.pepper, face: [0, 4], gap: 12, feet: 40, spread: 11, shoulder: [36, 8] },
} as const satisfies Record<string, Build>;

type Pose = 'down' | 'up' | 'out' | 'hip' | 'front';

/** Bend and hand of an arm, away from the shoulder. */
const poses: Record<Pose, readonly [number, number, number, number]> = {
  down: [12, 8, 11, 24],
  up: [18, 4, 19, -24],
  out: [12, 10, 29, 4],
  hip: [24, 8, 3, 22],
  front: [16, 18, -8, 16],
};

/** A vegetable with a face, two legs and two arms, standing on y = 62 or so. */
export function who(
  name: keyof typeof builds,
  mood: produce.Mood,
  left: Pose = 'down',
  right: Pose = 'down',
): string {
  const build: Build = builds[name];
  const [x, y] = build.shoulder;
  // Mirrors by `side` and starts the arm 4 units inside the shoulder. A tomato's right arm in pose
  // `up` runs from (38, 8) over (60, 12) to (61, -16); the left one has the same heights and
  // negated x.
  const limb = (side: 1 | -1, pose: Pose) => {
    const [bendX, bendY, handX, handY] = poses[pose];
    return produce.arm(side * (x - 4), y, side * (x + bendX), y + bendY, side * (x + handX), y + handY);
  };
  // Arms in any pose but `front` go before the body, which then covers their inner ends. `front`
  // arms must come after body and face, or the hand they lay across the body would be hidden.
  const back = (left === 'front' ? '' : limb(-1, left)) + (right === 'front' ? '' : limb(1, right));
  const front = (left === 'front' ? limb(-1, left) : '') + (right === 'front' ? limb(1, right) : '');
  const look = at(build.face[0], build.face[1], produce.face(mood, build.gap));
  return (
    ground(build.feet, build.spread + 24) +
    produce.legs(build.feet, build.spread) +
    back +
    build.draw() +
    look +
    front
  );
}

/** The shadow at someone's feet. */
function ground(feet: number, reach: number): string {
  // `reach` is half the width: a cabbage gets 10 + 24 = 34, a shadow 68 wide centred at y = 46 +
  // 17 = 63.
  return oval(0, feet + 17, reach, 4.5, '#000', 'opacity=".12"');
}

/** A bill with a face, two legs and two raised arms. */
export function billFellow(mood: produce.Mood): string {
  return [
    ground(36, 38),
    produce.legs(36, 11),
    produce.arm(-28, 2, -46, 6, -48, -18),
    produce.arm(28, 2, 46, 6, 48, -18),
    path('M-32-42Q-32-46-28-46H28Q32-46 32-42V42L24 36L16 42L8 36L0 42L-8 36L-16 42L-24 36L-32 42Z', c.white),
    at(0, -22, produce.face(mood, 11)),
    times(2, (i) => box(-20, 4 + i * 10, 22, 4, 2, '#D5DDD8') + box(10, 4 + i * 10, 10, 4, 2, '#D5DDD8')),
    box(2, 25, 18, 6, 3, c.orange),
  ].join('');
}
