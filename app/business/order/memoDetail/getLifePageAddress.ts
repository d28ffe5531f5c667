import type { MemoDetailData } from '@/core/api/memoApi';
import { appContext } from '@/core/context/appContext';
import { toQuery } from '@/core/http/addressQuery';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import { UserInfoManager } from '@/login/UserInfoManager';

/** The page that tells what has happened to a memo order. Never log it: it holds the login. */
export function getLifePageAddress({ orderNo, orderStatus }: MemoDetailData, refreshId: number): string {
  const { appBaseConfigInfo, accessToken } = appContext;
  const query = {
    refreshId,
    versionCode: appBaseConfigInfo.versionCode,
    orderNo,
    status: orderStatus ?? '',
    token: accessToken || 0,
    appType: appBaseConfigInfo.appType,
    stallId: UserInfoManager.getInstance().getStallId() || 0,
    requestType: 'memo',
  };
  return `${envBaseUrls.getStatisticsH5Host()}h5-order-life?${toQuery(query)}`;
}
