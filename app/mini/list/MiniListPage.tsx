/*
 * Frames a list with a search box above and an add button below. What is typed goes to the caller
 * through search and comes back as condition; the page keeps no state and filters nothing itself.
 * A refusal takes the place of the head and the rows, while the search box and the button stay
 * usable.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { BottomButton } from '@/common/component/button/VRNButton';
import { AutoLoadFlatList, type AutoLoadFlatListProps } from '@/common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { color } from '@/common/style/color';
import type { ApiFailure } from '@/core/http/ApiResult';

/**
 * Props that aren't named here go on to the list as they are.
 */
interface MiniListPageProps<Row> extends AutoLoadFlatListProps<Row> {
  title: string;
  searchHint: string;
  /** What is searched for. The search box is made anew when the rows come, and must still show it. */
  condition: string;
  /**
   * Both text callbacks of the search box lead here.
   */
  search: (condition: string) => void;
  /**
   * As shownList gives it, true while there are neither rows nor a refusal; loading again over
   * rows that are there leaves it false.
   */
  isLoading: boolean;
  /** Why there are no rows at all; it takes their place. */
  refusal: ApiFailure | undefined;
  /**
   * Its result is dropped, so it has to deal with its own failures.
   */
  load: () => unknown;
  /** Above the rows. */
  head?: ReactNode;
  addTitle: string;
  add: () => void;
}

/** A page that finds rows, with the button that adds one. */
export function MiniListPage<Row>({
  title,
  searchHint,
  condition,
  search,
  isLoading,
  refusal,
  load,
  head,
  addTitle,
  add,
  ...list
}: MiniListPageProps<Row>) {
  const reload = () => void load();
  // The list's own props are spread last, so a caller can replace the style, the tap handling or
  // the refresh control set before them. The refresh control is told that nothing is refreshing,
  // so no spinner stays for the length of a reload.
  return (
    <PageContainer title={title} leftItem={{ layout: 'back' }} loading={isLoading}>
      <View style={styles.body}>
        <SearchHeader
          defaultValue={condition}
          placeholderText={searchHint}
          changeText={search}
          onValueChange={search}
        />
        {refusal ? (
          <View style={styles.rest}>
            <RefusalNotice refusal={refusal} load={reload} />
          </View>
        ) : (
          <>
            {head}
            <AutoLoadFlatList
              style={styles.rest}
              keyboardShouldPersistTaps="handled"
              refreshControl={<PullRefresh refreshing={false} onRefresh={reload} />}
              {...list}
            />
          </>
        )}
        <BottomBar>
          <BottomButton title={addTitle} viewStyle={styles.rest} onPress={add} />
        </BottomBar>
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  rest: { flex: 1 },
  body: { flex: 1, backgroundColor: color.background_page_common },
});
