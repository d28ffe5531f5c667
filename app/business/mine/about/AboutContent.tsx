/*
 * Shows a few paragraphs about the app, a phone number to tap and rows that lead to the
 * agreements. The page props come in from the screen because each of these rows needs them to
 * navigate. The contract row depends on who is logged in and on the stall's edition, both read
 * anew at each drawing.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { HairlineDivide } from '@/common/component/rows/HairlineDivide';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { kf_phone } from '@/core/context/appContext';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { configManager } from '@/login/config/configManager';
import { openPrivacyPolicy, openUserAgreement } from '@/login/privacy/agreementPages';
import { UserInfoManager } from '@/login/UserInfoManager';
import { getAppName } from '@/platform/brand';
import { openLink } from '@/platform/openLink';
import { MineRow } from '../MineRow';
import { RowGroup } from '../RowGroup';

/**
 * Two em spaces, which indent a paragraph by the width of two Chinese characters.
 */
const INDENT = '\u2003\u2003';

/**
 * Each text serves as its own React key below, so no two paragraphs may be the same.
 */
const companyText = (appName: string) => [
  `${INDENT}${appName}是为农产品批发市场的商行做的收银和经营工具。开单、收款、打印、赊欠、库存和交账，一部手机就能办好。`,
  `${INDENT}市场的一天从凌晨开始。${appName}希望每一位老板和伙计开单快一点，算账准一点，收摊早一点。`,
  '使用中遇到问题或有好的建议，欢迎随时联系我们。',
];

/**
 * A device may be unable to open a `tel:` link. The rejection is caught here, since the press
 * handler doesn't wait for the promise, and its message is shown instead.
 */
const call = () =>
  openLink(`tel:${kf_phone}`).catch((error: unknown) =>
    Toast.show(`出错了：${error instanceof Error ? error.message : String(error)}`),
  );

/** Who makes the app, how to reach them, and what was agreed with them. */
export function AboutContent({ page }: { page: PageProps }) {
  // The flag is compared as text: the boolean true would not match. An administrator still gets no
  // contract row in the edition that `getIsShouJiJiJianBan` reports.
  const hasContract =
    UserInfoManager.getInstance().getAdminFlag() === 'true' && !configManager.getIsShouJiJiJianBan();
  // The page's props are set right before the push, as the navigator is shared.
  const openContract = () =>
    navigatorTool.setProps(page).push('PublicWeb', { title: '签约合同', url: 'signed-contract' });
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.texts}>
        {companyText(getAppName()).map((paragraph) => (
          <Text key={paragraph} style={styles.paragraph}>
            {paragraph}
          </Text>
        ))}
        <View style={styles.contact}>
          <Text style={styles.contactText}>联系我们：</Text>
          <DimPressArea accessibilityRole="link" hitSlop={12} onPress={call}>
            <Text style={[styles.contactText, styles.phone]}>{kf_phone}</Text>
          </DimPressArea>
        </View>
      </View>
      <HairlineDivide />
      <RowGroup>
        <MineRow title="隐私政策" onPress={() => openPrivacyPolicy(page)} />
        <MineRow title="服务条款" onPress={() => openUserAgreement(page)} />
        {hasContract && <MineRow title="签约合同" onPress={openContract} />}
      </RowGroup>
      <HairlineDivide />
    </ScrollView>
  );
}

/**
 * Line heights are taken from `bs.setHeight`, so that they go through the same conversion as the
 * other sizes instead of being plain numbers.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_white_common },
  content: bs.setPaddingBottom(48),
  texts: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingVertical(32) },
  paragraph: {
    ...bs.setFont(28),
    ...bs.setMarginBottom(44),
    lineHeight: bs.setHeight(44).height,
    color: color.text_auxiliary,
  },
  contact: bs.rowStartC,
  contactText: { ...bs.setFont(28), lineHeight: bs.setHeight(44).height, color: color.text_auxiliary },
  phone: { color: color.text_green },
});
