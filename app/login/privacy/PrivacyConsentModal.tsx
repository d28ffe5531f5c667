import { StyleSheet, Text, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { bs } from '@/common/style/bs';
import { getAppPrivacyModalHtml } from '@/platform/brand';
import { AgreementView } from './AgreementView';

export interface PrivacyConsentModalProps {
  /** 1 for consent, 0 for a refusal; the host takes the modal away. */
  privactyExit: (answer: 0 | 1) => void;
  /** Asked before an address is loaded; true when the host has opened it elsewhere. */
  loadUrlInNewPage?: (address: string) => boolean;
}

/** Asks for consent to the user agreement and the privacy policy. Lies over the page that hosts it. */
export function PrivacyConsentModal({ privactyExit, loadUrlInNewPage }: PrivacyConsentModalProps) {
  return (
    <View style={styles.mask} accessibilityViewIsModal>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          用户协议及隐私政策
        </Text>
        <AgreementView
          uri={getAppPrivacyModalHtml()}
          style={styles.page}
          shouldLoad={(address) => !loadUrlInNewPage?.(address)}
        />
        <View style={styles.buttons}>
          <BottomButton
            title="不同意"
            theme="borderGray"
            borderWidth={2}
            viewStyle={styles.buttonBox}
            style={styles.button}
            onPress={() => privactyExit(0)}
          />
          <BottomButton
            title="同意并继续"
            viewStyle={styles.buttonBox}
            style={styles.button}
            onPress={() => privactyExit(1)}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, ...bs.columnCenterC, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: {
    ...bs.setWidth(634),
    ...bs.setHeight(751),
    ...bs.setBorderRadius(24),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(36),
    ...bs.setPaddingBottom(32),
    justifyContent: 'space-between',
    backgroundColor: 'white',
  },
  title: { ...bs.setFont(34), ...bs.setBold(700), color: 'black', textAlign: 'center' },
  page: bs.setHeight(507),
  buttons: { flexDirection: 'row', gap: bs.setWidth(24).width },
  buttonBox: { flex: 1 },
  button: bs.setHeight(80),
});
