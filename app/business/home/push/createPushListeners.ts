/*
 * Turns pushes into actions of the app, with one listener for each way they come in. Silent
 * messages can end the login, arriving notifications make the app speak and emit events, and
 * opened ones lead to a page. The listeners keep no state of their own: login, phone and platform
 * are read anew for each message. Only a logout at once leaves a text for the login screen.
 */
import dayjs from 'dayjs';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { VrnToast } from '@/base/common/components/VRNToast/VrnToast';
import { messageEvents, PushedMessage } from '@/business/message/messageEvents';
import { AliyunPushManager, type PushCustomMessage } from '@/common/service/AliyunPushManager';
import { createUserMessageModel, isMessageCenterNote, parsePushText } from '@/common/service/pushMessages';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { readTime } from '@/core/readTime';
import { sound } from '@/core/sound';
import type { AppStore } from '@/core/store/types';
import { appActionTypes } from '@/login/appActionTypes';
import { logOut } from '@/login/logOut';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { isAndroid, isiOS } from '@/platform/flags';
import { notes } from '@/platform/notes';
import { AliyunPush, type PushRecord } from '@/platform/push';

const OTHER_DEVICE = 6011;

/** One notification less on the app's icon. It keeps its number when the notification has none. */
function lowerBadge(badge: unknown): void {
  // A missing badge becomes the text "undefined", which parses to NaN and stops here. A badge of 3
  // or "3" gives 2, and 0 stays 0.
  const count = Number.parseInt(String(badge), 10);
  if (Number.isNaN(count)) return;
  const left = Math.max(count - 1, 0);
  void AliyunPushManager.getInstance().setIOSBadgeNumber(left);
  void AliyunPushManager.getInstance().syncIOSBadgeNumber(left);
}

/** What the home page does with the pushes of the stall's backend. */
export function createPushListeners(props: CallerProps, { dispatch, getState }: AppStore) {
  /** The login screen shows what is kept for it. */
  const leaveWith = (key: string, text: string) => {
    VrnToast.hidden();
    // The text is stored before the logout is dispatched, so it is there when the login screen
    // looks for it.
    notes.setText(key, text);
    dispatch(logOut());
  };

  /** Messages that nobody sees: each of them ends the login. */
  function receivePushListener({ type, code, data, phone, lastLoginTime }: PushCustomMessage): void {
    // Stands before the check of the login, so it is carried out even when nobody is logged in.
    if (type === 'OFFLINE') {
      leaveWith(appActionTypes.STORAGE_KEY_STAFF_OPERATION_CHANGED, data ?? '');
    } else if (!getState().user.isLoggedIn) {
      // The others speak to whoever is logged in.
    } else if (type === 'finishConfig') {
      Modal.showTip({
        message: '商行附加费用已被修改，请重新登录',
        confirmTitle: '确定',
        // The login goes on until the person confirms; the message alone doesn't end it.
        pressConfirm: () => dispatch(logOut()),
      });
    } else if (Number(code) === OTHER_DEVICE && String(phone) === UserInfoManager.getInstance().getPhone()) {
      // Without a time it has happened just now.
      const time = readTime(lastLoginTime) ?? dayjs();
      leaveWith(appActionTypes.STORAGE_KEY_RELOGIN, time.format('HH:mm'));
    }
  }

  async function notificationPushListener(notification: PushRecord): Promise<void> {
    if (!notification || !isMessageCenterNote(notification)) return;
    // Emitted on both platforms and before the question below, so a new message is noticed even
    // where notifications are turned off.
    deviceEvents.emit(messageEvents.ARRIVED);
    // Speech and the event for the home page are for Android with notifications enabled. On other
    // platforms the service isn't even asked.
    if (!isAndroid || !(await AliyunPush.isNotificationEnabled())) return;
    const { type } = createUserMessageModel(notification).contentModel.extras;
    if (type === 'messageCenter_repay') {
      void sound.speechRepayTip();
      deviceEvents.emit(messageEvents.PUSH_MESSAGE, { type: PushedMessage.repayment });
    } else if (type === 'messageCenter_reserveOrder') {
      void sound.speechBookingMsg();
      deviceEvents.emit(messageEvents.PUSH_MESSAGE, { type: PushedMessage.shopOrder });
    }
  }

  function onNotificationOpened(notification: PushRecord): void {
    if (!notification) return;
    const { extras, aps } = createUserMessageModel(notification).contentModel;
    // Comes before any choice of a page, so the badge goes down for every opened notification that
    // carries one, whatever its type.
    if (isiOS) lowerBadge((aps as { badge?: unknown } | undefined)?.badge);
    const tool = navigatorTool.setProps(props);
    if (extras.type === 'messageCenter_systemNotice') {
      const { id } = parsePushText(extras.data);
      // A notice without an id opens nothing, as there is no page to name.
      if (id)
        tool.push('PublicWeb', {
          title: '系统公告',
          url: `app-notice-detail?id=${encodeURIComponent(String(id))}`,
        });
    } else if (isMessageCenterNote(notification)) {
      // The page before the current one counts too, so a page opened from a buyer's isn't covered
      // either.
      const isAtBuyer = tool.currentPageIsBuyerDetail() || tool.lastPageIsBuyerDetail();
      if (!isAtBuyer && !tool.currentPageRouteNameIsEqualTo('Message')) tool.push('Message');
    }
  }

  return { receivePushListener, notificationPushListener, onNotificationOpened };
}
