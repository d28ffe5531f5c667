import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { getAppName } from '@/platform/brand';

interface AgreementRowProps {
  checkPrivacy: boolean;
  /** Gets the state that the person asks for. */
  updateCheckPrivactyStatus: (state: boolean) => void;
  privacyOnPress: () => void;
  policyOnPress: () => void;
}

export function AgreementRow({
  checkPrivacy,
  updateCheckPrivactyStatus,
  privacyOnPress,
  policyOnPress,
}: AgreementRowProps) {
  return (
    <View style={styles.row}>
      <DimPressArea
        accessibilityRole="checkbox"
        accessibilityState={{ checked: checkPrivacy }}
        aria-checked={checkPrivacy}
        style={styles.part}
        onPress={() => updateCheckPrivactyStatus(!checkPrivacy)}
      >
        <Image source={checkPrivacy ? img.checkboxSelected : img.checkboxUnSelected} style={styles.box} />
        <Text style={styles.text}>我已阅读并同意{getAppName()}</Text>
      </DimPressArea>
      <DimPressArea accessibilityRole="link" style={styles.part} onPress={privacyOnPress}>
        <Text style={styles.link}>隐私政策</Text>
      </DimPressArea>
      <Text style={styles.text}>和</Text>
      <DimPressArea accessibilityRole="link" style={styles.part} onPress={policyOnPress}>
        <Text style={styles.link}>服务条款</Text>
      </DimPressArea>
    </View>
  );
}

const styles = StyleSheet.create({
  row: bs.rowCenterC,
  // Room above and below, so that a thumb hits the small text.
  part: { ...bs.rowCenterC, ...bs.setHeight(80) },
  box: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(12) },
  text: { ...bs.setFont(26), color: color.text_subtitle },
  link: { ...bs.setFont(26), color: color.text_green },
});
