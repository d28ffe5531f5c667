import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { isAndroid } from '@/platform/flags';
import { notes } from '@/platform/notes';
import { vrnEnv } from '@/platform/vrnEnv';

/** The entry keeps its spelling: installed apps hold it. */
const consentKey = 'agreePrivacty';

/**
 * The consent that a home page asks for. It is kept for good. What depends on it starts once per page: the
 * platform's own services, the device's id, and whatever the page adds.
 */
export function useHomeConsent(startFurtherServices?: () => void) {
  const [showPrivacty, setShowPrivacty] = useState(false);
  const isStarted = useRef(false);

  const start = () => {
    if (isStarted.current) return;
    isStarted.current = true;
    if (isAndroid) vrnEnv.initAfterPrivacy();
    vrnEnv.getDeviceId((deviceId) => {
      appBaseConfigInfo.deviceId = deviceId;
    });
    startFurtherServices?.();
  };

  const begin = useEffectEvent(() => {
    if (notes.getText(consentKey) === '1') start();
    else setShowPrivacty(true);
  });
  useEffect(() => begin(), []);

  const privactyExit = (answer: 0 | 1) => {
    setShowPrivacty(false);
    if (answer === 0) return;
    notes.setText(consentKey, '1');
    start();
  };
  return { showPrivacty, privactyExit };
}
