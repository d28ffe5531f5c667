/*
 * Builds the page of own goods. It holds the chosen category, the search text and whether the
 * panel is open, and gives the first two to useOwnGoods, which returns the ordered rows and those
 * that a search finds. A new category loads again, while a letter only filters rows that are
 * there. Goods and the buttons at the bottom lead to other pages through navigatorTool.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { requestGoodsClassList } from '@/business/goods/requests';
import { BottomButton } from '@/common/component/button/VRNButton';
import { BottomBar } from '@/common/component/page/BottomBar';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { useLoad } from '@/core/useLoad';
import { useSteady } from '@/core/useSteady';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { GoodsOrderButton } from '../GoodsOrderButton';
import type { StockProductRow } from '../requests';
import { ownStockPageAddress } from '../stockPageAddress';
import { CategoryPanel, CategoryStrip } from './CategoryStrip';
import { OwnGoodsList } from './OwnGoodsList';
import { type CountAction, OwnGoodsHead } from './OwnGoodsRow';
import { useOwnGoods } from './useOwnGoods';

/**
 * An id below 0 makes useOwnGoods ask for goods of all categories; 0 wouldn't do, as it means
 * goods without one. Being made once, it also stays the same object for its memoised tab.
 */
const all = { categoryId: -1, categoryName: '全部' };

const readRights = () => ({
  canAdd: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_ADD),
  canCount: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_OPERATE),
});

// A letter of a search draws what it finds. All that stands around that is a piece of its own, and stays as it is.

/** The own goods that lie in no batch, and what there is of them. */
export const StorageGoods = ({ navigation }: PageProps) => (
  <PageContainer title="入库-货品" showBottomLine leftItem={{ layout: 'back' }}>
    <OwnGoods navigation={navigation} />
  </PageContainer>
);

/**
 * Holds the state apart from StorageGoods, so that a letter doesn't redraw the page container.
 */
function OwnGoods({ navigation }: Pick<PageProps, 'navigation'>) {
  // The function is passed and not called, so the rights are read once, when the page mounts, and
  // stay as they are until it is opened anew.
  const [{ canAdd, canCount }] = useState(readRights);
  const [categoryId, setCategoryId] = useState(all.categoryId);
  const [condition, setCondition] = useState('');
  const [isPanelOpen, setPanelOpen] = useState(false);

  const { data: classes, refusal: isRefused, load: loadClasses } = useLoad(() => requestGoodsClassList(true));
  // Keeps its identity while the search changes, which lets the strip skip that drawing. Until the
  // classes have come it holds 全部 alone.
  const categories = useMemo(() => [all, ...(classes ?? [])], [classes]);
  const { found, order, isLoading, refusal, reload } = useOwnGoods(navigation, categoryId, condition);

  // Gives the tool this page's navigation anew at each press, right before the push.
  const tool = () => navigatorTool.setProps({ navigation });
  const open = useSteady((goods: StockProductRow) =>
    tool().push('PublicWeb', { title: '货品库存详情', url: ownStockPageAddress(goods) }),
  );
  // Own goods have no batch, so they go to EditStock dressed as a batch item: goods with productId
  // 57 get batchItemId 57 and batchId 0. Both stand after the spread, so that they win over fields
  // of the same name.
  const count = useSteady((type: CountAction, goods: StockProductRow) =>
    tool().push('EditStock', { type, goods: { ...goods, batchItemId: goods.productId ?? 0, batchId: 0 } }),
  );
  // What both lists below have in common. Without the right to count, count is undefined and the
  // rows have no menu.
  const list = { open, count: canCount ? count : undefined, isLoading, refusal, reload };
  // Serves the strip and the panel alike; for the strip, closing the panel changes nothing if it
  // is closed already. The search text stays, so the new category is searched at once.
  const select = useCallback((id: number) => {
    setCategoryId(id);
    setPanelOpen(false);
  }, []);
  const openPanel = useCallback(() => setPanelOpen(true), []);
  // Steadied because Heading is memoised and would otherwise be drawn with each letter.
  const chooseOrder = useSteady(order.choose);

  // In category 3 with "a" typed, the full list keeps the key 3 and is only hidden, while the
  // result gets the key "3 a" and is built anew for the next text. Another category replaces both.
  // The retry tab shows only if no classes are there and their load was refused. The panel is the
  // last child of the body, so it covers the heading, lists and footer but leaves the search and
  // the strip free.
  return (
    <>
      <SearchHeader placeholderText="搜货品" changeText={setCondition} onValueChange={setCondition} />
      <CategoryStrip
        categories={categories}
        selected={categoryId}
        select={select}
        more={openPanel}
        retry={!classes && isRefused ? loadClasses : undefined}
      />
      <View style={styles.body}>
        <Heading isSorted={order.isSorted} chooseOrder={chooseOrder} canCount={canCount} />
        {/* It takes slow phones long to remove, and whoever has searched goes on where he was. */}
        <OwnGoodsList
          key={categoryId}
          {...list}
          goods={order.shown}
          firstRows={8}
          isHidden={condition !== ''}
        />
        {condition !== '' && (
          // Another result starts at its top. While somebody types, the keyboard covers most of it.
          <OwnGoodsList key={`${categoryId} ${condition}`} {...list} goods={found} firstRows={5} />
        )}
        <Footer navigation={navigation} canAdd={canAdd} />
        {isPanelOpen && (
          <CategoryPanel
            categories={categories}
            selected={categoryId}
            select={select}
            close={() => setPanelOpen(false)}
          />
        )}
      </View>
    </>
  );
}

interface HeadingProps {
  isSorted: boolean;
  chooseOrder: () => void;
  canCount: boolean;
}

/**
 * The title, the order button and the column heads as one memoised piece, as none of them depends
 * on the search text.
 */
const Heading = memo(({ isSorted, chooseOrder, canCount }: HeadingProps) => (
  <>
    <View style={styles.heading}>
      <Text style={styles.title}>入库信息</Text>
      <GoodsOrderButton isSorted={isSorted} choose={chooseOrder} />
    </View>
    <OwnGoodsHead canCount={canCount} />
  </>
));

/**
 * Both buttons share the width equally. Without the right to add, the records button takes all of
 * it.
 */
const Footer = memo(({ navigation, canAdd }: Pick<PageProps, 'navigation'> & { canAdd: boolean }) => (
  <BottomBar>
    <BottomButton
      title="入库记录"
      theme="borderGreen"
      borderWidth={2}
      viewStyle={styles.button}
      onPress={() => navigatorTool.setProps({ navigation }).push('StorageRecord')}
    />
    {canAdd && (
      <BottomButton
        title="新增入库"
        viewStyle={[styles.button, styles.add]}
        onPress={() => navigatorTool.setProps({ navigation }).push('SaleGoodAdd')}
      />
    )}
  </BottomBar>
));

const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: color.background_white_common },
  heading: { ...bs.rowSbC, ...bs.setHeight(88), ...bs.setPaddingHorizontal(32) },
  title: { ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
  button: { flex: 1 },
  add: bs.setMarginLeft(24),
});
