/*
 * Draws checkboxes, round selection marks, filters, eyes and magnifiers as one flat list of
 * pictures. The tick, the box and the magnifier are defined once and reused in several colours and
 * stroke widths, so a change to one shows in each picture built from it.
 */
import { black, green, grey6, grey9, greyC, greyE, white } from '../colours';
import { circle, common, disc, line, pictures, ring, scale, solid } from '../shapes';

const tick = 'M5 12.5l4.5 4.5l9.5 -10';

function box(fill: string, border: string): string {
  // The border reaches 0.8 beyond the rectangle, from 2.2 to 21.8, whatever the colours, so a box
  // keeps its size when it gets ticked.
  return `<rect x="3" y="3" width="18" height="18" rx="4" fill="${fill}" stroke="${border}" stroke-width="1.6"/>`;
}

/**
 * The tick is added after the box because SVG paints later shapes on top.
 */
const tickedBox = box(green, green) + scale(0.66, line(tick, white, 3.4));
/**
 * The lens is two half circles of radius 6.5 around 10.5, 10.5, because an SVG arc that ends where
 * it starts draws nothing.
 */
const magnifier = 'M10.5 4a6.5 6.5 0 1 0 0 13a6.5 6.5 0 1 0 0 -13M15.5 15.5l5 5';

export const selection = [
  ...pictures(
    { folder: common },
    {
      greenConfirmImg: line(tick, green, 2.4),
      whiteConfirmImg: line(tick, white, 3),
      iconCheckboxSelectedGreen: tickedBox,
      checkboxSelected: tickedBox,
      checkboxUnSelected: box(white, greyC),
      itemSelectSelected: disc(green, tick, white, 0.62, 3),
      itemSelectNormal: `${circle(white, 9)}${ring(greyC, 9.2, 1.6)}`,
      itemSelectDisable: disc(greyE, tick, greyC, 0.62, 3),
      iconSelectSingle: `${circle(white, 9)}${ring(green)}${circle(green, 5)}`,
      checkMarkGreen: line(tick, green, 3),
      iconCircleButton: `${circle(white, 9)}${ring(greyC)}`,
      filterConditionSelectedImg: solid('filter', green),
      filterConditionImg: line('filter', black),
      iconFilter: line('filter', grey6),
      iconFilterActive: solid('filter', green),
      iconScreen: line('adjustments-horizontal', grey6),
      eyeClosedIcon: line('eye-closed', grey6),
      eyeOpenIcon: line('eye', grey6),
      dateNewPng: line('calendar-event', grey6),
      searchDark: line(magnifier, black),
      searchUnRelevancy: line('search-off', grey9),
    },
  ),
  ...pictures(
    { folder: `${common}/search` },
    {
      searchGary: line(magnifier, grey9),
      searchBlack: line(magnifier, black),
      searchBlackClearBg: line(magnifier, '#000000', 1.8),
      searchClose: disc(greyC, 'M6 6l12 12M18 6l-12 12', white, 0.5, 2.8),
    },
  ),
];
