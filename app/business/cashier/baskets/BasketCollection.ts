/*
 * Books the baskets that a buyer brings back, then prints or shares the result and leaves the
 * screen. A send passes through bookOnce, which calls back once the booking is known, and that
 * callback closes the collection for good and finishes the screen. Two flags guard this: one
 * blocks keys and leaving during a request, the other blocks further sends after success. One
 * instance has to serve the screen for as long as it is open.
 */
import { isPrintLeftToCard } from '@/common/component/business/share/resultRules';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { apiService } from '@/core/api/apiService';
import type { BasketPrintData } from '@/core/api/printRecords';
import type { Maybe } from '@/core/api/types';
import { CashType } from '@/core/CashType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { bookOnce } from '@/core/once/bookOnce';
import type { AppDispatch, AppThunk } from '@/core/store/types';
import { ToastType } from '@/core/ToastType';
import { PrinterType } from '@/printing/PrinterType';
import { startPrinter } from '@/printing/startPrinter';
import { CashAction } from '../checkout/CashAction';
import { basketsOf, whileWaiting } from '../checkout/checkoutRequests';
import type { BasketBuyer } from './BasketAccount';
import type { CollectionParams } from './collectKeys';
import type { ReturnBasketPage } from './ReturnBasketParams';

function print(record: BasketPrintData): void {
  const uuid = record.uuid ?? undefined;
  if (!isPrintLeftToCard(ToastType.collectBasket))
    startPrinter(uuid, { ...record, uuid }, PrinterType.buyer_collect_basket, true);
}

/** Chosen once more, the cart's buyer gets the new credit figures. */
const refreshCartBuyer =
  ({ buyerId, buyerName }: BasketBuyer): AppThunk =>
  (dispatch, getState) => {
    const { buyer } = getState().cash;
    // The temporary buyer has no credit to refresh, and a cart that belongs to somebody else must
    // keep its buyer.
    if (buyerId > 0 && buyerId === buyer.buyerId) {
      void dispatch(CashAction.changeBuyer(buyerName, buyerId, CashType.cash, buyer.mainBuyerName));
    }
  };

/** Sends what the screen has collected, one request at a time, and ends the screen. */
export class BasketCollection {
  /** A request is on its way: no key counts, and nobody leaves. */
  isUnderWay = false;
  /** Booked. */
  private isOver = false;
  /**
   * Fixed for the life of the instance, so that a repeat after a lost answer is recognised as the
   * same form.
   */
  private readonly formId = Date.now();

  constructor(
    private readonly page: ReturnBasketPage,
    private readonly dispatch: AppDispatch,
  ) {}

  async send(params: CollectionParams, buyer: BasketBuyer): Promise<void> {
    if (this.isUnderWay || this.isOver) return;
    // Set before the first await, so a second press in the same moment already finds it.
    this.isUnderWay = true;
    const { refundAmount, refundPayMethod, prestoreAmount, replenishCreateTime } = params;
    await whileWaiting(() =>
      bookOnce<Maybe<BasketPrintData>>({
        kind: 'baskets',
        // The next one without an account is somebody else.
        of: buyer.buyerId || this.formId,
        id: this.formId,
        entered: {
          ...basketsOf(params),
          refundAmount,
          refundPayMethod,
          prestoreAmount,
          replenishCreateTime,
        },
        send: (token) => apiService.recycleBasketFetch(params, token),
        unheard: `“${buyer.buyerName}”有一次收筐提交后未收到回复，可能已入账，请到还款记录核对，以免漏记或重复`,
        toCheck: (record) =>
          `几次提交只入账了一次收筐：${record?.totalBasketAmount || 0}元。\n此前未收到回复，请与收到的筐核对。\n如果这是另一次收筐，请重新录入`,
        tell: (record) => {
          // Marked before the screen is finished: the flag for the running request is cleared
          // later, and from then on only this one stops another send.
          this.isOver = true;
          this.finish(record ?? {}, buyer);
        },
      }),
    );
    // Also reached when no answer came. The screen is then free for another try or for leaving.
    this.isUnderWay = false;
  }

  /** Closes the page, unless an answer is awaited. */
  readonly goBack = (): void => {
    if (!this.isUnderWay) navigatorTool.close(this.page);
  };

  private finish(record: BasketPrintData, buyer: BasketBuyer): void {
    print(record);
    showToastOrPicShare(ToastType.collectBasket, {
      data: record,
      amount: record.totalBasketAmount ?? 0,
      buyerName: buyer.buyerName,
    });
    // From the cart only this page goes, and a notification above it stays. The other way,
    // BuyerManage, BuyerDetail, PublicWeb, ReturnBasket and Message become BuyerManage,
    // BuyerDetail and Message.
    if (this.page.route.params.from === 'CashHome') {
      navigatorTool.close(this.page);
      this.dispatch(refreshCartBuyer(buyer));
    } else {
      // For whoever owes something, orders were chosen on a page between.
      navigatorTool.goBackTo(this.page, ['BuyerDetail']);
    }
  }
}
