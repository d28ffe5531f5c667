import { appContext } from '@/core/context/appContext';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import { BatchSaleStatusType } from '../BatchSaleStatusType';
import { textOf } from '../H5BridgeMessage';
import { batchSaleDetailWebPath, batchSaleOutDetailWebPath, settleSaleDetailWebPath } from './pagePaths';

export interface SaleCountWebParams {
  title: string;
  /** A path on the statistics page host. */
  url: string;
  /** Of the batch or the shift. */
  sn?: string | number;
  /** A `BatchSaleStatusType`. */
  type?: number;
  /** Stands in the address as it is: "&payType=1". */
  paramsUrl?: string;
  batchId?: string | number;
  saleType?: string | number;
  hiddenShareButton?: boolean;
  /** Loads the page afresh whenever the screen is shown again. */
  autoRefresh?: boolean;
  /** Everything else goes into the address. */
  [param: string]: unknown;
}

/** What the screen shows. A settlement turns a sold-out batch into its settlement sheet, and back. */
export interface ShownPage {
  title: string;
  url: string;
  type?: number;
  /** Without what the app tells of itself. */
  address: string;
}

const given = (key: string, value: unknown) => (textOf(value) ? `&${key}=${value}` : '');

export function getShownPage(params: SaleCountWebParams): ShownPage {
  const { title, url, sn, type, paramsUrl = '', batchId, saleType, ...others } = params;
  const query = Object.entries(others).map(([key, value]) => `&${key}=${value}`);
  const address = [
    `${envBaseUrls.getStatisticsH5Host()}${url}?sn=${sn}${paramsUrl}`,
    given('batchId', batchId),
    given('saleType', saleType),
    ...query,
  ].join('');
  return { title, url, type, address };
}

const isSoldOut = ({ address }: ShownPage) => address.includes(batchSaleOutDetailWebPath);

/** The settlement sheet of a sold-out batch; nothing for other pages, which hear of the settlement, too. */
export const settle = (page: ShownPage): ShownPage | undefined =>
  isSoldOut(page)
    ? {
        title: '批次明细单',
        url: settleSaleDetailWebPath,
        type: BatchSaleStatusType.settlement,
        address: page.address.replace(batchSaleOutDetailWebPath, settleSaleDetailWebPath),
      }
    : undefined;

export const cancelSettlement = ({ address }: ShownPage): ShownPage => ({
  title: '批次销售详情',
  url: batchSaleOutDetailWebPath,
  type: BatchSaleStatusType.sellOut,
  address: address.replace(settleSaleDetailWebPath, batchSaleOutDetailWebPath),
});

/** The whole address for the web view. It holds the login. */
export function getLoadedAddress({ address, url, type }: ShownPage, hiddenShareButton = false): string {
  const { accessToken, appBaseConfigInfo } = appContext;
  const { versionCode, appType } = appBaseConfigInfo;
  const showShareButton = `&showShareButton=${!hiddenShareButton}`;
  if (type === BatchSaleStatusType.onSale || type === BatchSaleStatusType.sellOut) {
    return `${address}&openType=app&token=${accessToken}&versionCode=${versionCode}&appType=${appType}${showShareButton}`;
  }
  const isSoldPageOfSettlement = type === BatchSaleStatusType.settlement && url === batchSaleDetailWebPath;
  const tail = `&token=${accessToken}&appType=${appType}&versionCode=${versionCode}&openType=app`;
  return address + tail + (isSoldPageOfSettlement ? '' : showShareButton);
}
