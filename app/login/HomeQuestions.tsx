import type { PageProps } from '../core/navigation/pageProps';
import { openAgreementLink } from './privacy/agreementPages';
import { PrivacyConsentModal } from './privacy/PrivacyConsentModal';
import { useHomeConsent } from './privacy/useHomeConsent';
import { OfferedUpdate } from './update/OfferedUpdate';

interface HomeQuestionsProps extends Pick<PageProps, 'navigation'> {
  /** Runs once the person has consented. */
  start?: () => void;
}

/** The two questions that may lie over a home page: whether to update, and for consent. */
export function HomeQuestions({ navigation, start }: HomeQuestionsProps) {
  const { showPrivacty, privactyExit } = useHomeConsent(start);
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
