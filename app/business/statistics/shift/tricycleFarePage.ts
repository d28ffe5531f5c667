import { Modal } from '@/base/common/components/VRNDialog/Modal';
import type { Id } from '@/core/api/types';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { configManager } from '@/login/config/configManager';

/** Who bears the fee on whole orders: "0" for the buyers, "1" for the stall or the supplier. */
export type FeeBearer = '0' | '1';

interface FeeScope extends CallerProps {
  startTime: number;
  endTime: number;
  handIdList: readonly Id[];
  /** Counts where there are no ids: an open shift has none. */
  employUid?: Id;
}

/** Opens the page of the fees on whole orders. */
export function tricycleFarePage(
  flag: FeeBearer,
  { navigation, startTime, endTime, handIdList, employUid }: FeeScope,
): void {
  Modal.hidden();
  const shifts = handIdList.length > 0 ? `handIdList=${handIdList.join(',')}` : `employUid=${employUid}`;
  const query = `&${shifts}&startTime=${startTime}&endTime=${endTime}&chargeFeeFromBuyer=${flag === '0'}&showTimes=false`;
  navigatorTool.setProps({ navigation }).push('PublicWeb', {
    title: `${configManager.getChargeOrderFreeName().chargeOrderFeeTitle}明细`,
    url: `h5-tricycle-fare-detail?${query}`,
  });
}
