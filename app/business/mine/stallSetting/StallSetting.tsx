/*
 * Lays out the stall's switches in two groups, general functions and prompts after a sale, with
 * the default way to pay at the end of the first. It keeps no state: useOffered picks the switches
 * from the two lists, and each SwitchRow reads and changes its own value.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { configManager } from '@/login/config/configManager';
import { RowGroup } from '../RowGroup';
import { DefaultPayMethodRow } from './DefaultPayMethodRow';
import { SwitchRow, useOffered } from './SwitchRows';
import { functionSwitches, promptSwitches } from './settingSwitches';

/**
 * Adds the route to the navigator's shared type, so that pushing 'StallSetting' is checked by the
 * compiler. It has no effect at run time.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    StallSetting: object;
  }
}

/** What the whole stall can switch on and off at the counter, on receipts and after a sale. */
export function StallSetting() {
  // Filtered again when the store changes, so a configuration that arrives late still adds or
  // removes rows.
  const functions = useOffered(functionSwitches);
  const prompts = useOffered(promptSwitches);
  return (
    <PageContainer title="功能设置" showBottomLine leftItem={{ layout: 'back' }}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <RowGroup>
          {functions.map((setting) => (
            <SwitchRow key={setting.title} setting={setting} />
          ))}
          {!configManager.getIsShouJiJiJianBan() && <DefaultPayMethodRow />}
        </RowGroup>
        <Text accessibilityRole="header" style={styles.heading}>
          弹窗提示
        </Text>
        <RowGroup>
          {prompts.map((setting) => (
            <SwitchRow key={setting.title} setting={setting} />
          ))}
        </RowGroup>
      </ScrollView>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  content: bs.setPaddingBottom(48),
  heading: {
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(32),
    ...bs.setPaddingBottom(16),
    ...bs.setFont(28),
    color: color.text_placeholder,
  },
});
