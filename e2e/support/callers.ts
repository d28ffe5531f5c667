import { CashType } from '../../app/core/CashType';
import type { AppDispatch } from '../../app/core/store/types';
import type { AppUnderTest } from './app';
import type { Hooked } from './hook';

// The ways into the cart and the pay screen that start on pages of orders, memo orders and buyers.

interface BuyerOnPage {
  buyerId: number;
  buyerName: string;
}

/** 收银 on the page of a memo order. */
export const payMemo = ({ page }: AppUnderTest, orderNo: string, { buyerId, buyerName }: BuyerOnPage) =>
  page.evaluate(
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

/** 改单 on the page of an order. */
export const changeOrder = ({ page }: AppUnderTest, orderNo: string) =>
  page.evaluate(
    async ([no, cashType]) => {
      const { appContext, CashAction, navigatorTool } = (globalThis as Hooked).app;
      const open = () => navigatorTool.push('ShopCar', { cashType });
      const dispatch = appContext.dispatch as AppDispatch;
      await dispatch(CashAction.changeOrder(no, 0, open, console.error));
    },
    [orderNo, CashType.orderChange] as const,
  );

/** 退货 on the page of an order. */
export const returnGoods = ({ page }: AppUnderTest, orderNo: string) =>
  page.evaluate(
    async ([no, cashType]) => {
      const { appContext, CashAction, navigatorTool } = (globalThis as Hooked).app;
      const open = () => navigatorTool.push('ShopCar', { cashType });
      await (appContext.dispatch as AppDispatch)(CashAction.returnGood({ orderNo: no }, open));
    },
    [orderNo, CashType.returnGood] as const,
  );

/** 还款 on the page of a buyer, of an order, or in the list of debts. */
export const repay = (
  { page }: AppUnderTest,
  debt: BuyerOnPage & { creditAmount: number; orderNoList?: string[] },
  type: CashType = CashType.repayment,
) =>
  page.evaluate(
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
