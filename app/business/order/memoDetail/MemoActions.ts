/*
 * Carries out what a user can do with a memo order: take it into the cart, cash it, complete its
 * weights and prices, or delete it. Taking, cashing and deleting run through runAlone and share
 * one flag, so a second one that starts meanwhile is dropped without a message. Each then pushes
 * the next page, closes this one or leaves it open, depending on the backend's answer.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { showSaleResult } from '@/business/cashier/checkout/showSaleResult';
import { Loading } from '@/common/component/loading.screen/Loading';
import type { MemoDetailData } from '@/core/api/memoApi';
import type { Id } from '@/core/api/types';
import { CashType } from '@/core/CashType';
import { executeOnceDecorator } from '@/core/executeOnce';
import { showLateChange } from '@/core/http/booksRevision';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { AppDispatch } from '@/core/store/types';
import { fetchDeleteOrderForCodeByOrderNo } from './OrderDetailForCodeAction';

export interface MemoPage {
  navigation: Pick<PageNavigation, 'dispatch' | 'isFocused'>;
}

/** What can be done with the memo order on show. */
export class MemoActions {
  /** The backend keeps a memo order for one of these at a time: giving it back for one would take it from the other. */
  private isIdle = true;

  constructor(
    private readonly dispatch: AppDispatch,
    private readonly page: MemoPage,
  ) {}

  /** 取单: into the cart, to be changed. */
  @executeOnceDecorator(1000)
  take(orderNo: Id): Promise<void> {
    return this.runAlone(async () => {
      // Blocks touches until the dispatch is through, as its callback may push or close a page.
      const endWaiting = Loading.waitingTouch();
      await this.dispatch(
        CashAction.memoFetch(orderNo, ({ code }) => {
          if (code === 200) navigatorTool.setProps(this.page).push('ShopCar');
          else navigatorTool.close(this.page);
        }),
      );
      endWaiting();
    });
  }

  /** 收银. */
  @executeOnceDecorator(1000)
  cash(orderNo: Id, { buyerUid, buyerName }: MemoDetailData): Promise<void> {
    // A buyerUid that is missing or no number goes out as 0: Number(undefined) is NaN, and NaN ||
    // 0 gives 0.
    return this.runAlone(() =>
      this.dispatch(
        CashAction.createMemoOrder(Number(buyerUid) || 0, buyerName ?? '', String(orderNo), (isReady) => {
          if (!isReady) {
            // Somebody else may have changed it, paid for it or deleted it.
            showLateChange();
            return;
          }
          navigatorTool.setProps(this.page).push('Gathering', {
            type: CashType.cashMemo,
            tag: 'OrderDetailForCode',
            callback: showSaleResult(this.page),
          });
        }),
      ),
    );
  }

  /**
   * Just opens a page, so it doesn't wait for the flag of runAlone.
   */
  complete(orderNo: Id, { orderType }: MemoDetailData): void {
    navigatorTool.setProps(this.page).push('ComplementWeightAndPrice', { orderNo, orderType });
  }

  askToDelete(orderNo: Id): void {
    Modal.showConfirmModal({
      message: '确定删除此码单吗？\n码单被删除后将不可恢复',
      confirmTitle: '删除',
      confirmTheme: 'danger',
      // The flag is taken on confirming, not while the dialog is open, so a dismissed dialog holds
      // nothing up. Nobody waits for the promise.
      pressConfirm: () => void this.delete(orderNo),
    });
  }

  private delete(orderNo: Id): Promise<void> {
    return this.runAlone(async () => {
      const endWaiting = Loading.waiting();
      const reply = await fetchDeleteOrderForCodeByOrderNo(orderNo);
      endWaiting();
      // Without a 200 it isn't certain whether the memo order still exists, so the page stays and
      // no success is shown.
      if (reply.code !== 200) {
        showLateChange();
        return;
      }
      navigatorTool.close(this.page);
      Toast.show('删除成功');
    });
  }

  /**
   * Runs a task unless another one is under way; the caller gets a resolved promise either way and
   * can't tell a dropped task from a finished one.
   */
  private async runAlone(task: () => Promise<void>): Promise<void> {
    if (!this.isIdle) return;
    // Nothing is awaited between the check and this line, so two calls can't both get past.
    this.isIdle = false;
    try {
      // The await keeps the flag taken until the task has ended; returning the promise bare would
      // release it at once.
      await task();
    } finally {
      // Also reached when the task throws. Otherwise one failure would leave these actions dead
      // for as long as the object lives.
      this.isIdle = true;
    }
  }
}
