/*
 * Shows the buyer categories as rows that can be dragged, renamed and deleted, with a button below
 * to add one. The list comes from `useCategories` and passes through `useSorting`, whose `shown`
 * is what the rows draw and whose `sort` hears of a new order. Renaming and deleting are
 * dispatched to the store, while adding calls `load` to fetch the list again.
 */
import { Image, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { categoryNameRule, showNameDialog } from '@/common/component/form/showNameDialog';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { SortableRows } from '@/common/component/listView/SortableRows';
import { NotLoaded } from '@/common/component/page/NotLoaded';
import { PageContainer } from '@/common/component/page/PageContainer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bottomBarShadow } from '@/common/style/bottomBarShadow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import type { BuyerCategory } from '../state';
import { AddBuyerCategoryButton } from './AddBuyerCategoryButton';
import { askToDelete } from './askToDelete';
import { renameCategory } from './categoryChanges';
import { useCategories } from './useCategories';
import { useSorting } from './useSorting';

/**
 * `adopt` is passed on from `BuyerClass` to the add button, so that a form can also get a category
 * that is created here. The screen works without it, as when it is opened with `{}`.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** `adopt`: see `BuyerClass`. */
    BuyerClassManagement: { adopt?: (category: BuyerCategory) => void };
  }
}

/** Sorts, renames and deletes the categories of buyers. */
export function BuyerClassManagement(props: ScreenProps<'BuyerClassManagement'>) {
  const dispatch = useAppDispatch();
  const { categories, refusal, load } = useCategories();
  // Hooks have to run at every drawing, also before the categories have come, hence the fallback.
  // It is one shared array: a new `[]` at each drawing would look like a change to a hook that
  // compares by reference.
  const { shown, sort } = useSorting(categories ?? none);

  const rename = (category: BuyerCategory) =>
    showNameDialog({
      title: '修改分类',
      rule: categoryNameRule,
      name: category.categoryName,
      // The outcome of the rename goes back to the dialog, just as the add button's `save` answers
      // it.
      save: (categoryName) => dispatch(renameCategory(category, categoryName)),
    });

  // Undefined `categories` mean that nothing has been loaded yet, and `NotLoaded` takes the place
  // of the rows. A refusal that comes later raises the page's network error instead, so the two
  // don't show together. The add button stands outside this choice. In a row, `handle` is spread
  // on the icon's box alone, so that a drag starts there and the rest stays free for scrolling and
  // presses. Deleting gets `navigation` along, as its question must not come up over a page that
  // was opened meanwhile.
  return (
    <PageContainer
      title="分类管理"
      showBottomLine
      leftItem={{ layout: 'back' }}
      isShowNetWorkError={categories !== undefined && refusal !== undefined}
      againRefresh={load}
    >
      {!categories ? (
        <NotLoaded refusal={refusal} load={load} />
      ) : (
        <SortableRows
          data={shown}
          rowHeight={rowHeight}
          gap={gap}
          inset={inset}
          onSorted={sort}
          refreshControl={<PullRefresh refreshing={false} onRefresh={load} />}
          style={styles.list}
          drawRow={(category, handle) => (
            <View style={styles.row}>
              <View
                {...handle}
                accessible
                accessibilityLabel={`拖动${category.categoryName}`}
                style={styles.handle}
              >
                <Image source={img.iconDrag} resizeMode="contain" style={styles.icon} />
              </View>
              <Text numberOfLines={1} style={styles.name}>
                {category.categoryName}
              </Text>
              <DimPressArea
                accessibilityRole="button"
                accessibilityLabel={`修改${category.categoryName}`}
                style={styles.action}
                onPress={() => rename(category)}
              >
                <Text style={styles.rename}>修改</Text>
              </DimPressArea>
              <DimPressArea
                accessibilityRole="button"
                accessibilityLabel={`删除${category.categoryName}`}
                style={styles.action}
                onPress={() => void dispatch(askToDelete(category, props.navigation))}
              >
                <Image source={img.deleteRedTrash} resizeMode="contain" style={styles.icon} />
              </DimPressArea>
            </View>
          )}
        />
      )}
      <View style={styles.foot}>
        <AddBuyerCategoryButton style={styles.button} refresh={load} adopt={props.route.params.adopt} />
      </View>
    </PageContainer>
  );
}

const none: BuyerCategory[] = [];
/**
 * `SortableRows` takes plain numbers, but the `bs` setters answer style objects, so the scaled
 * sizes are taken out of those, once as the module loads. Change a row's height here: `styles.row`
 * sets none.
 */
const { height: rowHeight } = bs.setHeight(88);
const { height: gap } = bs.setHeight(16);
const { width: inset } = bs.setWidth(32);

/**
 * `row` fills the height that `rowHeight` gives it, and `stretch` makes the handle and both
 * actions as tall as the row, so that a finger needn't hit the small icon itself. `name` takes the
 * width that is left, which keeps the actions at the right edge and cuts a long name short.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  row: { flex: 1, flexDirection: 'row', alignItems: 'stretch' },
  // In browsers the finger would scroll the list instead.
  handle: { justifyContent: 'center', ...bs.setPaddingHorizontal(24), touchAction: 'none' } as ViewStyle,
  icon: bs.setSquareImageStyle(40),
  name: { ...f.h3, flex: 1, alignSelf: 'center', color: color.text_main_color },
  action: { justifyContent: 'center', ...bs.setPaddingHorizontal(24) },
  rename: { ...f.h3, color: color.text_green },
  foot: {
    alignItems: 'center',
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
    ...bottomBarShadow,
  },
  button: bs.setWidth(686),
});
