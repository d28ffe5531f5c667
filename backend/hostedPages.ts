import { buyerPages } from './buyers/buyerPages';
import { collectionPages } from './credit/collectionPages';
import { benchPages } from './hosted/benchPages';
import { memoPages } from './memos/memoPages';
import { messagePages } from './messages/messagePages';
import { orderPages } from './orders/orderPages';
import { salePricePages } from './orders/salePricePages';
import { joinTables } from './routing';
import { shiftPages } from './shifts/shiftPages';
import { shopPages } from './shop/shopPages';
import { advertPages } from './stall/advertPages';
import { dailyPricePages } from './stall/dailyPricePages';
import { minePages } from './stall/minePages';
import { homePages } from './statistics/homePages';
import { statisticsPages } from './statistics/statisticsPages';
import { batchPages } from './stock/batchPages';
import { goodsStockPages } from './stock/goodsStockPages';
import { supplierPages } from './suppliers/supplierPages';

/** The pages of the page hosts, by their paths. A feature adds its own where the alphabet puts them. */
export const hostedPages = joinTables(
  advertPages,
  batchPages,
  benchPages,
  buyerPages,
  collectionPages,
  dailyPricePages,
  goodsStockPages,
  homePages,
  memoPages,
  messagePages,
  minePages,
  orderPages,
  salePricePages,
  shiftPages,
  shopPages,
  statisticsPages,
  supplierPages,
);
