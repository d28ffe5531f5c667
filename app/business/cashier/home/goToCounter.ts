import { quietly } from '@/core/http/tellOfFailure';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import type { AppThunk } from '@/core/store/types';
import { ShopAction } from '../cart/ShopAction';
import { type ColumnAnswer, loadColumn } from './loadColumn';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    CashHome: {
      /** What the page begins with, if it was asked for before the page was made. */
      column?: ColumnAnswer;
    };
  }
}

/** From a home page to the counter, with the sale that is parked there. */
export const goToCounter =
  (caller: CallerProps): AppThunk =>
  (dispatch) => {
    dispatch(ShopAction.initShopFromLocal());
    const column = quietly(() => dispatch(loadColumn(false)));
    navigatorTool.setProps(caller).push('CashHome', { transitionType: 'forVertical', navMode: true, column });
  };
