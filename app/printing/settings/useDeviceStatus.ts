import { useEffect, useState } from 'react';

const CHECK_INTERVAL = 2000;

/**
 * Whether the saved device is connected. It tells nobody when it is lost or back, so it is asked all the time; but not
 * while another one is chosen, which would answer for it.
 */
export function useDeviceStatus(getStatus: () => Promise<boolean>): {
  isConnected: boolean;
  duringChoice: (choice: Promise<void>) => Promise<void>;
} {
  const [isConnected, setIsConnected] = useState(true);
  const [isChoosing, setIsChoosing] = useState(false);

  useEffect(() => {
    if (isChoosing) return;
    let isWatching = true;
    const check = async () => {
      const answer = await getStatus();
      if (isWatching) setIsConnected(answer);
    };
    void check();
    const timer = setInterval(check, CHECK_INTERVAL);
    return () => {
      isWatching = false;
      clearInterval(timer);
    };
  }, [getStatus, isChoosing]);

  const duringChoice = async (choice: Promise<void>) => {
    setIsChoosing(true);
    await choice;
    setIsChoosing(false);
  };
  return { isConnected, duringChoice };
}
