import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { isRepayment } from '@/base/common/components/VRNKeyboard2.0/rightColumn';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { CreditShareAction } from '@/common/component/business/billShare/CreditShareAction';
import { CashType } from '@/core/CashType';
import type { ApiResult } from '@/core/http/ApiResult';
import { booksRevision } from '@/core/http/booksRevision';
import { isAnswer } from '@/core/http/isAnswer';
import { RefusalCode } from '@/core/http/RefusalCode';
import { tellOfFailure } from '@/core/http/tellOfFailure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { sound } from '@/core/sound';
import type { AppDispatch, RootState } from '@/core/store/types';
import { waitAtMost } from '@/core/waitAtMost';
import { configManager } from '@/login/config/configManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { hasFigures } from '../cart/buyerModel';
import { SHOP_ACTION_TYPES } from '../cart/state';
import type { CashierParams, RepaymentParams, ReturnGoodParams } from '../checkout/amounts/types';
import { CashAction } from '../checkout/CashAction';
import { LONGEST_LOOK_UP } from '../checkout/changeBuyer';
import {
  type CheckoutRecord,
  gatheringCashierRequest,
  gatheringRepaymentRequest,
  gatheringReturnGoodRequest,
  whileWaiting,
} from '../checkout/checkoutRequests';
import { type OrderCallback, settledOrderOf } from '../checkout/createCashOrder';
import { takeBackCounter } from '../checkout/lentCounter';
import { type OpenSale, openSale } from '../checkout/openSale';
import { updateBuyerAccount } from '../checkout/updateBuyerAccount';
import { describePayment } from './describePayment';
import { fetchDebtOfOrders } from './fetchDebtOfOrders';
import type { GatheringPage } from './GatheringParams';
import { isOverCreditLimit, leavesDebt } from './isOverCreditLimit';
import { repaymentSuccess } from './repaymentSuccess';
import { showCreditLimit } from './showCreditLimit';

/** Sends what the pay screen has settled, one request at a time, and ends the checkout. */
export class Checkout {
  /** False while a request is on its way: no pay key counts, and nobody leaves. */
  canRequest = true;
  /** Paid, or given up. The store goes on to the next cart, the page doesn't follow. */
  isOver = false;

  /** The counter as the page knew it when another page was laid over it, and how far the books had come. */
  private covered: (Pick<RootState, 'cash' | 'shop'> & { revision: number }) | undefined;

  private readonly formId = Date.now();
  /** How far the books had come when the debt was learnt that is repaid here. */
  private debtRevision = booksRevision();
  /** Whether it was learnt or agreed to here, whatever became of the look-up before. */
  private isDebtSettled = false;
  /** It was repaid without an answer. A debt without that would refuse the next try, which is the same one and tells. */
  private isUnheard = false;

  /** Once it is paid, the store doesn't know it any more. */
  private readonly memoNo: string | undefined;

  constructor(
    private readonly dispatch: AppDispatch,
    private readonly page: GatheringPage,
  ) {
    this.memoNo = this.state.cash.memoNo;
  }

  /** What the store holds now may belong to the pages above. */
  get isCovered() {
    return this.covered !== undefined;
  }

  /** Names the order that the cart changes. */
  get cartOrderNo() {
    return this.state.shop.orderNo;
  }

  /** Takes money for an order, or puts it on credit as far as the buyer may owe. */
  async cashier(params: CashierParams): Promise<void> {
    const givesCredit = leavesDebt(params);
    if (givesCredit && !(await this.lookUpLimit())) return;
    const { buyer, modifyCreditAmount } = this.state.cash;
    const proceed = () => this.cashierRequest(params);
    if (isOverCreditLimit(params, buyer, modifyCreditAmount)) {
      const { navigation } = this.page;
      showCreditLimit(proceed, (type) => CreditShareAction.showActionWithShareType(type, buyer, navigation));
    } else if (givesCredit && !hasFigures(buyer)) {
      // No stall stands still for a limit that can't be learnt.
      Modal.showConfirmModal({ message: '未能核对赊欠限额，仍要赊欠吗？', pressConfirm: proceed });
    } else await proceed();
  }

