import { type ReactElement, useDeferredValue, useEffect, useMemo, useState } from 'react';
import { Image, type ListRenderItem, StyleSheet, Text, View } from 'react-native';
import { NormalButton } from '@/common/component/button/VRNButton';
import { DividerLine } from '@/common/component/display/DividerLine';
import { AutoListView, type AutoListViewProps } from '@/common/component/listView/AutoListView';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PageContainer } from '@/common/component/page/PageContainer';
import { kitImages } from '@/common/resources/kitImages';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { cs } from '@/common/style/cs';
import { sz } from '@/common/style/sz';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { type FilterOptions, filterEntries, type SearchEntry } from './filterEntries';
import { SearchInput } from './SearchInput';
import { type SearchRowInfo, SearchSectionList, type SearchSectionListProps } from './SearchSectionList';
import { registerSearchPage } from './updateSearchControllerState';

export { updateSearchControllerState } from './updateSearchControllerState';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    SearchController: SearchControllerOptions;
  }
}

export interface SearchControllerOptions
  extends FilterOptions,
    Pick<SearchSectionListProps, 'renderSectionHeader' | 'getKey' | 'deleteItem'> {
  /** The list to search: entries, or sections with their entries as `data`. */
  data?: readonly SearchEntry[];
  /** Shows the result under the headers of its sections. */
  isSectionShow?: boolean;
  /** Draws a row from the list's row record. A remote search gives the entry itself and its place. */
  renderItem?: (row: SearchRowInfo & SearchEntry, index?: number) => ReactElement | null;
  /** "customList" asks `netWork` instead of searching `data`. */
  customListType?: string;
  netWork?: (page: number, text: string) => Promise<readonly SearchEntry[] | null | undefined>;
  removeRepeatField?: string;
  emptyView?: AutoListViewProps<SearchEntry>['emptyView'];
  placeholderText?: string;
  /** Gets each text that is submitted, and the empty one when the box is cleared. */
  startSearch?: (text: string) => void;
}

/** Searches a list of the page that has opened this one, which says how its rows look and what they do. */
export function SearchController({ navigation, route }: ScreenProps<'SearchController'>) {
  const options = route.params ?? noOptions;
  const [text, setText] = useState('');
  const [submits, setSubmits] = useState(0);
  const [source, setSource] = useState({ list: options.data ?? [] });
  const [refreshes, setRefreshes] = useState(0);

  useEffect(registerSearchPage, []);
  // The opening page may hand in the list that it has changed in place.
  useDeviceEvent('SearchControllerUpdateState', (list) => setSource({ list }));
  useDeviceEvent('SearchControllerRefreshState', () => setRefreshes((count) => count + 1));

  return (
    <PageContainer navigation={navigation} hideHeader headerBackgroundColor="white">
      <View style={styles.bar}>
        <SearchInput
          isAutoFocus
          font={32}
          placeholderText={options.placeholderText}
          changeText={setText}
          onValueChange={(submitted) => {
            options.startSearch?.(submitted);
            setSubmits((count) => count + 1);
          }}
        />
        <NormalButton
          title="取消"
          titleColor={color.text_green}
          style={styles.cancel}
          onPress={() => navigatorTool.close({ navigation }, { navMode: 'forInitial' })}
        />
      </View>
      <View style={styles.body}>
        {options.customListType === 'customList' ? (
          <AutoListView
            key={submits}
            netWork={(page) => options.netWork?.(page, text)}
            removeRepeatField={options.removeRepeatField}
            emptyView={options.emptyView}
            renderItem={options.renderItem as AutoListViewProps<SearchEntry>['renderItem']}
            separator={DividerLine}
            extraData={refreshes}
          />
        ) : (
          <LocalResult options={options} text={text} source={source} refreshes={refreshes} />
        )}
      </View>
    </PageContainer>
  );
}

interface LocalResultProps {
  options: SearchControllerOptions;
  text: string;
  source: { list: readonly SearchEntry[] };
  refreshes: number;
}

function LocalResult({ options, text, source, refreshes }: LocalResultProps) {
  // The box shows a key at once; the search follows when there is time, and skips texts that are out of date.
  const searched = useDeferredValue(text);
  const shown = useMemo(() => filterEntries(source.list, searched, options), [source, searched, options]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: either may mean that records look different now
  const edition = useMemo(() => ({}), [source, refreshes]);

  if (shown.length === 0) return searched === '' ? null : <NothingFound />;
  if (options.isSectionShow) {
    return (
      <SearchSectionList
        // Another result starts at its top, with all rows closed.
        key={searched}
        sections={shown}
        renderItem={options.renderItem as SearchSectionListProps['renderItem']}
        renderSectionHeader={options.renderSectionHeader}
        getKey={options.getKey}
        deleteItem={options.deleteItem}
        edition={edition}
      />
    );
  }
  return (
    <AutoLoadFlatList
      key={searched}
      style={styles.body}
      keyboardShouldPersistTaps="handled"
      data={shown}
      renderItem={options.renderItem as ListRenderItem<SearchEntry>}
      {...(options.getKey && { keyExtractor: options.getKey })}
      extraData={edition}
    />
  );
}

function NothingFound() {
  return (
    <View style={styles.nothing}>
      <Image source={kitImages.icon_search_emptyStatus} resizeMode="contain" style={styles.picture} />
      <Text style={styles.nothingText}>未搜索到相关结果</Text>
    </View>
  );
}

const noOptions: SearchControllerOptions = {};

const styles = StyleSheet.create({
  bar: {
    ...bs.setHeight(100),
    ...bs.rowStartC,
    ...bs.setPaddingLeft(32),
    backgroundColor: color.background_white_common,
    ...cs.borderBottomStyle,
  },
  cancel: { ...bs.setHeight(72), ...bs.setPaddingHorizontal(32) },
  body: { flex: 1, backgroundColor: color.background_page_common },
  nothing: { width: sz.screenWidth, height: sz.screenHeight, ...bs.columnStartC, ...bs.setPaddingTop(280) },
  picture: bs.setSquareImageStyle(400),
  nothingText: { ...bs.setFont(32), ...bs.setMarginTop(60), color: color.text_disable },
});
