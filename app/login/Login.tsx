/*
 * Puts together the login form, the version line, the consent dialog and the offer of an update. A
 * login passes through `loginOnPress`, which dispatches it only while `checkPrivacy` is set and
 * otherwise opens the consent dialog. The answer comes back through `privactyExit` and changes
 * state only, so the person has to press the login button again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PageContainer } from '../common/component/page/PageContainer';
import { bs } from '../common/style/bs';
import { color } from '../common/style/color';
import { loadNativeVersion } from '../core/context/nativeVersion';
import type { PageProps } from '../core/navigation/pageProps';
import { useAppDispatch } from '../core/store/hooks';
import { LoginForm } from './components/LoginForm';
import type { LoginParams } from './components/useLoginRequests';
import { openAgreementLink, openPrivacyPolicy, openUserAgreement } from './privacy/agreementPages';
import { PrivacyConsentModal } from './privacy/PrivacyConsentModal';
import { cleanNoPermissionRemind, logIn } from './sessionActions';
import { OfferedUpdate } from './update/OfferedUpdate';

/** Where a person logs in. The consent given here lasts as long as the screen. */
export function Login(props: PageProps) {
  const dispatch = useAppDispatch();
  const [versionInfo, setVersionInfo] = useState('');
  const [showPrivacty, setShowPrivacty] = useState(false);
  const [checkPrivacy, setCheckPrivacy] = useState(false);

  useEffect(() => {
    // Version name 1.2 with code 7 reads "v1.2-7". Without a native version the line stays empty.
    loadNativeVersion().then((native) => {
      if (native) setVersionInfo(`v${native.versionName}-${native.versionCode}`);
    });
  }, []);

  const openPrivactyModal = () => setShowPrivacty(true);

  // Without consent, `params` are dropped and `callback` is not called. The empty address stands
  // after the spread, so it wins over one in `params`.
  const loginOnPress = (params: LoginParams, callback: () => void) => {
    if (checkPrivacy) dispatch(logIn({ ...params, address: '' }, callback));
    else openPrivactyModal();
  };

  // Only 1 counts as consent. The answer 0 closes the dialog and leaves `checkPrivacy` as it was.
  const privactyExit = (answer: 0 | 1) => {
    setShowPrivacty(false);
    if (answer === 1) setCheckPrivacy(true);
  };

  // Returns the value of this render, which the setter above does not change: true if the dialog
  // was open and is now being closed, false if there was nothing to close.
  const closeConsentFirst = () => {
    setShowPrivacty(false);
    return showPrivacty;
  };

  // Ticking the box in the form does not set the consent but opens the dialog; unticking it
  // withdraws the consent at once.
  return (
    <View style={styles.screen}>
      <PageContainer hideHeader style={styles.page} blockSideslipBack={closeConsentFirst}>
        <LoginForm
          checkPrivacy={checkPrivacy}
          loginOnPress={loginOnPress}
          privacyOnPress={() => openPrivacyPolicy(props)}
          policyOnPress={() => openUserAgreement(props)}
          updateCheckPrivactyStatus={(state) => (state ? openPrivactyModal() : setCheckPrivacy(false))}
          openPrivactyModal={openPrivactyModal}
          cleanNoPermissionRemind={() => dispatch(cleanNoPermissionRemind())}
        />
        <Text style={styles.version}>{versionInfo}</Text>
      </PageContainer>
      {/* Beside the page's frame, so that it covers the status bar too. */}
      {showPrivacty && (
        <PrivacyConsentModal
          privactyExit={privactyExit}
          loadUrlInNewPage={(address) => openAgreementLink(props, address)}
        />
      )}
      <OfferedUpdate shownBy="showIndexModal" />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { backgroundColor: 'white' },
  version: {
    ...bs.setPaddingBottom(36),
    ...bs.setFont(24),
    color: color.text_disable,
    textAlign: 'center',
  },
});
