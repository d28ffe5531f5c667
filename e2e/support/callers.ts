import { CashType } from '@/core/CashType';
import type { AppDispatch } from '@/core/store/types';
import type { AppUnderTest } from './app';
import { type Hooked, waitForHook } from './hook';

// The ways into the cart and the pay screen that start on pages of orders, memo orders and buyers.

interface BuyerOnPage {
  buyerId: number;
  buyerName: string;
}

/** 收银 on the page of a memo order. */
export async function payMemo(
  app: AppUnderTest,
  orderNo: string,
  { buyerId, buyerName }: BuyerOnPage,
): Promise<void> {
  await waitForHook(app);
  await app.page.evaluate(
    async ([no, id, name, type]) => {
      const {
        appContext,
        CashAction,
        navigatorTool,
        showToastOrPicShare: callback,
      } = (globalThis as Hooked).app;
      await (appContext.dispatch as AppDispatch)(
        CashAction.createMemoOrder(id, name, no, (isReady) => {
          if (isReady) navigatorTool.push('Gathering', { type, tag: 'OrderDetailForCode', callback });
        }),
      );
    },
    [orderNo, buyerId, buyerName, CashType.cashMemo] as const,
  );
}

/** 改单 on the page of an order. */
export async function changeOrder(app: AppUnderTest, orderNo: string): Promise<void> {
  await waitForHook(app);
  await app.page.evaluate(
    async ([no, cashType]) => {
      const { appContext, CashAction, navigatorTool } = (globalThis as Hooked).app;
      const open = () => navigatorTool.push('ShopCar', { cashType });
      const dispatch = appContext.dispatch as AppDispatch;
      await dispatch(CashAction.changeOrder(no, 0, open, console.error));
    },
    [orderNo, CashType.orderChange] as const,
  );
}

/** 退货 on the page of an order. */
export async function returnGoods(app: AppUnderTest, orderNo: string): Promise<void> {
  await waitForHook(app);
  await app.page.evaluate(
    async ([no, cashType]) => {
      const { appContext, CashAction, navigatorTool } = (globalThis as Hooked).app;
      const open = () => navigatorTool.push('ShopCar', { cashType });
      await (appContext.dispatch as AppDispatch)(CashAction.returnGood({ orderNo: no }, open));
    },
    [orderNo, CashType.returnGood] as const,
  );
}

/** 还款 on the page of a buyer, of an order, or in the list of debts. */
export async function repay(
  app: AppUnderTest,
  debt: BuyerOnPage & { creditAmount: number; orderNoList?: string[] },
  type: CashType = CashType.repayment,
): Promise<void> {
  await waitForHook(app);
  await app.page.evaluate(
    ([record, cashType]) => {
      const {
        appContext,
        CashAction,
        navigatorTool,
        showToastOrPicShare: callback,
      } = (globalThis as Hooked).app;
      const dispatch = appContext.dispatch as AppDispatch;
      void dispatch(CashAction.changeBuyer(record.buyerName, record.buyerId, cashType));
      dispatch(CashAction.createCashData(record, cashType as typeof CashType.repayment));
      navigatorTool.push('Gathering', { type: cashType, callback });
    },
    [debt, type] as const,
  );
}
