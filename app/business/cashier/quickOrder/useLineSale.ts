import type { RefObject } from 'react';
import type { LineTableHandle } from '@/common/component/business/lineTable/LineTable';
import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { umAnalyticEvent } from '@/platform/analytics/umAnalyticEvent';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { ShopAction } from '../cart/ShopAction';
import { replaceLine, setLines } from './actions';
import type { PickedGoods } from './state';

interface LineSaleOptions extends Pick<CallerProps, 'navigation'> {
  list: RefObject<LineTableHandle | null>;
  hasLeft: RefObject<boolean>;
  showToast: (text: string) => void;
  close: () => void;
  /** Shows the sheet again after goods were picked elsewhere. */
  showModal: () => void;
}

/** The way of recognised lines into the cart: goods are picked for those that name none, then all are sold at once. */
export function useLineSale({ navigation, list, hasLeft, showToast, close, showModal }: LineSaleOptions) {
  const dispatch = useAppDispatch();
  const lines = useAppSelector(({ audioCash }) => audioCash.audioGoodsList);

  const sell = () => {
    const unmatched = lines.findIndex(({ batchItemId }) => !batchItemId);
    if (unmatched >= 0) {
      showToast('请先点击标红货品，重新选择');
      if (unmatched > 0) list.current?.scrollToRow(unmatched);
      return;
    }
    umAnalyticOnEvent(umAnalyticEvent.comfirm_generate_order);
    const sold = () => {
      dispatch(setLines([]));
      // Whoever has left the sheet meanwhile is elsewhere by now.
      if (hasLeft.current) return;
      close();
      navigatorTool.setProps({ navigation }).push('ShopCar', {});
    };
    // Pricing covers the screen until its answer is there.
    void dispatch(ShopAction.addAudioGoods(lines, sold, ({ msg }) => msg && showToast(msg)));
  };

  const pickGoods = (row: number) => {
    close();
    dispatch({ type: CASH_ACTION_TYPES.UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX, data: row });
    navigatorTool.setProps({ navigation }).push('SelectCashGood', {
      goodInfo: lines[row],
      index: row,
      showModal,
      selectAudioGoods: (goods: PickedGoods, unit: CashGoodsUnit | undefined, index: number) =>
        dispatch(replaceLine(goods, unit, index)),
    });
  };

  return { sell, pickGoods };
}
