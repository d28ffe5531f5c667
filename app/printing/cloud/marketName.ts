import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';

/** Nothing when the stall hides it on receipts. */
export const getPrintedMarketName = (): string | undefined =>
  (configManager.getEnablePrintMarket() && UserInfoManager.getInstance().getMarketName()) || undefined;
