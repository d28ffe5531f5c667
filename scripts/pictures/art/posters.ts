import type { Picture } from '../types';
import { c, svg } from './kit';
import { everydayPosters } from './posters-everyday';
import { friendlyPosters } from './posters-friendly';

/** Twenty friendly ways to remind buyers of their credit. */
export const posters: readonly Picture[] = [...everydayPosters, ...friendlyPosters].map(
  ({ place, width, height, pixels, body }) => ({
    key: `shareWechatCircle${place}`,
    file: `app/common/resources/img/share_wechat_circle/image${place}.png`,
    width: pixels,
    height: Math.round((height * pixels) / width),
    densities: [1],
    svg: svg(width, height, `<rect width="${width}" height="${height}" fill="${c.white}"/>${body}`),
  }),
);
