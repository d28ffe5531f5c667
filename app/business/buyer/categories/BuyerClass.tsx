/*
 * Lists the buyer categories so that a form can take one for its buyer, and leads on to adding and
 * managing them. `useCategories` supplies the list, a refusal and `load`, which the pull, the
 * retry and the add button share. A pressed row goes to `update`, and the screen closes. A
 * category created here, or on the management screen that is pushed from here, goes to `adopt`
 * instead, and the screen isn't left for it.
 */
import { type ListRenderItem, StyleSheet, Text, View } from 'react-native';
import { EmptyDataView } from '@/base/common/components/VRNSearch/EmptyDataView';
import { BottomButton } from '@/common/component/button/VRNButton';
import { DividerLine } from '@/common/component/display/DividerLine';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { NotLoaded } from '@/common/component/page/NotLoaded';
import { PageContainer } from '@/common/component/page/PageContainer';
import { useLeave } from '@/common/component/page/useLeave';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bottomBarShadow } from '@/common/style/bottomBarShadow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import type { BuyerCategory } from '../state';
import { AddBuyerCategoryButton } from './AddBuyerCategoryButton';
import { useCategories } from './useCategories';

/**
 * Merged into the app's `RouteParams`, which is how `ScreenProps<'BuyerClass'>` knows these
 * params. Both callbacks are optional, hence the `?.` where they are called.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    BuyerClass: {
      /** Gets the chosen category. */
      update?: (category: BuyerCategory) => void;
      /** Gets the first one that is created here. Nothing from a form that has a category already. */
      adopt?: (category: BuyerCategory) => void;
    };
  }
}

/** Chooses the category of the buyer in the form. */
export function BuyerClass(props: ScreenProps<'BuyerClass'>) {
  const { update, adopt } = props.route.params;
  const { categories, refusal, load } = useCategories();
  const { hasLeft, leave } = useLeave(props.navigation);

  const choose = (category: BuyerCategory) => {
    // A second press while the screen is closing would hand the form another category. `hasLeft`
    // is read through `current`, so the check sees the present state and not that of the last
    // drawing.
    if (hasLeft.current) return;
    update?.(category);
    leave();
  };
  const drawRow: ListRenderItem<BuyerCategory> = ({ item }) => (
    <DimPressArea accessibilityRole="button" style={styles.row} onPress={() => choose(item)}>
      <Text numberOfLines={1} style={styles.name}>
        {item.categoryName}
      </Text>
    </DimPressArea>
  );

  // A refusal shows in one of two places. If categories have been loaded before, the page raises
  // its network error; if not, `NotLoaded` stands where the rows would be. An empty array counts
  // as loaded, since `[]` is truthy, and gets `EmptyDataView`.
  return (
    <PageContainer
      title="买家分类"
      showBottomLine
      leftItem={{ layout: 'back' }}
      isShowNetWorkError={categories !== undefined && refusal !== undefined}
      againRefresh={load}
    >
      <AutoLoadFlatList
        data={categories}
        renderItem={drawRow}
        keyExtractor={keyOf}
        ItemSeparatorComponent={DividerLine}
        refreshControl={<PullRefresh refreshing={false} onRefresh={load} />}
        ListEmptyComponent={categories ? EmptyDataView : <NotLoaded refusal={refusal} load={load} />}
        contentContainerStyle={styles.content}
        style={styles.list}
      />
      <View style={styles.foot}>
        <BottomButton
          title="分类管理"
          theme="borderGreen"
          borderWidth={2}
          style={styles.button}
          onPress={() => navigatorTool.setProps(props).push('BuyerClassManagement', { adopt })}
        />
        <AddBuyerCategoryButton style={styles.button} refresh={load} adopt={adopt} />
      </View>
    </PageContainer>
  );
}

/**
 * Lists want strings as keys. Kept outside the component, so that the list gets the same function
 * at each drawing.
 */
const keyOf = ({ id }: BuyerCategory) => String(id);

/**
 * `flexGrow` on `content` gives it at least the height of the list, so that what stands in for
 * missing rows has the whole area, while many rows can still grow beyond it and scroll.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  content: { flexGrow: 1 },
  row: {
    ...bs.setHeight(88),
    justifyContent: 'center',
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  name: { ...f.h3, color: color.text_main_color },
  foot: {
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
    ...bottomBarShadow,
  },
  button: bs.setWidth(328),
});
