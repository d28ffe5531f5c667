/*
 * Draws the body of the settings page: a scrolling group of rows, a log-out button kept below it,
 * and the place for an offered update. Which rows appear follows from the edition, the loaded
 * configuration, the kind of device and the person's admin flag. The handlers either push a route
 * through navigatorTool, which is given this page's props before each push, or ask first in a
 * modal or toast. Printing and certification have preconditions, so their handlers check state
 * before they navigate.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { BottomButton } from '@/common/component/button/VRNButton';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import type { PlainRoute } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { checkVersion } from '@/login/accountActions';
import { configManager } from '@/login/config/configManager';
import { getPrinter } from '@/login/config/savedPrinter';
import { logOut } from '@/login/logOut';
import { UserInfoManager } from '@/login/UserInfoManager';
import { hotUpdateCheck, patchVersionKey } from '@/login/update/hotUpdate';
import { OfferedUpdate } from '@/login/update/OfferedUpdate';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { umAnalyticEvent } from '@/platform/analytics/umAnalyticEvent';
import { notes } from '@/platform/notes';
import { phonePrinters } from '@/platform/printers';
import { getPrintSettingRoute } from '@/printing/getPrintSettingRoute';
import { MineRow } from '../MineRow';
import { RowGroup } from '../RowGroup';
import { getConnectDisplay } from './connection';
import { setCloudPrinterDefault } from './setCloudPrinterDefault';

/**
 * The caller finds out about the printers; this component combines the answers with what the store
 * knows of the person's devices.
 */
interface SettingContentProps {
  page: PageProps;
  /** The stall has printers of its own. */
  haveNetPrinter: boolean;
  /**
   * Half of the answer: the printer counts as connected when user.printerEnable is true as well.
   */
  printerConnected: boolean;
}

/** A hand POS prints by itself: without a printer of the stall there is nothing to connect. */
function useIsHandPos(): boolean {
  // Starts as false, so until the device has answered it is treated like an ordinary phone and the
  // device rows may show for a moment.
  const [isHandPos, setIsHandPos] = useState(false);
  useEffect(() => {
    void phonePrinters.isHandPos().then(setIsHandPos);
  }, []);
  return isHandPos;
}

/**
 * Joins the parts that exist with dashes: 1.2.0, 35 and a patch 4 give 1.2.0-35-4, and without a
 * patch it is 1.2.0-35, with no dash left at the end.
 */
function describeVersion(): string {
  const { versionName, versionCode } = appBaseConfigInfo;
  const patch = notes.getText(patchVersionKey());
  return [versionName, versionCode, patch].filter(Boolean).join('-');
}

