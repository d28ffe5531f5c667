import { Toast } from '@/base/common/components/VRNToast/Toast';
import { VrnToast } from '@/base/common/components/VRNToast/VrnToast';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { CashType } from '@/core/CashType';
import { ORDER_TYPE } from '@/core/constants';
import { STALL_SALE_TYPE } from '@/core/enums';
import { executeOnceDecorator } from '@/core/executeOnce';
import { RefusalCode } from '@/core/http/RefusalCode';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import type { AppDispatch, RootState } from '@/core/store/types';
import { ToastType } from '@/core/ToastType';
import type { IdempotentTokenProps } from '@/core/withIdempotentToken';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { ShopDataHandle } from '../cart/ShopDataHandle';
import { CashAction } from '../checkout/CashAction';
import { type OrderCallback, settledOrderOf } from '../checkout/createCashOrder';
import { openSale } from '../checkout/openSale';
import { showSaleResult } from '../checkout/showSaleResult';
import { showMissingBatches, showStockLess, showZeroInputDialog } from './cartDialogs';
import { cartModeOf, checkoutKindOf } from './cartMode';
import { leaveCart } from './leaveCart';
import { ShopCardPopType } from './ShopCardPopType';
import { SubmissionGate } from './SubmissionGate';
import { CHOOSE_SALE_MANAGER } from './saleManagers';

/** The screen holds one token for its whole life, so that a repeated submission is known as such. */
type Tokens = Pick<IdempotentTokenProps, 'idempotentToken' | 'getIdempotentToken'>;

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ShopCar: CartParams;
  }
}

interface CartParams {
  /** The kind of checkout that an order was opened for. */
  cashType?: CashType;
}

export type CartPage = PageProps<CartParams>;

/** Checks the open cart and makes an order or a memo order of it. */
export class CartSubmission {
  private readonly gate = new SubmissionGate();

  constructor(
    private readonly dispatch: AppDispatch,
    private readonly page: CartPage,
  ) {}

  /** 下单 and 退货. */
  @executeOnceDecorator(1000)
  async orderCreate(tokens: Tokens): Promise<void> {
    if (!this.isOnTop()) return;
    if (!this.checkBatchInfo() || !this.checkChooseSaleManager()) return;
    const submit = () => this.cash(tokens);
    const emptyValues = configManager.getCheckOrderZeroItem()
      ? await ShopDataHandle.fetch.fetchValueEmptyList(this.state.shop.contentMap)
      : [];
    if (emptyValues.length > 0) showZeroInputDialog(emptyValues, submit);
    else submit();
  }

  /** 开码单. */
  @executeOnceDecorator(1000)
  memoCreate(tokens: Tokens): void {
    if (this.isOnTop()) this.fnCreateMemo(tokens);
  }

  private get state(): RootState {
    return this.dispatch((_, getState) => getState());
  }

  /**
   * The cashier may have gone on to another page while the answer was on its way. A page that slides in or away moves its
   * buttons under the second thumb, too: what it meets there wasn't meant.
   */
  private isOnTop(): boolean {
    return this.page.navigation.isFocused();
  }

  /** Nobody types the next goods into a dialog about the last cart. */
  private tellOfShortage(reply: { msg: string }): void {
    if (this.isOnTop()) showStockLess(reply);
    else Toast.show(`库存不足，无法售卖：${reply.msg}`);
  }

  private cash(tokens: Tokens, token = tokens.idempotentToken): void {
    if (!token) {
      tokens.getIdempotentToken((fetched) => this.cash(tokens, fetched));
      return;
    }
    const leave = this.gate.enter();
    if (!leave) return;
    const type = checkoutKindOf(this.state.shop, this.page.route.params?.cashType);
    const sale = this.dispatch(openSale());
    const onAnswer: OrderCallback = (isReady, reply) => {
      leave();
      const settled = settledOrderOf(reply);
      if (isReady && this.isOnTop()) this.goCashPage(type);
      else if (reply.code === RefusalCode.STOCK_SHORT) this.tellOfShortage(reply);
      else if (settled) {
        const end = type === CashType.returnGood ? CashAction.returnGoodSuccess : CashAction.gatheringSuccess;
        const result = { ...settled, speechAmount: settled.orderSaleAmount ?? 0 };
        this.dispatch(end(result, type, showSaleResult(this.page), this.page, sale));
      }
    };
    void this.dispatch(CashAction.createCashOrder(token, onAnswer));
  }

  private goCashPage(type: CashType): void {
    navigatorTool.setProps(this.page).push('Gathering', { type, callback: showSaleResult(this.page) });
  }

  private fnCreateMemo(tokens: Tokens, token = tokens.idempotentToken): void {
    if (!token) {
      tokens.getIdempotentToken((fetched) => this.fnCreateMemo(tokens, fetched));
      return;
    }
    if (!this.checkBatchInfo() || !this.checkChooseSaleManager()) return;
    const leave = this.gate.enter();
    if (!leave) return;
    const isEdit = cartModeOf(this.state.shop) === 'memoEdit';
    const { buyerName } = this.state.cash.buyer;
    void this.dispatch(
      CashAction.memoCreate(token, (orderNo, orderSaleAmount, reply) => {
        leave();
        if (reply?.code === RefusalCode.STOCK_SHORT) this.tellOfShortage(reply);
        if (reply?.code !== 200 || !orderNo) return;
        const amount = orderSaleAmount ?? 0;
        const goToMemo = () => this.goMemoDetail(orderNo);
        this.memoCreated();
        if (isEdit) VrnToast.showTip(ToastType.memoCreate, amount, goToMemo);
        else {
          const params = { amount, orderNo, orderSaleAmount: amount, buyerName };
          showToastOrPicShare(ToastType.memoCreate, params, goToMemo);
        }
      }),
    );
  }

  private memoCreated(): void {
    this.dispatch(leaveCart(this.page, ShopCardPopType.createMemo));
  }

  private goMemoDetail(orderNo: string): void {
    navigatorTool.setProps(this.page).push('OrderDetailForCode', { p: orderNo });
  }

  /** Booked goods are delivered out of batches that are named when the order is made. */
  private checkBatchInfo(): boolean {
    const { orderType, contentMap } = this.state.shop;
    const sellsWithoutBatches =
      UserInfoManager.getInstance().getStallSaleType() === STALL_SALE_TYPE.self_support_goods;
    if (sellsWithoutBatches || orderType !== ORDER_TYPE.booking) return true;
    const lines = ShopDataHandle.fetch.getEmptyBatchGoodsList(contentMap);
    if (lines.length > 0) showMissingBatches(lines);
    return lines.length === 0;
  }

  private checkChooseSaleManager(): boolean {
    const isMissing = configManager.getSalesManagerIsMust() && !this.state.cash.saleManager;
    if (isMissing) deviceEvents.emit(CHOOSE_SALE_MANAGER);
    return !isMissing;
  }
}