  /**
   * Asks once more what the buyer owes and may owe if that hasn't come. False when nothing may follow: a request was on
   * its way already, or the cashier is elsewhere by now.
   */
  private async lookUpLimit(): Promise<boolean> {
    if (!this.canRequest) return false;
    if (hasFigures(this.state.cash.buyer)) return true;
    const { buyerName } = this.state.cash.buyer;
    this.canRequest = false;
    await whileWaiting(() => waitAtMost(LONGEST_LOOK_UP, this.dispatch(updateBuyerAccount())));
    this.canRequest = true;
    return !this.isOver && this.isOnShow(`“${buyerName}”的订单还没有收银`);
  }

  /** Whoever is elsewhere by now reads what is left undone: the pay screen waits for him as he has left it. */
  private isOnShow(undone: string): boolean {
    const isFocused = this.page.navigation.isFocused();
    if (!isFocused) Toast.show(undone);
    return isFocused;
  }

  /** Another try for what the buyer owes, may owe and has prepaid. */
  readonly reloadBuyer = (): void => void this.dispatch(updateBuyerAccount());

  private cashierRequest(params: CashierParams): Promise<void> {
    return this.sendOnce((sale) => {
      const { type } = this.params;
      const { shop, cash } = this.state;
      sound.speech(describePayment(params));
      const sent = gatheringCashierRequest(
        { ...params, type },
        shop.remark,
        cash.idempotentToken,
        (success, record) => {
          if (success) this.endSale(record, sale);
        },
      );
      umAnalyticOnEvent(type === CashType.cashMemo ? 'major__memo-cash__click' : 'major__cash__click');
      return sent;
    });
  }

  /** `debt` is what the page showed as owed when the key was pressed: nothing is booked on an old one. */
  repayment(params: RepaymentParams, debt: number): Promise<void> {
    return this.sendOnce(async () => {
      const { buyerName } = this.state.cash.buyer;
      await whileWaiting(() => waitAtMost(LONGEST_LOOK_UP, this.followDebt()));
      if (this.isOver || !this.isOnShow(`“${buyerName}”的还款还没有提交`)) return undefined;
      if (debt !== Number(this.state.cash.creditAmount ?? 0)) return undefined;
      if (this.isDebtOld()) {
        const pressConfirm = () => {
          this.settleDebt();
          void this.repayment(params, debt);
        };
        Modal.showConfirmModal({
          message: `未能核对买家现在的欠款，仍按欠款${debt}元还款吗？`,
          pressConfirm,
        });
        return undefined;
      }
      const reply = await gatheringRepaymentRequest(this.formId, buyerName, params, (record) => {
        const result = { ...record, speechAmount: Number(record.currentRepayAmount ?? 0) };
        const { type, callback } = this.params;
        this.isOver = true;
        this.dispatch(repaymentSuccess(result, params, type, callback, this.leaveRepayment));
      });
      this.isUnheard = !isAnswer(reply);
      return reply;
    });
  }

  /** Something was booked since the debt was learnt that is repaid here, or nobody has learnt it yet. */
  private isDebtOld(): boolean {
    if (!isRepayment(this.params.type) || this.isUnheard) return false;
    const { buyer, orderNoList, isUnchecked } = this.state.cash;
    const isMissing = orderNoList ? isUnchecked === true : buyer.lookUp !== undefined;
    return (isMissing && !this.isDebtSettled) || this.debtRevision !== booksRevision();
  }

  private settleDebt(revision = booksRevision()): void {
    this.debtRevision = revision;
    this.isDebtSettled = true;
  }

