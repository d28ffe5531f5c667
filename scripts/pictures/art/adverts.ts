/*
 * Draws the banners for the backend's advert pages as SVG, all from one layout. `advert` puts two
 * lines of text and some props on a coloured ground and returns the `Picture` that describes the
 * file. The list is made once, when the module loads.
 */
import { text } from '../shapes';
import type { Picture } from '../types';
import { at, box, c, dot, path, svg } from './kit';
import { bill, coin, phone, redEnvelope, sparkle, tick, truck } from './props';

const WIDTH = 718;
const HEIGHT = 106;
/** The backend can't know the screen, so one file has to do for all. */
const DENSITY = 2;

interface Look {
  ground: string;
  shade: string;
  words: string;
  more: string;
  /**
   * Finished SVG in the units of the 718 × 106 banner, placed to the right of the words.
   */
  props: string;
}

function advert(name: string, { ground, shade, words, more, props }: Look): Picture {
  // Painted in this order, so the curve lies on the ground, and words and props lie over both.
  const body = [
    box(0, 0, WIDTH, HEIGHT, 0, ground),
    path(`M430 ${HEIGHT}Q520 -20 ${WIDTH} 14V${HEIGHT}Z`, shade),
    text(words, '#fff', 34, 210, 38),
    text(more, '#fff', 22, 210, 76, 400),
    props,
  ].join('');
  // The body is enlarged here, once, to 1436 × 212. That's why `densities` holds only 1: the size
  // is already doubled.
  return {
    key: `advert-${name}`,
    file: `backend/pages/ads/${name}.png`,
    width: WIDTH * DENSITY,
    height: HEIGHT * DENSITY,
    densities: [1],
    svg: svg(WIDTH * DENSITY, HEIGHT * DENSITY, at(0, 0, body, DENSITY)),
    table: 'other',
  };
}

/** The adverts that the stand-in backend lists. */
export const adverts: readonly Picture[] = [
  advert('invite', {
    ground: c.green,
    shade: c.deep,
    words: '买家在手机上就能还款',
    more: '邀请买家，到账马上提醒',
    props: at(590, 56, phone(tick()), 0.62, 8) + at(520, 66, coin(), 0.8) + dot(660, 40, 5, c.amber),
  }),
  advert('loan', {
    ground: '#3662EC',
    shade: '#274BC4',
    words: '进货资金，当天到账',
    more: '按日计息，随借随还',
    props: at(600, 54, redEnvelope(), 0.7, -8) + at(530, 62, coin(), 0.9) + at(664, 36, sparkle(), 0.8),
  }),
  advert('collect', {
    ground: '#0E9F8E',
    shade: '#0A7D70',
    words: '扫码收款，当天到账',
    more: '自动对上订单，不用再翻账',
    props: at(600, 54, bill(), 0.62, 8) + at(530, 66, coin(), 0.85) + at(668, 34, sparkle(), 0.7),
  }),
  advert('mini-program', {
    ground: c.green,
    shade: c.deep,
    words: '买家小程序上线了',
    more: '账单、还款，买家自己看',
    props: at(600, 56, phone(tick()), 0.62, -8) + dot(530, 44, 5, c.amber) + dot(664, 70, 7, '#fff'),
  }),
  advert('storage', {
    ground: '#3662EC',
    shade: '#274BC4',
    words: '市场冷库按天租',
    more: '夜里到货，也有人接',
    props: at(600, 58, truck(), 0.62) + at(668, 30, sparkle('#fff'), 0.6),
  }),
];
