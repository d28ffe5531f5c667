import {
  type ReactNode,
  useContext,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import {
  type ColorValue,
  type ImageSourcePropType,
  StatusBar,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import {
  navConfigBlockSideslipBack,
  navigatorTool,
  navResetBlockSideslipBack,
} from '@/core/navigation/navigatorTool';
import { OpenPageContext, useCatchUp } from '@/core/navigation/OpenPage';
import { isiOS } from '@/platform/flags';
import { leaveTopLayer } from '../layers/layers';
import { PressGround, usePressGround } from '../press/PressGround';
import { Band } from './Band';
import { FetchingView } from './FetchingView';
import { type HeaderItem, PageHeader, type PageTitle } from './Header';
import { NetworkErrorBar, NoInternetBar, OutdatedBar } from './NetworkBars';
import { type PageFocusHook, usePageFocus } from './usePageFocus';

export interface PageContainerProps {
  title?: PageTitle;
  hideHeader?: boolean;
  leftItem?: HeaderItem | null;
  rightItem?: HeaderItem | null;
  /** Arrow of a back item. */
  leftIcon?: ImageSourcePropType;
  rightAnalyticTitle?: string;
  leftItemStyle?: StyleProp<ViewStyle>;
  rightItemStyle?: StyleProp<ViewStyle>;
  /** Replaces the header's title and items. */
  customHeaderContent?: ReactNode;
  headerBackgroundColor?: ColorValue;
  /** A gradient from left to right, instead of `headerBackgroundColor`. */
  colors?: readonly ColorValue[];
  headerTitleColor?: ColorValue;
  ItemsColor?: ColorValue;
  /** "dark" for dark content of the status bar; anything else gives light content. */
  statusBarStyle?: string;
  statusBarBackgroudColor?: ColorValue;
  hideStatusBar?: boolean;
  showBottomLine?: boolean;
  style?: StyleProp<ViewStyle>;
  isShowNoInternetError?: boolean;
  isShowNetWorkError?: boolean;
  againRefresh?: () => void;
  /** Shows the loading view; the body is built afresh afterwards. */
  loading?: boolean;
  onWillFocus?: PageFocusHook;
  onDidFocus?: PageFocusHook;
  onWillBlur?: PageFocusHook;
  onDidBlur?: PageFocusHook;
  /** Takes the mark that a hosted page has left for this one, in place of `onDidFocus`. */
  refreshPage?: (mark: unknown) => void;
  /** Asked when the back key is pressed and nothing lies above the page; true keeps the user on it. */
  blockSideslipBack?: () => boolean | undefined;
  /** The press that closes dialogs counts for the page too. */
  backLeavesWithDialogs?: boolean;
  /** Pages pass their handle along; the frame finds its own. */
  navigation?: unknown;
  children?: ReactNode;
}

/** The frame of every page. */
export function PageContainer({
  title,
  hideHeader = false,
  leftItem,
  rightItem,
  leftIcon,
  rightAnalyticTitle,
  leftItemStyle,
  rightItemStyle,
  customHeaderContent,
  headerBackgroundColor = 'white',
  colors,
  headerTitleColor = 'black',
  ItemsColor = 'black',
  statusBarStyle = 'dark',
  statusBarBackgroudColor = 'transparent',
  hideStatusBar = false,
  showBottomLine = false,
  style,
  isShowNoInternetError = false,
  isShowNetWorkError = false,
  againRefresh,
  loading = false,
  onWillFocus,
  onDidFocus,
  onWillBlur,
  onDidBlur,
  refreshPage,
  blockSideslipBack,
  backLeavesWithDialogs = false,
  children,
}: PageContainerProps) {
  const { isOpen, noteMove } = usePressGround();
  const answerBackKey = useEffectEvent((): boolean => {
    // It was pressed to leave this page, which has gone by itself.
    if (!isOpen()) return true;
    let left = leaveTopLayer();
    while (left === 'dialog' && backLeavesWithDialogs) left = leaveTopLayer();
    return left !== undefined || (blockSideslipBack?.() ?? false);
  });
  // The handler that is removed must be the one that was added.
  const backKey = useRef(() => answerBackKey()).current;

  const page = useContext(OpenPageContext);
  const isOutdated = useSyncExternalStore(page.subscribe, page.isOutdated);
  const catchUp = useCatchUp(page);

  const hasNotice = isShowNoInternetError || isShowNetWorkError || isOutdated;
  const hadNotice = useRef(false);
  // It comes and goes whenever an answer does: a thumb on its way to one row would choose the one beside it.
  useLayoutEffect(() => {
    if (hasNotice !== hadNotice.current) noteMove();
    hadNotice.current = hasNotice;
  }, [hasNotice, noteMove]);

  // Such pages may lie across the phone, with the camera at a side.
  const insets = useContext(SafeAreaInsetsContext);
  const { top, left, right } = (hideStatusBar && insets) || { top: safeArea.top, left: 0, right: 0 };

  usePageFocus({
    willFocus: (event) => {
      onWillFocus?.(event);
      navConfigBlockSideslipBack(null, backKey);
    },
    didFocus: (event) => {
      const isMarked = navigatorTool.currentPageRefreshBlock(refreshPage);
      if (!isMarked) onDidFocus?.(event);
      catchUp();
    },
    willBlur: (event) => {
      onWillBlur?.(event);
      navResetBlockSideslipBack(null, backKey);
    },
    didBlur: (event) => onDidBlur?.(event),
    unmount: () => navResetBlockSideslipBack(null, backKey),
  });

  return (
    <View style={[styles.frame, style]}>
      <Band colors={colors} backgroundColor={headerBackgroundColor} style={styles.backdrop} />
      <StatusBar
        translucent
        hidden={hideStatusBar}
        barStyle={statusBarStyle === 'dark' ? 'dark-content' : 'light-content'}
        backgroundColor={statusBarBackgroudColor}
      />
      <View
        style={[
          styles.content,
          { paddingTop: isiOS ? top : 0, paddingLeft: left, paddingRight: right },
          !isiOS && { backgroundColor: headerBackgroundColor },
        ]}
      >
        <View style={[styles.header, showBottomLine && styles.bottomLine]}>
          {!hideHeader && (
            <PageHeader
              title={title}
              colors={colors}
              customContent={customHeaderContent}
              leftItem={leftItem}
              rightItem={rightItem}
              backgroundColor={headerBackgroundColor}
              titleColor={headerTitleColor}
              itemsColor={ItemsColor}
              leftIcon={leftIcon}
              rightAnalyticTitle={rightAnalyticTitle}
              leftItemStyle={leftItemStyle}
              rightItemStyle={rightItemStyle}
              hideStatusBar={hideStatusBar}
            />
          )}
        </View>
        {hasNotice && (
          <PressGround isOpen={isOpen}>
            {isShowNoInternetError && <NoInternetBar />}
            {isOutdated ? (
              <OutdatedBar againRefresh={againRefresh ?? page.retry} />
            ) : (
              isShowNetWorkError && <NetworkErrorBar againRefresh={againRefresh} />
            )}
          </PressGround>
        )}
        {loading ? <FetchingView style={styles.fetching} /> : children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, paddingTop: isiOS ? 0 : safeArea.top },
  // The lowest part of the page never takes the header's colour.
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 100 },
  content: { flex: 1, paddingBottom: safeArea.bottom },
  // What header items draw below the bar lies over the body.
  header: { zIndex: 1 },
  bottomLine: { borderBottomWidth: 1, borderBottomColor: color.border_common },
  fetching: { ...bs.setPaddingTop(250), backgroundColor: color.background_page_common },
});
