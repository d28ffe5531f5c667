import { useEffect } from 'react';
import type { PageProps } from '../../core/navigation/pageProps';
import { useAppDispatch } from '../../core/store/hooks';
import { checkVersion, fetchStallInfo } from '../../login/accountActions';
import { refreshBaseData } from '../../login/baseDataActions';
import { checkCalculateConfig } from '../../login/configActions';
import { logOut } from '../../login/logOut';
import { openAgreementLink } from '../../login/privacy/agreementPages';
import { PrivacyConsentModal } from '../../login/privacy/PrivacyConsentModal';
import { useHomeConsent } from '../../login/privacy/useHomeConsent';
import { OfferedUpdate } from '../../login/update/OfferedUpdate';
import { deviceEvents } from '../../platform/deviceEvents';
import { ProductAction } from '../goods/ProductAction';

/** What is prepared once after the login, and the two questions that may lie over the home page. */
export function MiniHomeServices({ navigation }: Pick<PageProps, 'navigation'>) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void dispatch(checkCalculateConfig());
    dispatch(checkVersion(true));
    dispatch((act, getState) =>
      act(refreshBaseData(getState().refreshPermissionReducer.refreshPermission, true)),
    );
    dispatch(fetchStallInfo());
    void dispatch(ProductAction.getCashProductList());
    void dispatch(ProductAction.getAllUnitData());
    const cancelled = deviceEvents.addListener('EVENT_CANCEL_DOWNLOAD_APK', () => dispatch(logOut()));
    return () => cancelled.remove();
  }, [dispatch]);

  const { showPrivacty, privactyExit } = useHomeConsent();
  return (
    <>
      <OfferedUpdate shownBy="showIndexModal" />
      {showPrivacty && (
        <PrivacyConsentModal
          privactyExit={privactyExit}
          loadUrlInNewPage={(address) => openAgreementLink({ navigation }, address)}
        />
      )}
    </>
  );
}
