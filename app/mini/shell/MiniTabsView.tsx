import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { MinePage } from '../../business/mine/tab/MinePage';
import type { PageProps } from '../../core/navigation/pageProps';
import { useAppDispatch } from '../../core/store/hooks';
import { fetchStallInfo } from '../../login/accountActions';
import { openAgreementLink } from '../../login/privacy/agreementPages';
import { PrivacyConsentModal } from '../../login/privacy/PrivacyConsentModal';
import { useHomeConsent } from '../../login/privacy/useHomeConsent';

/** The first page of the smallest edition. Of its two tabs there is only 我的 yet. */
export function MiniTabsView(props: PageProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(fetchStallInfo());
  }, [dispatch]);
  const { showPrivacty, privactyExit } = useHomeConsent();
  return (
    <View style={styles.screen}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <MinePage navigation={props.navigation} />
      {showPrivacty && (
        <PrivacyConsentModal
          privactyExit={privactyExit}
          loadUrlInNewPage={(address) => openAgreementLink(props, address)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
