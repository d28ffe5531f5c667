import type { img } from '@/common/resources/images';

type PosterKey = Extract<keyof typeof img, `shareWechatCircle${number}`>;

/** A poster as it is shared: its size in design units, and the id by which its use is counted. */
export interface ReminderPoster {
  image: PosterKey;
  width: number;
  height: number;
  id: number;
}

const poster = (image: PosterKey, width: number, height: number, id: number): ReminderPoster => ({
  image,
  width,
  height,
  id,
});

/** In the order in which they are shown. Ids 2 to 7 are not the numbers of their pictures. */
export const reminderPosters: readonly ReminderPoster[] = [
  poster('shareWechatCircle13', 905, 1618, 13),
  poster('shareWechatCircle14', 958, 1018, 14),
  poster('shareWechatCircle15', 1741, 979, 15),
  poster('shareWechatCircle16', 780, 827, 16),
  poster('shareWechatCircle17', 780, 827, 17),
  poster('shareWechatCircle18', 780, 827, 18),
  poster('shareWechatCircle19', 780, 827, 19),
  poster('shareWechatCircle20', 780, 828, 20),
  poster('shareWechatCircle1', 528, 468, 1),
  poster('shareWechatCircle7', 780, 972, 2),
  poster('shareWechatCircle2', 716, 470, 3),
  poster('shareWechatCircle3', 528, 858, 4),
  poster('shareWechatCircle4', 716, 836, 5),
  poster('shareWechatCircle5', 620, 858, 6),
  poster('shareWechatCircle6', 922, 858, 7),
  poster('shareWechatCircle8', 780, 827, 8),
  poster('shareWechatCircle9', 780, 827, 9),
  poster('shareWechatCircle10', 780, 827, 10),
  poster('shareWechatCircle11', 1242, 1242, 11),
  poster('shareWechatCircle12', 1242, 1242, 12),
];
