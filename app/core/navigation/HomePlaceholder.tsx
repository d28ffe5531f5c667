import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ShopAction } from '../../business/cashier/cart/ShopAction';
import { usePushes } from '../../business/home/usePushes';
import { MessageButton } from '../../business/message/MessageButton';
import { restoreOrderMode } from '../../business/order/rows/orderModeSwitch';
import { VRNButton } from '../../common/component/button/VRNButton';
import { DividerLine } from '../../common/component/display/DividerLine';
import { PageContainer } from '../../common/component/page/PageContainer';
import { Item } from '../../common/component/rows/Item';
import { HeaderTitle } from '../../common/component/typography/HeaderTitle';
import { bs } from '../../common/style/bs';
import { color } from '../../common/style/color';
import { f } from '../../common/style/f';
import { fetchStallInfo } from '../../login/accountActions';
import { homeEventKeys } from '../../login/homeEventKeys';
import { openAgreementLink } from '../../login/privacy/agreementPages';
import { PrivacyConsentModal } from '../../login/privacy/PrivacyConsentModal';
import { useHomeConsent } from '../../login/privacy/useHomeConsent';
import { fetchConfig, logOut } from '../../login/sessionActions';
import { getAppName } from '../../platform/brand';
import { deviceEvents } from '../../platform/deviceEvents';
import { getPrintSettingRoute } from '../../printing/getPrintSettingRoute';
import { PrintConfig } from '../../printing/PrintConfig';
import { checkBlueToothPrinterHeartBreak } from '../../printing/printerConnection';
import { ScaleConfig } from '../../printing/ScaleConfig';
import { useAppDispatch } from '../store/hooks';
import { navigatorTool } from './navigatorTool';
import type { PageProps } from './pageProps';
import type { RouteName } from './routes';

/** Holds the place of the home tabs: loads the stall's configuration as they will, and leads on to the cashier. */
export function HomePlaceholder(props: PageProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(fetchConfig());
    // Receipts tell the stall's address.
    dispatch(fetchStallInfo());
    dispatch(restoreOrderMode());
  }, [dispatch]);
  useEffect(() => {
    const findDevices = () => {
      PrintConfig.init();
      void dispatch(ScaleConfig.init());
    };
    findDevices();
    const stallSwitch = deviceEvents.addListener('SWITCH_STALL_NOTICE', findDevices);
    return () => stallSwitch.remove();
  }, [dispatch]);
  const hasCashier = props.navigation.getState().routeNames.includes('CashHome');
  const startPushes = usePushes(props);
  const { showPrivacty, privactyExit } = useHomeConsent(hasCashier ? startPushes : undefined);
  const openCashier = () => {
    dispatch(ShopAction.initShopFromLocal());
    navigatorTool.setProps(props).push('CashHome', { transitionType: 'forVertical', navMode: true });
  };
  const open = (route: RouteName) => navigatorTool.setProps(props).push(route);
  return (
    <View style={styles.screen}>
      <PageContainer
        onDidFocus={() => {
          void checkBlueToothPrinterHeartBreak();
          deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY);
        }}
        customHeaderContent={
          <>
            <HeaderTitle>{getAppName()}</HeaderTitle>
            <View style={styles.bell}>{hasCashier && <MessageButton navigation={props.navigation} />}</View>
          </>
        }
      >
        <View style={styles.body}>
          <Text style={styles.note}>首页暂未开放</Text>
          {hasCashier && (
            <>
              <VRNButton
                title="开单"
                theme="green"
                fontLevel={3}
                style={styles.button}
                onPress={openCashier}
              />
              <View style={styles.settings}>
                <Item arrow onClick={() => open('OrderManage')}>
                  订单管理
                </Item>
                <DividerLine />
                <Item arrow onClick={() => open('BuyerManage')}>
                  买家管理
                </Item>
                <DividerLine />
                <Item arrow onClick={() => open('TotalCreditList')}>
                  欠款列表
                </Item>
                <DividerLine />
                <Item arrow onClick={() => open('CreditList')}>
                  快速还款
                </Item>
                <DividerLine />
                <Item arrow onClick={() => open('PeripheralDeviceSetting')}>
                  连接打印机/蓝牙秤
                </Item>
                <DividerLine />
                <Item arrow onClick={() => open(getPrintSettingRoute())}>
                  打印设置
                </Item>
                <DividerLine />
                <Item arrow onClick={() => open('DayPrice')}>
                  每日菜价
                </Item>
                <DividerLine />
                <Item arrow onClick={() => navigatorTool.setProps(props).push('MyShop', { from: 1 })}>
                  我的小店
                </Item>
              </View>
            </>
          )}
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
  settings: { ...bs.setMarginBottom(32), ...bs.setBorderRadius(8), overflow: 'hidden' },
  bell: { ...bs.setRight(20), position: 'absolute' },
  button: { ...bs.setHeight(88), ...bs.setMarginBottom(32), ...bs.setBorderRadius(8) },
});
