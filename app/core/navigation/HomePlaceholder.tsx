import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { MinePage } from '../../business/mine/tab/MinePage';
import { fetchStallInfo } from '../../login/accountActions';
import { openAgreementLink } from '../../login/privacy/agreementPages';
import { PrivacyConsentModal } from '../../login/privacy/PrivacyConsentModal';
import { useHomeConsent } from '../../login/privacy/useHomeConsent';
import { useAppDispatch } from '../store/hooks';
import type { PageProps } from './pageProps';

/** Holds the place of the smallest edition's tabs, with the one of them that there is. */
export function HomePlaceholder(props: PageProps) {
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
