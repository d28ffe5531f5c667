/*
 * Holds the handlers for what the supplier's web page asks, keyed by the name of the message.
 * Those written here get the page's data as unknown and read it through membersOf and textOf,
 * while the host supplies the navigation and the supplier on show. Two entries are borrowed:
 * goSettleDetail from the shared page messages, and refreshSupplierList, which notes a change of
 * the books.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { shareZYSupplier } from '@/common/service/WeChatShare';
import type { SupplierModel } from '@/core/api/supplierApi';
import { noteBooksChange } from '@/core/http/booksRevision';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { membersOf, textOf } from '@/web/H5BridgeMessage';
import { pageMessages } from '@/web/pageMessages';

interface Host extends Pick<CallerProps, 'navigation'> {
  supplier: SupplierModel;
}

type Answer = (data: unknown, host: Host) => void;

/**
 * Makes a handler that opens the address and title sent by the page. Without a rightItem the key
 * is left out of the params altogether, because spreading undefined adds nothing.
 */
const openPage =
  (rightItem?: { type: string }): Answer =>
  (data, { navigation }) => {
    const { path, title } = membersOf(data);
    const page = { title: textOf(title), url: textOf(path), ...(rightItem && { rightItem }) };
    navigatorTool.setProps({ navigation }).push('PublicWeb', page);
  };

/** What the supplier's page asks for. */
export const supplierMessages: Readonly<Record<string, Answer>> = {
  goPayment: openPage(),
  goPaymentRecord: openPage(),
  goStatistical: openPage({ type: 'shipperStatistical' }),
  goSettleDetail: pageMessages.goSettleDetail,
  ModifySupplierFormPage(data, { navigation, supplier }) {
    // The permission is looked up at each request, whatever the page itself offers.
    if (!checkPermission(Permission.PERMISSION_SUPPLIER_EDIT)) {
      Toast.show('暂无权限');
      return;
    }
    // The text '801' becomes the number 801. A missing or unreadable id gives NaN, and an empty
    // one 0; both fall back to the supplier on show.
    navigatorTool.setProps({ navigation }).push('ModifySupplierFormPage', {
      tag: 'EditSupplier',
      personId: Number(membersOf(data).personId) || supplier.personId,
      routeSaleType: supplier.saleType,
    });
  },
  shareSupplier(data) {
    const { personId, batchIds } = membersOf(data);
    const url = `?personId=${textOf(personId)}&batchIds=${textOf(batchIds)}`;
    void shareZYSupplier({ title: '', content: '', path: '/pages/index/index', url });
  },
  goShipperSettlementManagement(data, { navigation }) {
    const supplierPersonId = textOf(membersOf(data).supplierId);
    navigatorTool.setProps({ navigation }).push('BatchCountV630', { supplierPersonId });
  },
  refreshSupplierList: noteBooksChange,
};
