/*
 * Connects the home page to the push service and ties the device to the logged-in person. The
 * returned start loads the service first: with an access token it then sets the aliases and
 * registers the listeners, without one it removes the alias. A ref tells the late callback whether
 * the page is still mounted, and unmounting takes the listeners away again.
 */
import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { AliyunPushManager } from '../../common/service/AliyunPushManager';
import { appContext } from '../../core/context/appContext';
import type { CallerProps } from '../../core/navigation/navigatorTool';
import type { AppStore } from '../../core/store/types';
import { UserInfoManager } from '../../login/UserInfoManager';
import { deviceEvents } from '../../platform/deviceEvents';
import { createPushListeners } from './createPushListeners';

const manager = AliyunPushManager.getInstance();

/** By these the backend addresses the person in this stall, and all owners. */
function setAlias(): void {
  // Read at each call, so a stall switch sets aliases from the ids of that moment. Stall 12 and
  // person 7 give 12_7_messageCenter, 12_7finish_config and 12_7_OFFLINE; the second has no
  // underscore after the person.
  const user = UserInfoManager.getInstance();
  const person = `${user.getStallId()}_${user.getPersonId()}`;
  const aliases = [`${person}_messageCenter`, `${person}finish_config`, `${person}_OFFLINE`];
  const isOwner = user.getRoles().some((role) => role === 'stall_owner' || role === 'free_role');
  void manager.setAlias(isOwner ? [...aliases, 'messageCenterStallOwner'] : aliases);
}

/** Makes the home page the receiver of pushes. It returns the start, which waits for the person's consent. */
export function usePushes(props: CallerProps): () => void {
  const store = useStore() as AppStore;
  const isOpen = useRef(false);

  useEffect(() => {
    isOpen.current = true;
    const stallSwitch = deviceEvents.addListener('SWITCH_STALL_NOTICE', setAlias);
    return () => {
      isOpen.current = false;
      stallSwitch.remove();
      manager.removePushCallback();
    };
  }, []);

  const listen = () => {
    // The service may answer after a logout.
    if (!isOpen.current) return;
    setAlias();
    void manager.getDeviceId();
    const listeners = createPushListeners(props, store);
    manager.addReceiveCustomMsgListener(listeners.receivePushListener);
    manager.addNotificationListener(listeners.notificationPushListener);
    manager.addNotificationOpenedCallback(listeners.onNotificationOpened);
  };

  // The token is looked up when the start runs, not when the page renders.
  return () => {
    if (appContext.accessToken) void manager.loadJs(listen);
    else void manager.loadJs(() => manager.removeAlias());
  };
}
