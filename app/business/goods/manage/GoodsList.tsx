/*
 * Loads the goods of a category and draws each with the parent's renderItem. Another category,
 * search or sale type gives the inner list a new key and so a fresh start, while new goods refresh
 * it in place through goodsListRefreshKey. When goods were created from AddGoodsBar, their ids
 * wait in toSelect until an up-to-date answer arrives; selectNew then passes the matching rows to
 * onGoodsItemClick. This order matters: the ids must be stored before the load that is to find
 * them.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, type ReactNode, useEffect, useRef, useState } from 'react';
import { type FlatListProps, StyleSheet, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { DividerLine } from '@/common/component/display/DividerLine';
import { AutoListView, type AutoListViewHandle } from '@/common/component/listView/AutoListView';
import type { LoadPage } from '@/common/component/listView/PagedRows';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { StallSaleMethod } from '@/core/enums';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useLatest } from '@/core/useLatest';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { ProductVO, SavedProduct } from '../models';
import { ALL_GOODS, createGoodsFilter, requestGoodsListData, requestStorageGoodsListData } from '../requests';

export interface GoodsListProps {
  /** "goodsManage": a row for each goods, disabled ones too. "goodsSelect": a row for each enabled level. */
  type: 'goodsManage' | 'goodsSelect';
  /** -1 for all goods. */
  classId: number;
  /** What the names hold; empty for any. */
  condition: string;
  saleType?: StallSaleMethod;
  renderItem: (goods: ProductVO) => ReactNode;
  /** Goods were just created for "goodsSelect": all goods have to be on show. */
  onNewGoods?: () => void;
  /** Chooses them. */
  onGoodsItemClick?: (goods: ProductVO, select: boolean) => void;
  /** The rows are drawn anew when it changes. */
  extraData?: unknown;
  getItemLayout?: FlatListProps<ProductVO>['getItemLayout'];
}

/** The list has to be drawn before it can scroll. */
const BEFORE_SELECTING = 200;

