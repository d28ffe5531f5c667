import { Linking, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isiOS } from '@/platform/flags';
import { vrnEnv } from '@/platform/vrnEnv';
import { DimPressArea } from '../press/DimPressArea';
import { BaseView } from './BaseView';

export interface NetworkBarProps {
  againRefresh?: () => void;
  style?: StyleProp<ViewStyle>;
}

interface NoticeBarProps {
  text: string;
  button: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One line over a page that stays as it is, with a way on. */
export function NoticeBar({ text, button, onPress, style }: NoticeBarProps) {
  return (
    <View style={[styles.bar, style]}>
      <Text accessibilityLiveRegion="polite" numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      <DimPressArea accessibilityRole="button" hitSlop={5} style={styles.button} onPress={onPress}>
        <Text style={styles.label}>{button}</Text>
      </DimPressArea>
    </View>
  );
}

/** The backend didn't answer, or refused: the user may try again. */
export class NetworkErrorBar extends BaseView<NetworkBarProps> {
  override renderView() {
    const { againRefresh, style } = this.props;
    return (
      <NoticeBar
        text="网络异常，请重新刷新"
        button="重新刷新"
        onPress={() => againRefresh?.()}
        style={style}
      />
    );
  }
}

/** What is on show was right once, and couldn't be loaded again. */
export const OutdatedBar = ({ againRefresh, style }: NetworkBarProps) => (
  <NoticeBar text="刷新失败，数据可能不是最新" button="重新刷新" onPress={againRefresh} style={style} />
);

function openNetworkSettings(): void {
  if (!isiOS) vrnEnv.openNetSettings();
  // Where the system refuses the address the bar stays, and says what is wrong.
  else Linking.openURL('App-prefs:').catch(() => undefined);
}

/** The device has no connection. */
export class NoInternetBar extends BaseView<NetworkBarProps> {
  override renderView() {
    return (
      <NoticeBar
        text="网络未连接，刷新失败！"
        button="去设置网络"
        onPress={openNetworkSettings}
        style={this.props.style}
      />
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    ...bs.setHeight(80),
    ...bs.setPaddingHorizontal(32),
    ...bs.rowSbC,
    backgroundColor: '#FFE6E6',
  },
  text: { flexShrink: 1, ...bs.setFont(28), color: '#FF1919' },
  button: {
    ...bs.setHeight(64),
    ...bs.setPaddingHorizontal(24),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(50),
    ...bs.rowCenterC,
    borderColor: color.border_green,
    backgroundColor: color.background_white_common,
  },
  label: { ...bs.setFont(28), color: color.text_green },
});
