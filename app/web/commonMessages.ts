/*
 * Maps the names of messages from hosted pages to what the app does for them. The web view looks a
 * name up here first and passes it to its screen's `onMessage` only if it is missing, so a name
 * added here no longer reaches the screens. Data comes from the page in unknown shape and is read
 * through `membersOf` and `textOf` before use. Replies go back through `host.answer`, which calls
 * a function on the page by name.
 */
import { Linking } from 'react-native';
import { noteBooksChange } from '@/core/http/booksRevision';
import { shareCovers } from '../common/resources/shareCovers';
import { checkHaveWeChat, openWechat, shareWxMiniProgramWithImg } from '../common/service/WeChatShare';
import { originIdMap } from '../core/constants';
import { type CallerProps, navigatorTool } from '../core/navigation/navigatorTool';
import type { AppDispatch } from '../core/store/types';
import { configManager } from '../login/config/configManager';
import { logOut } from '../login/logOut';
import { UserInfoManager } from '../login/UserInfoManager';
import { umAnalyticOnEvent } from '../platform/analytics';
import { clipboard } from '../platform/clipboard';
import { readPicture } from '../platform/pictures';
import { WechatModule } from '../platform/weChat';
import { membersOf, ownMember, textOf } from './H5BridgeMessage';
import { uploadPhoto } from './uploadPhoto';

/** The web view that a message came through. */
export interface MessageHost {
  navigation: CallerProps['navigation'];
  dispatch: AppDispatch;
  showLoading(): void;
  hideLoading(): void;
  /** Calls a function of the page, provided that it still comes from a page host. */
  answer(name: string, data: unknown): void;
}

/**
 * The web view doesn't wait for a result, so an async entry has to send its reply itself.
 */
type Answer = (data: unknown, host: MessageHost) => void;

/**
 * Hands over this web view's navigation just before each use, so that the step starts from the
 * screen that holds the page.
 */
const tool = ({ navigation }: MessageHost) => navigatorTool.setProps({ navigation });

/** Nothing for other schemes: in a browser such an address could run beside the saved login. */
const webAddressOf = (value: unknown): string | undefined =>
  /^https?:\/\//i.test(textOf(value)) ? textOf(value) : undefined;

/** What every page of a page host may ask for, whatever the screen. */
export const commonMessages: Readonly<Record<string, Answer>> = {
  goBack: (_data, host) => navigatorTool.close(host),
  showLoading: (_data, host) => host.showLoading(),
  hideLoading: (_data, host) => host.hideLoading(),
  // "2" closes two screens; "0", "1.5" and "abc" fail the check and do nothing.
  goBackWithNum(data, host) {
    const count = Number(textOf(data));
    if (Number.isInteger(count) && count >= 1) navigatorTool.closeSeveral(host, count);
  },
  // If the data also holds `returnRefresh: true`, the web view refreshes its page once the screen
  // has the focus again.
  goH5Page(data, host) {
    const { title, path, sn } = membersOf(data);
    tool(host).push('PublicWeb', { title: textOf(title), url: textOf(path), sn: textOf(sn) });
  },
  goAppPage(data, host) {
    const { routeName, params } = membersOf(data);
    tool(host).push(textOf(routeName), membersOf(params));
  },
  // Notes the change of the books besides naming one route, so pages that follow the books can
  // learn of it too. Missing `params` become an empty record.
  refreshAppPage(data, host) {
    const { routeName, params } = membersOf(data);
    noteBooksChange();
    tool(host).setPageNeedRefreshWithRouteName(textOf(routeName), params ?? {});
  },
  umAnalyticOnEvent(data) {
    const eventName = textOf(membersOf(data).eventName);
    if (eventName) umAnalyticOnEvent(eventName);
  },
  getAppConfig: (_data, host) => host.answer('getAppConfig', UserInfoManager.getInstance()),
  // Replies through the page's `getAppConfig`, as the entry above does, but with the configuration
  // instead of the user info.
  getConfigData: (_data, host) => host.answer('getAppConfig', configManager.getAllConfig()),
  getConfigDataFromHybrid: (_data, host) =>
    host.answer('getConfigDataFromHybrid', configManager.getAllConfig()),
  // Without an address there is no reply. The page may have changed during the upload, so the
  // origin check in `answer` matters here.
  async uploadPhoto(data, host) {
    const url = await uploadPhoto(membersOf(data));
    if (url !== undefined) host.answer('getImgUrl', { url });
  },
  // A known `imgName` wins over `img`, whose text is used as it came. An unknown `type` or an
  // empty picture ends it without sharing.
  async shareWxMiniProgramWithImg(data) {
    const { type, title, url, img, imgName } = membersOf(data);
    const originId = ownMember(originIdMap, textOf(type));
    const cover = ownMember(shareCovers, textOf(imgName));
    const image = cover ? await readPicture(cover) : textOf(img);
    if (originId && image) await shareWxMiniProgramWithImg(originId, textOf(title), textOf(url), image);
  },
  logout: (_data, { dispatch }) => dispatch(logOut()),
  openWechat(data) {
    const wxServiceUrl = webAddressOf(membersOf(data).wxServiceUrl);
    if (wxServiceUrl) void openWechat({ wxServiceUrl });
  },
  // An empty `path` leads to `pages/index/index`. Nothing opens, and the page isn't told, if the
  // check for WeChat fails.
  async openMiniProgram(data) {
    const { path, wxOriginId } = membersOf(data);
    if (await checkHaveWeChat()) {
      WechatModule.openMiniProgram(textOf(wxOriginId), textOf(path) || 'pages/index/index');
    }
  },
  copyToClipboard(data) {
    const text = textOf(data);
    if (text) clipboard.setText(text);
  },
  // `openURL` rejects when the address can't be opened; the catch turns that into a warning
  // instead of an unhandled rejection.
  downloadPdf(data) {
    const url = webAddressOf(membersOf(data).url);
    if (url) Linking.openURL(url).catch(() => console.warn('No app opens the document'));
  },
};
