import { useState } from 'react';
import { notes } from '@/platform/notes';

/** Of the device, whoever is logged in. */
const RECOMMEND_VRN_BADGE_KEY = 'RECOMMEND_VRN_BADGE_KEY';

/** The dot beside the recommendation, until somebody has opened it on this device. */
export function useRecommendDot(): { isShown: boolean; clear: () => void } {
  const [isShown, setIsShown] = useState(() => notes.getText(RECOMMEND_VRN_BADGE_KEY) !== 'true');
  const clear = () => {
    if (!isShown) return;
    notes.setText(RECOMMEND_VRN_BADGE_KEY, 'true');
    setIsShown(false);
  };
  return { isShown, clear };
}
