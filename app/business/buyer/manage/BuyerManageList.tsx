import { useCallback, useDeferredValue, useEffect, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '../../../base/common/components/VRNDialog/Modal';
import { EmptyDataView } from '../../../base/common/components/VRNSearch/EmptyDataView';
import { SearchHeader } from '../../../base/common/components/VRNSearch/SearchHeader';
import { BottomButton } from '../../../common/component/button/VRNButton';
import { FilterButton } from '../../../common/component/display/FilterButton';
import { AutoLoadFlatList } from '../../../common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '../../../common/component/listView/PullRefresh';
import { SwipeItem } from '../../../common/component/listView/SwipeItem';
import { Loading } from '../../../common/component/loading.screen/Loading';
import { manageTypes } from '../../../common/component/managetitle/manageTypes';
import { useShowDisabled } from '../../../common/component/managetitle/useShowDisabled';
import { BottomBar } from '../../../common/component/page/BottomBar';
import { RefusalNotice } from '../../../common/component/page/RefusalNotice';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { checkPermission } from '../../../login/permissions/checkPermission';
import { Permission } from '../../../login/permissions/permissionKeys';
import { deviceEvents } from '../../../platform/deviceEvents';
import { BUYER_CATE_DELETE } from '../categoryEvents';
import { wasImportStarted } from '../contacts/useContactsRequest';
import { BuyerListFilter } from './BuyerListFilter';
import { BUYER_ROW_HEIGHT, BuyerRow } from './BuyerRow';
import { findBuyers, type ManagedRow, sumOwed } from './managedRows';
import type { ManagedBuyers } from './useManagedBuyers';

interface BuyerManageListProps {
  buyers: ManagedBuyers;
  openBuyer: (buyerId: number) => void;
  deleteBuyer: (buyerId: number) => void;
  openNewBuyer: () => void;
  importContacts: () => void;
}

const rowKey = ({ buyerId }: ManagedRow) => String(buyerId);
const placeRow = (_rows: unknown, index: number) => ({
  length: BUYER_ROW_HEIGHT,
  offset: BUYER_ROW_HEIGHT * index,
  index,
});

export function BuyerManageList({
  buyers,
  openBuyer,
  deleteBuyer,
  openNewBuyer,
  importContacts,
}: BuyerManageListProps) {
  const { rows, totalSize, refusal, isLoading, reload } = buyers;
  const [{ canCreate, canDelete }] = useState(() => ({
    canCreate: checkPermission(Permission.PERMISSION_BUYER_CREATE),
    canDelete: checkPermission(Permission.PERMISSION_BUYER_DELETE),
  }));
  const [text, setText] = useState('');
  const [categoryId, setCategoryId] = useState<number | null>(null);
  const [showSortView, setShowSortView] = useState(false);
  const { showDisabled, change } = useShowDisabled(manageTypes.BUYER.config, () =>
    deviceEvents.emit('BuyerListUpdateData'),
  );
  const [wasImportOffered, setWasImportOffered] = useState(wasImportStarted);

  useEffect(() => {
    const deletions = deviceEvents.addListener<{ id: number }>(BUYER_CATE_DELETE, ({ id }) =>
      setCategoryId((shown) => (shown === Number(id) ? null : shown)),
    );
    return () => deletions.remove();
  }, []);

  // A letter shows at once; the rows of a large stall follow it.
  const searched = useDeferredValue(text);
  const found = useMemo(() => findBuyers(rows, { text: searched, categoryId }), [rows, searched, categoryId]);
  const owed = useMemo(() => sumOwed(found), [found]);

  const applyFilter = async (nextCategoryId: number | null, nextShowDisabled: boolean) => {
    if (nextShowDisabled !== showDisabled) {
      const endWait = Loading.waiting();
      const isSaved = await change(nextShowDisabled);
      endWait();
      if (!isSaved) return;
    }
    setCategoryId(nextCategoryId);
    setShowSortView(false);
  };

  const addBuyer = () => {
    if (totalSize !== 0 || wasImportOffered) {
      openNewBuyer();
      return;
    }
    setWasImportOffered(true);
    Modal.showConfirmModal({
      title: '权限申请',
      message: '导入通讯录方便您快速新增买家',
      cancelTitle: '不需要',
      pressCancel: openNewBuyer,
      confirmTitle: '去通讯录',
      pressConfirm: importContacts,
    });
  };

  const renderItem = useCallback(
    ({ item }: { item: ManagedRow }) => {
      const row = <BuyerRow buyer={item} onPress={openBuyer} />;
      return canDelete ? <SwipeItem deleteItem={() => deleteBuyer(item.buyerId)}>{row}</SwipeItem> : row;
    },
    [canDelete, openBuyer, deleteBuyer],
  );

  const emptyView =
    refusal && rows.length === 0 ? (
      <RefusalNotice refusal={refusal} load={reload} />
    ) : (
      <EmptyDataView emptyType={searched === '' ? 0 : 1} />
    );
  return (
    <View style={styles.page}>
      <View style={styles.searchLine}>
        <SearchHeader
          limitWidth={590}
          showBottomBorder={false}
          placeholderText="请输入买家姓名或电话"
          style={styles.search}
          changeText={setText}
          onValueChange={setText}
        />
        <FilterButton active={categoryId === null} onPress={() => setShowSortView(true)} />
      </View>
      <View style={styles.totals}>
        {rows.length > 0 && (
          <>
            <Text style={styles.total}>
              总下欠：<Text style={styles.owed}>{owed}元</Text>
            </Text>
            <Text style={styles.total}>共{found.length}个买家</Text>
          </>
        )}
      </View>
      <AutoLoadFlatList
        data={found}
        renderItem={renderItem}
        keyExtractor={rowKey}
        getItemLayout={placeRow}
        // Each can be swiped open, and a slow phone draws no more of them between two frames.
        maxToRenderPerBatch={1}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        ListEmptyComponent={isLoading ? null : emptyView}
        refreshControl={<PullRefresh refreshing={false} onRefresh={reload} />}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      {canCreate && (
        <BottomBar>
          <BottomButton title="新增买家" clickInterval={1000} viewStyle={styles.button} onPress={addBuyer} />
        </BottomBar>
      )}
      <BuyerListFilter
        showSortView={showSortView}
        value={showDisabled}
        categoryId={categoryId}
        onClose={() => setShowSortView(false)}
        update={applyFilter}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  searchLine: { ...bs.rowSbC, backgroundColor: color.background_white_common },
  search: bs.setPaddingRight(0),
  totals: { ...bs.rowSbC, ...bs.setHeight(72), ...bs.setPaddingHorizontal(32) },
  total: { ...bs.setFont(28), color: color.text_subtitle },
  owed: { fontWeight: '500', color: color.text_importantAmount },
  list: { flex: 1 },
  content: { flexGrow: 1 },
  button: { flex: 1 },
});
