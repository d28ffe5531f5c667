import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { VRNButton } from '../../common/component/button/VRNButton';
import { PageContainer } from '../../common/component/page/PageContainer';
import { bs } from '../../common/style/bs';
import { color } from '../../common/style/color';
import { f } from '../../common/style/f';
import { fetchStallInfo } from '../../login/accountActions';
import { openAgreementLink } from '../../login/privacy/agreementPages';
import { PrivacyConsentModal } from '../../login/privacy/PrivacyConsentModal';
import { useHomeConsent } from '../../login/privacy/useHomeConsent';
import { logOut } from '../../login/sessionActions';
import { getAppName } from '../../platform/brand';
import { useAppDispatch } from '../store/hooks';
import type { PageProps } from './pageProps';

/** Holds the place of the smallest edition's tabs. */
export function HomePlaceholder(props: PageProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(fetchStallInfo());
  }, [dispatch]);
  const { showPrivacty, privactyExit } = useHomeConsent();
  return (
    <View style={styles.screen}>
      <PageContainer title={getAppName()}>
        <View style={styles.body}>
          <Text style={styles.note}>首页暂未开放</Text>
          <VRNButton
            title="退出登录"
            fontLevel={3}
            style={styles.button}
            onPress={() => dispatch(logOut())}
          />
        </View>
      </PageContainer>
      {/* Beside the page's frame, so that it covers the status bar too. */}
      {showPrivacty && (
        <PrivacyConsentModal
          privactyExit={privactyExit}
          loadUrlInNewPage={(address) => openAgreementLink(props, address)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  body: {
    ...bs.setPaddingHorizontal(80),
    flex: 1,
    justifyContent: 'center',
    backgroundColor: color.background_page_common,
  },
  note: { ...f.h3, ...bs.setMarginBottom(48), color: color.text_subtitle, textAlign: 'center' },
  button: { ...bs.setHeight(88), ...bs.setMarginBottom(32), ...bs.setBorderRadius(8) },
});
