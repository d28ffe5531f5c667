import { Modal } from '../../../base/common/components/VRNDialog/Modal';
import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { refreshBuyerPages } from '../../../common/service/refreshBuyerPages';
import { apiService } from '../../../core/api/apiService';
import type { BasketPrintData } from '../../../core/api/printRecords';
import { printerTypeConst } from '../../../core/constants';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import { configManager } from '../../../login/config/configManager';
import { PrinterType } from '../../../printing/PrinterType';
import { getPrinter } from '../../../printing/savedPrinter';
import { startPrinter } from '../../../printing/startPrinter';
import { bookOnce, isDoubtful } from '../checkout/bookOnce';
import { whileWaiting } from '../checkout/checkoutRequests';
import type { BasketBuyer } from './BasketAccount';
import type { CollectionParams } from './collectKeys';
import type { ReturnBasketPage } from './ReturnBasketParams';

function print(record: BasketPrintData): void {
  // The share card offers to print on a desktop printer.
  const isOffered =
    getPrinter()?.printerType === printerTypeConst.desktopPrinter && configManager.getEnableReceiveBasket();
  const uuid = record.uuid ?? undefined;
  if (!isOffered) startPrinter(uuid, { ...record, uuid }, PrinterType.buyer_collect_basket, true);
}

/** Sends what the screen has collected, one request at a time, and ends the screen. */
export class BasketCollection {
  /** A request is on its way: no key counts, and nobody leaves. */
  isUnderWay = false;
  /** Booked. The page stays when the cashier has gone on to another one meanwhile. */
  private isOver = false;
  private readonly openedAt = Date.now();

  constructor(private readonly page: ReturnBasketPage) {}

  async send(params: CollectionParams, buyer: BasketBuyer): Promise<void> {
    if (this.isUnderWay || this.isOver) return;
    this.isUnderWay = true;
    // The next one without an account is somebody else.
    const subject = `baskets of ${buyer.buyerId || `somebody at ${this.openedAt}`}`;
    const wasDoubtful = isDoubtful(subject, params);
    const reply = await whileWaiting(() => bookOnce(subject, params, apiService.recycleBasketFetch));
    this.isUnderWay = false;
    if (reply.code === 200) {
      this.isOver = true;
      const record = reply.data ?? {};
      this.finish(record, buyer);
      if (wasDoubtful) {
        const booked = record.totalBasketAmount ?? 0;
        Modal.showTip({ message: `上次提交的收筐未收到回复，实际入账${booked}元，请与收到的筐核对` });
      }
      return;
    }
    if (reply.msg) Toast.show(reply.msg);
  }

  /** Closes the page, unless an answer is awaited. */
  readonly goBack = (): void => {
    if (!this.isUnderWay) this.pop(1);
  };

  private finish(record: BasketPrintData, { buyerId, buyerName }: BasketBuyer): void {
    const { params } = this.page.route;
    print(record);
    // `type` comes last: it tells the page what the mark is about.
    const type = 'buyerCollectBasket' as const;
    if (params.from === 'CashHome') {
      const mark = { ...record, buyerName, buyerId, type };
      navigatorTool.setPageNeedRefreshWithRouteName('CashHome', mark);
      this.pop(1);
    } else {
      refreshBuyerPages();
      navigatorTool.setHighestPageNeedRefresh('BuyerDetail', { ...record, type });
      // Whoever owes something has chosen orders on the page before.
      this.pop(params.buyerCreditAmount > 0 ? 2 : 1);
    }
  }

  private pop(pages: number): void {
    if (this.page.navigation.isFocused()) navigatorTool.setProps(this.page).pop(pages);
  }
}
