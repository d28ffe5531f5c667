/*
 * Starts the work that follows a login as soon as it is mounted, and draws nothing but the
 * questions. The requests are dispatched one after another without waiting for an answer, so none
 * may count on the result of one before it.
 */
import { useEffect } from 'react';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch } from '@/core/store/hooks';
import { checkVersion, fetchStallInfo } from '@/login/accountActions';
import { refreshBaseData } from '@/login/baseDataActions';
import { checkCalculateConfig } from '@/login/configActions';
import { HomeQuestions } from '@/login/HomeQuestions';
import { logOut } from '@/login/logOut';
import { deviceEvents } from '@/platform/deviceEvents';
import { ProductAction } from '../goods/ProductAction';

/** What is prepared once after the login, and the two questions that may lie over the home page. */
export function MiniHomeServices({ navigation }: Pick<PageProps, 'navigation'>) {
  const dispatch = useAppDispatch();
  // The store's dispatch stays the same, so this runs once for each mount.
  useEffect(() => {
    void dispatch(checkCalculateConfig());
    dispatch(checkVersion(true));
    // As a thunk it reads the permission flag when it is dispatched; the component doesn't
    // subscribe to it and isn't drawn again for it.
    dispatch((act, getState) =>
      act(refreshBaseData(getState().refreshPermissionReducer.refreshPermission, true)),
    );
    dispatch(fetchStallInfo());
    void dispatch(ProductAction.getCashProductList());
    void dispatch(ProductAction.getAllUnitData());
    // Removed on unmount, or a later mount would log out twice for one event.
    const cancelled = deviceEvents.addListener('EVENT_CANCEL_DOWNLOAD_APK', () => dispatch(logOut()));
    return () => cancelled.remove();
  }, [dispatch]);
  return <HomeQuestions navigation={navigation} />;
}
