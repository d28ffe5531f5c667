/*
 * Builds the cards and entries as plain data: each item carries its text and an `open` function
 * that gets the navigator at the time of the press, so the lists can be made without one. Two
 * exported functions choose the items, one by whether employees may be managed, the other by
 * edition. The shop card ignores the navigator and opens a link instead.
 */
import type { ImageSourcePropType } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { img } from '@/common/resources/images';
import type { navigatorTool } from '@/core/navigation/navigatorTool';
import { settings } from '@/core/settings';
import { getAppName } from '@/platform/brand';
import { openLink } from '@/platform/openLink';

type Open = (tool: typeof navigatorTool) => void;

export interface MineCard {
  desc: string;
  moduleIcon: ImageSourcePropType;
  open: Open;
}

export interface MineEntry {
  key: 'setting' | 'ServiceRecord' | 'recommendVrn' | 'About';
  desc: string;
  subText?: string;
  open: Open;
}

/**
 * A failed opening is caught here and becomes a toast, so the card can drop the promise with
 * `void` and no rejection stays unhandled.
 */
const openShop = () => openLink(settings.accessoriesShopUrl).catch(() => Toast.show('未安装淘宝'));

const employees: MineCard = {
  desc: '人员管理',
  moduleIcon: img.iconEmployeeGreen,
  open: (tool) => tool.push('EmployeeManage'),
};
const goods: MineCard = {
  desc: '货品管理',
  moduleIcon: img.iconGoodsMangementGreen,
  open: (tool) => tool.push('GoodsManage'),
};
const accessories: MineCard = {
  desc: '配件商城',
  moduleIcon: img.iconAccessoriesGreen,
  open: () => void openShop(),
};

/**
 * The array is new on each call but the card objects are shared, so a change to one would show in
 * later lists too.
 */
export const getMineCards = (mayManageEmployees: boolean): MineCard[] =>
  mayManageEmployees ? [employees, goods, accessories] : [goods, accessories];

/** The smallest edition has neither devices to connect nor services to ask for. */
export function getMineEntries(isSmallestEdition: boolean): MineEntry[] {
  const setting: MineEntry = { key: 'setting', desc: '设置', open: (tool) => tool.push('Setting') };
  // The app's name is read when the list is built, not when the module loads.
  const about: MineEntry = {
    key: 'About',
    desc: `关于${getAppName()}`,
    open: (tool) => tool.push('About'),
  };
  if (isSmallestEdition) return [setting, about];
  return [
    { ...setting, subText: '语音提示、资费设置、连接打印机' },
    {
      key: 'ServiceRecord',
      desc: '服务记录',
      open: (tool) =>
        tool.push('PublicWeb', {
          title: '服务记录',
          url: 'app-serve-record',
          headerConfig: { showBottomLine: false },
        }),
    },
    {
      key: 'recommendVrn',
      desc: `推荐${getAppName()}`,
      subText: '邀请商行得现金奖励',
      open: (tool) => tool.push('PublicWeb', { title: '邀请商行', url: 'app-serve-recommend' }),
    },
    about,
  ];
}
