import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { wasImportStarted } from '@/common/component/business/contacts/useContactsRequest';
import { BottomButton } from '@/common/component/button/VRNButton';
import { BottomBar } from '@/common/component/page/BottomBar';
import { color } from '@/common/style/color';
import type { SupplierModel } from '@/core/api/supplierApi';
import { STALL_SALE_METHOD } from '@/core/enums';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { getStallSaleMethod, isStallSaleMethodMixed } from '@/core/saleType';
import { useAppDispatch } from '@/core/store/hooks';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { deleteSupplierItemById } from '../actions/supplierActions';
import { SupplierManageList } from './SupplierManageList';
import { useManagedSuppliers } from './useManagedSuppliers';

interface SupplierManageBodyProps {
  navigation: PageNavigation;
  importContacts: () => void;
}

const { consignment_sale } = STALL_SALE_METHOD;

const getFirstTab = (): number =>
  isStallSaleMethodMixed() ? consignment_sale : (getStallSaleMethod() ?? consignment_sale);

export function SupplierManageBody({ navigation, importContacts }: SupplierManageBodyProps) {
  const dispatch = useAppDispatch();
  const [selected, select] = useState(getFirstTab);
  const { suppliers, isLoading, refusal, reload } = useManagedSuppliers(navigation, selected);
  const [canAdd] = useState(() => checkPermission(Permission.PERMISSION_SUPPLIER_ADD));
  const [wasImportOffered, setWasImportOffered] = useState(wasImportStarted);
  // Two taps on rows that lie close together open one supplier.
  const [open] = useState(() =>
    executeOnce((itemOption: SupplierModel) => {
      umAnalyticOnEvent('open_shipper_details');
      navigatorTool.setProps({ navigation }).push('SupplierDetails', { tag: 'SupplierDetails', itemOption });
    }),
  );
  const deleteSupplier = useCallback(
    (personId: number) => void dispatch(deleteSupplierItemById(personId, reload)),
    [dispatch, reload],
  );
  const openForm = (selectedSaleType?: number) =>
    navigatorTool
      .setProps({ navigation })
      .push('ModifySupplierFormPage', { tag: 'AddSupplier', selectedSaleType });

  const add = () => {
    if (suppliers?.length !== 0 || wasImportOffered) {
      openForm(selected);
      return;
    }
    setWasImportOffered(true);
    Modal.showConfirmModal({
      title: '权限申请',
      message: '导入通讯录方便您快速新增货主',
      cancelTitle: '不需要',
      pressCancel: () => openForm(),
      confirmTitle: '去通讯录',
      pressConfirm: importContacts,
    });
  };
  return (
    <View style={styles.page}>
      <SupplierManageList
        {...{ selected, select, suppliers, isLoading, refusal, reload, open, deleteSupplier }}
      />
      {canAdd && (
        <BottomBar>
          <BottomButton title="新增货主" clickInterval={1000} viewStyle={styles.button} onPress={add} />
        </BottomBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  button: { flex: 1 },
});
