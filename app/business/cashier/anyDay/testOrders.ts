import { VrnToast } from '@/base/common/components/VRNToast/VrnToast';
import { CashType } from '@/core/CashType';
import type { Order } from '../../../../backend/records';
import { CashAction } from '../checkout/CashAction';
import { describeGoods } from './testCashier';
import type { Day, Moves } from './testDay';
import type { Selling } from './testSelling';

const isSold = ({ checkout, replacedBy, isReturn }: Order) => checkout && !replacedBy && !isReturn;

/** What a cashier does with orders and memo orders that are there already. */
export function playOrders(day: Day, selling: Selling): Moves {
  const { roll, pick, books, cashier, notebook } = day;
  const { sent, look, tell, someBuyer, settle, add, closeOrder } = selling;

  const someMemo = () => pick([...books.memos.values()].filter(({ orderNo }) => notebook.has(orderNo)));
  const someSale = () =>
    pick([...books.orders.values()].filter((order) => isSold(order) && notebook.has(order.orderNo)));

  return {
    payMemo: async () => {
      const memo = someMemo();
      if (!memo) return;
      const { personId, name } = someBuyer();
      const isReady = await cashier.open('OrderDetailForCode', (onDone) =>
        CashAction.createMemoOrder(personId, name, memo.orderNo, (success) => success && onDone()),
      );
      if (!isReady) return;
      look(describeGoods(memo.calculationItemList, memo));
      const params = { type: CashType.cashMemo, tag: 'OrderDetailForCode', callback: tell } as const;
      closeOrder(memo.orderNo, await settle(params));
    },
    editMemo: async () => {
      const memo = someMemo();
      if (!memo) return;
      const { orderNo } = memo;
      const isOpen = await cashier.open('OrderDetailForCode', (onDone) =>
        CashAction.memoFetch(orderNo, ({ code }) => code === 200 && onDone()),
      );
      if (!isOpen) return;
      await add();
      look();
      jest
        .spyOn(VrnToast, 'showTip')
        .mockImplementation(() => notebook.write(orderNo, `memo: ${sent.goods}`));
      if (roll(2)) await cashier.makeMemo();
      else {
        const params = await cashier.order();
        look();
        if (params && (await settle(params))) notebook.strike(orderNo);
      }
      if (cashier.state.shop.isEditMemo) await cashier.dispatch(CashAction.cancelMemo());
      closeOrder(orderNo, false);
    },
    change: async () => {
      const sale = someSale();
      if (!sale) return;
      const isOpen = await cashier.open('OrderDetail', (onDone) =>
        CashAction.changeOrder(sale.orderNo, 0, onDone, () => {}),
      );
      if (!isOpen) return;
      if (roll(3)) await add();
      const params = await cashier.order(CashType.orderChange);
      look();
      const isPaid = params !== undefined && (await settle(params));
      if (isPaid) notebook.strike(sale.orderNo);
      closeOrder(sale.orderNo, isPaid);
    },
    giveBack: async () => {
      const sale = someSale();
      if (!sale) return;
      const isOpen = await cashier.open('OrderDetail', (onDone) =>
        CashAction.returnGood({ orderNo: sale.orderNo }, onDone),
      );
      if (!isOpen) return;
      await cashier.enterCount(0, 1);
      const params = await cashier.order(CashType.returnGood);
      look();
      closeOrder(sale.orderNo, params !== undefined && (await settle(params)));
    },
  };
}
