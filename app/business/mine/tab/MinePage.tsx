import { StyleSheet, Text, View } from 'react-native';
import { DividerLine } from '../../../common/component/display/DividerLine';
import { Item } from '../../../common/component/rows/Item';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { safeArea } from '../../../common/style/safeArea';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import type { RouteName } from '../../../core/navigation/routes';
import { useAppDispatch } from '../../../core/store/hooks';
import { logOut } from '../../../login/sessionActions';
import { getPrintSettingRoute } from '../../../printing/getPrintSettingRoute';
import type { HomeBodyProps } from '../../home/parts/HomeBodyProps';

/** The tab 我的. So far it leads to the devices and out of the app. */
export function MinePage({ navigation }: HomeBodyProps) {
  const dispatch = useAppDispatch();
  const open = (route: RouteName) => navigatorTool.setProps({ navigation }).push(route);
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          我的
        </Text>
      </View>
      <View style={styles.rows}>
        <Item arrow onClick={() => open('PeripheralDeviceSetting')}>
          连接打印机/蓝牙秤
        </Item>
        <DividerLine />
        <Item arrow onClick={() => open(getPrintSettingRoute())}>
          打印设置
        </Item>
        <DividerLine />
        <Item arrow onClick={() => dispatch(logOut())}>
          退出登录
        </Item>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: safeArea.top, backgroundColor: '#F5F5F5' },
  header: { ...bs.setHeight(88), ...bs.setPaddingHorizontal(32), justifyContent: 'center' },
  title: { ...bs.setFont(42), fontWeight: '700', color: color.text_normal_black },
  rows: bs.setMarginTop(32),
});
