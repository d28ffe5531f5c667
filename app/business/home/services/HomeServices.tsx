import { openAgreementLink } from '../../../login/privacy/agreementPages';
import { PrivacyConsentModal } from '../../../login/privacy/PrivacyConsentModal';
import { useHomeConsent } from '../../../login/privacy/useHomeConsent';
import { OfferedUpdate } from '../../../login/update/OfferedUpdate';
import type { HomeBodyProps } from '../parts/HomeBodyProps';
import { usePushes } from '../push/usePushes';
import { StatisticsWebPreloader } from './StatisticsWebPreloader';
import { useHomeEvents } from './useHomeEvents';
import { usePrinterHeartbeat } from './usePrinterHeartbeat';
import { useStallServices } from './useStallServices';

/** The services that live as long as the home tab, and the two questions that may lie over it. */
export function HomeServices({ navigation }: HomeBodyProps) {
  useStallServices();
  useHomeEvents(navigation);
  usePrinterHeartbeat();
  const startPushes = usePushes({ navigation });
  const { showPrivacty, privactyExit } = useHomeConsent(startPushes);
  return (
    <>
      <StatisticsWebPreloader navigation={navigation} />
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
