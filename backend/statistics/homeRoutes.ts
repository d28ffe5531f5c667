/*
 * Ties the requests for home page figures to the functions that work them out. The stall's main
 * figures and its trend need the data center right, while the personal ones are open to everybody
 * and go by the person of the session. The two small counts are taken from the books when asked
 * for.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Routes } from '../call';
import { openShopOrders } from '../shop/shop';
import { stallFigures, trend } from './homeFigures';
import { ownFigures, shiftFigures } from './personFigures';

export const homeRoutes: Routes = {
  'GET saas index': { right: Permission.PERMISSION_DATA_CENTER, answer: stallFigures },
  'GET saas index/trend': { right: Permission.PERMISSION_DATA_CENTER, answer: trend },
  'GET saas index/saler': { right: 'everybody', answer: ownFigures },
  'GET saas index/supplier': { right: 'everybody', answer: ownFigures },
  'GET saas index/sellGoods': { right: 'everybody', answer: shiftFigures },
  'GET main vrnStat/data/duty/v410/workStat': { right: 'everybody', answer: shiftFigures },
  'GET saas index/pendingReserveOrderCount': {
    right: Permission.PERMISSION_MYSHOP,
    answer: (call) => openShopOrders(booksOf(call)).length,
  },
  'GET main vrnOrder/memo/memoTotalCount': { right: 'everybody', answer: (call) => booksOf(call).memos.size },
};
