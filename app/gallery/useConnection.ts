import { useEffect, useState } from 'react';
import { appBaseConfigInfo } from '../core/context/appBaseConfigInfo';
import { UserInfoManager } from '../login/UserInfoManager';
import { vrnEnv } from '../platform/vrnEnv';

/** Pieces that ask the backend do so in the name of whoever is logged in to the app in this browser. */
export function useConnection(): boolean {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    UserInfoManager.getInstance().fetch();
    void vrnEnv.getEnvName().then((name) => {
      appBaseConfigInfo.envName = name;
      setIsReady(true);
    });
  }, []);
  return isReady;
}
