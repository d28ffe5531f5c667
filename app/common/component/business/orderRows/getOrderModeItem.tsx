/*
 * Builds the header button that flips all order lists between the two show modes. A tap dispatches
 * `orderModeSwitch`, which also stores the choice, and then reports it.
 */
import type { HeaderItem } from '@/common/component/page/HeaderItem';
import { LabelledIcon } from '@/common/component/page/LabelledIcon';
import { img } from '@/common/resources/images';
import { analyticEvent, reportLog } from '@/core/api/serviceAnalytics';
import type { AppDispatch } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { orderModeSwitch } from './orderModeSwitch';
import type { OrderShowModel } from './state';

/** The button at the right of a header that switches between overview and goods lines. */
export function getOrderModeItem(showModel: OrderShowModel, dispatch: AppDispatch): HeaderItem | undefined {
  // In this edition the header gets no button at all.
  if (configManager.getIsShouJiJiJianBan()) return undefined;
  const isOverview = showModel === '1';
  const title = isOverview ? '概览' : '明细';
  return {
    title,
    customContent: <LabelledIcon icon={img.iconChangeModel} label={title} />,
    // The title names the current mode, the tap sets the other: at "1" it dispatches "2".
    onPress: () => {
      const next = isOverview ? '2' : '1';
      dispatch(orderModeSwitch(next));
      void reportLog(analyticEvent.ORDER_MODE_SWITCH, { orderMode: next });
    },
  };
}