/** The goods of a category, all at once. */
export const GoodsList = memo(function GoodsList({
  type,
  classId,
  condition,
  saleType,
  renderItem,
  onNewGoods,
  onGoodsItemClick,
  ...look
}: GoodsListProps) {
  const isSelecting = type === 'goodsSelect';
  const list = useRef<AutoListViewHandle<ProductVO>>(null);
  // Goes up by one with each save, which tells a reload of the same list from a change to another
  // one.
  const [goodsListRefreshKey, setRefreshKey] = useState(0);
  // Equal text means the same list, so it can serve as a key and be compared with ===. Category 17
  // without a search or sale type gives [17,"",null].
  const listKey = JSON.stringify([classId, condition, saleType]);
  // loadGoods keeps the keys of the render it was made in; after its wait it compares them with
  // these to learn whether it has been overtaken.
  const latestKeys = useLatest({ listKey, goodsListRefreshKey });
  const select = useLatest(onGoodsItemClick);
  // Undefined when no goods wait to be chosen. selectNew empties it, so that a later reload
  // doesn't choose the same goods again.
  const toSelect = useRef<SavedProduct['productIdList']>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Without this, leaving the page during the delay would still choose goods.
  useEffect(() => () => clearTimeout(timer.current), []);
  const takeNewGoods = ({ productIdList }: SavedProduct) => {
    toSelect.current = productIdList;
    setRefreshKey((key) => key + 1);
    // The parent may switch to all goods here, which changes listKey as well. The ids survive
    // that, since they belong to this component and not to the inner list.
    onNewGoods?.();
  };

  // Whoever comes back from goods far down the list finds them there. Another list loads by itself.
  const loaded = useRef({ listKey, goodsListRefreshKey });
  // Compares with the keys of the last run. On the first run both are equal, so nothing is
  // refreshed on top of the initial load.
  useEffect(() => {
    const before = loaded.current;
    loaded.current = { listKey, goodsListRefreshKey };
    // If listKey has changed too, the inner list is a new one that loads by itself, and a refresh
    // would ask a second time.
    if (before.listKey === listKey && before.goodsListRefreshKey !== goodsListRefreshKey) {
      list.current?.refresh();
    }
  }, [listKey, goodsListRefreshKey]);

  const selectNew = (rows: readonly ProductVO[]) => {
    const ids = toSelect.current;
    toSelect.current = undefined;
    if (!ids) return;
    timer.current = setTimeout(() => {
      // The ids are converted because productId is compared as a number. An id that isn't among
      // the rows gives -1 and is passed over.
      const places = ids.map((id) => rows.findIndex(({ productId }) => productId === Number(id)));
      for (const place of places) if (place >= 0) select.current?.(rows[place], true);
      // Scrolls to the last of the new goods. Places [4, -1, 7] choose rows 4 and 7 and scroll to
      // 7; if the last place is 0 or -1, or there are no ids, the list stays where it is.
      const last = places.at(-1) ?? 0;
      if (last > 0) list.current?.scrollToIndex(last);
    }, BEFORE_SELECTING);
  };

  // The page number is ignored because the whole list comes in one answer. After a refusal the
  // waiting ids remain in toSelect, so the next load that succeeds can still choose them.
  const loadGoods: LoadPage<ProductVO> = async (_page, refuse) => {
    const answer = await (isSelecting
      ? requestStorageGoodsListData(createGoodsFilter(classId, condition, 1, saleType))
      : requestGoodsListData(createGoodsFilter(classId, condition, undefined, saleType)));
    if (answer.code !== 200) {
      refuse(answer);
      return [];
    }
    // What was asked for earlier lacks the new goods.
    const { current } = latestKeys;
    // A load that began with refresh key 0 and is answered after a save has raised it to 1 still
    // returns its rows, but leaves the ids to the load that follows.
    const isNewest = current.listKey === listKey && current.goodsListRefreshKey === goodsListRefreshKey;
    if (isSelecting && isNewest) selectNew(answer.data);
    return answer.data;
  };

  return (
    <View style={styles.column}>
      {isSelecting && <AddGoodsBar classId={classId} saleType={saleType} onSaved={takeNewGoods} />}
      <AutoListView
        key={listKey}
        ref={list}
        netWork={loadGoods}
        canPage={false}
        renderItem={renderItem}
        keyExtractor={keyOf}
        separator={DividerLine}
        {...look}
      />
    </View>
  );
});

interface AddGoodsBarProps extends Pick<GoodsListProps, 'classId' | 'saleType'> {
  onSaved: (goods: SavedProduct) => void;
}

function AddGoodsBar({ classId, saleType, onSaved }: AddGoodsBarProps) {
  const navigation = useNavigation<PageNavigation>();
  // Checked once, when the bar is mounted; a permission that changes later has no effect on an
  // open list.
  const [canAdd] = useState(() => checkPermission(Permission.PERMISSION_GOODS_ADD));
  if (!canAdd) return null;
  // The new goods start with what the list is narrowed to. ALL_GOODS is no category that goods
  // could be put in, so its id isn't handed on.
  const addGoods = () =>
    navigatorTool.setProps({ navigation }).push('GoodsAdd', {
      tag: 'GoodsSelect',
      onSaved,
      ...(saleType && { routeSaleType: saleType }),
      ...(classId !== ALL_GOODS.categoryId && { categoryId: classId }),
    });
  return (
    <View style={styles.bar}>
      <BottomButton
        title="新增货品"
        theme="borderGreen"
        borderWidth={2}
        icon={img.iconAdd}
        onPress={addGoods}
      />
    </View>
  );
}

const keyOf = ({ productId }: ProductVO) => String(productId);

const styles = StyleSheet.create({
  column: { flex: 1, backgroundColor: color.background_page_common },
  bar: {
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
  },
});
