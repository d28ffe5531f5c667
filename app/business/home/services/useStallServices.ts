import { useEffect } from 'react';
import { retryUnlocks } from '@/business/cashier/checkout/memoLocks';
import { ShopLocalAction } from '@/business/cashier/checkout/ShopLocalAction';
import { getBasketConfigList } from '@/business/cashier/goodsEntry/basketTypes';
import { restoreOrderMode } from '@/common/component/business/orderRows/orderModeSwitch';
import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { checkVersion, fetchStallInfo, refreshAdvertiseList } from '@/login/accountActions';
import { refreshBaseData } from '@/login/baseDataActions';
import { deviceEvents } from '@/platform/deviceEvents';
import { PrintConfig } from '@/printing/PrintConfig';
import { ScaleConfig } from '@/printing/ScaleConfig';
import { countShopOrders } from '../countShopOrders';

/** In ms. So long others wait at most for a memo order that this phone couldn't give back while the network was bad. */
const MEMO_INTERVAL = 60_000;

/** What is prepared once after the login, and what belongs to the stall and follows it when it changes. */
export function useStallServices(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const followStall = () => {
      dispatch(fetchStallInfo());
      dispatch((act, getState) =>
        act(refreshBaseData(getState().refreshPermissionReducer.refreshPermission, true)),
      );
      void dispatch(ShopLocalAction.resetLocalMemoData());
      PrintConfig.init();
      void dispatch(ScaleConfig.init());
      dispatch(refreshAdvertiseList('APP_INDEX', () => serviceAnalytics(analyticEvent.Index)));
    };
    followStall();
    dispatch(checkVersion(true));
    dispatch(restoreOrderMode());
    const stallSwitch = deviceEvents.addListener('SWITCH_STALL_NOTICE', followStall);
    return () => stallSwitch.remove();
  }, [dispatch]);

  useEffect(() => {
    const timer = setInterval(retryUnlocks, MEMO_INTERVAL);
    return () => clearInterval(timer);
  }, []);

  const config = useAppSelector((state) => state.config);
  const hasConfig = config.haveConfig;
  // Deposits change as seldom as the configuration, and with it come those of a new day.
  useEffect(() => {
    if (config.haveConfig) void getBasketConfigList();
  }, [config]);

  // Only the configuration tells whether there is a small shop.
  useEffect(() => {
    if (hasConfig) dispatch(countShopOrders());
  }, [hasConfig, dispatch]);
}
