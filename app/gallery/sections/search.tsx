/*
 * Shows the search widgets inline and opens the full search page in a layer above the gallery.
 * Each search page is an entry in a table of options, covering a local array, a paged loader and a
 * list in sections; a button per entry passes its options to openSearchPage. The inline keyword
 * widgets share one keyword, while the headers just report their text in a toast.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import {
  SearchController,
  type SearchControllerOptions,
} from '@/base/common/components/VRNSearch/SearchController';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import type { SearchRowInfo } from '@/base/common/components/VRNSearch/SearchSectionList';
import {
  SearchBar,
  SearchButton,
  SearchButton2,
  SearchNavBar,
} from '@/base/common/components/VRNSearch/SearchWidgets';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { type Layer, openLayer } from '@/common/component/layers/layers';
import { Divide } from '@/common/component/rows/Divide';
import { Item } from '@/common/component/rows/Item';
import { LabelText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { Openers } from '../Openers';
import { buyers } from '../people';
import { Specimen } from '../Specimen';

export const title = 'Search';

const search = (text: string) => Toast.show(`搜索：${text}`);
/**
 * Spreading the string gives fifteen keywords of one character each.
 */
const keywords = [...'白胡西土黄茄南冬芹菠青大生油豆'];

/** Opens the search page as a stack does, above the gallery. */
function openSearchPage(params: SearchControllerOptions): void {
  // Declared before the navigation object because dispatch closes over it, and filled once
  // openLayer returns. A dispatch before that does nothing, thanks to the optional call.
  let page: Layer | undefined;
  // Whatever action is dispatched, the layer closes. The double cast hides that no other
  // navigation method exists, so a page that calls one here would throw.
  const navigation = { dispatch: () => page?.close() } as unknown as PageNavigation;
  page = openLayer(
    'sheet',
    <View style={styles.page}>
      <SearchController navigation={navigation} route={{ key: 'search', name: 'SearchController', params }} />
    </View>,
  );
}

/**
 * Built once when the module loads and shared by the first two search pages.
 */
const many = buyers(20_000);
const initials = ['C', 'H', 'L', 'W', 'Z'];
/**
 * The second argument steps by 8, so the five letters start at 0, 8, 16, 24 and 32 and cover 40
 * contacts.
 */
const contacts = initials.map((letter, index) => ({ title: letter, data: buyers(8, index * 8) }));

/**
 * String() makes text of the loosely typed row fields; a missing field would appear as the word
 * "undefined".
 */
const drawBuyer = ({ item }: SearchRowInfo) => (
  <>
    <Item subTitle={String(item.phone)}>{String(item.name)}</Item>
    <Divide />
  </>
);

/**
 * The entries differ in who does the searching. Those with data name the fields to match in
 * searchKeys, while the one with netWork filters in its own function. Grouped data also needs the
 * section flags and a header renderer.
 */
const pages: Record<string, SearchControllerOptions> = {
  '20,000 buyers': {
    data: many,
    searchKeys: ['name', 'phone'],
    getKey: ({ id }) => String(id),
    renderItem: drawBuyer,
  },
  'Search on the server': {
    customListType: 'customList',
    // Filters first and then cuts out the page, so pages stay full until the matches run out: page
    // 2 takes matches 10 to 19. Beyond the end the slice is empty. An empty text matches every
    // name, and the phone is not searched.
    netWork: async (page, text) =>
      many.filter(({ name }) => name.includes(text)).slice(page * 10 - 10, page * 10),
    // This renderer takes the buyer itself, unlike drawBuyer, which unwraps it from "item".
    renderItem: ({ name, phone }) => <Item subTitle={String(phone)}>{String(name)}</Item>,
  },
  'Contacts, with delete buttons': {
    data: contacts,
    isSectionData: true,
    isSectionShow: true,
    searchKeys: ['name', 'phone'],
    getKey: ({ id }) => String(id),
    // Shows the name without touching the data, so the contact stays in the list.
    deleteItem: ({ item }) => Toast.show(`删除 ${item.name}`),
    renderItem: drawBuyer,
    renderSectionHeader: ({ section }) => (
      <View style={styles.letter}>
        <LabelText>{section.title}</LabelText>
      </View>
    ),
  },
};

/**
 * All four widgets write to the same keyword, but just the box and the nav bar receive it back as
 * their default value. Cancelling sets it to empty text.
 */
function KeywordSearch() {
  const [keyword, setKeyword] = useState('');
  const options = { data: keywords, placeholder: '搜货主...', onSearch: setKeyword };
  const cancel = () => setKeyword('');
  return (
    <View style={styles.widgets}>
      <View style={styles.row}>
        <SearchButton {...options} showValue defaultValue={keyword} cancel={cancel} style={styles.box} />
        <SearchButton {...options} />
        <SearchButton2 {...options} />
      </View>
      <View style={styles.row}>
        <SearchNavBar {...options} defaultValue={keyword} cancel={cancel} />
      </View>
    </View>
  );
}

/**
 * The buttons are derived from the table of pages, so a new entry there gets its button without a
 * change here.
 */
export function Component() {
  return (
    <>
      <Specimen name="SearchHeader">
        <SearchHeader placeholderText="请输入买家姓名或电话" onValueChange={search} />
      </Specimen>
      <Specimen name="With a text and a limited width">
        <SearchHeader defaultValue="西红柿" limitWidth={560} onValueChange={search} />
      </Specimen>
      <Specimen name="SearchButton as a box and as an icon, SearchButton2, SearchNavBar">
        <KeywordSearch />
      </Specimen>
      <Specimen name="SearchBar as an input">
        <View style={styles.widgets}>
          <View style={[styles.row, styles.inset]}>
            <SearchBar isInput placeholder="请输入货品名称" />
          </View>
        </View>
      </Specimen>
      <Specimen name="SearchController">
        <Openers
          actions={Object.fromEntries(
            Object.entries(pages).map(([name, params]) => [name, () => openSearchPage(params)]),
          )}
        />
      </Specimen>
      <Specimen name="EmptyDataView">
        <View style={styles.empty}>
          <EmptyDataView />
        </View>
        <View style={styles.empty}>
          <EmptyDataView emptyType={1} />
        </View>
      </Specimen>
    </>
  );
}

/**
 * The box has flex: 1 and takes the width that the two other buttons in its row leave over.
 */
const styles = StyleSheet.create({
  empty: { ...bs.setHeight(720), backgroundColor: '#ffffff' },
  page: { flex: 1, backgroundColor: color.background_white_common },
  widgets: { backgroundColor: color.background_white_common, ...bs.setPaddingVertical(16) },
  row: { ...bs.rowStartC, ...bs.setHeight(88) },
  inset: bs.setPaddingHorizontal(32),
  box: { flex: 1, ...bs.setHeight(72), ...bs.setMarginLeft(32) },
  letter: { ...bs.setHeight(48), ...bs.setPaddingHorizontal(32), justifyContent: 'center' },
});
