import { useState } from 'react';
import { notes } from '@/platform/notes';

/** Of the device, whoever is logged in. */
const RECOMMEND_VRN_BADGE_KEY = 'RECOMMEND_VRN_BADGE_KEY';

const OPENED = 'true';

/** The dot beside the recommendation, until somebody has opened it on this device. */
export function useRecommendDot(): { isShown: boolean; clear: () => void } {
  // Where nobody can read whether it was opened, it would come back for ever.
  const [isShown, setIsShown] = useState(() => notes.getText(RECOMMEND_VRN_BADGE_KEY, OPENED) !== OPENED);
  const clear = () => {
    if (!isShown) return;
    notes.setText(RECOMMEND_VRN_BADGE_KEY, OPENED);
    setIsShown(false);
  };
  return { isShown, clear };
}