  /** Something may have been booked on a page above, such as another repayment of the same buyer. */
  private async followDebt(): Promise<void> {
    if (!this.isDebtOld()) return;
    const revision = booksRevision();
    const { creditAmount, orderNoList } = this.state.cash;
    // The header tells all that he owes, also when only some orders are repaid.
    const account = this.dispatch(updateBuyerAccount());
    const owed = orderNoList ? await fetchDebtOfOrders(orderNoList) : (await account)?.creditAmount;
    if (owed === undefined || this.isCovered || this.isOver) return;
    this.settleDebt(revision);
    if (owed === Number(creditAmount ?? 0)) return;
    const data = { creditAmount: owed, orderDynamicShowAmount: owed };
    this.dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_DATA, data });
    Toast.show(`买家现欠款${owed}元，请核对还款金额`);
  }

  clickReturnGood(params: ReturnGoodParams): Promise<void> {
    return this.sendOnce((sale) =>
      gatheringReturnGoodRequest(params, this.state.cash.idempotentToken, (success, record) => {
        if (!success) return;
        const result = { ...record, speechAmount: params.speechAmount };
        const { type, callback } = this.params;
        this.isOver = true;
        this.dispatch(CashAction.returnGoodSuccess(result, type, callback, this.page, sale));
      }),
    );
  }

  goToChooseBuyer(): void {
    if (!this.canRequest || this.isOver) return;
    const { type, tag } = this.params;
    if (type === CashType.cash || type === CashType.cashMemo || type === CashType.orderChange) {
      const params = { tag: 'Gathering', reCashier: true, type, callback: this.takeSettledOrder() } as const;
      navigatorTool.setProps(this.page).push('AddBuyer', params);
    } else if (type === CashType.quickRepayment) this.leaveRepayment(tag === 'assignOrder');
    else if (type === CashType.repayment) this.leaveRepayment(false);
  }

  /** Closes the page, unless an answer is awaited. */
  readonly goBack = (): void => {
    if (this.canRequest) navigatorTool.close(this.page);
  };

  readonly cover = (): void => {
    const { cash, shop } = this.state;
    this.covered = { cash, shop, revision: booksRevision() };
  };

  /** The page is on top again. If something else was settled above it, the store has no checkout any more. */
  readonly uncover = (): void => {
    const { covered } = this;
    this.covered = undefined;
    if (!covered || this.isOver) return;
    const isLost = this.state.cash.operatorType === undefined;
    if (isLost) this.dispatch({ type: SHOP_ACTION_TYPES.SHOP_UPDATE, data: covered.shop });
    // Without a loss, too: the page learns what has changed meanwhile.
    this.dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_DATA, data: isLost ? covered.cash : {} });
    // He may be the one who has repaid, or whose order was made void.
    const hasNews = isLost || covered.revision !== booksRevision();
    if (hasNews || this.isDebtOld()) this.lookAgain();
  };

  /** What the buyer owes, may owe or has prepaid may be something else by now. */
  private lookAgain(): void {
    if (this.isDebtOld()) void this.followDebt();
    else this.reloadBuyer();
  }

  /** The page closes. What it has borrowed goes back, so that the cashier finds the counter as it was. */
  readonly leave = (): void => {
    const isPaid = this.isOver;
    this.isOver = true;
    const { type, tag } = this.params;
    this.dispatch(CashAction.cleanCashData());
    if (tag === 'OrderDetailForCode') {
      void this.dispatch(isPaid ? CashAction.cancelLocalMemo(this.memoNo) : CashAction.cancelMemo());
    } else if (!isPaid && isRepayment(type) && !configManager.getIsShouJiJiJianBan()) {
      this.dispatch(takeBackCounter());
    }
  };

  private get params() {
    return this.page.route.params;
  }

  private get state(): RootState {
    return this.dispatch((_, getState) => getState());
  }

  /**
   * A second tap must not send a second request, even if it comes before a redraw. Nor may a thumb that comes down when the
   * list of buyers has just been opened: whoever is chosen there would get the next cart.
   */
  private async sendOnce(send: (sale: OpenSale) => Promise<ApiResult<unknown> | undefined>): Promise<void> {
    if (!this.canRequest || this.isOver || !this.page.navigation.isFocused()) return;
    this.canRequest = false;
    try {
      const reply = await send(this.dispatch(openSale()));
      // On another phone he may have spent the balance that is offered here.
      if (reply && reply.code !== 200 && isAnswer(reply) && !this.isCovered) this.lookAgain();
    } finally {
      this.canRequest = true;
    }
  }

  private endSale(record: CheckoutRecord, sale: OpenSale): void {
    const { type, callback } = this.params;
    this.isOver = true;
    this.dispatch(CashAction.gatheringSuccess(record, type, callback, this.page, sale));
  }

  /** The order may turn out to be paid when it is made anew for another buyer: only the answer to that was lost. */
  private takeSettledOrder(): OrderCallback {
    const sale = this.dispatch(openSale());
    return (_isReady, reply) => {
      const settled = settledOrderOf(reply);
      if (settled) this.endSale(settled, sale);
      // Elsewhere the cart lists what is short.
      else if (reply.code === RefusalCode.STOCK_SHORT) tellOfFailure(reply);
    };
  }

  /** The orders that are repaid may have been chosen on a page below, which is done with as well. */
  private readonly leaveRepayment = (withOrders: boolean): void => {
    if (withOrders) navigatorTool.closeThrough(this.page, 'SelectCreditOrderShare');
    else navigatorTool.close(this.page);
  };
}
