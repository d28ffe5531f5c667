/*
 * Connects app-wide events to what they set off: a page, a banner, a count, a logout or an
 * analytics entry. The listeners are added together in one effect and removed together in its
 * clean-up, so they live as long as the component that uses the hook. They share one timer,
 * through which an entered credit becomes a banner with some delay.
 */
import { useEffect } from 'react';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { VrnToast } from '@/base/common/components/VRNToast/VrnToast';
import { messageEvents, PushedMessage } from '@/business/message/messageEvents';
import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useAppDispatch } from '@/core/store/hooks';
import { ToastType } from '@/core/ToastType';
import { type EnteredCredit, homeEventKeys } from '@/login/homeEventKeys';
import { logOut } from '@/login/logOut';
import { deviceEvents } from '@/platform/deviceEvents';
import { countShopOrders } from '../countShopOrders';

/** The page of the entry goes back meanwhile. */
const BANNER_AFTER = 500;

/** Answers what other screens, pushes and the platform tell the home page, wherever the person is. */
export function useHomeEvents(navigation: PageNavigation): void {
  const dispatch = useAppDispatch();
  // The clean-up also runs when navigation or dispatch changes, not only at the end; a new
  // navigation object would drop a waiting banner and close an open dialog.
  useEffect(() => {
    // At most one banner waits at a time, and the clean-up needs the same variable to stop it.
    let banner: ReturnType<typeof setTimeout>;
    const tool = () => navigatorTool.setProps({ navigation });

    const openCredit = (orderNo: EnteredCredit['orderNo']) => {
      // A credit can come without an order number; its banner still shows, but a tap on it does
      // nothing.
      if (!orderNo) return;
      // Asked at the tap and not when the banner is made, since the person may have moved to
      // another page in between.
      const tag = tool().currentPageIsBuyerDetail() ? 'buyerDetail' : 'cashHome';
      tool().push('OrderDetail', { p: orderNo, tag });
    };
    const showEnteredCredit = ({ orderNo, creditAmount, buyerName }: EnteredCredit) => {
      // A later credit replaces one that still waits: with entries at 0 and 300 ms only the second
      // is shown, at 800 ms. On the first entry there is nothing to clear, which clearTimeout
      // accepts.
      clearTimeout(banner);
      banner = setTimeout(() => {
        VrnToast.showTip(ToastType.importHistortCredit, creditAmount, () => openCredit(orderNo), {
          buyerName,
        });
      }, BANNER_AFTER);
    };

    const listeners = [
      // The person won't have the version that the app asked for.
      deviceEvents.addListener('EVENT_CANCEL_DOWNLOAD_APK', () => dispatch(logOut())),
      deviceEvents.addListener(homeEventKeys.JUMP_PAGE, ({ routeName }) => tool().push(routeName)),
      deviceEvents.addListener(homeEventKeys.IMPORT_HISTOTY_CREDIT, ({ newData }) =>
        showEnteredCredit(newData),
      ),
      deviceEvents.addListener(messageEvents.PUSH_MESSAGE, ({ type }) => {
        // Other kinds of pushed messages pass without any effect here.
        if (type === PushedMessage.shopOrder) dispatch(countShopOrders());
      }),
      deviceEvents.addListener(homeEventKeys.HOME_EXPOSURE, () => serviceAnalytics(analyticEvent.Index)),
    ];
    // Without the clearTimeout a credit entered just before the logout would still bring up its
    // banner afterwards.
    return () => {
      clearTimeout(banner);
      for (const listener of listeners) listener.remove();
      // At once: any later, and it would be the login screen's own notice.
      if (!Modal.isHidden()) Modal.hidden();
    };
  }, [dispatch, navigation]);
}
