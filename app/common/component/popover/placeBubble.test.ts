/*
 * Checks the chosen side, the position and the arrow for anchors in the middle of an area and near
 * its edges.
 */
import { placeBubble } from './placeBubble';

/**
 * With the margin of 8 the bubble must end by x = 367 and y = 632. For the anchor at x = 330 that
 * allows left = 367 - 120 = 247, and the arrow stands at 350 - 247 = 103.
 */
const area = { x: 0, y: 20, width: 375, height: 620 };
const bubble = { width: 120, height: 80 };
const button = (x: number, y: number) => ({ x, y, width: 40, height: 30 });

test.each([
  [
    'below the middle of the anchor',
    button(100, 100),
    'bottom',
    { side: 'bottom', left: 60, top: 140, arrow: 60 },
  ],
  [
    'above where there is no room below',
    button(100, 580),
    'bottom',
    { side: 'top', left: 60, top: 490, arrow: 60 },
  ],
  [
    'moved in from the edge, with its arrow at the anchor',
    button(330, 100),
    'auto',
    { side: 'bottom', left: 247, top: 140, arrow: 103 },
  ],
  ['beside the anchor', button(100, 100), 'right', { side: 'right', left: 150, top: 75, arrow: 40 }],
  [
    'on the other side of an anchor at the edge',
    button(300, 100),
    'right',
    { side: 'left', left: 170, top: 75, arrow: 40 },
  ],
] as const)('a bubble stands %s', (_name, anchor, placement, place) => {
  expect(placeBubble(anchor, bubble, area, placement)).toEqual(place);
});
