import { text } from '../shapes';
import type { Picture } from '../types';
import { at, box, c, dot, path, svg } from './kit';
import { coin, phone, redEnvelope, sparkle, tick } from './props';

const WIDTH = 718;
const HEIGHT = 106;
/** The backend can't know the screen, so one file has to do for all. */
const DENSITY = 2;

interface Look {
  ground: string;
  shade: string;
  words: string;
  more: string;
  props: string;
}

function advert(name: string, { ground, shade, words, more, props }: Look): Picture {
  const body = [
    box(0, 0, WIDTH, HEIGHT, 0, ground),
    path(`M430 ${HEIGHT}Q520 -20 ${WIDTH} 14V${HEIGHT}Z`, shade),
    text(words, '#fff', 34, 210, 38),
    text(more, '#fff', 22, 210, 76, 400),
    props,
  ].join('');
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
];
