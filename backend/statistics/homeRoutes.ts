import { booksOf, type Routes } from '../call';
import { openShopOrders } from '../shop/shop';
import { stallFigures, trend } from './homeFigures';
import { ownFigures, shiftFigures } from './personFigures';

export const homeRoutes: Routes = {
  'GET saas index': { answer: stallFigures },
  'GET saas index/trend': { answer: trend },
  'GET saas index/saler': { answer: ownFigures },
  'GET saas index/supplier': { answer: ownFigures },
  'GET saas index/sellGoods': { answer: shiftFigures },
  'GET main vrnStat/data/duty/v410/workStat': { answer: shiftFigures },
  'GET saas index/pendingReserveOrderCount': { answer: (call) => openShopOrders(booksOf(call)).length },
  'GET main vrnOrder/memo/memoTotalCount': { answer: (call) => booksOf(call).memos.size },
};
