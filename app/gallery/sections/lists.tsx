/*
 * Exercises the list components with generated buyers, all drawn by the same row function. The
 * paged list pulls its rows page by page from async loaders, the swipe and sortable lists keep an
 * array in their own state and update it from callbacks, and the plain long list gets its whole
 * array at once. One row height is shared by the row style, the layout calculation and the
 * sortable lists, so they stay in step.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { DividerLine } from '@/common/component/display/DividerLine';
import { AutoNameSectionListView } from '@/common/component/form/AutoNameSectionListView';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { AutoListView, type AutoListViewHandle, SwipeItem } from '@/common/component/listView/ListViews';
import { SortableRows } from '@/common/component/listView/SortableRows';
import { TipArea } from '@/common/component/listView/TipArea';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { ImportantText, LabelText, SubTitleText, TitleText } from '@/common/component/texts/ListTexts';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { Openers } from '../Openers';
import { type Buyer, buyers } from '../people';
import { Specimen } from '../Specimen';

export const title = 'Lists';

/**
 * Read back from the style helper, so that arithmetic on offsets uses the same height that the
 * rows are drawn with. A row drawn taller or shorter would no longer sit where rowLayout and the
 * sortable lists place it.
 */
const ROW_HEIGHT = bs.setHeight(128).height;
/**
 * Lets the list find a row without measuring those above it: row 10 starts at 10 * ROW_HEIGHT.
 * This holds because the list that uses it sets its separator to null; a divider would shift each
 * row by the dividers before it.
 */
const rowLayout = (_rows: unknown, index: number) => ({
  index,
  length: ROW_HEIGHT,
  offset: ROW_HEIGHT * index,
});

/**
 * The number in front of the name comes from the id and not from the position, so it stays with
 * the buyer after a delete or a sort.
 */
const drawBuyer = ({ id, name, phone, owed }: Buyer) => (
  <View testID="buyer-row" style={styles.row}>
    <View style={styles.texts}>
      <TitleText numberOfLines={1}>
        {id + 1}. {name}
      </TitleText>
      <SubTitleText>{phone}</SubTitleText>
    </View>
    <View style={styles.amount}>
      <LabelText them="gary">下欠</LabelText>
      <ImportantText>{owed}元</ImportantText>
    </View>
  </View>
);

/**
 * 5,000 rows equal 500 pages of 10, which is why the "long" tab can pass them along with a
 * defaultPage of 500.
 */
const many = buyers(5000);

/**
 * Pages count from 1, so page * 10 - 10 gives 0 for page 1 and 20 for page 3. The first loader
 * returns 10, 10 and then 5 rows, which makes 25. It would return 5 again for page 4, so its end
 * is marked by the short page and not by an empty one.
 */
const loaders = {
  '25 rows': async (page: number) => buyers(page < 3 ? 10 : 5, page * 10 - 10),
  none: async () => [],
  // Goes on where 500 pages have been loaded already.
  long: async (page: number) => buyers(10, page * 10 - 10),
  // The delay of 1.5 seconds leaves time to see the loading state, or to change tabs while a page
  // is still on its way.
  slow: (page: number) =>
    new Promise<Buyer[]>((resolve) => setTimeout(() => resolve(buyers(10, page * 10 - 10)), 1500)),
};
/**
 * The keys must match those of the loaders. "as const" keeps them as literal types, so the lookup
 * by key is checked by the compiler.
 */
const tabs = [
  { key: '25 rows', value: '三页' },
  { key: 'none', value: '无数据' },
  { key: 'slow', value: '慢速' },
  { key: 'long', value: '500页' },
] as const;

/**
 * The tab's key is also the React key of the list, so a change of tab mounts a new list and pages
 * from one loader are not mixed with those of another. The ref then points to the new list, and
 * refresh() acts on the visible one.
 */
