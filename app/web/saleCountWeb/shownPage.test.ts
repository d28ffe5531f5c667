/*
 * Pins down the exact addresses that `getShownPage` and `getLoadedAddress` build together, and the
 * change between a sold-out batch and its settlement sheet. The environment and the login are set
 * first, because both go into the address.
 */
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { setAccessToken } from '@/core/context/appContext';
import { BatchSaleStatusType } from '../BatchSaleStatusType';
import {
  cancelSettlement,
  getLoadedAddress,
  getShownPage,
  type SaleCountWebParams,
  settle,
} from './shownPage';

const { onSale, sellOut, settlement } = BatchSaleStatusType;
const host = 'https://statistics.example.invalid/';
/**
 * The order for pages that are neither on sale nor sold out; those two put `openType` first and
 * the token second.
 */
const tail = '&token=secret&appType=INTEGRATIONAPP&versionCode=1&openType=app';

beforeAll(() => {
  appBaseConfigInfo.envName = 'portal';
  setAccessToken('secret', 1, 102);
});

// The parameters' order counts, as whole strings are compared. `hiddenShareButton` appears twice:
// as it was given, and reversed in `showShareButton`. A `saleType` of 0 is kept, and the unknown
// member `own` follows the known ones.
it.each<[Partial<SaleCountWebParams>, string]>([
  [
    { url: 'app-batch-saleout', type: sellOut, hiddenShareButton: true },
    'app-batch-saleout?sn=7&hiddenShareButton=true&openType=app&token=secret&versionCode=1&appType=INTEGRATIONAPP&showShareButton=false',
  ],
  [
    { url: 'app-batch-sale', type: onSale },
    'app-batch-sale?sn=7&openType=app&token=secret&versionCode=1&appType=INTEGRATIONAPP&showShareButton=true',
  ],
  [{ url: 'app-batch-sale', type: settlement }, `app-batch-sale?sn=7${tail}`],
  [
    { url: 'app-classes-income-and-expend', paramsUrl: '&payType=1', batchId: 5, saleType: 0, own: 'a' },
    `app-classes-income-and-expend?sn=7&payType=1&batchId=5&saleType=0&own=a${tail}&showShareButton=true`,
  ],
])('opened with %j the page is %s', (params, expected) => {
  const page = getShownPage({ title: '批次', url: '', sn: 7, ...params });
  expect(getLoadedAddress(page, params.hiddenShareButton)).toBe(host + expected);
});

it('a settlement turns the sold-out batch into its sheet and back, and leaves other pages', () => {
  const soldOut = getShownPage({ title: '批次', url: 'app-batch-saleout', sn: 7, type: sellOut });
  const sheet = settle(soldOut);
  expect(sheet).toEqual({
    title: '批次明细单',
    url: 'pos-settle-share',
    type: settlement,
    address: `${host}pos-settle-share?sn=7`,
  });
  // Only the title differs after the round trip, since `cancelSettlement` sets a fixed one and
  // doesn't remember the old.
  expect(sheet && cancelSettlement(sheet)).toEqual({ ...soldOut, title: '批次销售详情' });
  expect(settle(getShownPage({ title: '', url: 'app-batch-sale', sn: 7 }))).toBeUndefined();
});
