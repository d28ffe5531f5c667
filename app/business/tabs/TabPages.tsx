import { type ComponentType, memo, useContext, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageFocus } from '@/common/component/page/usePageFocus';
import { fetchWhenIdle } from '@/core/fetchWhenIdle';
import { FailureBoundary } from '@/core/navigation/FailureBoundary';
import { FailureNotice } from '@/core/navigation/FailureNotice';
import { FetchedPart, LazyPart } from '@/core/navigation/FetchedPart';
import { OpenPageContext, useCatchUp } from '@/core/navigation/OpenPage';
import type { HomeBodyProps } from '../home/parts/HomeBodyProps';
import type { TabKey } from '../home/state';

/** The first one is there with the tabs; the others are fetched while nothing else is going on. */
type TabPage = ComponentType<HomeBodyProps> | LazyPart<HomeBodyProps>;

/** A change of the tab draws no page anew, and a page that fails leaves the others. */
const OpenedPage = memo(function OpenedPage({ page: Page, navigation }: HomeBodyProps & { page: TabPage }) {
  return (
    <FailureBoundary fallback={FailureNotice}>
      {Page instanceof LazyPart ? (
        <FetchedPart part={Page} props={{ navigation }} />
      ) : (
        <Page navigation={navigation} />
      )}
    </FailureBoundary>
  );
});

interface TabPagesProps extends HomeBodyProps {
  /** Made once: they stay the same. */
  pages: Record<TabKey, TabPage>;
  selected: TabKey;
}

/** The pages of the tabs. One is made when its tab is first opened, and then stays until the logout. */
export function TabPages({ pages, selected, navigation }: TabPagesProps) {
  const opened = useRef(new Set<TabKey>()).current;
  opened.add(selected);
  // Hidden tabs, too: they are shown without a load of their own.
  const catchUp = useCatchUp(useContext(OpenPageContext));
  usePageFocus({ didFocus: catchUp });
  useEffect(
    () => fetchWhenIdle(Object.values(pages).flatMap((page) => (page instanceof LazyPart ? page.fetch : []))),
    [pages],
  );
  return (
    <View style={styles.page}>
      {[...opened].map((key) => (
        <View key={key} style={key === selected ? styles.page : styles.hidden}>
          <OpenedPage page={pages[key]} navigation={navigation} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { display: 'none' },
});
