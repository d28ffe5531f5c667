import {
  type Ref,
  useCallback,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useReducer,
  useRef,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { usePageLoad } from '@/core/navigation/OpenPage';
import { NoticeBar } from '../common/component/page/NetworkBars';
import { Notice } from '../common/component/page/Notice';
import { usePageFocus } from '../common/component/page/usePageFocus';
import { apiService } from '../core/api/apiService';
import { appContext } from '../core/context/appContext';
import { quietly } from '../core/http/tellOfFailure';
import { useAppDispatch } from '../core/store/hooks';
import { useLatest } from '../core/useLatest';
import { useReconnection } from '../core/useReconnection';
import { deviceEvents } from '../platform/deviceEvents';
import { network } from '../platform/network';
import { type PageHandle, WebView } from '../platform/webView';
import { commonMessages } from './commonMessages';
import { membersOf, ownMember, readMessage } from './H5BridgeMessage';
import { getPageAddress } from './H5UrlParams';
import { PageLoadSign } from './PageLoadSign';
import { getPageOrigins, isOnPageHost } from './pageHosts';
import { useKeyboardRoom } from './useKeyboardRoom';
import { useOwnLoading } from './useOwnLoading';

/** The app's calls of functions that the page has on its window. */
export interface H5PageCall {
  /** `window.refresh(data)`, with an empty record when there is none. */
  refresh(data?: unknown): void;
  /** `window.refresh()`: the page loads again what it shows. */
  reload(): void;
  runFunc(name: string): void;
  runFuncData(name: string, data: unknown): void;
}

export interface HybridWebViewProps {
  ref?: Ref<H5PageCall>;
  /** The address as the host screen has made it; it holds a "?" already. */
  source: { uri: string };
  /** Gets what the web view doesn't answer itself, and only from pages of the page hosts. */
  onMessage?: (name: string, data: unknown) => void;
  bounces?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Gets the inner web view, through which texts are posted into the page; null when it has gone. */
  getRefWebview?: (webView: PageHandle | null) => void;
  /** Shows no loading overlay unless the page asks for one. */
  hideLoading?: boolean;
  /** Nobody sees the page yet, nor whether it loads. */
  isUnseen?: boolean;
  /**
   * Whether the page is to `refresh` once it is back on show and something has been booked meanwhile; it does by default.
   * Not where somebody types, nor where nothing is of the stall's books.
   */
  followsBooks?: boolean;
  /** Tells the page of the new login after a change of stall. */
  listenerConfigurationChange?: boolean;
  navigation: CallerProps['navigation'];
  /** False when the page couldn't be loaded. The web view says so in its place and offers another try. */
  onLoadEnd?: (hasLoaded: boolean) => void;
  /**
   * Whether a page of the page hosts is on show, which can close its screen. A screen that leaves the way back to its
   * page offers one itself whenever this is false.
   */
  onOwnPage?: (isShown: boolean) => void;
}

const ignore = () => undefined;

/** Shows a hosted page. Pages of the page hosts may use the app; foreign ones can only close their screen. */
export function HybridWebView({
  ref,
  source: { uri },
  onMessage,
  bounces = true,
  style,
  getRefWebview,
  isUnseen = false,
  hideLoading = isUnseen,
  followsBooks = true,
  listenerConfigurationChange = false,
  navigation,
  onLoadEnd,
  onOwnPage,
}: HybridWebViewProps) {
  const dispatch = useAppDispatch();
  const loading = useOwnLoading();
  const keyboard = useKeyboardRoom();
  const page = useRef<PageHandle>(null);
  const refreshAtFocus = useRef<{ data: unknown }>(undefined);
  const [tries, countTry] = useReducer((count: number) => count + 1, 0);
  // Made once for each load. A login or a configuration that changes meanwhile would load the page anew.
  const load = useMemo(() => ({ address: getPageAddress(uri), tries }), [uri, tries]);
  const [latest, setLatest] = useState<{ load: typeof load; stage: 'late' | 'loaded' | 'failed' }>();
  /** How far this load has come; nothing while nobody waits long for it. */
  const stage = latest?.load === load ? latest.stage : undefined;
  const isLoading = stage === undefined || stage === 'late';
  const hasFailed = stage === 'failed';

  /** Foreign pages mustn't learn any data, and the view may show one by now. */
  const answer = useCallback(
    (name: string, data: unknown) => page.current?.call(name, JSON.stringify(data), getPageOrigins()),
    [],
  );
  const onPage = usePageLoad(() => {
    // A page has no function to call before it is there.
    if (isLoading) return;
    // It never tells that nothing came.
    if (hasFailed || network.current()) reload();
    else onPage.end(true);
  }, followsBooks);
  useReconnection(() => {
    if (hasFailed || onPage.isOutdated) reload();
  });
  const refresh = useCallback(
    (data: unknown) => {
      onPage.begin();
      answer('refresh', data);
    },
    [onPage, answer],
  );
  const reload = useCallback(() => {
    // There is no page that could do it.
    if (hasFailed) return countTry();
    onPage.begin();
    onPage.end(false);
    page.current?.call('refresh');
  }, [onPage, hasFailed]);
  useImperativeHandle(
    ref,
    () => ({
      refresh: (data = {}) => refresh(data),
      reload,
      runFunc: (name) => page.current?.call(name),
      runFuncData: answer,
    }),
    [refresh, reload, answer],
  );
  const hand = useLatest(getRefWebview);
  const keepPage = useCallback((handle: PageHandle | null) => {
    page.current = handle;
    hand.current?.(handle);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: with each load
  useLayoutEffect(() => onPage.begin(), [load, onPage]);
  const endLoad = (hasLoaded: boolean) => {
    setLatest({ load, stage: hasLoaded ? 'loaded' : 'failed' });
    if (!hideLoading) loading.hide();
    // No page tells why it was refused. If it was for the login, the client hears it with any answer, and ends it.
    if (!hasLoaded) void quietly(apiService.fetchBaseData);
    onLoadEnd?.(hasLoaded);
    if (hasLoaded && followsBooks && onPage.isBehind()) reload();
  };

  const tellNewLogin = useEffectEvent(() => {
    const { accessToken, appBaseConfigInfo } = appContext;
    const { versionCode, appType } = appBaseConfigInfo;
    answer('refresh', { accessToken, versionCode, appType });
  });
  useEffect(() => {
    if (!listenerConfigurationChange) return;
    const subscription = deviceEvents.addListener('SWITCH_STALL_NOTICE', () => tellNewLogin());
    return () => subscription.remove();
  }, [listenerConfigurationChange]);

  usePageFocus({
    willFocus: ignore,
    didFocus: () => {
      const wanted = refreshAtFocus.current;
      refreshAtFocus.current = undefined;
      if (wanted) refresh(wanted.data);
    },
    willBlur: ignore,
    didBlur: ignore,
    unmount: ignore,
  });

  const receive = (text: string, sender: string) => {
    const message = readMessage(text);
    if (!message) return;
    const { name, data } = message;
    const host = { navigation, dispatch, answer, showLoading: loading.show, hideLoading: loading.hide };
    if (!isOnPageHost(sender)) {
      // An overlay that the page shows again and again would lock the user in.
      if (name === 'goBack') navigatorTool.close({ navigation });
      return;
    }
    refreshAtFocus.current = membersOf(data).returnRefresh === true ? { data } : undefined;
    const react = ownMember(commonMessages, name);
    if (react) react(data, host);
    else onMessage?.(name, data);
  };

  return (
    <View {...keyboard}>
      {stage === 'late' && <NoticeBar text="页面还没有打开，请稍候" button="重新加载" onPress={countTry} />}
      {hasFailed ? (
        <Notice text="页面加载失败" button="重新加载" onPress={countTry} />
      ) : (
        <WebView
          key={tries}
          ref={keepPage}
          uri={load.address}
          style={[styles.page, style]}
          bounces={bounces}
          ownOrigins={getPageOrigins()}
          onOwnPage={onOwnPage}
          onLoadEnd={endLoad}
          onMessage={receive}
        />
      )}
      {isLoading && !isUnseen && (
        <PageLoadSign
          key={`${tries} ${uri}`}
          isHidden={hideLoading}
          onLate={() => {
            setLatest({ load, stage: 'late' });
            // The page can't lead back yet.
            onOwnPage?.(false);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
