import { img } from '@/common/resources/images';
import { createToast } from './Toast';

/** Messages for hands that type on: they leave sooner than the usual ones. */
export const ShortToast = createToast({
  duration: 1500,
  icons: { success: img.whiteConfirmImg, warning: img.warnPng, error: img.iconCloseWhite },
});
