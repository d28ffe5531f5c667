import { Platform } from 'react-native';
import { safeArea } from '../common/style/safeArea';
import { screenMetrics } from '../common/style/screenMetrics';
import { appContext } from '../core/context/appContext';
import { configManager } from '../login/config/configManager';
import { getPermissionList } from '../login/permissions/heldPermissionCodes';
import { UserInfoManager } from '../login/UserInfoManager';
import { getAppIsBellquin } from '../platform/brand';
import { isiOS } from '../platform/flags';
import { isOnPageHost } from './pageHosts';

const getHeaderHeight = (): number =>
  isiOS ? 45 * screenMetrics.unitHeight + 30 : safeArea.top + 95 * screenMetrics.unitHeight;

/** The name that the stall has given to a fee, while it takes the fee. */
function feeName(param: string, key: string): Record<string, string> {
  const { enable, showName = '' } = configManager.customFreeConfigWithKey(key);
  return enable ? { [param]: encodeURIComponent(showName) } : {};
}

/** What every hosted page is told in its address, in this order. */
function getH5UrlParams() {
  const user = UserInfoManager.getInstance();
  const financeItem = (key: string) => configManager.customFreeConfigWithKey(key);
  const orderFee = configManager.getChargeOrderFreeName();
  return {
    accessToken: user.getAccessToken(),
    token: user.getAccessToken(),
    statusBarHeight: getHeaderHeight(),
    saleType: user.getStallSaleType(),
    appType: appContext.appBaseConfigInfo.appType,
    versionCode: appContext.appBaseConfigInfo.versionCode,
    stallId: user.getStallId(),
    userType: user.getStallType(),
    loginPersonId: user.getPersonId(),
    stallName: encodeURIComponent(user.getStallName()),
    PlatformVersion: Platform.Version,
    OS: isiOS ? 'ios' : 'android',
    phone: user.getPhone(),
    businessHours: user.getBusinessHours(),
    weightUnit: configManager.getWeightUnit(),
    defaultPayMethod: configManager.getDefaultPayMethod(),
    enableBasket: configManager.getEnableBasket(),
    enableRefund: configManager.getEnableRefund(),
    disableHandAcc: configManager.getDisableHandAcc(),
    ...feeName('tradeFeeName', 'tradeFee'),
    ...feeName('billFeeName', 'billFee'),
    ...feeName('packFeeName', 'packFee'),
    financeProductSale: encodeURIComponent(String(financeItem('financeProductSale').desc)),
    financeProductSaleCode: financeItem('financeProductSale').code,
    financeGoodsAmountRate: encodeURIComponent(String(financeItem('financeGoodsAmountRate').desc)),
    financeGoodsAmountRateCode: financeItem('financeGoodsAmountRate').code,
    weightTonnage: configManager.getWeightTonnage(),
    enableUpdateSettlementAveragePrice: configManager.getEnableUpdateSettlementAveragePrice(),
    customReturnOrder: configManager.getCustomReturnOrder(),
    oldBatchProfit: configManager.getOldBatchProfit(),
    basicShowReport: configManager.getBasicShowReport(),
    showMemoStatReport: configManager.showMemoStatReport(),
    nonFixedProductSupportPackWeight: configManager.getNonFixedProductSupportPackWeight(),
    chargeOrderFeeTitle: encodeURIComponent(orderFee.chargeOrderFeeTitle),
    enableChargeOrderFee: orderFee.enableChargeOrderFee,
    chargeOrderFeeProvideByBuyer: orderFee.chargeOrderFeeProvideByBuyer,
    permissionCodeList: getPermissionList(),
    roles: user.getRoles(),
    businessType: appContext.stallInfo.businessType,
    hideHistoryOrderDetail: configManager.getHideHistoryOrderDetail(),
    financeOutComeCode: financeItem('financeOutComeCode').code,
    financeInComeCode: financeItem('financeInComeCode').code,
    appBrand: getAppIsBellquin() ? 'bellquin' : 'varno',
    stallSaveOpeningInventory: configManager.hasStallSaveOpeningInventory(),
  };
}

export type H5UrlParams = ReturnType<typeof getH5UrlParams>;

/** Only for pages of the app's page hosts. */
const secrets: readonly string[] = ['accessToken', 'token'] satisfies (keyof H5UrlParams)[];

const holds = (address: string, key: string) =>
  address.includes(`${key}=`) || (key === 'token' && address.includes('accessToken='));

/** Some phones would encode an address with other characters once more as a whole. */
const encodeRest = (address: string) =>
  address.replace(/[\uD800-\uDFFF]/gu, '').replace(/[^!#-;=?-[\]_a-z~]+/gu, encodeURIComponent);

/**
 * The address that is loaded for a host screen's own one, which holds a "?" already. What the screen has said itself
 * stays. Never log it: it holds the login.
 */
export function getPageAddress(address: string): string {
  const told = Object.entries(getH5UrlParams()).filter(([key]) => !holds(address, key));
  const tell = (params: typeof told) =>
    encodeRest(address + params.map(([key, value]) => `&${key}=${value}`).join(''));
  // Encoding can change where an address leads: the host before a "\@" becomes a user's name.
  const loaded = tell(told);
  return isOnPageHost(loaded) ? loaded : tell(told.filter(([key]) => !secrets.includes(key)));
}
