/*
 * Shows the categories of goods and lets the user add, rename and delete them. All three changes
 * end in saved, which tells the opener, starts a reload and returns whether the backend accepted.
 * Adding and renaming run from a name dialog; deleting runs through send, after a question unless
 * the category is known to be empty. The rows are not edited locally: what the list shows comes
 * from loading.
 */
import { Image, type ListRenderItem, StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { BottomButton } from '@/common/component/button/VRNButton';
import { DividerLine } from '@/common/component/display/DividerLine';
import { categoryNameRule, showNameDialog } from '@/common/component/form/showNameDialog';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { EmptyView } from '@/common/component/listView/EmptyView';
import { useSending } from '@/common/component/loading.screen/useSending';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { f } from '@/common/style/f';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { num } from '@/core/num';
import { useLoad } from '@/core/useLoad';
import type { GoodsCategoryModel } from '../models';
import { requestGoodsCategoryList } from '../requests';
import { addGoodsCategory, deleteGoodsCategory, updateGoodsCategory } from './categoryActions';

/**
 * Merges this screen's parameters into the shared RouteParams, so that
 * ScreenProps<'GoodsCategory'> knows them.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** Some category has changed, or gone. */
    GoodsCategory: { onChange?: () => void };
  }
}

/** Old categories may lack a name. */
const quoted = (name: string | null) => (name ? `"${name}"` : '此分类');

/** Creates, renames and deletes the categories of goods. */
export function GoodsCategory({ route }: ScreenProps<'GoodsCategory'>) {
  const { data: categories, refusal, load } = useLoad(requestGoodsCategoryList);
  const { send } = useSending();

  // Takes a request that is already under way and waits for it before reloading, since a list
  // loaded earlier could still hold the old state.
  const saved = async (request: ReturnType<typeof addGoodsCategory>) => {
    const result = await request;
    // Whatever came back: without an answer it may be done, and a refusal may come of what was done elsewhere.
    route.params.onChange?.();
    // Not awaited, so the caller gets its answer without waiting for the list.
    void load();
    return result.code === 200;
  };

  const add = () =>
    showNameDialog({
      title: '新增分类',
      rule: categoryNameRule,
      save: (categoryName) => saved(addGoodsCategory(categoryName)),
    });
  const rename = (category: GoodsCategoryModel) =>
    showNameDialog({
      title: '修改分类',
      rule: categoryNameRule,
      name: category.categoryName,
      // The whole category goes out with only its name replaced; the other fields are sent as they
      // were last loaded.
      save: (categoryName) => saved(updateGoodsCategory({ ...category, categoryName })),
    });
  // The request starts inside the callback, so send decides when it begins.
  const remove = ({ categoryId }: GoodsCategoryModel) =>
    void send(() => saved(deleteGoodsCategory(categoryId)));
  const askToRemove = (category: GoodsCategoryModel) => {
    // An empty text is ruled out before the comparison, so that it can't pass for 0. A productNum
    // of 0 deletes at once, while null, '' and 12 lead to the question.
    const { productNum, categoryName } = category;
    // Where nobody has counted, there may be goods in it.
    if (productNum != null && productNum !== '' && num.isEqual(productNum, 0)) return remove(category);
    Modal.showConfirmModal({
      title: '提示',
      message: (
        <View style={styles.question}>
          <Text style={[styles.line, styles.bold]}>{`确定要删除${quoted(categoryName)}吗？`}</Text>
          <Text style={styles.line}>删除后，分类中的货品将移至未分类中，确定要删除吗？</Text>
        </View>
      ),
      confirmTitle: '删除',
      confirmTheme: 'danger',
      pressConfirm: () => remove(category),
    });
  };

  // The labels carry the category's name, so that the buttons of different rows can be told apart,
  // as in 删除叶菜. The name falls back to '' there, because a null in a template would be read out as
  // a word.
  const drawRow: ListRenderItem<GoodsCategoryModel> = ({ item }) => (
    <View style={styles.row}>
      <Text numberOfLines={1} style={styles.name}>
        {item.categoryName}
        <Text style={styles.count}>{`  (共${item.productNum || 0}种)`}</Text>
      </Text>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel={`修改${item.categoryName ?? ''}`}
        style={styles.action}
        onPress={() => rename(item)}
      >
        <Text style={styles.rename}>修改</Text>
      </DimPressArea>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel={`删除${item.categoryName ?? ''}`}
        style={styles.action}
        onPress={() => askToRemove(item)}
      >
        <Image source={img.deleteRedTrash} resizeMode="contain" style={styles.trash} />
      </DimPressArea>
    </View>
  );

  // Without categories and without a refusal the page is loading. Categories that are there win
  // over a refusal, so a failed reload doesn't take the list away; only a refusal with nothing to
  // show brings the notice, which gets load to try again.
  return (
    <PageContainer
      title="分类管理"
      showBottomLine
      leftItem={{ layout: 'back' }}
      loading={!categories && !refusal}
    >
      {categories ? (
        <AutoLoadFlatList
          data={categories}
          renderItem={drawRow}
          keyExtractor={keyOf}
          ItemSeparatorComponent={DividerLine}
          ListFooterComponent={categories.length > 0 ? DividerLine : null}
          ListEmptyComponent={EmptyView}
          style={styles.list}
        />
      ) : (
        refusal && <RefusalNotice refusal={refusal} load={load} />
      )}
      <BottomBar>
        <BottomButton
          title="新增分类"
          theme="borderGreen"
          borderWidth={2}
          style={styles.button}
          onPress={add}
        />
      </BottomBar>
    </PageContainer>
  );
}

/**
 * Stands outside the component, so the list gets the same function at each render.
 */
const keyOf = ({ categoryId }: GoodsCategoryModel) => String(categoryId);

/**
 * The bs helpers return style objects to be spread, but rowGap takes a bare number, hence the
 * .height.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  row: {
    flexDirection: 'row',
    alignItems: 'stretch',
    ...bs.setHeight(104),
    ...bs.setPaddingLeft(32),
    ...bs.setPaddingRight(8),
    backgroundColor: color.background_white_common,
  },
  name: { ...f.h3, flex: 1, alignSelf: 'center', color: color.text_main_color },
  count: { color: color.text_subtitle },
  action: { justifyContent: 'center', ...bs.setPaddingHorizontal(24) },
  rename: { ...f.h3, color: color.text_green },
  trash: bs.setSquareImageStyle(40),
  button: bs.setWidth(686),
  question: { ...bs.setPaddingHorizontal(32), rowGap: bs.setHeight(16).height },
  line: { ...bs.setFont(30), textAlign: 'center', color: color.text_main_color },
  bold: { fontWeight: '600' },
});
