import { StyleSheet, View } from 'react-native';
import { Band } from '@/common/component/page/Band';
import { NetworkErrorBar, NoInternetBar, NoticeBar, OutdatedBar } from '@/common/component/page/NetworkBars';
import { bs } from '@/common/style/bs';
import { safeArea } from '@/common/style/safeArea';
import { useAppSelector } from '@/core/store/hooks';
import type { Load } from '@/core/useLoad';
import { homeEventKeys } from '@/login/homeEventKeys';
import { LATE_CONFIG, useLateConfig } from '@/login/useLateConfig';
import { deviceEvents } from '@/platform/deviceEvents';
import { HOME_BAND } from './homeBand';

interface HomeNoticeProps {
  /** What the page shows. */
  loads: readonly Load<unknown>[];
  /** What the page's large button does: nobody can without the stall's configuration. */
  mainTask?: string;
}

const reload = () => deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY);

function useNotice({ loads, mainTask = '开单' }: HomeNoticeProps) {
  const { isShowNoInternetError, isShowNetWorkError } = useAppSelector((state) => state.netWorkErrorReducer);
  const fetchConfig = useLateConfig();
  const failed = loads.filter(({ refusal }) => refusal);
  const missing = failed.find(({ data }) => data === undefined);
  if (isShowNoInternetError) return <NoInternetBar />;
  if (fetchConfig) {
    return <NoticeBar text={`${LATE_CONFIG}，暂时不能${mainTask}`} button="重新加载" onPress={fetchConfig} />;
  }
  if (missing) {
    return <NoticeBar text={missing.refusal?.msg || '加载失败'} button="重新刷新" onPress={reload} />;
  }
  if (failed.length > 0) return <OutdatedBar againRefresh={reload} />;
  return isShowNetWorkError ? <NetworkErrorBar againRefresh={reload} /> : null;
}

/** Says at the top of a home page what on it is missing or may be old, and offers another try. The page moves down for it. */
export function HomeNotice(props: HomeNoticeProps) {
  const notice = useNotice(props);
  if (!notice) return null;
  return (
    <Band colors={HOME_BAND} style={styles.notice}>
      <View style={styles.bar}>{notice}</View>
    </Band>
  );
}

const BAR_HEIGHT = bs.setHeight(80);

const styles = StyleSheet.create({
  // The bar itself lies below the status bar, where the dark band of the page begins.
  notice: { ...BAR_HEIGHT, zIndex: 1 },
  bar: { position: 'absolute', top: safeArea.top, left: 0, right: 0 },
});
