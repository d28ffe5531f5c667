/*
 * Lists the icons for adding, editing, deleting and closing, in two groups by folder. Each entry
 * pairs a key with a drawing, and `files` names the file where it isn't to follow from the key.
 * `line` and `disc` take either an icon's name or path data, so the three paths below are shared
 * by many entries in different colours and weights.
 */
import { black, green, grey6, grey8, grey9, greyA, greyC, greyE, orange, red, white } from '../colours';
import { circle, common, disc, line, marked, pictures, scale, solid } from '../shapes';

/**
 * Like the two paths below, centred on 12 12, so that it sits in the middle of a disc. Its arms
 * run from 5 to 19.
 */
const plus = 'M12 5v14M5 12h14';
/**
 * Runs from 6 to 18 both ways, which makes its strokes about 17 long against the plus's 14.
 */
const cross = 'M6 6l12 12M18 6l-12 12';
const down = 'M5 8.5l7 7l7 -7';

/**
 * Keys have to stay unique across all icon lists, since collect.ts looks them up in one map.
 */
export const editing = [
  ...pictures(
    { folder: common, files: { inputClear: 'icon_input_clear.png' } },
    {
      add8b8b8bImg: line(plus, grey8),
      iconAdd666: line(plus, grey6),
      greenAddImg: line(plus, green, 2.4),
      saleGreenAdd: disc(green, plus),
      addWhite: line(plus, white, 2.4),
      addGary: line(plus, grey9),
      iconAdd: line('circle-plus', green),
      addBuyer: line('user-plus', green),
      addVegetableEnable: disc(green, plus, white, 0.68),
      addVegetableDisable: disc(greyC, plus, white, 0.68),
      iconEditGreen: line('edit', green),
      iconEditGreen2: line('pencil', green),
      iconEditWhite: line('edit', white),
      iconModifyGreen: line('edit-circle', green),
      iconModifyLine: line('pencil', grey6),
      iconModifyGoodsDeleteIcon: disc(red, 'M5 12h14'),
      deleteA6A6A6: line('trash', greyA),
      deleteF21717: line('trash', red),
      iconDeleteGary: line('trash', grey9),
      deleteRedTrash: solid('trash', red),
      deleteGrayTrash: solid('trash', greyC),
      iconDelImage: `<g opacity=".6">${circle('#000')}</g>${scale(0.5, line(cross, white, 2.8))}`,
      closeYellowImg: line(cross, orange),
      closeGrayImg: line(cross, grey9),
      iconCloseGray: line(cross, greyA),
      iconCloseWhite: line(cross, white),
      iconCloseGrayPress: line(cross, grey6),
      closeBlack: line(cross, '#000000'),
      closeBlack2: line(cross, black),
      closeGreen: line(cross, green),
      roundCleanButtonRed: disc(red, cross, white, 0.5, 2.8),
      inputClear: disc(greyC, cross, white, 0.5, 2.8),
      dateClosePng: disc(greyE, cross, grey6, 0.5, 2.8),
      cashCardCloseDown: disc(greyE, down, grey6),
      changeSupplierPng: marked(line('user', green), line('M4 9h15l-4 -4M20 15h-15l4 4', green, 3)),
    },
  ),
  ...pictures(
    { folder: `${common}/card`, files: { cardProductDelete: 'icon_product_delete.png' } },
    {
      cardProductDelete: line('trash', red),
      cardCloseDownBlack: line(down, black),
      cardDeleteItem: disc(red, cross, white, 0.5, 2.8),
      closeWhite: line(cross, white, 2.4),
    },
  ),
];
