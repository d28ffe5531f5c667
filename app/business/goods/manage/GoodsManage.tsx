/*
 * Puts the catalogue together: categories on one side, their goods beside them, a search in the
 * header and buttons below. The state classId and condition decides what GoodsList loads, and a
 * change of either gives it another list. Pages opened from here report back through callbacks,
 * onSaved for goods and onChange for categories, which set that state again. Rights and sale
 * method are read once and decide which handlers and buttons exist at all.
 */
import { useCallback, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchButton } from '@/base/common/components/VRNSearch/SearchButton';
import { SearchNavBar } from '@/base/common/components/VRNSearch/SearchNavBar';
import { BottomButton } from '@/common/component/button/VRNButton';
import { useSending } from '@/common/component/loading.screen/useSending';
import { ShowDisabledTitle } from '@/common/component/managetitle/ShowDisabledTitle';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { OpenPageContext } from '@/core/navigation/OpenPage';
import type { PageProps } from '@/core/navigation/pageProps';
import type { RouteParams } from '@/core/navigation/RouteParams';
import { getStallSaleMethod, isStallSaleMethodMixed } from '@/core/saleType';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { deleteGoods } from '../edit/goodsEditModel';
import type { GoodsCategoryModel, ProductVO } from '../models';
import { ALL_GOODS, createGoodsFilter, requestGoodsRecommendCharList } from '../requests';
import { GoodsClassList } from './GoodsClassList';
import { GoodsList } from './GoodsList';
import { GoodsRow } from './GoodsRow';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    GoodsManage: object;
  }
}

/** What holds for as long as the page is open. */
const readStall = () => ({
  isMixed: isStallSaleMethodMixed(),
  saleType: isStallSaleMethodMixed() ? undefined : getStallSaleMethod(),
  canAdd: checkPermission(Permission.PERMISSION_GOODS_ADD),
  canEdit: checkPermission(Permission.PERMISSION_GOODS_EDIT),
  canDelete: checkPermission(Permission.PERMISSION_GOODS_DELETE),
});

/**
 * Defined outside the page so that it stays the same component; one made during a render would be
 * mounted anew each time.
 */
const Title = () => <ShowDisabledTitle type="PRODUCT" />;

/** The stall's catalogue of goods. */
export function GoodsManage({ navigation }: PageProps) {
  // The function itself is passed, not its result, so it runs only at the first render. In a mixed
  // stall saleType is undefined, and neither the list nor the characters are asked for by sale
  // type.
  const [{ isMixed, saleType, canAdd, canEdit, canDelete }] = useState(readStall);
  const [condition, setCondition] = useState('');
  const [classId, setClassId] = useState(ALL_GOODS.categoryId);
  const { send } = useSending();

  // Asked for with an empty search text, so the characters offered depend on category and sale
  // type but not on the current search. They load again when the category changes.
  const { data: characters } = useLoad(
    () => requestGoodsRecommendCharList(createGoodsFilter(classId, '', undefined, saleType)),
    [classId, saleType],
  );
  const { catchUp } = useContext(OpenPageContext);

  // A function rather than a value, so that the shared navigatorTool gets this page's navigation
  // right before each push and not while drawing.
  const tool = () => navigatorTool.setProps({ navigation });
  // Undefined for all goods. Spreading that into the route params adds nothing, so no category is
  // preset.
  const chosenClass = classId === ALL_GOODS.categoryId ? undefined : { categoryId: classId };
  /** The list shows the category in which they are. A search would hide new ones, and ends. */
  const onSaved: RouteParams['GoodsAdd']['onSaved'] = ({ categoryId, isNew }) => {
    // After a mere edit the search stays, and with it the user's place in the results.
    if (isNew) setCondition('');
    // GoodsClassList compares ids with ===, so the id must be a number: '17' becomes 17. Without a
    // category all goods are shown.
    setClassId(Number(categoryId ?? ALL_GOODS.categoryId));
  };
  // Only 1 and 2 are handed on as a sale type, anything else as undefined; a missing existLevel
  // counts as false.
  const openGoods = useSteady(({ productId, existLevel, saleType: routeSaleType }: ProductVO) =>
    tool().push('GoodsAdd', {
      productId,
      existLevel: existLevel === true,
      routeSaleType: routeSaleType === 1 || routeSaleType === 2 ? routeSaleType : undefined,
      ...chosenClass,
      onSaved,
    }),
  );
  // Goods without an id can't be deleted on the server, so only catchUp runs for them. It comes
  // after the wait, because what it brings should no longer hold the deleted goods; if deleteGoods
  // throws, it isn't reached.
  const remove = useSteady(({ productId, existLevel }: ProductVO) =>
    send(async () => {
      if (productId) await deleteGoods(productId, existLevel === true);
      catchUp();
    }),
  );
  // GoodsList is memoised, so this function should change only when the rows would look or act
  // differently. Leaving out a handler is how a missing right reaches the row: GoodsRow then
  // offers no press or no swipe.
  const drawRow = useCallback(
    (goods: ProductVO) => (
      <GoodsRow
        goods={goods}
        showsSaleType={isMixed}
        onPress={canEdit ? openGoods : undefined}
        onDelete={canDelete ? remove : undefined}
      />
    ),
    [isMixed, canEdit, canDelete, openGoods, remove],
  );

  // Needs no dependencies, since the setter of a state stays the same. That spares the memoised
  // category column a render while the user searches.
  const chooseClass = useCallback(({ categoryId }: GoodsCategoryModel) => setClassId(categoryId), []);

  // The button and the bar that replaces the header during a search share these, so both offer the
  // same characters and set the same condition. Until the characters have come, the list is empty.
  const search = { data: characters ?? [], placeholder: '搜货品', onSearch: setCondition };
  return (
    <PageContainer
      title={Title}
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={{ customContent: <SearchButton {...search} singleSearch /> }}
      customHeaderContent={
        condition ? (
          <SearchNavBar {...search} defaultValue={condition} cancel={() => setCondition('')} />
        ) : undefined
      }
    >
      <View style={styles.columns}>
        <GoodsClassList currentClassId={classId} onItemClick={chooseClass} />
        <GoodsList type="goodsManage" {...{ classId, condition, saleType }} renderItem={drawRow} />
      </View>
      <BottomBar>
        <BottomButton
          title="分类管理"
          theme="borderGreen"
          borderWidth={2}
          style={canAdd ? styles.half : styles.whole}
          // The one on show may be gone.
          onPress={() => tool().push('GoodsCategory', { onChange: () => setClassId(ALL_GOODS.categoryId) })}
        />
        {canAdd && (
          <BottomButton
            title="新增货品"
            style={styles.half}
            onPress={() => tool().push('GoodsAdd', { ...chosenClass, onSaved })}
          />
        )}
      </BottomBar>
    </PageContainer>
  );
}

/**
 * Two halves take 656 of the 686 that a single button fills, which leaves 30 between them.
 */
const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row', backgroundColor: color.background_page_common },
  half: bs.setWidth(328),
  whole: bs.setWidth(686),
});
