import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { getAppName } from '@/platform/brand';

export interface LoginNotice {
  /** What the backend says. */
  msg?: string;
  /** When the account was used on another device. */
  loginTime?: string;
}

function linesOf({ msg, loginTime }: LoginNotice): string[] {
  if (msg) return [msg];
  if (loginTime) return [`您的账号于${loginTime}在另一台设备中`, '登录了，请重新登录。'];
  return [`${getAppName()}APP暂不支持`, '财务登录，', '请联系档主'];
}

/** Why a person isn't logged in. Without a message or a time it is their role. */
export function LoginNoticeContent(notice: LoginNotice) {
  return <NoticeLines lines={linesOf(notice)} />;
}

export function NoticeLines({ lines }: { lines: string[] }) {
  return (
    <View style={styles.lines}>
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    </View>
  );
}

export const showLoginNotice = (notice: LoginNotice = {}): void =>
  Modal.showTip({ message: <LoginNoticeContent {...notice} /> });

const styles = StyleSheet.create({
  lines: bs.setPaddingHorizontal(40),
  line: {
    ...bs.setFont(32),
    lineHeight: bs.setHeight(48).height,
    color: color.text_main_title,
    textAlign: 'center',
  },
});
