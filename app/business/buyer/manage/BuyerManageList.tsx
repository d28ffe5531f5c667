/*
 * Combines search text, category and the setting for disabled buyers into what the buyer list
 * shows, with a button for new buyers below. Text and category are state of this component and go
 * down to the list as props, while the setting for disabled buyers is saved through its own hook.
 * The filter sheet reports back through one function, which saves first and applies afterwards.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { wasImportStarted } from '@/common/component/business/contacts/useContactsRequest';
import { BottomButton } from '@/common/component/button/VRNButton';
import { FilterButton } from '@/common/component/display/FilterButton';
import { Loading } from '@/common/component/loading.screen/Loading';
import { manageTypes } from '@/common/component/managetitle/manageTypes';
import { useShowDisabled } from '@/common/component/managetitle/useShowDisabled';
import { BottomBar } from '@/common/component/page/BottomBar';
import { color } from '@/common/style/color';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { BUYER_CATE_DELETE } from '../categoryEvents';
import { BuyerSearchLine } from '../search/BuyerSearchLine';
import { useSearchText } from '../search/useSearchText';
import { BuyerListFilter } from './BuyerListFilter';
import { FoundBuyers } from './FoundBuyers';
import type { ManagedBuyers } from './useManagedBuyers';

interface BuyerManageListProps {
  buyers: ManagedBuyers;
  openBuyer: (buyerId: number) => void;
  deleteBuyer: (buyerId: number) => void;
  openNewBuyer: () => void;
  importContacts: () => void;
}

export function BuyerManageList({
  buyers,
  openBuyer,
  deleteBuyer,
  openNewBuyer,
  importContacts,
}: BuyerManageListProps) {
  const [canCreate] = useState(() => checkPermission(Permission.PERMISSION_BUYER_CREATE));
  const [text, search] = useSearchText();
  const [categoryId, setCategoryId] = useState<number | null>(null);
  const [showSortView, setShowSortView] = useState(false);
  const { showDisabled, change, retry } = useShowDisabled(manageTypes.BUYER.config);
  // If an import was started before, the offer counts as made and isn't shown again.
  const [wasImportOffered, setWasImportOffered] = useState(wasImportStarted);

  // When the category being filtered by is deleted, the list falls back to all buyers; another
  // deletion leaves the filter alone. `Number` is needed because the strict comparison would not
  // match an id of '5' with 5.
  useDeviceEvent(BUYER_CATE_DELETE, ({ id }) =>
    setCategoryId((shown) => (shown === Number(id) ? null : shown)),
  );

  // The order matters: the setting is saved before the category changes or the sheet closes. If
  // saving fails, both stay as they were and the user can confirm again.
  const applyFilter = async (nextCategoryId: number | null, nextShowDisabled?: boolean) => {
    // An undefined or unchanged setting needs no saving, so a change of category alone applies at
    // once, without the waiting display.
    if (nextShowDisabled !== undefined && nextShowDisabled !== showDisabled) {
      const endWait = Loading.waiting();
      const isSaved = await change(nextShowDisabled);
      endWait();
      if (!isSaved) return;
    }
    setCategoryId(nextCategoryId);
    setShowSortView(false);
  };

  const addBuyer = () => {
    // The import is offered only when the total is exactly 0 and no offer was made yet; otherwise
    // the form opens directly.
    if (buyers.totalSize !== 0 || wasImportOffered) {
      openNewBuyer();
      return;
    }
    // Set before the user answers, so the next press goes straight to the form whichever button is
    // chosen now.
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

  // The filter stays mounted while its sheet is hidden; `showSortView` tells it when to show.
  return (
    <View style={styles.page}>
      <BuyerSearchLine search={search}>
        <FilterButton active={categoryId === null} onPress={() => setShowSortView(true)} />
      </BuyerSearchLine>
      <FoundBuyers
        buyers={buyers}
        text={text}
        categoryId={categoryId}
        openBuyer={openBuyer}
        deleteBuyer={deleteBuyer}
      />
      {canCreate && (
        <BottomBar>
          <BottomButton title="新增买家" clickInterval={1000} viewStyle={styles.button} onPress={addBuyer} />
        </BottomBar>
      )}
      <BuyerListFilter
        showSortView={showSortView}
        value={showDisabled}
        loadValue={retry}
        categoryId={categoryId}
        onClose={() => setShowSortView(false)}
        update={applyFilter}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  button: { flex: 1 },
});
