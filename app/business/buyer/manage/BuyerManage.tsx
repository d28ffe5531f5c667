/*
 * Builds the buyer book's page and supplies the actions that its list triggers. The buyers come
 * from a hook tied to this page's navigation and are passed down whole, along with callbacks for
 * opening, deleting, creating and importing. Deleting goes through the store and then lets the
 * page catch up, while the others lead to further pages.
 */
import { useCallback, useContext, useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { useContactsRequest } from '@/common/component/business/contacts/useContactsRequest';
import { PageContainer } from '@/common/component/page/PageContainer';
import { goBuyerDetail } from '@/common/service/goBuyerDetail';
import { TemporaryBuyerName } from '@/core/constants';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { OpenPageContext } from '@/core/navigation/OpenPage';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch } from '@/core/store/hooks';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { BuyerAction } from '../actions/BuyerAction';
import { BuyerManageList } from './BuyerManageList';
import { useManagedBuyers } from './useManagedBuyers';

/** The stall's buyer book. */
export function BuyerManage({ navigation }: PageProps) {
  const dispatch = useAppDispatch();
  const buyers = useManagedBuyers(navigation);
  const { catchUp } = useContext(OpenPageContext);
  // Checked once, on the first render; a permission that changes while the page is open isn't
  // noticed here.
  const [canCreate] = useState(() => checkPermission(Permission.PERMISSION_BUYER_CREATE));
  // Two taps on rows that lie close together open one buyer.
  const [openBuyer] = useState(() =>
    executeOnce((buyerId: number) => goBuyerDetail({ buyerId, canEditBuyer: true }, { navigation })),
  );

  const deleteBuyer = useCallback(
    (buyerId: number) => {
      // An id of 0 or below gets a toast and no request. For a positive one `catchUp` waits until
      // the dispatched deletion has resolved, since an earlier reload could still bring the
      // deleted buyer back.
      if (buyerId > 0) void dispatch(BuyerAction.deleteBuyer(buyerId)).then(catchUp);
      else Toast.show(`${TemporaryBuyerName}不可删除`);
    },
    [dispatch, catchUp],
  );
  const openNewBuyer = () =>
    navigatorTool.setProps({ navigation }).push('AddBuyerFormPage', { tag: 'addBuyer' });
  const requestContacts = useContactsRequest(navigation, { titleName: '导入买家' });
  // Opening the import page is handed over as a callback, so `useContactsRequest` decides when it
  // runs.
  const importContacts = () =>
    requestContacts(() => navigatorTool.setProps({ navigation }).push('BuyerImport'));

  return (
    <PageContainer
      title="买家管理"
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={canCreate ? { title: '导入通讯录', onPress: importContacts } : null}
      rightAnalyticTitle="buyerManageAddressBook"
    >
      <BuyerManageList {...{ buyers, openBuyer, deleteBuyer, openNewBuyer, importContacts }} />
    </PageContainer>
  );
}
