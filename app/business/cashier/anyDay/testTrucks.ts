/*
 * Plays the end of a truck's business: selling it out, settling it with its supplier, and undoing
 * a settlement. Each move picks a truck from the lists that the app requests, then works through
 * the app's own action or a hosted page, with decide around the step that changes something.
 * Settling also compares the amounts on the page with the books and reports differences as faults.
 * Toasts and confirm dialogs are replaced as soon as the module is loaded.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { askToSellOut, sellOut } from '@/business/stock/batches/batchActions';
import {
  getBatchSettlementList,
  requestStockBatchListData,
  stuffProductList,
} from '@/business/stock/requests';
import {
  BatchSaleStatusParamsV630,
  BatchSaleStatusTypeV630,
} from '@/business/stock/settlement/BatchSaleStatusV630';
import type { Day, Moves } from './testDay';
import { decide } from './testForms';
import { HostedPages } from './testHostedPages';
import { payableFor } from './testSupplierAccounts';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
/**
 * Dialogs stay unanswered by default. A move that wants one confirmed has to supply the answer
 * beforehand.
 */
const confirm = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();

/** How a truck ends: it is sold out, and settled with its supplier. */
export function playTrucks(day: Day): Moves {
  const { pick, roll, books, counter, steps } = day;

  const sellTruckOut = async () => {
    const list = await requestStockBatchListData({ pageNo: 1 });
    const truck = list.code === 200 ? pick(list.data?.pageList ?? []) : undefined;
    const reply = truck && (await stuffProductList(truck.uuid));
    const detail = reply?.code === 200 ? reply.data : null;
    if (!detail) return;
    const { navigation } = new HostedPages('CashHome', 'StockManage', 'DMStockDetail');
    await decide(day, `truck ${truck?.id}`, 'sold out', async () => {
      // Toasts of earlier moves must go first, or an old success message would count for this
      // truck.
      toast.mockClear();
      // Queued before the question is asked, since the answer is given at the moment the dialog
      // would open.
      confirm.mockImplementationOnce(({ pressConfirm }) => pressConfirm?.());
      askToSellOut(detail, () => sellOut(navigation, Number(truck?.id)));
      // The success toast is looked for only once the counter has come to rest.
      await counter.settled();
      return toast.mock.calls.some(([text]) => text === '批次已被售罄');
    });
  };

  /** The page of a truck that the settlements' list leads to. */
  const openTruck = async (tab: keyof typeof BatchSaleStatusTypeV630) => {
    const state = BatchSaleStatusParamsV630[BatchSaleStatusTypeV630[tab]];
    const list = await getBatchSettlementList({ ...state, pageNo: 1, pageSize: 10 });
    const row = list.code === 200 ? pick(list.data?.pageList ?? []) : undefined;
    const pages = new HostedPages('CashHome', 'BatchCountV630');
    const url = `app-batch-detail-v630?batchId=${row?.batchId}`;
    // Without a row the url would end in "undefined", but the check for the row comes first and no
    // page is opened.
    return row && (await pages.open({ title: '批次详情', url }))
      ? { id: Number(row.batchId), pages }
      : undefined;
  };

  const settleTruck = async () => {
    const truck = await openTruck(roll(2) ? 'sellOut' : 'onSale');
    if (!truck) return;
    const { id, pages } = truck;
    // Remembered before the page loads. If other steps are added meanwhile, the payable amount may
    // rightly have moved, and the comparison below is skipped.
    const stepsBefore = steps.length;
    if (!((await pages.press('结算')) && (await pages.load()))) return;
    const [shown, payable] = [pages.read('应付货主'), `${payableFor(books, id)}元`];
    if (shown !== payable && steps.length === stepsBefore)
      day.faults.push(`truck ${id}: ${shown}, not ${payable}`);
    let open: string | undefined;
    const isSettled = await decide(day, `truck ${id}`, 'settled', () => {
      // Read right before the press, so that it is the amount the cashier confirms and not one
      // from an earlier state of the page.
      open = pages.read('未付');
      return pages.press('确认结算');
    });
    // The latest settlement is taken as the one just made. If there is none, the text becomes
    // "undefined元", which can't match an amount on the page and so is reported.
    const payment = books.supplierPayments.findLast(({ isSettlement }) => isSettlement);
    const paid = `${payment?.parts[0].amount}元`;
    if (isSettled && paid !== open) day.faults.push(`truck ${id}: ${open} to pay, booked ${paid}`);
  };

  const reopenSettlement = async () => {
    const truck = await openTruck('checkOut');
    if (!truck) return;
    const { id, pages } = truck;
    if (!((await pages.press('结算单')) && (await pages.load()))) return;
    // What was on sale until the settlement is so again.
    const before = books.batchSettlements.get(id)?.tookOff ? 'on sale' : 'sold out';
    await decide(day, `truck ${id}`, before, () => pages.press('取消结算'));
  };

  return { sellTruckOut, settleTruck, reopenSettlement };
}
