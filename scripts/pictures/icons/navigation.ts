/*
 * Draws arrows and triangles in the palette's colours as one flat list of pictures. Four path
 * strings give the open arrows in each direction, while names such as 'arrow-right' make line draw
 * a named icon instead. Each call of pictures joins a folder with a record of keys and drawings,
 * and the results are spread into the exported array.
 */
import { black, green, green2, grey6, grey8, grey9, greyA, greyC, orange, red, white } from '../colours';
import { common, disc, line, pictures, triangle, turn } from '../shapes';

/**
 * Runs from 8.5, 5 over the tip at 15.5, 12 to 8.5, 19, so the arrow is centred on 12, 12. The
 * other three are this shape mirrored or turned; a change to one has to be made in all four to
 * keep their sizes equal.
 */
const right = 'M8.5 5l7 7l-7 7';
const left = 'M15.5 5l-7 7l7 7';
const down = 'M5 8.5l7 7l7 -7';
const up = 'M5 15.5l7 -7l7 7';

/**
 * The bottom triangles are triangle unturned and the top ones the same shape turned by 180, so
 * both change together.
 */
export const navigation = [
  ...pictures(
    { folder: common },
    {
      arrowDown: line(down, grey6),
      leftGrayArrow: line(left, grey9),
      bottomArrow: line(down, grey9),
      topArrow: line(up, grey9),
      topArrowGray: line(up, greyC),
      bottomArrowGray: line(down, greyC),
      bottomArrowGreen: line(down, green),
      topArrowGreen: line(up, green),
      bottomArrow8b8b8b: line(down, grey8),
      navBackWhite: line(left, white, 2.4),
      navBackGreen: line(left, green2, 2.4),
      newNavBackGreen: line(left, green, 2.4),
      iconRightArrowGray: line(right, grey9),
      iconRightArrowGrayNew: line(right, greyC),
      iconRightArrowWhite: line(right, white),
      iconRightArrowOrange: line(right, orange),
      iconRightArrowGreen: line(right, green),
      iconRightArrowBlack: line(right, black),
      iconRightGreen: line('arrow-right', green),
      iconRightRed: line('arrow-right', red),
      iconLeftWhite: line('arrow-left', white),
      iconLeftGreen: line('arrow-left', green),
      iconArrowRightGreen: disc(green, right),
      iconArrowUp: line('arrow-up', grey6),
      iconArrowRight: line('arrow-right', grey6),
      iconUp: line(up, black),
      iconDown: line(down, black),
      topTriangleGray: turn(180, triangle(greyC)),
      topTriangleGreen: turn(180, triangle(green)),
      bottomTriangleGray: triangle(greyC),
      bottomTriangleGreen: triangle(green),
      iconRightTriangleGray: turn(-90, triangle(grey9)),
      iconBottomTriangleGray: triangle(grey9),
      iconBottomTriangleBlack: triangle(black),
      triangleDown: triangle(grey6),
      triangleUp: turn(180, triangle(grey6)),
      iconDropDownRightImage: triangle(grey9),
      icon_short_down: line('arrow-narrow-down', red),
      icon_short_up: line('arrow-narrow-up', green),
      iconSort: line('arrows-sort', grey6),
      iconSortGreen: line('arrows-sort', green),
      iconDrag: line('M5 8h14M5 12h14M5 16h14', greyA),
    },
  ),
  ...pictures({ folder: `${common}/goods` }, { sortIcon: line('sort-descending-2', grey6) }),
  ...pictures(
    { folder: `${common}/cash` },
    {
      openIcon: disc(green, down),
      closeIcon: disc(greyC, up),
    },
  ),
];
