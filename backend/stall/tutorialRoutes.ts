/*
 * Answers the app's request for tutorial videos with a fixed list, where each entry has its own
 * title and cover image but shares one clip with the others.
 */
import type { Routes } from '../call';

/** All of them show the same short film. */
const tutorials = [
  { title: '记一笔赊欠', cover: 'credit' },
  { title: '给买家改单', cover: 'change' },
  { title: '收回赊欠', cover: 'repay' },
];

export const tutorialRoutes: Routes = {
  'GET saas system/video/tutorial': {
    right: 'everybody',
    answer: ({ origin }) =>
      tutorials.map(({ title, cover }) => ({
        title,
        videoUrl: new URL('/tutorials/clip.mp4', origin).href,
        imageUrl: new URL(`/tutorials/cover-${cover}.png`, origin).href,
      })),
  },
};
