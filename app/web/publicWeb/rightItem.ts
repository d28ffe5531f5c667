import type { HeaderItem } from '@/common/component/page/Header';
import { img } from '@/common/resources/images';

/** A button in the header that belongs to the page: a tap calls the page. */
export interface PageButton {
  hide?: boolean;
  rightBtnLayout?: string;
  rightBtnTitle?: string;
}

/** Either one of the page's buttons, by `type`, or an item of the header itself. */
export type RightItem = HeaderItem & PageButton & { type?: string };

const pageButton = ({ rightBtnLayout, rightBtnTitle }: PageButton, onPress: () => void): HeaderItem => ({
  layout: rightBtnLayout || 'confirm',
  title: rightBtnTitle || '提交',
  onPress,
});

/** What the page itself has chosen, `rightBtn`, comes before what the screen was opened with. */
export function getRightItem(
  rightItem: RightItem | undefined,
  rightBtn: PageButton | undefined,
  callPage: (name: string) => void,
): HeaderItem | undefined {
  const call = (name: string) => () => callPage(name);
  if (rightBtn) return rightBtn.hide ? undefined : pageButton(rightBtn, call('rightBtnClick'));
  switch (rightItem?.type) {
    case 'shipperStatistical':
      return { layout: 'icon', title: '分享', icon: img.iconShare, onPress: call('shareDMSupplier') };
    case 'prestoreAdd':
      return pageButton({}, call('prestoreAdd'));
    case 'rightBtn':
      return pageButton(rightItem, call('rightBtnClick'));
    default:
      return rightItem;
  }
}
