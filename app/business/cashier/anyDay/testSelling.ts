import type { ShowResult } from '@/common/component/business/share/PicShareParams';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { ToastType } from '@/core/ToastType';
import { allGoods, findGoods } from '../../../../backend/goods/findGoods';
import type { Buyer } from '../../../../backend/records';
import { isOffered } from '../../../../backend/stock/stock';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { ShopAction } from '../cart/ShopAction';
import { openSale } from '../checkout/openSale';
import type { GatheringParams } from '../gathering/GatheringParams';
import { passTime } from './testClock';
import type { Day } from './testDay';
import { enterAmounts } from './testPayments';

const SCARCE = '草莓';
const PAID_BEFORE = '移除已收银的货品';

export type Selling = ReturnType<typeof createSelling>;

/** How a cart is filled, sent and paid for, and what the cashier notes of it. */
export function createSelling(day: Day) {
  const { roll, pick, counter, books, cashier, network, notebook, carts, till, wasTold } = day;

  /** What is at the counter when something is sent. */
  const sent = { goods: '', source: '' };
  const look = (goods = cashier.goods) => {
    const { cartId } = cashier.dispatch(openSale());
    carts.touch();
    Object.assign(sent, { goods, source: `cart ${cartId}` });
    passTime(2000);
  };
  const tell: ShowResult = (type, { orderNo, uuid, buyerUid, buyerName, amount, data }) => {
    // Only the counter numbers them.
    const buyer = buyerName?.replace(/^(临时客户)\d+$/, '$1');
    // What was added meanwhile goes with the cart, too.
    const isOpen = sent.source === `cart ${cashier.dispatch(openSale()).cartId}` && cashier.goods !== '';
    const goods = isOpen ? cashier.goods : sent.goods;
    if (type === ToastType.repayment) notebook.write(uuid, `repayment ${buyerUid}: ${amount}`);
    else if (type === ToastType.collectBasket)
      notebook.write(data?.uuid, `baskets ${data?.buyerUid}: ${amount}`);
    else if (type === ToastType.memoCreate) notebook.write(orderNo, `memo: ${sent.goods}`);
    else if (type === ToastType.returnGood) notebook.write(orderNo, `return ${buyer}: ${goods}`);
    else {
      notebook.write(orderNo, `sale ${buyer}: ${goods}`);
      till.tell(orderNo);
    }
  };
  jest.mocked(showToastOrPicShare).mockImplementation(tell);

  const someBuyer = (): Buyer => pick(books.buyers.slice(0, 6));
  const settle = (params: GatheringParams) =>
    cashier.settle(params, {
      enter: (model, inputs) => (network.isCalm ? model : enterAmounts(model, inputs, roll)),
      isCash: () => network.isCalm || roll(4) > 0,
      triesAgain: () => network.isCalm || roll(2) > 0,
      pays: (...payment) => till.enter(...payment),
      nextBuyer: () => (network.isCalm || roll(6) > 0 ? undefined : someBuyer()),
    });

  const add = () => {
    carts.touch();
    const isThere = (name: string) =>
      allGoods(books).some((goods) => goods.productName === name && isOffered(goods));
    return counter.add(pick(['苹果', '胡萝卜', '黄瓜', SCARCE].filter(isThere)), 1 + roll(4));
  };

  /** The cart was paid for before, unheard: the cashier looks the order up and takes its goods out. */
  const clearPaid = () => {
    if (!wasTold(PAID_BEFORE)) return false;
    notebook.lookUp(sent.source);
    cashier.dispatch(ShopAction.cleanShop());
    return true;
  };
  /** What the stall has run out of can't be sold, nor what its truck doesn't hold any more. */
  const takeOutMissingGoods = async () => {
    const isMissing = (line: (typeof cashier.lines)[number]) => {
      const goods = findGoods(books, line);
      return line.productName === SCARCE || !goods || !isOffered(goods);
    };
    const missing = cashier.lines.filter(isMissing);
    await cashier.dispatch(ShopAction.batchDeleteShopGoods(missing.map((line) => line.batchItemId)));
    if (cashier.goods === '') notebook.lookUp(sent.source);
  };
  const sell = async () => {
    look();
    const params = await cashier.order();
    if (params) {
      look();
      await settle(params);
    }
    if (!clearPaid() && network.isUnheard) notebook.miss(sent.source);
  };
  /** An order that was opened in the cart leaves it, whatever has become of it; the cashier looks that up. */
  const closeOrder = (orderNo: string, isPaid: boolean) => {
    if (!isPaid && isOrderEditingCart(cashier.state.shop)) cashier.dispatch(ShopAction.cleanShop());
    if (network.isUnheard) notebook.lookUp(orderNo, sent.source);
  };

  return { sent, look, tell, someBuyer, settle, add, clearPaid, takeOutMissingGoods, sell, closeOrder };
}
