import { useEffect, useState } from 'react';
import { AliyunPushManager } from '@/common/service/AliyunPushManager';
import { appContext } from '@/core/context/appContext';
import { useAppStore } from '@/core/store/hooks';
import { deviceEvents } from '@/platform/deviceEvents';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { createPushListeners } from './createPushListeners';
import { getPushAliases } from './getPushAliases';

const manager = AliyunPushManager.getInstance();

const setAlias = () => void manager.setAlias(getPushAliases());

/** Makes the home page the receiver of pushes. It returns the start, which waits for the person's consent. */
export function usePushes({ navigation }: HomeBodyProps): () => void {
  const store = useAppStore();
  const [isStarted, setIsStarted] = useState(false);

  useEffect(() => {
    if (!isStarted) return;
    setAlias();
    void manager.getDeviceId();
    const listeners = createPushListeners({ navigation }, store);
    manager.addReceiveCustomMsgListener(listeners.receivePushListener);
    manager.addNotificationListener(listeners.notificationPushListener);
    manager.addNotificationOpenedCallback(listeners.onNotificationOpened);
    const stallSwitch = deviceEvents.addListener('SWITCH_STALL_NOTICE', setAlias);
    return () => {
      stallSwitch.remove();
      manager.removePushCallback();
      // Also after a change to a stall of the smallest edition, where nothing answers them.
      void manager.removeAlias();
    };
  }, [isStarted, navigation, store]);

  return () => {
    if (appContext.accessToken) void manager.loadJs(() => setIsStarted(true));
    else void manager.loadJs(() => manager.removeAlias());
  };
}
