import { GOODS_SALE_TYPE, PACK_KIND, STALL_SALE_METHOD } from '@/core/enums';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, type Routes } from '../call';
import { findGoods } from '../goods/findGoods';
import { changesOfOrder, soldWith } from '../stock/soldStock';
import { refuseAbnormalGoods, refuseShortGoods, saleTypeOfRule, sellerPaysOrderFee } from './cartChecks';
import { isSoldByWeight, priceCart } from './pricing';
import { salesOfGoods } from './soldLines';
import { findOpenOrder, withLineIds } from './submission';

function calculate(call: Call) {
  const books = booksOf(call);
  const stall = configuration(call);
  const ruleSaleType = saleTypeOfRule(stall);
  const cart = priceCart(call.body, ruleSaleType, sellerPaysOrderFee(stall));
  const lines = cart.calculationItemList;
  refuseAbnormalGoods(books, lines, ruleSaleType, false);
  // Nothing here tells a sale from a return, except that returned goods of the stall's own say what they had cost. A
  // supplier's goods may be coming back: whether there is enough of them to sell is told with the order.
  const taken = lines.filter(
    (line) =>
      line.returnPurchaseUnitPrice === undefined &&
      findGoods(books, line)?.saleType === STALL_SALE_METHOD.self_support,
  );
  const changed = books.orders.get(String(call.body.orderNo ?? ''));
  const undone = [...new Set([findOpenOrder(call), changed])].flatMap((order) =>
    order ? changesOfOrder(books, order) : [],
  );
  refuseShortGoods(undone, soldWith(books, taken), stall.config.weight_unit);
  return withLineIds(call, {
    ...cart,
    calculationItemList: lines.map((line) => {
      const goods = findGoods(books, line);
      return { ...line, productId: goods?.productId, unitName: line.numberUnit ?? goods?.numberUnit };
    }),
  });
}

/** What the buyer paid last for the goods, and by which measure. */
function lastUnitPrice(call: Call) {
  const [buyerId, batchItemId] = call.segments.map(Number);
  const books = booksOf(call);
  const ruleSaleType = saleTypeOfRule(configuration(call));
  const sold = salesOfGoods(books, batchItemId, call.query.unitKey).findLast(
    ({ order }) => order.buyerUid === buyerId,
  )?.line;
  const { byWeight, byNumber } = GOODS_SALE_TYPE;
  if (sold) {
    return {
      unitPrice: sold.unitPrice,
      goodsSaleType: isSoldByWeight(sold, ruleSaleType) ? byWeight : byNumber,
    };
  }
  const packKind = findGoods(books, { batchItemId })?.packKind;
  const isCounted = packKind === PACK_KIND.ding_zhuang || packKind === PACK_KIND.chai_bao;
  return { unitPrice: null, goodsSaleType: isCounted ? byNumber : byWeight };
}

export const pricingRoutes: Routes = {
  'POST saas cashier/calculate': { right: Permission.PERMISSION_HOME_CASH, answer: calculate },
  'GET saas cashier/product/lastUnitPrice/*': {
    right: Permission.PERMISSION_HOME_CASH,
    answer: lastUnitPrice,
  },
};
