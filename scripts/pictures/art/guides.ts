/*
 * Draws the speech bubbles that guide a first use, each with a vegetable, a main line and a
 * smaller one, and the button that belongs to them. `guide` does the drawing; `side` decides where
 * the pointer goes and how far the bubble moves to make room for it.
 */
import type { Picture } from '../types';
import { who } from './cast';
import { at, box, c, path, svg } from './kit';
import { text } from './lettering';

const folder = 'app/common/novice/img';

/** A hint with its pointer up (-1) or down (1): what it points at is dimmed all around. */
function guide(
  key: string,
  name: string,
  words: string,
  more: string,
  side: -1 | 1,
  figure: string,
): Picture {
  const width = 270;
  const height = 104;
  // The bubble is 84 high on a canvas of 104: pointing up it spans 16 to 100, pointing down 4 to
  // 88.
  const top = side === -1 ? 16 : 4;
  // The pointer's base reaches 4 units into the bubble (20 against 16, 84 against 88), so the two
  // shapes join without a gap. Its tip is fixed at x = 200.
  const pointer =
    side === -1 ? 'M184 20L197.5 4Q200 1 202.5 4L216 20Z' : 'M184 84L197.5 100Q200 103 202.5 100L216 84Z';
  // Used twice below: first with a stroke of 3, then plain on top. The second copy hides the inner
  // half of the stroke and the seam between pointer and box, which leaves one outline 1.5 wide
  // around both.
  const bubble = path(pointer, c.white) + box(34, top, 232, 84, 16, c.white);
  return {
    key,
    file: `${folder}/${name}.png`,
    width,
    height,
    densities: [1, 2, 3],
    svg: svg(
      width,
      height,
      [
        `<g stroke="#BFE8CC" stroke-width="3" stroke-linejoin="round">${bubble}</g>`,
        bubble,
        at(42, top + 43, figure, 0.62),
        text(88, top + 37, 18, words, { fill: c.green, anchor: 'start', soft: 10, spacing: 20 }),
        text(88, top + 62, 12.5, more, { fill: c.text, anchor: 'start', spacing: 30 }),
      ].join(''),
    ),
    table: 'novice',
  };
}

/** The first-use guides. */
export const guides: readonly Picture[] = [
  guide(
    'noviceHomeCash',
    'novice_home_cash',
    '点这里开始收银',
    '选好商品就能开单',
    1,
    who('cabbage', 'happy', 'up', 'down'),
  ),
  guide(
    'novice_home_credit',
    'novice_home_credit',
    '赊欠账都在这里',
    '谁欠多少 一目了然',
    -1,
    who('tomato', 'smile', 'up', 'down'),
  ),
  guide(
    'noviceAddBatch',
    'novice_addbatch',
    '先添加一个批次',
    '货到了 先记一笔',
    -1,
    who('eggplant', 'happy', 'up', 'down'),
  ),
  guide(
    'noviceCashHomeAddProduct',
    'novice_cashHome_addproduct',
    '点这里添加商品',
    '常卖的菜 放在手边',
    -1,
    who('carrot', 'happy', 'up', 'down'),
  ),
  guide(
    'noviceNewBatchAddProduct',
    'novice_newbatch_addproduct',
    '给批次添加商品',
    '填好件数和重量',
    1,
    who('corn', 'smile', 'up', 'down'),
  ),
  guide(
    'noviceCreditImport',
    'novice_credit_import',
    '旧账也能录进来',
    '纸上的账 拍照就能存',
    -1,
    who('pepper', 'wink', 'up', 'down'),
  ),
  {
    key: 'noviceKnowButton',
    file: `${folder}/novice_know_button.png`,
    width: 132,
    height: 44,
    densities: [1, 2, 3],
    svg: svg(
      132,
      44,
      `<rect x="1" y="1" width="130" height="42" rx="21" fill="${c.green}" stroke="#fff" stroke-width="2"/>${text(66, 28, 17, '我知道了', { fill: c.white, spacing: 40 })}`,
    ),
    table: 'novice',
  },
];
