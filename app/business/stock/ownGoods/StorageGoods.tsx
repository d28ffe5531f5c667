import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SearchHeader } from '../../../base/common/components/VRNSearch/SearchHeader';
import { BottomButton } from '../../../common/component/button/VRNButton';
import { EmptyPage } from '../../../common/component/display/EmptyPage';
import { AutoLoadFlatList } from '../../../common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '../../../common/component/listView/PullRefresh';
import { BottomBar } from '../../../common/component/page/BottomBar';
import { LabelledIcon } from '../../../common/component/page/LabelledIcon';
import { PageContainer } from '../../../common/component/page/PageContainer';
import { RefusalNotice } from '../../../common/component/page/RefusalNotice';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import { img } from '../../../common/resources/images';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import type { PageProps } from '../../../core/navigation/pageProps';
import { useLoad } from '../../../core/useLoad';
import { useSteady } from '../../../core/useSteady';
import { checkPermission } from '../../../login/permissions/checkPermission';
import { Permission } from '../../../login/permissions/permissionKeys';
import { requestGoodsClassList } from '../../goods/requests';
import type { StockProductRow } from '../requests';
import { ownStockPageAddress } from '../stockPageAddress';
import { CategoryPanel, CategoryStrip } from './CategoryStrip';
import { type CountAction, OwnGoodsHead, OwnGoodsRow } from './OwnGoodsRow';
import { useOwnGoods } from './useOwnGoods';

const all = { categoryId: -1, categoryName: '全部' };
const rowKey = ({ productId, headId }: StockProductRow) => `${headId}-${productId}`;

const readRights = () => ({
  canAdd: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_ADD),
  canCount: checkPermission(Permission.PERMISSION_BATCHMANGEMENT_OPERATE),
});

/** The own goods that lie in no batch, and what there is of them. */
export function StorageGoods({ navigation }: PageProps) {
  const [{ canAdd, canCount }] = useState(readRights);
  const [categoryId, setCategoryId] = useState(all.categoryId);
  const [condition, setCondition] = useState('');
  const [isPanelOpen, setPanelOpen] = useState(false);

  const { data: classes } = useLoad(() => requestGoodsClassList(true));
  const categories = useMemo(() => [all, ...(classes ?? [])], [classes]);
  const { found, order, isLoading, refusal, load, reload } = useOwnGoods(categoryId, condition);

  const tool = () => navigatorTool.setProps({ navigation });
  const open = useSteady((goods: StockProductRow) =>
    tool().push('PublicWeb', { title: '货品库存详情', url: ownStockPageAddress(goods) }),
  );
  const count = useSteady((type: CountAction, goods: StockProductRow) =>
    tool().push('EditStock', { type, goods: { ...goods, batchItemId: goods.productId ?? 0, batchId: 0 } }),
  );
  const renderItem = useCallback(
    ({ item, index }: { item: StockProductRow; index: number }) => (
      <OwnGoodsRow goods={item} place={index} open={open} count={canCount ? count : undefined} />
    ),
    [open, count, canCount],
  );
  const select = useCallback((id: number) => {
    setCategoryId(id);
    setPanelOpen(false);
  }, []);
  const openPanel = useCallback(() => setPanelOpen(true), []);
  const emptyView = refusal ? (
    <RefusalNotice refusal={refusal} load={load} />
  ) : (
    <EmptyPage desc="暂无入库信息，点击下方按钮新增吧" />
  );

  return (
    <PageContainer
      title="入库-货品"
      showBottomLine
      leftItem={{ layout: 'back' }}
      refreshPage={() => void reload()}
    >
      <SearchHeader placeholderText="搜货品" changeText={setCondition} onValueChange={setCondition} />
      <CategoryStrip categories={categories} selected={categoryId} select={select} more={openPanel} />
      <View style={styles.body}>
        <View style={styles.heading}>
          <Text style={styles.title}>入库信息</Text>
          <DimPressArea accessibilityRole="button" onPress={order.choose}>
            <LabelledIcon
              icon={order.isSorted ? img.iconSortGreen : img.iconSort}
              label="排序"
              labelColor={order.isSorted ? color.text_green : undefined}
            />
          </DimPressArea>
        </View>
        <OwnGoodsHead canCount={canCount} />
        <AutoLoadFlatList
          // Another result starts at its top.
          key={`${categoryId} ${condition}`}
          data={found}
          // While somebody types, the keyboard covers the rest.
          initialNumToRender={condition === '' ? 8 : 5}
          renderItem={renderItem}
          keyExtractor={rowKey}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          ListEmptyComponent={isLoading ? null : emptyView}
          refreshControl={<PullRefresh refreshing={false} onRefresh={reload} />}
          style={styles.list}
          contentContainerStyle={styles.content}
        />
        <BottomBar>
          <BottomButton
            title="入库记录"
            theme="borderGreen"
            viewStyle={styles.button}
            onPress={() => tool().push('StorageRecord')}
          />
          {canAdd && (
            <BottomButton
              title="新增入库"
              viewStyle={[styles.button, styles.add]}
              onPress={() => tool().push('SaleGoodAdd')}
            />
          )}
        </BottomBar>
        {isPanelOpen && (
          <CategoryPanel
            categories={categories}
            selected={categoryId}
            select={select}
            close={() => setPanelOpen(false)}
          />
        )}
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: color.background_white_common },
  heading: { ...bs.rowSbC, ...bs.setHeight(88), ...bs.setPaddingHorizontal(32) },
  title: { ...bs.setFont(32), fontWeight: 'bold', color: color.text_main_color },
  list: { flex: 1 },
  content: { flexGrow: 1 },
  button: { flex: 1 },
  add: bs.setMarginLeft(24),
});
