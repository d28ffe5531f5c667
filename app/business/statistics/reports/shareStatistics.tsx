import { drawPicture } from '@/common/component/display/drawPicture';
import { shareWxMiniProgramWithImg } from '@/common/service/WeChatShare';
import { originIdMap } from '@/core/constants';
import { encryptString } from '@/core/http/encryption';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { StatisticsShareCard } from './StatisticsShareCard';
import { describePeriod, type SharedPeriod } from './sharedPeriod';

/** Where the mini program finds the summary. */
function getSharedPath({ startDate, endDate }: SharedPeriod): string {
  const user = UserInfoManager.getInstance();
  const params = {
    stallId: user.getStallId(),
    startDate,
    endDate,
    saleType: user.getStallSaleType(),
    oldBatchProfit: String(configManager.getOldBatchProfit()),
    chargeOrderFeeTitle: encodeURIComponent(configManager.getChargeOrderFreeName().chargeOrderFeeTitle),
  };
  return `pages/order/shareSaleStatistic/index?_params_=${encryptString(JSON.stringify(params))}`;
}

/** Hands the business summary of a period to a chat. */
export async function shareStatistics(period: SharedPeriod): Promise<void> {
  const stallName = UserInfoManager.getInstance().getStallName();
  const picture = await drawPicture(
    <StatisticsShareCard stallName={stallName} period={describePeriod(period)} />,
    { format: 'png', base64: true },
  );
  if (!picture) return;
  await shareWxMiniProgramWithImg(
    originIdMap.STALL,
    `${stallName}的经营总表`,
    getSharedPath(period),
    picture,
  );
}
