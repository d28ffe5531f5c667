import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PageContainer } from '../common/component/page/PageContainer';
import { bs } from '../common/style/bs';
import { color } from '../common/style/color';
import { loadNativeVersion } from '../core/context/nativeVersion';
import type { PageProps } from '../core/navigation/pageProps';
import { useAppDispatch, useAppSelector } from '../core/store/hooks';
import { closeFouceUpdate, downloadApk } from './accountActions';
import { LoginForm } from './components/LoginForm';
import type { LoginParams } from './components/useLoginRequests';
import { openAgreementLink, openPrivacyPolicy, openUserAgreement } from './privacy/agreementPages';
import { PrivacyConsentModal } from './privacy/PrivacyConsentModal';
import { cleanNoPermissionRemind, logIn } from './sessionActions';
import { UpdateVersionDialog } from './update/UpdateVersionDialog';

/** Where a person logs in. The consent given here lasts as long as the screen. */
export function Login(props: PageProps) {
  const dispatch = useAppDispatch();
  const [versionInfo, setVersionInfo] = useState('');
  const [showPrivacty, setShowPrivacty] = useState(false);
  const [checkPrivacy, setCheckPrivacy] = useState(false);
  const showIndexModal = useAppSelector((state) => state.myReducer.showIndexModal);
  const force = useAppSelector((state) => state.myReducer.force);
  const version = useAppSelector((state) => state.myReducer.version);
  const content = useAppSelector((state) => state.myReducer.content);

  useEffect(() => {
    loadNativeVersion().then((native) => {
      if (native) setVersionInfo(`v${native.versionName}-${native.versionCode}`);
    });
  }, []);

  const openPrivactyModal = () => setShowPrivacty(true);

  const loginOnPress = (params: LoginParams, callback: () => void) => {
    if (checkPrivacy) dispatch(logIn({ ...params, address: '' }, callback));
    else openPrivactyModal();
  };

  const privactyExit = (answer: 0 | 1) => {
    setShowPrivacty(false);
    if (answer === 1) setCheckPrivacy(true);
  };

  const closeConsentFirst = () => {
    setShowPrivacty(false);
    return showPrivacty;
  };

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
      <UpdateVersionDialog
        visible={showIndexModal}
        force={force}
        version={version}
        content={content}
        pressConfirm={() => dispatch(downloadApk())}
        pressCancel={() => dispatch(closeFouceUpdate())}
      />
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
