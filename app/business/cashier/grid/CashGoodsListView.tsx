/*
 * Shows the goods of one column entry as a searchable list of rows with two tiles each.
 * useGridGoods supplies the goods, which are filtered or ranked by the host's search text, paired
 * up and drawn by GoodsRow; taps travel back to the host through the callbacks bundled in the tile
 * settings. The host has to start the loading through the ref, while a pull or a successful sort
 * loads again from here. Row positions are computed from a fixed height, and both the list layout
 * and the scrolling rely on it.
 */
import {
  memo,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { FlatList, type ListRenderItemInfo, StyleSheet, Text, View } from 'react-native';
import { listWindow } from '@/common/component/listView/listWindow';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { FetchingView } from '@/common/component/page/FetchingView';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { STALL_TYPE } from '@/core/constants';
import { STALL_SALE_TYPE } from '@/core/enums';
import { isStallSaleMethodMixed } from '@/core/saleType';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { BLUR_TEXT_INPUT } from './CashSearchBar';
import { type ColumnEntry, isAllEntry } from './columnEntries';
import { EmptyGoods } from './EmptyGoods';
import type { GoodsAnswer } from './fetchGridGoods';
import { GoodsRow, rowHeight } from './GoodsRow';
import type { TileSettings } from './GoodsTile';
import { GridSearchBar } from './GridSearchBar';
import { filterGoods, type GridGoods, prepareLetters, rankGoods } from './goodsList';
import { useGridGoods } from './useGridGoods';

/**
 * What the host can call through the ref.
 */
export interface CashGoodsListHandle {
  /** Loads the goods of the entry, unless they were asked for already. The grid never does it by itself. */
  netWork(goods?: GoodsAnswer): Promise<void>;
}

export interface CashGoodsListViewProps {
  ref?: Ref<CashGoodsListHandle>;
  /** What the goods are narrowed to. */
  batch?: ColumnEntry;
  /** The text that the host searches for. */
  condition: string;
  /**
   * The search text lives in the host: a new one comes back as `condition` and only then changes
   * the rows.
   */
  onSearch: (text: string) => void;
  searchCancel: () => void;
  /** Gets the goods, or the level of them that was chosen, and the unit. */
  onClickItem: (goods: GridGoods, unit?: CashGoodsUnit, isLevel?: true) => void;
  addGoodClick?: () => void;
  addBatchClick?: () => void;
  editBatchClick?: () => void;
  /** Goods are chosen for something else than the cart. */
  isSelectGoods?: boolean;
  showTip?: boolean;
}

/**
 * One row of the list; the right place stays empty when the number of goods is odd.
 */
type Pair = readonly [GridGoods, GridGoods?];

/**
 * Five goods give three rows, as 5 / 2 is rounded up: places 0 and 1, 2 and 3, then 4 with
 * undefined beside it.
 */
const pairUp = (list: readonly GridGoods[]): Pair[] =>
  Array.from({ length: Math.ceil(list.length / 2) }, (_, row) => [list[row * 2], list[row * 2 + 1]]);

/** How long the next page slides in. */
const PAGE_OPENS = 500;

/**
 * Runs in the capture phase of each touch on the list. Returning false leaves the touch to the
 * tile beneath, so one tap both blurs the search field and presses the goods; true would swallow
 * it.
 */
const releaseSearch = () => {
  deviceEvents.emit(BLUR_TEXT_INPUT);
  return false;
};

/** The goods that can be sold, two in a row, under their search field. */
export const CashGoodsListView = memo(function CashGoodsListView({
  ref,
  batch,
  condition,
  onSearch,
  searchCancel,
  onClickItem,
  addGoodClick,
  addBatchClick,
  editBatchClick,
  isSelectGoods = false,
  showTip = false,
}: CashGoodsListViewProps) {
  const list = useRef<FlatList<Pair>>(null);
  const { data, refusal, load, netWork } = useGridGoods(batch);
  // `data` itself is still needed below, where undefined means that no goods have come yet and an
  // empty list that there are none.
  const productData = data ?? noGoods;
  // Read once when the grid mounts. A change of stall or permission shows only after it is mounted
  // anew.
  const [stall] = useState(() => ({
    showFlag: isStallSaleMethodMixed(),
    showsStock:
      UserInfoManager.getInstance().getStallType() !== STALL_TYPE.BianJieBan &&
      checkPermission(Permission.PERMISSION_SHOW_STOCK),
    sellsOwnGoodsOnly:
      UserInfoManager.getInstance().getStallSaleType() === STALL_SALE_TYPE.self_support_goods,
  }));

  useImperativeHandle(ref, () => ({ netWork }), [netWork]);

  // Every row gets this object, so a new one renders all rows again. The host should therefore
  // pass an onClickItem that stays the same between renders.
  const settings = useMemo((): TileSettings | undefined => {
    if (!batch) return undefined;
    // The new order comes from loading again, not from moving tiles here; with any code but 200
    // the list stays as it is.
    const sort = async ({ batchId = 0, batchItemId }: GridGoods, top: boolean) => {
      const result = await apiService.productSort({ batchId, productId: batchItemId, top });
      if (result.code === 200) await load();
    };
    return {
      isAll: isAllEntry(batch),
      showFlag: stall.showFlag,
      showsStock: stall.showsStock,
      marksCart: !isSelectGoods,
      // `index` counts goods, not rows.
      onClick: (goods, index) => {
        onClickItem(goods);
        // Once the next page lies over the list: it opens faster while nothing moves.
        setTimeout(() => {
          // Goods 7 are in row 3, as 7 / 2 is rounded down, so the list scrolls to three row
          // heights. The list may be gone by the time this runs, hence the `?.`.
          list.current?.scrollToOffset({ offset: Math.floor(index / 2) * rowHeight, animated: false });
        }, PAGE_OPENS);
      },
      onClickUnit: onClickItem,
      // The third argument tells the host that it gets a level of the goods and not the goods
      // themselves.
      onClickMultiLevel: (level, unit) => onClickItem(level, unit, true),
      onSort: sort,
    };
  }, [batch, stall, isSelectGoods, onClickItem, load]);

  // What a search finds is read from the top.
  useEffect(() => {
    // Clearing the search leaves the list where it is.
    if (condition) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [condition]);
  // Choosing goods for something else ranks them by the search text, while selling filters them
  // and also takes into account whether the entry is the one for all goods.
  const rows = useMemo(() => {
    const isAll = batch !== undefined && isAllEntry(batch);
    return pairUp(
      isSelectGoods ? rankGoods(productData, condition) : filterGoods(productData, condition, isAll),
    );
  }, [productData, condition, batch, isSelectGoods]);
  // Whatever prepareLetters returns serves as the effect's cleanup, run before other goods are
  // prepared and on unmount.
  useEffect(() => (isSelectGoods ? undefined : prepareLetters(productData)), [productData, isSelectGoods]);
  const renderRow = useCallback(
    ({ item: [left, right], index }: ListRenderItemInfo<Pair>) =>
      settings ? <GoodsRow row={index} left={left} right={right} settings={settings} /> : null,
    [settings],
  );

  // Has to stay below all hooks, since React needs the same hooks in every render, with or without
  // an entry.
  if (!batch) return null;
  // Missing ids count as 0, so an entry with neither a category nor an id above 0 isn't narrow,
  // and the placeholder may then offer owners too.
  const isNarrow = (batch.categoryId ?? 0) > 0 || (batch.id ?? 0) > 0;
  return (
    <View style={styles.grid}>
      {showTip && <Text style={styles.tip}>未匹配到货品，请重新选择</Text>}
      <GridSearchBar
        defaultValue={condition}
        placeholder={isSelectGoods || stall.sellsOwnGoodsOnly || isNarrow ? '搜货品' : '搜货品、货主'}
        goods={isSelectGoods ? undefined : productData}
        onSearch={onSearch}
        cancel={searchCancel}
      />
      <View testID="goods-list" style={styles.goods} onStartShouldSetResponderCapture={releaseSearch}>
        <FlatList
          {...listWindow}
          initialNumToRender={6}
          ref={list}
          data={rows}
          renderItem={renderRow}
          // Rows are kept for other goods: a search then only changes their texts.
          keyExtractor={placeAsKey}
          getItemLayout={placeOf}
          style={styles.list}
          contentContainerStyle={[styles.content, rows.length === 0 && styles.emptyContent]}
          keyboardShouldPersistTaps="always"
          refreshControl={<PullRefresh refreshing={false} onRefresh={load} />}
          ListEmptyComponent={
            refusal && !data ? (
              <RefusalNotice refusal={refusal} load={load} />
            ) : data ? (
              <EmptyGoods
                batch={batch}
                condition={condition}
                isSelectGoods={isSelectGoods}
                addGoodClick={addGoodClick}
                addBatchClick={addBatchClick}
                editBatchClick={editBatchClick}
              />
            ) : (
              <FetchingView />
            )
          }
        />
      </View>
    </View>
  );
});

/**
 * One shared array: a new [] in each render would make the memo and the effect on productData run
 * every time.
 */
const noGoods: readonly GridGoods[] = [];
const placeAsKey = (_pair: Pair, row: number) => String(row);
/**
 * Lets FlatList jump to a row that it hasn't drawn yet. Each row must really be rowHeight high,
 * and nothing may stand above the first: row 3 starts at exactly 3 * rowHeight.
 */
const placeOf = (_rows: unknown, index: number) => ({ length: rowHeight, offset: rowHeight * index, index });

const styles = StyleSheet.create({
  grid: { flex: 1 },
  tip: {
    ...bs.setFont(28),
    ...bs.setPaddingHorizontal(16),
    ...bs.setPaddingTop(16),
    color: color.text_red_warning,
  },
  goods: { flex: 1 },
  list: { flex: 1 },
  content: bs.setPaddingBottom(16),
  emptyContent: { flexGrow: 1 },
});
