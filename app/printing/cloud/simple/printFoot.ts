import { appContext } from '@/core/context/appContext';
import { getAppName } from '@/platform/brand';
import type { PhoneReceipt } from './PhoneReceipt';

/** Below every receipt on a printer of the phone. */
export const printFoot = (receipt: PhoneReceipt): PhoneReceipt =>
  receipt
    .feed()
    .text(`${getAppName()}让农批生意更简单`, { align: 'center' })
    .feed()
    .text(appContext.appBaseConfigInfo.versionName, { align: 'center' });