function PagedList() {
  const [tab, setTab] = useState(0);
  const list = useRef<AutoListViewHandle<Buyer>>(null);
  const { key } = tabs[tab];
  return (
    <>
      <TabBar dataSource={tabs} defaultIndex={tab} onValueChange={(_text, index) => setTab(index)} />
      <TipArea>
        <LabelText>下拉刷新，滚动到底部加载下一页</LabelText>
      </TipArea>
      <View testID="paged-list" style={styles.list}>
        <AutoListView
          key={key}
          ref={list}
          netWork={loaders[key]}
          {...(key === 'long' && { defaultPage: 500, defaultData: many })}
          renderItem={drawBuyer}
          separator={DividerLine}
        />
      </View>
      <Openers actions={{ 'refresh()': () => list.current?.refresh() }} />
    </>
  );
}

/**
 * The second argument steps by 4, giving 0, 4 and 8 for the three sections.
 */
const sections = ['熟客', 'C', 'W'].map((name, index) => ({ title: name, data: buyers(4, index * 4) }));
const loadSections = async () => sections;

/**
 * Rows are keyed by id, so when one is deleted the others keep their component state; with the
 * index as key, the state would move to a neighbour.
 */
function SwipeList() {
  const [rows, setRows] = useState(() => buyers(3));
  return (
    <View testID="swipe-list">
      {rows.map((row) => (
        <SwipeItem
          key={row.id}
          deleteItem={() => {
            // Filters the latest array and not the one from this render, so two deletes in quick
            // succession both take effect.
            setRows((all) => all.filter(({ id }) => id !== row.id));
            Toast.show(`已删除 ${row.name}`);
          }}
        >
          <DimPressArea onPress={() => Toast.show(`打开 ${row.name}`)}>{drawBuyer(row)}</DimPressArea>
          <DividerLine />
        </SwipeItem>
      ))}
    </View>
  );
}

/**
 * The new order goes straight into state and returns as data. The handle props are spread on a
 * View around the whole row, so the entire row receives them.
 */
function SortedList() {
  const [rows, setRows] = useState<readonly Buyer[]>(() => buyers(4));
  return (
    <SortableRows
      data={rows}
      rowHeight={ROW_HEIGHT}
      gap={8}
      drawRow={(row, handle) => <View {...handle}>{drawBuyer(row)}</View>}
      onSorted={setRows}
    />
  );
}

/**
 * Defined once outside the component, so its identity does not change between renders. It takes
 * the row alone, because the long-press list needs no handle.
 */
const drawSorted = (row: Buyer) => drawBuyer(row);

function LongSortedList() {
  const [rows, setRows] = useState<readonly Buyer[]>(() => buyers(100));
  // Reads the first row without a check, which works because sorting keeps all 100 rows and
  // nothing here removes any.
  const release = (sorted: readonly Buyer[]) => {
    setRows(sorted);
    Toast.show(`第一位 ${sorted[0].name}`);
  };
  return (
    <SortableRows
      data={rows}
      rowHeight={ROW_HEIGHT}
      gap={2}
      byLongPress
      drawRow={drawSorted}
      onReleased={release}
      style={styles.list}
    />
  );
}

export function Component() {
  return (
    <>
      <Specimen name="AutoListView">
        <PagedList />
      </Specimen>
      <Specimen name="SwipeItem">
        <SwipeList />
      </Specimen>
      <Specimen name="SortableRows">
        <SortedList />
      </Specimen>
      <Specimen name="SortableRows, 100 rows, by a long press">
        <View testID="long-sorted-list">
          <LongSortedList />
        </View>
      </Specimen>
      <Specimen name="AutoNameSectionListView">
        <View testID="section-list" style={styles.list}>
          <AutoNameSectionListView netWork={loadSections} renderItem={({ item }) => drawBuyer(item)} />
        </View>
      </Specimen>
      <Specimen name="AutoLoadFlatList, 5,000 rows">
        <View testID="long-list" style={styles.list}>
          <AutoLoadFlatList
            data={many}
            renderItem={({ item }) => drawBuyer(item)}
            getItemLayout={rowLayout}
            ItemSeparatorComponent={null}
          />
        </View>
      </Specimen>
    </>
  );
}

/**
 * The fixed list height gives the scrolling lists a bounded viewport. Virtualised lists decide by
 * it which rows to mount.
 */
const styles = StyleSheet.create({
  list: { ...bs.setHeight(900), backgroundColor: color.background_page_common },
  row: {
    height: ROW_HEIGHT,
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  texts: { flex: 1, gap: 4 },
  amount: { alignItems: 'flex-end', gap: 4 },
});
