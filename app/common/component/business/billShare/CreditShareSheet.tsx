/*
 * Offers the ways to share a buyer's credit as tiles, with the phone number setting below them. A
 * tap hands only the tile's share type to the caller, who does the sharing.
 */
import { img } from '@/common/resources/images';
import type { CreditShareType } from './CreditShareData';
import { CreditShareSetting } from './CreditShareSetting';
import { hasRestrictedRole } from './hasRestrictedRole';
import { type ShareTile, ShareTiles } from './ShareTiles';

const getActionList = (): ShareTile[] => {
  const tiles: ShareTile[] = [
    { name: '全部账单', shareType: 'all', img: img.iconShare0, bgColor: '#FFF2E5', textColor: '#FF8003' },
    { name: '选择订单', shareType: 'choose', img: img.iconShare1, bgColor: '#E6F8FF', textColor: '#158FEE' },
    {
      name: '赊欠订单签字',
      shareType: 'signature',
      img: img.iconShare2,
      bgColor: '#E4FDEB',
      textColor: '#01B755',
    },
  ];
  // A restricted role is left with two tiles, `choose` and `signature`. The role is asked for anew
  // on each render.
  return hasRestrictedRole() ? tiles.filter(({ shareType }) => shareType !== 'all') : tiles;
};

export const CreditShareSheet = ({ onChoose }: { onChoose: (type: CreditShareType) => void }) => (
  <>
    <ShareTiles tiles={getActionList()} onChoose={({ shareType }) => onChoose(shareType)} />
    <CreditShareSetting />
  </>
);
