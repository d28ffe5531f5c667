import type { Routes } from '../call';
import { badInput } from '../protocol';

const HOME = 'APP_INDEX';

/** What the stall may book with the service. Adverts name them by their ids. */
const businessItems: Readonly<Record<string, string>> = { 7: '冷库租用' };

/** On the owner's home page: a page, a mini program, and a page that is named after a business item. */
const homeAdverts = [
  {
    id: 31,
    name: '收款到账更快',
    imgUrl: '/ads/collect.png',
    extend: { jumpType: 'h5', pageUrl: 'app-advert-collect' },
  },
  {
    id: 32,
    name: '买家小程序',
    imgUrl: '/ads/mini-program.png',
    extend: { jumpType: 'mini', wxOriginId: 'gh_buyers', path: 'pages/invite/index' },
  },
  {
    id: 33,
    name: '市场服务',
    imgUrl: '/ads/storage.png',
    extend: { jumpType: 'h5', pageUrl: 'app-advert-business', id: 7 },
  },
];

export function findBusinessItem(id: string | undefined) {
  const name = businessItems[id ?? ''];
  if (!name) throw badInput('业务不存在');
  return { id: Number(id), name };
}

export const advertRoutes: Routes = {
  'GET saas advertise/v685/list/*': {
    right: 'everybody',
    answer: ({ segments }) => (segments[0] === HOME ? homeAdverts : []),
  },
  'GET saas stall/business/detail/*': {
    right: 'everybody',
    answer: ({ segments }) => findBusinessItem(segments[0]),
  },
  // They lie above the cashier's home page.
  'GET saas index/adList': {
    right: 'everybody',
    answer: () => [
      { pageUrl: 'app-home-ad', adImageUrl: '/ads/invite.png' },
      { pageUrl: 'app-home-ad-loan', adImageUrl: '/ads/loan.png' },
    ],
  },
};