export function SettingContent({ page, haveNetPrinter, printerConnected }: SettingContentProps) {
  const dispatch = useAppDispatch();
  // The selector ignores the state and asks configManager, so the value is read anew when the
  // store changes.
  const hasConfig = useAppSelector(() => configManager.havConfig());
  // May still be absent; gotoGoodsTrace tells that case apart from a stall without certification.
  const stall = useAppSelector(({ myReducer }) => myReducer.stallInfo);
  // The result is a string and is compared by value, so other changes of the user state don't
  // redraw the page while the wording stays the same.
  const connection = useAppSelector(({ user }) =>
    getConnectDisplay(
      printerConnected && user.printerEnable === true,
      user.scaleEnable === true && user.scaleDeviceConnected === true,
    ),
  );
  const isHandPos = useIsHandPos();
  // The function itself is handed over, not its result, so the notes are read once, at the first
  // render. A patch noted later shows when the page is opened again.
  const [version] = useState(describeVersion);
  const isSmallestEdition = configManager.getIsShouJiJiJianBan();
  // The flag is text: comparing with the word 'true' matters, because the text 'false' would be
  // truthy.
  const isOwner = UserInfoManager.getInstance().getAdminFlag() === 'true';
  // Three conditions must hold. A hand POS in a stall without printers gives false || false and
  // loses both device rows; an ordinary phone gives false || true and keeps them.
  const connectsDevices = !isSmallestEdition && hasConfig && (haveNetPrinter || !isHandPos);

  const open = (route: PlainRoute) => navigatorTool.setProps(page).push(route);
  const openHosted = (title: string, url: string) =>
    navigatorTool.setProps(page).push('PublicWeb', { title, url });

  // With A4 printing on, a printer must be known before the settings open. The default is set
  // first because it may save the very printer that getPrinter then finds; in the other order a
  // stall with a selected printer would still get the toast.
  const goPrintSetting = () => {
    if (configManager.getPrintA4Enable()) {
      setCloudPrinterDefault();
      if (!getPrinter()) {
        Toast.show('请先设置打印机');
        return;
      }
    }
    // Counted after the check, so a press that ends in the toast is not recorded.
    umAnalyticOnEvent(umAnalyticEvent.memo__print_setting);
    open(getPrintSettingRoute());
  };

  // Used twice: by its own row and by the confirm button that gotoGoodsTrace shows.
  const gotoStallCertificate = () => openHosted('商户认证', 'app-business-certification');

  // Three outcomes: no stall data gives a toast, a certified stall opens the page, and one without
  // certification is offered the way there.
  const gotoGoodsTrace = () => {
    if (!stall) {
      Toast.show('商行信息未加载，请稍后重试');
      return;
    }
    if (stall.auth) {
      navigatorTool
        .setProps(page)
        .push('PublicWeb', { title: '溯源管理', url: 'app-goodstrace-management', needRefresh: true });
      return;
    }
    Modal.showConfirmModal({
      message: '您的商行还未认证，须先认证',
      confirmTitle: '去认证',
      pressConfirm: gotoStallCertificate,
    });
  };

  // The two checks run side by side and neither waits for the other.
  const checkUpdates = () => {
    void dispatch(checkVersion(false));
    void hotUpdateCheck();
  };

  // The press alone changes nothing; token and login are dropped in pressConfirm.
  const askToLogOut = () =>
    Modal.showConfirmModal({
      message: '确定退出登录吗？',
      confirmTheme: 'danger',
      pressConfirm: () => {
        // Nobody waits for it: without a network the person leaves all the same.
        void apiService.cleanToken();
        dispatch(logOut());
      },
    });

  // The smallest edition keeps three rows: 功能设置, 账号安全 and the version. 账号安全 pushes its route
  // directly because openHosted passes on just a title and a url.
  return (
    <View style={styles.page}>
      <ScrollView style={styles.list}>
        <RowGroup>
          {connectsDevices && (
            <MineRow
              title="连接打印机/蓝牙秤"
              note={connection}
              onPress={() => open('PeripheralDeviceSetting')}
            />
          )}
          {connectsDevices && <MineRow title="打印设置" onPress={goPrintSetting} />}
          <MineRow title="功能设置" onPress={() => open('StallSetting')} />
          {!isSmallestEdition && configManager.getOpenTraceability() && (
            <MineRow title="溯源设置" onPress={gotoGoodsTrace} />
          )}
          <MineRow
            title="账号安全"
            onPress={() =>
              navigatorTool.setProps(page).push('PublicWeb', {
                title: '账号安全',
                url: 'account-safe',
                headerConfig: { showBottomLine: false },
              })
            }
          />
          {!isSmallestEdition && <MineRow title="商户认证" onPress={gotoStallCertificate} />}
          {!isSmallestEdition && isOwner && (
            <MineRow title="注销账号" onPress={() => open('CancelAccount')} />
          )}
          <MineRow title={`当前版本：${version}`} note="检查更新" isNoteActive onPress={checkUpdates} />
        </RowGroup>
      </ScrollView>
      <View style={styles.foot}>
        <BottomButton
          title="退出登录"
          theme="white"
          titleColor={color.text_red_warning}
          backgroundColor={color.background_white_common}
          onPress={askToLogOut}
        />
      </View>
      <OfferedUpdate shownBy="showMyModal" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  list: { flex: 1 },
  foot: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingVertical(32) },
});
